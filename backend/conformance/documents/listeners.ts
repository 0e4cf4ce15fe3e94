/*
 * These cases watch a document or query on one device while it or another one writes, and compare
 * the events as short texts. Such a text lists the ids in order, then what was added (+), removed
 * (-) or changed (~), and whether the state is pending or cached. Nearly every case takes the
 * first event before it writes, so that the listener is known to be running and each later event
 * belongs to a known change. Events wait in the watcher until next() takes them, so a write may be
 * awaited first.
 */
import {
  collectionGroup,
  deleteDoc,
  doc,
  getDocs,
  getDocsFromServer,
  limit,
  limitToLast,
  orderBy,
  query,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { outcome } from '../table.ts';
import { documentTable, put } from './stage.ts';
import { Watcher } from './watcher.ts';

/**
 * d1 to d5 with n from 10 to 50, which leaves room to place others before, between and after them.
 */
const five = Object.fromEntries([1, 2, 3, 4, 5].map(i => [`d${i}`, { n: i * 10, on: true }]));

export const listeners = documentTable('listeners', [
  {
    name: 'a limited query is refilled and keeps its order, whatever another device does',
    // The limit of three makes each change move the edge of the result. With d0 at 5 in front, d3
    // is pushed out, and deleting d1 brings it back. Raising d0 to 35 moves it between d3 (30) and
    // d4 (40), a mere change of order, but 99 takes it past d5, which then fills the gap.
    run: async ({ own, other }) => {
      await put(other, five);
      const d = (id: string) => other.doc(id);
      const first3 = new Watcher(query(own.list(), where('on', '==', true), orderBy('n'), limit(3)));
      const events = [await first3.next()];
      for (const change of [
        () => setDoc(d('d0'), { n: 5, on: true }),
        () => deleteDoc(d('d1')),
        () => updateDoc(d('d2'), { on: false }),
        () => updateDoc(d('d0'), { n: 35 }),
        () => updateDoc(d('d0'), { n: 99 }),
        () => updateDoc(d('d2'), { on: true }),
      ]) {
        // One change at a time, each followed by its event. Changes made together could arrive as
        // a single event.
        await change();
        events.push(await first3.next());
      }
      return events;
    },
    expected: [
      'd1 d2 d3 (+d1 +d2 +d3)',
      'd0 d1 d2 (-d3 +d0)',
      'd0 d2 d3 (-d1 +d3)',
      'd0 d3 d4 (-d2 +d4)',
      'd3 d0 d4 (~d0)',
      'd3 d4 d5 (-d0 +d5)',
      'd2 d3 d4 (-d5 +d2)',
    ],
  },
  {
    name: 'the last ones of a query',
    // The window hangs on the end: d9 pushes out d4, and deleting d5 brings d4 back in front of
    // d9.
    run: async ({ own, other }) => {
      await put(other, five);
      const last2 = new Watcher(query(own.list(), orderBy('n'), limitToLast(2)));
      const events = [await last2.next()];
      await setDoc(other.doc('d9'), { n: 90 });
      events.push(await last2.next());
      await deleteDoc(other.doc('d5'));
      return [...events, await last2.next()];
    },
    expected: ['d4 d5 (+d4 +d5)', 'd5 d9 (-d4 +d9)', 'd4 d9 (-d5 +d4)'],
  },
  {
    name: 'a document that is missing, made and deleted',
    run: async ({ own, other }) => {
      const one = new Watcher(own.doc('d'));
      const events = [await one.next()];
      await setDoc(other.doc('d'), { n: 1 });
      events.push(await one.next());
      await deleteDoc(other.doc('d'));
      return [...events, await one.next()];
    },
    expected: ['missing', 'n=1', 'missing'],
  },
  {
    name: 'own changes show at once and are confirmed',
    run: async ({ own }) => {
      const one = new Watcher(own.doc('d'), true);
      const events = [await one.next()];
      await setDoc(own.doc('d'), { n: 1 });
      // One write gives two events, the local state at once and then its confirmation. In the next
      // pair the server's time is null until the server has set it.
      events.push(await one.next(), await one.next());
      await updateDoc(own.doc('d'), { at: serverTimestamp() });
      events.push(await one.next(), await one.next());
      await deleteDoc(own.doc('d'));
      return [...events, await one.next()];
    },
    expected: ['missing', 'n=1 pending', 'n=1', 'n=1 at=null pending', 'n=1 at=time', 'missing'],
  },
  {
    name: 'a refused change is taken back',
    run: async ({ own }) => {
      const all = new Watcher(own.list(), true);
      const events = [await all.next()];
      // 1,100,000 bytes exceed the limit of 1 MiB, but that is for the server to find, so the
      // document shows first and disappears with the refusal. Both events are collected after the
      // write has failed.
      events.push(await outcome(setDoc(own.doc('d'), { s: 'x'.repeat(1_100_000) })));
      return [...events, await all.next(), await all.next()];
    },
    expected: [' ()', 'invalid-argument', 'd (+d) pending', ' (-d)'],
  },
  {
    name: 'a write that changes nothing raises no event',
    run: async ({ own, other }) => {
      await setDoc(other.doc('d'), { n: 1 });
      const one = new Watcher(own.doc('d'), true);
      const events = [await one.next()];
      // The absence of an event cannot be awaited, so a second write with a new value follows. Had
      // this one raised an event, 'n=1' would come next in place of 'n=2'.
      await setDoc(other.doc('d'), { n: 1 });
      await setDoc(other.doc('d'), { n: 2 });
      return [...events, await one.next()];
    },
    expected: ['n=1', 'n=2'],
  },
  {
    name: 'a batch is one event',
    run: async ({ own, other }) => {
      await put(other, five);
      const first = new Watcher(query(own.list(), orderBy('n')));
      // Takes the initial state, so that the event returned below is the one the batch causes.
      await first.next();
      await writeBatch(other.db)
        .update(other.doc('d1'), { n: 1 })
        .delete(other.doc('d2'))
        .set(other.doc('d6'), { n: 60 })
        .commit();
      return first.next();
    },
    expected: 'd1 d3 d4 d5 d6 (-d2 +d6 ~d1)',
    emulator: {
      expected: 'd1 d2 d3 d4 d5 d6 (+d6 ~d1) cached',
      because: 'it tells of deletions afterwards',
    },
  },
  {
    name: 'collections of one name, wherever they are',
    run: async ({ own, other, room }) => {
      // A group covers the whole database, so the name is made from the room to keep other cases
      // out.
      const group = `group-of-${room}`;
      const all = new Watcher(query(collectionGroup(own.db, group), orderBy('n')));
      const events = [await all.next()];
      await setDoc(other.doc(`d/${group}/deep`), { n: 2 });
      events.push(await all.next());
      // This collection lies at the root, outside the case's own, and must still be found. Its n
      // of 1 puts 'top' before 'deep'.
      await setDoc(doc(other.db, group, 'top'), { n: 1 });
      return [...events, await all.next()];
    },
    expected: [' ()', 'deep (+deep)', 'top deep (+top)'],
  },
  {
    name: 'one that stops leaves the others alone',
    run: async ({ own, other }) => {
      await setDoc(other.doc('d'), { n: 1 });
      const stopping = new Watcher(own.list());
      const staying = new Watcher(query(own.list(), where('n', '>', 0)));
      // Both must be running before one stops, otherwise the case would not show that stopping
      // spares the other.
      await Promise.all([stopping.next(), staying.next()]);
      stopping.stop();
      await updateDoc(other.doc('d'), { n: 2 });
      return staying.next();
    },
    expected: 'd (~d)',
  },
  {
    name: 'a refused one ends, and the device goes on',
    run: async ({ own, room }) => {
      // The collection id has two underscores on both sides and is therefore reserved. The write
      // and read that follow show that the refusal ended just this listener.
      const reserved = new Watcher(own.list(`d/__${room}__`));
      const event = await reserved.next();
      await setDoc(own.doc('d'), {});
      return [event, (await getDocs(own.list())).size];
    },
    expected: ['invalid-argument', 1],
  },
  {
    name: 'several megabytes over one connection',
    run: async ({ own, other }) => {
      // Six bytes in UTF-8 for each pair of characters, so 12,000 per text and 3,000,000 for 250
      // documents, read three times. Characters of several bytes can be split between two pieces
      // of a stream, and only whole texts are counted below.
      const text = 'é😀'.repeat(2000);
      await put(other, Object.fromEntries(Array.from({ length: 250 }, (_, i) => [`${i}`, { text }])));
      const whole = [];
      for (let time = 1; time <= 3; time++) {
        // Asks the server each time, since a read from the cache would send nothing over the
        // connection.
        const { docs } = await getDocsFromServer(own.list());
        whole.push(docs.filter(one => one.get('text') === text).length);
      }
      return whole;
    },
    expected: [250, 250, 250],
  },
]);
