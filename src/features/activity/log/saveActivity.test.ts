/*
 * Checks the way from a filled form to stored records, first through saveActivity against the test
 * kit's backend and fake files, then through the form's functions alone. The first two tests sign
 * a player in and look at both the journal and the leaderboard record; the others need no backend.
 * Most forms are built from EMPTY_FORM, directly or by way of MATCH, so a change to its defaults
 * shows up in the expected figures.
 */
import { type Person, startKit } from '@tests/kit';
import { fakeFiles } from '@/platform/fileSystem.fake';
import {
  type ActivityForm,
  changeCounter,
  changeDuration,
  draftOf,
  durationOf,
  EMPTY_FORM,
  problemsOf,
} from './activityForm';
import { saveActivity } from './saveActivity';

const kit = startKit();
// Puts console.warn back after the test that silences it.
afterEach(() => jest.restoreAllMocks());

const VOICE = { uri: 'file:///cache/voice.m4a', mimeType: 'audio/m4a' };
/**
 * Minutes aren't named here: the 90 expected below comes from EMPTY_FORM.
 */
const MATCH: ActivityForm = { ...EMPTY_FORM, type: 'match', goals: 1 };
const ACCOUNT = { display_name: 'Léa Martin', city: 'Lyon', profile: { age: 25 } };

const entries = () => kit.backend.records.list('player_activities').map(({ data }) => data);
/**
 * Leaves isGoalkeeper out, so matches are rated as an outfield player's.
 */
const playerOf = ({ uid }: Person) => ({ uid, displayName: 'Léa Martin', city: 'Lyon' });

test('a match is stored with its rating, its voice note by path, and on the leaderboard', async () => {
  const player = await kit.signIn('player', ACCOUNT);
  // The file has to exist under the recording's address before saving, or there would be nothing
  // to send.
  fakeFiles.files.set(VOICE.uri, btoa('voice'));
  expect(await saveActivity(MATCH, playerOf(player), VOICE)).toBe(true);
  // Fields the draft leaves unset or out, such as assists and the intensity of a training, are
  // stored as null.
  expect(entries()).toMatchObject([{ goals: 1, assists: null, minutes_played: 90, rating_pulse: 7, intensity: null }]);
  // What is stored is a path in the player's own folder, not the address of the file on the
  // device.
  expect(entries()[0]?.voice_reflection_url).toMatch(new RegExp(`^voice_reflections/${player.uid}/`));
  // With a single match in the journal, the average equals that match's rating of 7.
  expect(kit.backend.records.get(`player_pulse/${player.uid}`)).toMatchObject({ pulse_avg: 7, matches_count: 1 });
});

test('once the match is stored, nothing that fails after it makes it look unsaved', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const player = await kit.signIn('player', ACCOUNT);
  // These figures differ from what one match with one goal would give, so overwriting them would
  // be noticed.
  kit.backend.records.set(`player_pulse/${player.uid}`, { pulse_avg: 8, goals: 12 });
  kit.refuseQuery('player_activities');
  // No file was put under this address, so the voice note fails while the match itself goes
  // through: false speaks of the voice note only.
  expect(await saveActivity(MATCH, playerOf(player), { uri: 'file:///gone.m4a' })).toBe(false);
  expect(entries()).toHaveLength(1);
  // The journal couldn't be read, so the leaderboard keeps what it had.
  expect(kit.backend.records.get(`player_pulse/${player.uid}`)).toEqual({ pulse_avg: 8, goals: 12 });
});

test('fields of another type stay in the form only', () => {
  // Starts from a match so that a goal and an intensity are in the form and could leak into the
  // draft.
  const form: ActivityForm = { ...MATCH, type: 'recovery', tags: ['shots'], rating_self: 6, notes: ' ' };
  const draft = draftOf(form, { uid: 'lea' });
  expect(draft).toMatchObject({ type: 'recovery', performance_tags: ['shots'], rating_self: 6 });
  // Tests for the key itself, as a field set to undefined would also be wrong here.
  expect(draft).not.toHaveProperty('goals');
  expect(draft).not.toHaveProperty('rating_pulse');
  expect(draft).not.toHaveProperty('intensity');
});

test('a match is proposed with the ninety minutes that were played, until the player says otherwise', () => {
  expect(draftOf(MATCH, { uid: 'lea' })).toMatchObject({ duration_min: 90, minutes_played: 90 });
  // A training falls back to 60, and a duration of 45 wins over the 90 of a match.
  expect([durationOf(EMPTY_FORM), durationOf({ ...MATCH, duration: 45 })]).toEqual([60, 45]);
});

test('counters stop at their limits, and lead back to nothing', () => {
  let form = EMPTY_FORM;
  // Five taps more than the limit of 20, so the last ones must change nothing.
  for (let taps = 0; taps < 25; taps++) form = changeCounter(form, 'goals', 1);
  expect(form.goals).toBe(20);
  expect(changeCounter({ ...form, red_cards: 1 }, 'red_cards', 1).red_cards).toBe(1);
  // Going from 1 to 0 has to unset the counter, not store a 0.
  expect(changeCounter({ ...form, goals: 1 }, 'goals', -1).goals).toBeUndefined();
  // From 15 a full step would reach 0, so it stops at 5, and at 5 it stays.
  expect([60, 15, 5].map(duration => changeDuration(duration, -15))).toEqual([45, 5, 5]);
});

// 121 is just past the limit, and '1e1' would be 10 if the text were simply turned into a number.
test.each([
  ['20', true],
  ['0', true],
  ['121', false],
  ['1e1', false],
  ['', false],
])('%j minutes played are accepted: %s', (minutes, isRight) => {
  expect(problemsOf({ ...MATCH, minutes }).minutes === undefined).toBe(isRight);
  // The same text is no problem for a training, whatever it says.
  expect(problemsOf({ ...EMPTY_FORM, minutes })).toEqual({});
});
