/*
 * Checks which tries to store a record count as the same one. A first save is stored but reported
 * as failed, something changes or time passes, and a second save follows; the number of stored
 * records then shows whether the id was used again. The typed texts and the clock are part of that
 * decision, so the tests set them between the two saves.
 */
import { startKit } from '@tests/kit';
import { failAfterStoring } from '@tests/requests';
import { serverTimestamp } from 'firebase/firestore';
import { now } from '../time';
import { forgetTyped, holdTyped } from '../typedTexts';
import { RecordSet } from './recordSet';
import { transact } from './writes';

/**
 * Notes can be created but neither updated nor deleted, so a correction to one fails, and so does
 * its withdrawal.
 */
const kit = startKit({
  documentRules: `rules_version = '2';
    service cloud.firestore {
      match /databases/{database}/documents {
        match /events/{id} { allow read, write; }
        match /notes/{id} { allow read, create; }
      }
    }`,
});
afterEach(() => {
  jest.restoreAllMocks();
  forgetTyped();
});

const events = new RecordSet('events', (id, data) => ({ id, title: data.title }));
const notes = new RecordSet('notes', (id, data) => ({ id, title: data.title }));
const titles = (collection: string) => kit.storedIn(collection).map(({ title }) => title);

/** One press on the button of a form, whose fields hold these texts. */
const save = (title: string, over: object = {}, set = events) =>
  set.add({ title, place: 'Stade', at: now(), created_at: serverTimestamp(), ...over });

test('what was stored although it seemed to fail is not stored again, and the same record on purpose is', async () => {
  await failAfterStoring(() => save('Derby'));
  // Five minutes are within the fifteen for which an attempt is remembered. The field `at` differs
  // between the tries, but each is compared with the time of its own try and counts as the
  // present.
  kit.passTime(5 * 60_000);
  await save('Derby');
  expect(titles('events')).toEqual(['Derby']);
  // The success before this ended the attempt, so this save and the two below get ids of their
  // own: 1 + 1 + 2 = 4.
  await save('Derby');
  await Promise.all([save('Derby'), save('Derby')]);
  expect(titles('events')).toHaveLength(4);
});

test('of records that are stored at the same moment, each that failed keeps its id', async () => {
  let failed = ['Derby', 'Tournoi'];
  const saveThem = async () => {
    const results = await Promise.allSettled(failed.map(title => save(title)));
    // The filter still runs over the old list, so a title's place matches that of its result.
    failed = failed.filter((_, place) => results[place]?.status === 'rejected');
    if (failed.length > 0) throw new Error('Pas de réseau');
  };
  await failAfterStoring(saveThem);
  await saveThem();
  expect(titles('events').sort()).toEqual(['Derby', 'Tournoi']);
});

test.each([
  ['is corrected', events, 'events', ['Derby de Lyon']],
  ['is stored beside the first, where nobody may change that', notes, 'notes', ['Derbi', 'Derby de Lyon']],
])('a text that was retyped in the same field %s', async (_, set, collection, expected) => {
  const field = {};
  holdTyped(field, 'Derbi');
  await failAfterStoring(() => save('Derbi', {}, set));
  // The same `field` object links the old text to the new one. The space at the end does no harm,
  // as texts are trimmed before they are compared.
  holdTyped(field, 'Derby de Lyon ');
  jest.spyOn(console, 'warn').mockImplementation();
  expect(await save('Derby de Lyon', {}, set)).toMatchObject({ title: 'Derby de Lyon' });
  expect(titles(collection).sort()).toEqual(expected);
});

test.each<[string, () => void, () => Promise<unknown>]>([
  ['in another form', () => forgetTyped(), () => save('Entraînement')],
  ['elsewhere', () => {}, () => save('Derby', { place: 'Gymnase' })],
  [
    'an hour later',
    () => {
      // Time alone isn't enough: an attempt is kept beyond its fifteen minutes while a field of
      // its form is still open.
      forgetTyped();
      kit.passTime(3_600_000);
    },
    () => save('Derby'),
  ],
  ['by somebody else on the same device', () => {}, () => kit.signIn('coach').then(() => save('Derby'))],
])('a record made %s is another one', async (_, change, next) => {
  await kit.signIn('coach');
  holdTyped({}, 'Derby');
  await failAfterStoring(() => save('Derby'));
  change();
  await next();
  expect(titles('events')).toHaveLength(2);
});

test('a record that is stored together with others keeps its id too', async () => {
  const add = () =>
    events.addWith({ title: 'Derby' }, id =>
      transact(async tx => {
        // On the second try the event exists, and so does its note, since both were stored in one
        // transaction. Without this return the note would be written again, which its rules refuse
        // as an update.
        if (await events.getIn(tx, id)) return;
        tx.set(events.at(id), { title: 'Derby' });
        tx.set(notes.at(`of-${id}`), { title: 'Derby' });
      }),
    );
  await failAfterStoring(add);
  await add();
  expect([titles('events'), titles('notes')]).toEqual([['Derby'], ['Derby']]);
});
