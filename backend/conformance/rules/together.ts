/*
 * Checks rules that look beyond the document at hand: at other documents, and at what a batch or
 * transaction would leave behind. In `lookups` the rules fetch a second document to decide about
 * the first, either as it is before the request or as it would be after it. In `batchesUnderRules`
 * several writes are sent at once and judged by their sum. The cases of a table share one project
 * and what they write stays there, so those that write use different documents.
 */
import { getDoc, getDocs, runTransaction, setDoc, writeBatch } from 'firebase/firestore';
import { outcome } from '../table.ts';
import { allows, refuses, rulesTable } from './stage.ts';

/**
 * Makes the text of a rule and looks nothing up itself. `$(database)` has round brackets, so the
 * template string leaves it alone and the rules resolve it, from the wildcard that `rulesFile`
 * puts around all matches.
 */
const exists = (path: string) => `exists(/databases/$(database)/documents/${path})`;
/**
 * None of the ten is stored, so each is false and `||` has to go on to the next. The rule for
 * `many` adds an eleventh, `users/ann`, which does exist: without a limit on lookups the read
 * would be allowed, so the refusal can only come from their number.
 */
const TEN_MISSING = Array.from({ length: 10 }, (_, i) => exists(`open/none${i}`)).join(' || ');

/**
 * `get` and `exists` see the data before the request, `getAfter` and `existsAfter` as the whole
 * batch would leave it. A batch with `rooms/new` and a message below it fails because the room is
 * not there before; `pairs/a` passes because `open/a` is there after. In `owned` the reader plays
 * no part: `by-ann` leads to `users/ann`, who is staff, and `by-bo` to a guest.
 */
export const lookups = rulesTable(
  'rules that read other documents',
  {
    rules: `
      function room(r) { return /databases/$(database)/documents/rooms/$(r); }
      match /rooms/{r} {
        allow create;
        match /messages/{m} {
          allow read: if request.auth.uid in get(room(r)).data.members;
          allow create: if exists(room(r));
        }
      }
      match /owned/{d} {
        allow get: if get(/databases/$(database)/documents/users/$(resource.data.owner)).data.role == 'staff';
      }
      match /open/{d} { allow read, write; }
      match /many/{d} { allow get: if ${TEN_MISSING} || ${exists('users/ann')}; }
      match /pairs/{d} { allow create: if getAfter(/databases/$(database)/documents/open/$(d)).data.ok == true; }
      match /firsts/{d} {
        allow create: if existsAfter(/databases/$(database)/documents/open/$(d))
          && !exists(/databases/$(database)/documents/open/$(d));
      }`,
    records: {
      'rooms/mine': { members: ['ann'] },
      'rooms/theirs': { members: ['bo'] },
      'users/ann': { role: 'staff' },
      'users/bo': { role: 'guest' },
      'owned/by-ann': { owner: 'ann' },
      'owned/by-bo': { owner: 'bo' },
    },
  },
  [
    allows('a list below a document that names the reader', ({ ann }) => getDocs(ann.list('rooms/mine/messages'))),
    refuses('a list below one that doesn’t', ({ ann }) => getDocs(ann.list('rooms/theirs/messages'))),
    refuses('a list below a missing one', ({ ann }) => getDocs(ann.list('rooms/none/messages'))),
    allows('writing below an existing document', ({ ann }) => setDoc(ann.doc('rooms/theirs/messages/m'), {})),
    refuses('writing below a missing one', ({ ann }) => setDoc(ann.doc('rooms/none/messages/m'), {})),
    allows('a document found through the one that is read', ({ bo }) => getDoc(bo.doc('owned/by-ann'))),
    refuses('another found that way', ({ bo }) => getDoc(bo.doc('owned/by-bo'))),
    refuses('more than ten others', ({ ann }) => getDoc(ann.doc('many/d'))),

    refuses('a batch that makes both: the document above is not there yet', ({ ann }) =>
      writeBatch(ann.db).set(ann.doc('rooms/new'), {}).set(ann.doc('rooms/new/messages/m'), {}).commit(),
    ),
    allows('a batch that makes what must be there afterwards', ({ ann }) =>
      writeBatch(ann.db).set(ann.doc('pairs/a'), {}).set(ann.doc('open/a'), { ok: true }).commit(),
    ),
    refuses('one half alone', ({ ann }) => setDoc(ann.doc('pairs/b'), {})),
    allows('before and after can be told apart', ({ ann }) =>
      writeBatch(ann.db).set(ann.doc('firsts/c'), {}).set(ann.doc('open/c'), {}).commit(),
    ),
  ],
);

/**
 * An update in `steps` must raise the stored n by exactly one, and only the end of a batch is
 * compared with the stored value. From 1 to 2 to 3 is refused, as 3 is not 1 + 1; from 1 to 99 to
 * 2 is allowed. `steps/new` isn't stored before, so its end counts as a create and n may be 50.
 */
export const batchesUnderRules = rulesTable(
  'rules: batches and transactions',
  {
    rules: `
      match /open/{d} { allow read, write; }
      match /steps/{d} {
        allow get, create;
        allow update: if request.resource.data.n == resource.data.n + 1;
      }
      match /locked/{d} { allow get; }
      match /hidden/{d} { allow write; }`,
    records: {
      'steps/legal': { n: 1 },
      'steps/detour': { n: 1 },
      'steps/race': { n: 1 },
      'locked/d': {},
      'hidden/d': {},
    },
  },
  [
    {
      name: 'one refused write refuses them all',
      // The elements are awaited in order, so the batch is over before the document is read.
      // `open/with` could be written on its own; that it is missing shows that nothing of the
      // batch was kept.
      run: async ({ ann }) => [
        await outcome(writeBatch(ann.db).set(ann.doc('open/with'), {}).set(ann.doc('locked/no'), {}).commit()),
        (await getDoc(ann.doc('open/with'))).exists(),
      ],
      expected: ['permission-denied', false],
    },
    refuses('two legal steps count as the one change that they make', ({ ann }) =>
      writeBatch(ann.db).update(ann.doc('steps/legal'), { n: 2 }).update(ann.doc('steps/legal'), { n: 3 }).commit(),
    ),
    allows('a detour to a legal end', ({ ann }) =>
      writeBatch(ann.db).update(ann.doc('steps/detour'), { n: 99 }).update(ann.doc('steps/detour'), { n: 2 }).commit(),
    ),
    allows('a document that is made and changed at once is only made', ({ ann }) =>
      writeBatch(ann.db).set(ann.doc('steps/new'), { n: 1 }).update(ann.doc('steps/new'), { n: 50 }).commit(),
    ),
    refuses('the loser of a race, whose step is judged on what the winner left', ({ ann, bo }) =>
      runTransaction(ann.db, async transaction => {
        const n = (await transaction.get(ann.doc('steps/race'))).get('n');
        // Bo gets in between ann's read and her commit. Ann then sends n = 2 while 2 is already
        // stored, where the rule asks for 3. A second run would read 2 and write 3, which is
        // legal, so the expected refusal also means that none follows.
        if (n === 1) await setDoc(bo.doc('steps/race'), { n: 2 });
        transaction.update(ann.doc('steps/race'), { n: n + 1 });
      }),
    ),
    allows('the second to make a document, who runs again before anything is judged', ({ ann, bo }) =>
      runTransaction(ann.db, async transaction => {
        // False in the first run and true in the second, after bo has made the document. Without
        // this return the second run would have bo set n to 1 over 1, an update that the rule
        // refuses.
        if ((await transaction.get(ann.doc('steps/first'))).exists()) return;
        await setDoc(bo.doc('steps/first'), { n: 1 });
        transaction.set(ann.doc('steps/first'), { n: 1 });
      }),
    ),
    refuses('a transaction that reads what it may not', ({ ann }) =>
      runTransaction(ann.db, async transaction => void (await transaction.get(ann.doc('hidden/d')))),
    ),
    refuses('a transaction that writes what it may not', ({ ann }) =>
      runTransaction(ann.db, async transaction => {
        // Reading is allowed here, so the refusal comes from the update.
        await transaction.get(ann.doc('locked/d'));
        transaction.update(ann.doc('locked/d'), { a: 1 });
      }),
    ),
  ],
);
