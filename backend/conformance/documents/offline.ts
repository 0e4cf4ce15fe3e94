/*
 * These cases switch one device's network off, change things on one or both sides, and switch it
 * on again. Some check what the device can still do alone, others what both sides hold afterwards.
 * A write made offline shows locally at once, but its promise settles only after the server has
 * answered, so it must not be awaited before enableNetwork. The second table keeps the network on
 * and starts many writes without waiting in between.
 */
import {
  deleteDoc,
  disableNetwork,
  enableNetwork,
  getDoc,
  getDocs,
  increment,
  limit,
  orderBy,
  query,
  setDoc,
  updateDoc,
  where,
} from 'firebase/firestore';
import { outcome } from '../table.ts';
import { documentTable, find, put, read } from './stage.ts';
import { Watcher } from './watcher.ts';

export const offline = documentTable('offline and back', [
  {
    name: 'what is known stays readable and writable, the rest is unavailable',
    run: async ({ own, other }) => {
      await put(other, { d1: { n: 1 }, d2: { n: 2 } });
      const all = new Watcher(query(own.list(), orderBy('n')), true);
      // The documents must have arrived before the network goes, or there would be nothing known
      // to read.
      await all.until('d1 d2');
      await disableNetwork(own.db);
      const events = [await all.next()];
      void updateDoc(own.doc('d1'), { n: 3 }); // settles once the network is back
      // A document never seen cannot be told from a missing one, so getDoc fails. A query has no
      // such trouble: it answers from the cache, here with an empty result marked as cached. The 3
      // is the local change, not yet sent.
      return [
        ...events,
        await all.next(),
        (await getDoc(own.doc('d1'))).get('n'),
        await outcome(getDoc(own.doc('unknown'))),
        (await getDocs(own.list('d1/unknown'))).metadata.fromCache,
      ];
    },
    expected: ['d1 d2 () cached', 'd2 d1 (~d1) cached pending', 3, 'unavailable', true],
  },
  {
    name: 'both sides catch up',
    run: async ({ own, other }) => {
      await put(other, {
        d1: { n: 1, on: true },
        d2: { n: 2, on: true },
        d3: { n: 3, on: true },
        d4: { n: 4, on: true },
      });
      const all = new Watcher(query(own.list(), where('on', '==', true), orderBy('n')), true);
      await all.until('d1 d2 d3 d4');
      await disableNetwork(own.db);
      // Kept as a promise and awaited after the network is back, since waiting here would never
      // end.
      const change = updateDoc(own.doc('d1'), { n: 9 });
      await deleteDoc(other.doc('d2'));
      await updateDoc(other.doc('d3'), { on: false });
      await setDoc(other.doc('d5'), { n: 0, on: true });
      await enableNetwork(own.db);
      await change;
      // d2 is deleted, d3 no longer matches, and d5 came in with 0. With d1 raised to 9, the order
      // by n is d5 (0), d4 (4), d1 (9). Intermediate events may differ in number, hence `until`
      // and not `next`.
      await all.until('d5 d4 d1');
      return read(other.doc('d1'));
    },
    expected: { n: 9, on: true },
  },
  {
    name: 'a limited query is refilled',
    run: async ({ own, other }) => {
      await put(other, { d1: { n: 1 }, d2: { n: 2 }, d3: { n: 3 } });
      const first2 = new Watcher(query(own.list(), orderBy('n'), limit(2)));
      const events = [await first2.next()];
      await disableNetwork(own.db);
      // The listener misses this deletion and must learn of it on return, then fetch d3 to fill
      // its two places.
      await deleteDoc(other.doc('d1'));
      await enableNetwork(own.db);
      return [...events, await first2.until('d2 d3')];
    },
    expected: ['d1 d2 (+d1 +d2)', 'd2 d3 (-d1 +d3)'],
  },
  {
    name: 'a change to a document that was deleted meanwhile is not found, a new version of it is kept',
    run: async ({ own, other }) => {
      await put(own, { d1: { n: 1 }, d2: { n: 2 } });
      await disableNetwork(own.db);
      // Both are wrapped at once, so that the refusal is handled however late it is looked at. The
      // update needs the document and fails, while setDoc makes d2 anew.
      const update = outcome(updateDoc(own.doc('d1'), { n: 3 }));
      const set = outcome(setDoc(own.doc('d2'), { n: 4 }));
      await deleteDoc(other.doc('d1'));
      await deleteDoc(other.doc('d2'));
      await enableNetwork(own.db);
      return [await update, await set, await find(other.list())];
    },
    expected: ['not-found', 'ok', ['d2']],
  },
]);

export const queues = documentTable('writes that nobody waits for', [
  {
    name: 'keep their order',
    run: async ({ own, other }) => {
      const d = own.doc('d');
      // Every third write sets the document afresh and the two after it count up: 27 sets n to 27,
      // then 28 and 29 raise it to 29. A lost or swapped write near the end would give other
      // numbers.
      const writes = Array.from({ length: 30 }, (_, i) =>
        i % 3 === 0 ? setDoc(d, { n: i }) : updateDoc(d, { n: increment(1), last: i }),
      );
      await Promise.all(writes);
      return read(other.doc('d'));
    },
    expected: { n: 29, last: 29 },
  },
  {
    name: 'go on after a refused one',
    run: async ({ own, other }) => {
      // All three are under way before the first is answered, so the refused one stands in the
      // middle of the queue.
      const writes = [setDoc(own.doc('a'), {}), updateDoc(own.doc('no'), { n: 1 }), setDoc(own.doc('b'), {})];
      return [await Promise.all(writes.map(outcome)), await find(other.list())];
    },
    expected: [
      ['ok', 'not-found', 'ok'],
      ['a', 'b'],
    ],
  },
]);
