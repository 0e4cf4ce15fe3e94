/*
 * Tables on what the server accepts: names of documents and fields, sizes and depths, and requests
 * that are not well formed. Plain calls carry values that the SDK would refuse or could not
 * express, and the SDK is used where its own handling of writes is part of the test. `outcome`
 * turns a write into 'ok' or an error code, while `stores` also reads back what was kept.
 */
import { increment, setDoc, updateDoc, writeBatch } from 'firebase/firestore';
import { double, int, list, map, type PlainCalls, type Value } from '../plainCalls.ts';
import { outcome } from '../table.ts';
import { documentTable, type Stage, type StageCase } from './stage.ts';

const INVALID = 'invalid-argument';

const writes = (name: string, write: (plain: PlainCalls) => Promise<unknown>, expected: string): StageCase => ({
  name,
  run: ({ plain }) => outcome(write(plain)),
  expected,
});
/**
 * The document is empty, so the id is the only thing that can be refused.
 */
const withId = (name: string, id: string, expected: string) => writes(name, plain => plain.write(id, {}), expected);
/**
 * The name is a literal key and not a path, so dots and slashes in it make one field and no nested
 * maps.
 */
const withField = (name: string, field: string, expected: string) =>
  writes(name, plain => plain.write('d', { [field]: int(1) }), expected);

/**
 * Lengths count in UTF-8 bytes, not characters: 'é' takes two, so 750 of them make 1500 and 751
 * make 1502. Reserved are names with two underscores on both sides of something, which is why
 * '____' passes.
 */
export const names = documentTable('names', [
  withId('a reserved id', '__x__', INVALID),
  withId('an id of underscores alone', '____', 'ok'),
  withId('"." as an id', '.', INVALID),
  withId('".." as an id', '..', INVALID),
  withId('"..." as an id', '...', 'ok'),
  withId('no id', '', INVALID),
  withId('an id with spaces and line breaks', ' a\nb', 'ok'),
  withId('a path to a collection', 'a/b', INVALID),
  withId('an id of 1500 bytes', 'é'.repeat(750), 'ok'),
  withId('an id of more than 1500 bytes', 'é'.repeat(751), INVALID),
  withField('a reserved field', '__x__', INVALID),
  withField('a field without a name', '', INVALID),
  withField('a field with dots, slashes and quotes', 'a.b/c`d', 'ok'),
  withField('a field of 1500 bytes', 'x'.repeat(1500), 'ok'),
  withField('a field of more than 1500 bytes', 'x'.repeat(1501), INVALID),
  writes('a reserved field within a map', plain => plain.write('d', { m: map({ __x__: int(1) }) }), INVALID),
  writes('a field without a name within a map', plain => plain.write('d', { m: map({ '': int(1) }) }), INVALID),
  {
    name: 'a refused id does not hold up the writes after it',
    // Both go through the SDK, which sends writes from one queue. The refused one has to leave it,
    // or the second would never settle.
    run: async ({ own }) => [await outcome(setDoc(own.doc('__x__'), {})), await outcome(setDoc(own.doc('after'), {}))],
    expected: [INVALID, 'ok'],
  },
]);

/**
 * Wraps the number 1 in that many maps: nested(2) is { a: { a: 1 } }. The cases put it under a
 * field and count the document as the outermost map, so nested(19) is 20 deep.
 */
const nested = (depth: number): Value => (depth === 0 ? int(1) : map({ a: nested(depth - 1) }));
/**
 * The letter is one byte in UTF-8, so the length equals the size.
 */
const ofSize = (bytes: number) => 'x'.repeat(bytes);
const savesText = (name: string, bytes: number, expected: string): StageCase => ({
  name,
  run: ({ own }: Stage) => outcome(setDoc(own.doc('d'), { s: ofSize(bytes) })),
  expected,
});

/**
 * 1 MiB is 1,048,576 bytes. The smaller text leaves 176 for the document's name and field, which
 * count too, and the larger one exceeds it by itself.
 */
export const sizes = documentTable('sizes', [
  savesText('a document just below 1 MiB', 1_048_400, 'ok'),
  savesText('a document above 1 MiB', 1_048_600, INVALID),
  {
    name: 'many fields that are too much together',
    // Eleven fields of 100,000 bytes make 1,100,000, too much in total though each is far below
    // the limit.
    run: ({ own }) =>
      outcome(setDoc(own.doc('d'), Object.fromEntries(Array.from({ length: 11 }, (_, i) => [i, ofSize(100_000)])))),
    expected: INVALID,
  },
  {
    name: 'a batch of more than 10 MiB',
    run: ({ own }) => {
      const batch = writeBatch(own.db);
      // Twelve documents of 950,000 bytes make 11,400,000, above 10 MiB (10,485,760), while each
      // one stays below 1 MiB. So only the total is put to the test.
      for (let i = 0; i < 12; i++) batch.set(own.doc(`${i}`), { s: ofSize(950_000) });
      return outcome(batch.commit());
    },
    expected: 'ok',
  },
  {
    name: '501 counters in one write',
    run: async ({ own }) => {
      // An update needs an existing document. This write stays outside `outcome`, so a failure
      // here is not taken for the result.
      await setDoc(own.doc('d'), {});
      return outcome(
        updateDoc(own.doc('d'), Object.fromEntries(Array.from({ length: 501 }, (_, i) => [`n${i}`, increment(1)]))),
      );
    },
    expected: 'ok',
  },
  writes('maps 20 deep', plain => plain.write('d', { a: nested(19) }), 'ok'),
  writes('maps 25 deep', plain => plain.write('d', { a: nested(24) }), INVALID),
]);

/** What the server makes of a value, or why it refuses it. */
const stores = (name: string, value: Value, expected: Value | string): StageCase => ({
  name,
  // A refused write rejects before the read, so the expected text is then the error code. An
  // accepted one gives the value as the server returns it.
  run: async ({ plain }) => {
    await plain.write('d', { v: value });
    return (await plain.read('d'))?.fields?.v;
  },
  expected,
});

/**
 * Whole numbers travel as text, which is how 1.5 and 9223372036854775808, one above the largest
 * signed 64-bit number, can be sent at all.
 */
export const malformed = documentTable('malformed requests', [
  stores('a value without a kind', {}, INVALID),
  stores('a value of an unknown kind', { otherValue: 1 }, INVALID),
  stores('a value of two kinds', { integerValue: '1', stringValue: 'a' }, INVALID),
  stores('a whole number that is none', int('1.5'), INVALID),
  stores('a whole number beyond 64 bits', int('9223372036854775808'), INVALID),
  stores('a time that is none', { timestampValue: 'yesterday' }, INVALID),
  stores('a time before the year 1', { timestampValue: '0000-01-01T00:00:00Z' }, INVALID),
  stores('a point outside the world', { geoPointValue: { latitude: 91, longitude: 0 } }, INVALID),
  stores('bytes that are none', { bytesValue: '%%%' }, INVALID),
  stores('a reference to nothing', { referenceValue: 'x' }, INVALID),
  stores('a list within a list', list(list(int(1))), INVALID),
  stores('infinity, written as a text', double('Infinity'), double('Infinity')),
  {
    name: 'a filter with a value of the wrong kind',
    run: ({ plain }) => plain.query({ where: { fieldFilter: { field: { fieldPath: 'a' }, op: 'IN', value: int(1) } } }),
    expected: INVALID,
  },
  ...['garbage', 'a.b.c'].map(
    (token): StageCase => ({
      name: `the token "${token}"`,
      // One text has no dots and the other has three parts like a real token, and both are refused
      // with the same code.
      run: ({ plain }) => plain.as(token).write('d', {}),
      expected: INVALID,
    }),
  ),
]);
