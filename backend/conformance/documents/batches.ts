/*
 * Checks how several writes in one commit act on each other and what is left when one is refused.
 * Cases write through `own` and read through `other`, so they see what reached the server and not
 * the writer's local copy.
 */
import { deleteField, increment, setDoc, writeBatch } from 'firebase/firestore';
import { outcome } from '../table.ts';
import { documentTable, find, read } from './stage.ts';

export const batches = documentTable('batches', [
  {
    name: 'all or nothing',
    run: async ({ own, other }) => {
      // The update fails because "no" doesn't exist. The empty list afterwards shows that "a"
      // wasn't stored either.
      const batch = writeBatch(own.db).set(own.doc('a'), {}).update(own.doc('no'), { n: 1 });
      return [await outcome(batch.commit()), await find(other.list())];
    },
    expected: ['not-found', []],
  },
  {
    name: 'later writes see the earlier ones to the same document',
    run: async ({ own, other }) => {
      const d = own.doc('d');
      // Step by step: { a: 1, n: 1 }, then { a: 1, n: 3, b: 1 }, then without a.
      await writeBatch(own.db)
        .set(d, { a: 1, n: 1 })
        .update(d, { n: increment(2), b: 1 })
        .update(d, { a: deleteField() })
        .commit();
      return read(other.doc('d'));
    },
    expected: { n: 3, b: 1 },
  },
  {
    name: 'a document can be deleted and made anew',
    run: async ({ own, other }) => {
      await setDoc(own.doc('d'), { old: 1 });
      // With merge, `old` would survive if the set didn't see the delete before it.
      await writeBatch(own.db).delete(own.doc('d')).set(own.doc('d'), { fresh: 1 }, { merge: true }).commit();
      return read(other.doc('d'));
    },
    expected: { fresh: 1 },
  },
  {
    name: 'a document cannot be deleted and then updated',
    run: async ({ own, other }) => {
      await setDoc(own.doc('d'), { n: 1 });
      const batch = writeBatch(own.db).delete(own.doc('d')).update(own.doc('d'), { n: 2 });
      // n is still 1, so the delete was dropped along with the refused update.
      return [await outcome(batch.commit()), await read(other.doc('d'))];
    },
    expected: ['invalid-argument', { n: 1 }],
  },
  {
    name: 'more than 500 writes at once',
    run: async ({ own, other }) => {
      const batch = writeBatch(own.db);
      for (let i = 0; i < 501; i++) batch.set(own.doc(`${i}`), { i });
      await batch.commit();
      return (await find(other.list())).length;
    },
    expected: 501,
  },
]);
