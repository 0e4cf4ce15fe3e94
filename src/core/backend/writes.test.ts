/*
 * Runs commands through `transact` against rules and records that change under them. Several tests
 * alter a record between a command's read and its write, so that the first run is refused and the
 * callback runs again on fresh data. What counts is how often it ran, what is stored in the end
 * and which words the caller gets. The others cover the values that are written, refusals, a lost
 * network and a build without a backend.
 */
import { startKit } from '@tests/kit';
import { doc, increment, serverTimestamp } from 'firebase/firestore';
import { Connection, chooseConnection } from './app';
import { transact } from './writes';

/**
 * Two of these rules depend on what is stored at the time of the write: a note can be read and
 * updated only while it is open, and a total may only grow by exactly one. A change made in the
 * middle of a command can therefore turn an allowed write into a refused one.
 */
const kit = startKit({
  documentRules: `rules_version = '2';
    service cloud.firestore {
      match /databases/{database}/documents {
        match /events/{id} { allow read, write; }
        match /rides/{id} { allow read, write; }
        match /notes/{id} { allow read, update: if resource.data.isOpen; }
        match /totals/{id} { allow get; allow update: if request.resource.data.sum == resource.data.sum + 1; }
      }
    }`,
});
afterEach(() => jest.restoreAllMocks());

const rename = () => transact(async (tx, db) => void tx.set(doc(db, 'events/match'), { title: 'Derby' }));

test('absent values are left out; dates and server values stay what they are', async () => {
  await transact(async (tx, db) => {
    tx.set(doc(db, 'events/match'), {
      title: 'Match',
      place: undefined,
      starts_at: new Date('2026-03-14T15:00:00Z'),
      created_at: serverTimestamp(),
      answers: increment(1),
      slots: [{ seats: 3, note: undefined }],
    });
  });
  // The absent `place` is gone, and so is the `note` inside the list's map. An increment of a
  // field that doesn't exist yet starts from zero, hence 1.
  expect(kit.backend.records.get('events/match')).toEqual({
    title: 'Match',
    starts_at: new Date('2026-03-14T15:00:00Z'),
    created_at: expect.any(Date),
    answers: 1,
    slots: [{ seats: 3 }],
  });
});

test('two phones that take the last seat at once: one gets it, the other hears why not', async () => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client logs the attempt that lost the race
  kit.backend.records.set('rides/lyon', { seats: 1 });
  const phones = [await kit.phone('player'), await kit.phone('player')];
  const takeSeat = () =>
    transact(async (tx, db) => {
      const ride = doc(db, 'rides/lyon');
      const seats = (await tx.get(ride)).get('seats');
      // The loser's callback runs again and reads 0 seats, so it ends with this error instead of
      // storing -1.
      if (seats < 1) throw new Error('Plus de place');
      tx.update(ride, { seats: seats - 1 });
    });
  const results = await Promise.allSettled(phones.map(phone => phone.run(takeSeat)));
  // Either phone may win, so the outcomes are sorted; capitals come before small letters.
  expect(results.map(result => (result.status === 'rejected' ? result.reason.message : 'ok')).sort()).toEqual([
    'Plus de place',
    'ok',
  ]);
  expect(kit.backend.records.get('rides/lyon')).toEqual({ seats: 0 });
});

test.each([
  ['only because somebody else was faster is run again', 1, 'fulfilled', 12],
  ['on what is stored is refused for good', 5, 'rejected', 11],
])('a command that the rules refuse %s', async (_, step, status, sum) => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.backend.records.set('totals/goal', { sum: 10 });
  const sums: number[] = [];
  const [result] = await Promise.allSettled([
    transact(async (tx, db) => {
      const total = await tx.get(doc(db, 'totals/goal'));
      sums.push(total.get('sum'));
      // Plays the faster person. With a step of 1, the first run writes 10 + 1 = 11 where the rule
      // now wants 12, and is refused; the second reads 11, writes 12 and passes. With a step of 5,
      // the runs write 15 and 16, both refused, and 11 stays.
      kit.backend.records.set('totals/goal', { sum: 11 });
      tx.update(total.ref, { sum: total.get('sum') + step });
    }),
  ]);
  expect([result.status, sums, kit.backend.records.get('totals/goal')]).toEqual([status, [10, 11], { sum }]);
});

test('a command whose record was closed meanwhile runs again, and says so in its own words', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.backend.records.set('notes/a', { isOpen: true });
  const note = () =>
    transact(async (tx, db) => {
      // Once the note is closed, the second run may not even read it. Catching that refusal lets
      // the command give its own reason instead of the general one about access.
      const found = await tx.get(doc(db, 'notes/a')).catch(() => undefined);
      if (!found) throw new Error('Cette note est fermée');
      kit.backend.records.set('notes/a', { isOpen: false });
      tx.update(found.ref, { text: 'ok' });
    });
  await expect(note()).rejects.toThrow('Cette note est fermée');
});

test('what the backend refuses is said in French and keeps its code', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  kit.failWrite('events/match', 'PERMISSION_DENIED');
  await expect(rename()).rejects.toMatchObject({
    message: 'Accès refusé aux données. Réessayez ou contactez le support.',
    code: 'permission-denied',
  });
});

test('offline, a command fails and nothing is sent later', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0); // the client's shortest pauses between its tries
  await kit.goOffline();
  await expect(rename()).rejects.toThrow('Pas de réseau. Vérifiez votre connexion.');
  await kit.goOnline();
  // Back online, the record is still absent: the failed command wasn't queued, so a person who was
  // told that it failed isn't contradicted later.
  expect(kit.backend.records.get('events/match')).toBeUndefined();
});

// Reads such as `RecordSet.find` answer with nothing when there is no backend, but a write has to
// fail, or its caller would believe that it was stored.
test('a build without a backend says so', async () => {
  const without = new Connection({ ...Connection.toLocal({ host: '', port: 0 }).config, apiKey: '' });
  chooseConnection(() => without);
  await expect(rename()).rejects.toThrow('Korvel n’est pas relié à son serveur');
});
