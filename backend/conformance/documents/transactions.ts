/*
 * Checks what transactions of the client SDK do when another device writes at the same time, when
 * a document is missing and when their function throws. In several cases `other` changes a
 * document between the transaction's read and its commit, and the number of attempts or the stored
 * result shows whether the conflict was noticed.
 */
import { increment, runTransaction, setDoc, updateDoc } from 'firebase/firestore';
import type { Device } from '../device.ts';
import { outcome } from '../table.ts';
import { documentTable, read } from './stage.ts';

/**
 * Reads, then writes a sum worked out here, so it is correct only if a conflict makes it run
 * again: two that both read 0 would otherwise both store 1. Four of these compete for one
 * document, hence the many attempts.
 */
const addOne = (device: Device) =>
  runTransaction(
    device.db,
    async transaction => {
      const stored = await transaction.get(device.doc('d'));
      transaction.update(device.doc('d'), { n: stored.get('n') + 1 });
    },
    { maxAttempts: 20 },
  );

export const transactions = documentTable('transactions', [
  {
    name: 'run again when what they read has changed, even if they write something else',
    run: async ({ own, other }) => {
      await setDoc(own.doc('source'), { n: 1 });
      let attempts = 0;
      await runTransaction(own.db, async transaction => {
        const source = await transaction.get(own.doc('source'));
        // Only the first attempt is disturbed, or each new one would fail as well. The counter
        // lives outside the function because the function starts afresh each time.
        if (++attempts === 1) await updateDoc(other.doc('source'), { n: 10 });
        transaction.set(own.doc('copy'), { n: source.get('n') });
      });
      return [attempts, await read(other.doc('copy'))];
    },
    expected: [2, { n: 10 }],
  },
  {
    name: 'run again when a missing document has been made meanwhile',
    run: async ({ own, other }) => {
      let attempts = 0;
      const result = await runTransaction(own.db, async transaction => {
        const seat = await transaction.get(own.doc('seat'));
        if (++attempts === 1) await setDoc(other.doc('seat'), { by: 'other' });
        if (seat.exists()) return 'taken';
        // Reached in the first attempt only, and that write is dropped with its commit. The second
        // attempt finds the other's document and returns before it.
        transaction.set(own.doc('seat'), { by: 'own' });
        return 'free';
      });
      return [attempts, result, await read(other.doc('seat'))];
    },
    expected: [2, 'taken', { by: 'other' }],
  },
  {
    name: 'give up after the last attempt',
    run: async ({ own, other }) => {
      await setDoc(own.doc('d'), { n: 0 });
      const result = await outcome(
        runTransaction(
          own.db,
          async transaction => {
            await transaction.get(own.doc('d'));
            // Disturbs every attempt, so both fail. Two increments leave n at 2, and the -1 is
            // never stored.
            await updateDoc(other.doc('d'), { n: increment(1) });
            transaction.update(own.doc('d'), { n: -1 });
          },
          { maxAttempts: 2 },
        ),
      );
      return [result, await read(other.doc('d'))];
    },
    expected: ['failed-precondition', { n: 2 }],
  },
  {
    name: 'of two devices at once lose no step',
    run: async ({ own, other }) => {
      await setDoc(own.doc('d'), { n: 0 });
      await Promise.all([own, other, own, other].map(addOne));
      return read(other.doc('d'));
    },
    expected: { n: 4 },
  },
  {
    name: 'cannot update what they found missing',
    run: ({ own }) =>
      runTransaction(own.db, async transaction => {
        await transaction.get(own.doc('no'));
        // The transaction has read that the document is missing, so the SDK itself refuses the
        // update. Without that read, as in the next case, the answer is 'not-found'.
        transaction.update(own.doc('no'), { n: 1 });
      }),
    expected: 'invalid-argument',
  },
  {
    name: 'cannot update what is missing, read or not',
    run: ({ own }) => runTransaction(own.db, async transaction => void transaction.update(own.doc('no'), { n: 1 })),
    expected: 'not-found',
  },
  {
    name: 'that fail leave nothing behind',
    run: async ({ own, other }) => {
      const failure = runTransaction(own.db, async transaction => {
        // Writes are held back until the function has finished, so the throw below means that this
        // one is never sent.
        transaction.set(own.doc('d'), {});
        throw new Error('changed my mind');
      });
      return [await failure.catch(({ message }) => message), await read(other.doc('d'))];
    },
    expected: ['changed my mind', undefined],
  },
]);
