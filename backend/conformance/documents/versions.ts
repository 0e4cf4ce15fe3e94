/*
 * Checks the conditions that a write can carry and the times that a document keeps of its creation
 * and last change. Everything goes through `plain`, so the codes and times are those of the
 * server's own answers. The first table tries most conditions on a missing and on an existing
 * document; the second compares a document's times with those in the answer to a write, or before
 * and after one.
 */
import { int, type PlainCalls } from '../plainCalls.ts';
import { outcome } from '../table.ts';
import { documentTable } from './stage.ts';

/**
 * Earlier than any document written here, so as an updateTime it can match none of them.
 */
const LONG_AGO = '2020-01-01T00:00:00Z';

/** What comes of a write under a condition, to a document that is missing and to one that is there. */
const underCondition = async (plain: PlainCalls, write: (name: string) => object) => {
  // `write` is a function because the same write is built for two names. The missing one goes
  // first and keeps its own name, so a write that creates it cannot affect the second half.
  const missing = await outcome(plain.commit(write(plain.name('missing'))));
  await plain.write('there', { n: int(1) });
  return { missing, there: await outcome(plain.commit(write(plain.name('there')))) };
};

export const conditions = documentTable('conditions of a write', [
  {
    name: 'the document exists',
    run: ({ plain }) =>
      underCondition(plain, name => ({ update: { name, fields: {} }, currentDocument: { exists: true } })),
    expected: { missing: 'not-found', there: 'ok' },
  },
  {
    name: 'the document is new',
    run: ({ plain }) =>
      underCondition(plain, name => ({ update: { name, fields: {} }, currentDocument: { exists: false } })),
    expected: { missing: 'ok', there: 'already-exists' },
  },
  {
    name: 'the document has not changed since a time',
    // Even the missing document gives 'failed-precondition' here, not the 'not-found' of `exists:
    // true`.
    run: ({ plain }) =>
      underCondition(plain, name => ({ update: { name, fields: {} }, currentDocument: { updateTime: LONG_AGO } })),
    expected: { missing: 'failed-precondition', there: 'failed-precondition' },
  },
  {
    name: 'a deletion of an existing document',
    run: ({ plain }) => underCondition(plain, name => ({ delete: name, currentDocument: { exists: true } })),
    expected: { missing: 'not-found', there: 'ok' },
  },
  {
    name: 'a deletion of an unchanged document',
    run: ({ plain }) => underCondition(plain, name => ({ delete: name, currentDocument: { updateTime: LONG_AGO } })),
    expected: { missing: 'failed-precondition', there: 'failed-precondition' },
  },
  {
    name: 'a document that is only verified to be missing',
    // A verify stores nothing; it only lets the commit pass or fail.
    run: ({ plain }) => underCondition(plain, name => ({ verify: name, currentDocument: { exists: false } })),
    expected: { missing: 'ok', there: 'already-exists' },
  },
  {
    name: 'the version that was read',
    run: async ({ plain }) => {
      await plain.write('d', { n: int(1) });
      const updateTime = (await plain.read('d'))?.updateTime;
      // Both calls carry the same updateTime. change(2) matches it and makes a new version, so
      // change(3) comes with an outdated one and is refused. The order matters: the second starts
      // only when the first has been answered.
      const change = (n: number) => plain.write('d', { n: int(n) }, { currentDocument: { updateTime } });
      return [await outcome(change(2)), await outcome(change(3))];
    },
    expected: ['ok', 'failed-precondition'],
  },
]);

export const versions = documentTable('versions', [
  {
    name: 'the answer to a write names the version that is stored',
    run: async ({ plain }) => {
      const answer = await plain.write('d', { n: int(1) });
      const stored = await plain.read('d');
      // The commit holds a single write, so its result is the first one.
      return [stored?.updateTime === answer.commitTime, stored?.updateTime === answer.writeResults?.[0]?.updateTime];
    },
    expected: [true, true],
  },
  {
    name: 'a write that changes nothing keeps the version',
    run: async ({ plain }) => {
      await plain.write('d', { n: int(1) });
      const before = await plain.read('d');
      const answer = await plain.write('d', { n: int(1) });
      const after = await plain.read('d');
      // The answer, too, must name the old version, not the time of the second call.
      return [after?.updateTime === before?.updateTime, answer.writeResults?.[0]?.updateTime === before?.updateTime];
    },
    expected: [true, true],
  },
  {
    name: 'a change makes a later version and keeps the time of creation',
    run: async ({ plain }) => {
      await plain.write('d', { n: int(1) });
      const before = await plain.read('d');
      await plain.write('d', { n: int(2) });
      const after = await plain.read('d');
      // A text can never equal the expected pair, so a lost document fails the case with a
      // readable reason.
      if (!before || !after) return 'the document is gone';
      return [after.updateTime > before.updateTime, after.createTime === before.createTime];
    },
    expected: [true, true],
  },
  {
    name: 'a deletion forgets the time of creation',
    run: async ({ plain }) => {
      await plain.write('d', {});
      const before = await plain.read('d');
      // Both writes go in one commit and apply in this order, so the document is new although no
      // reader can see it missing in between.
      await plain.commit({ delete: plain.name('d') }, { update: { name: plain.name('d'), fields: {} } });
      // If both reads found nothing, undefined would equal undefined and give true, which fails
      // the case.
      return (await plain.read('d'))?.createTime === before?.createTime;
    },
    expected: false,
  },
]);
