/*
 * Checks how the texts of the club and open tournament forms become dates, cents, counts and
 * lists, and which texts are refused. Both forms export a firstTexts and a problemsOf, so imports
 * are renamed to keep them apart. Defaults such as "today" depend on the current time, so each
 * test runs on a fixed clock.
 */
import { userOf } from '@tests/people';
import { setClock } from '@/core/time';
import { eventDraftOf, NO_TEXTS, problemsOf } from './club/eventKinds';
import { firstTexts as firstClubTexts, planInputOf } from './club/tournamentForm';
import { preselected, squadNames } from './squad';
import { draftOf, problemsOf as feeProblemsOf, firstTexts } from './tournamentDraft';

/**
 * The name is one space, to show that a blank organizer name becomes 'Dirigeant'.
 */
const ORGANIZER = { clubId: 'lyon', userId: 'nadia', organizerName: ' ' };

// Months count from zero, so this is 10 May 2026 at 00:30, early enough for ten o'clock the same
// day to be still to come.
beforeEach(() => setClock(() => new Date(2026, 4, 10, 0, 30)));
afterEach(() => setClock());

test('a club’s match without details starts today at ten, for two hours', () => {
  // Zero participants means no limit here, so max_participants is undefined.
  expect(eventDraftOf('match', { ...NO_TEXTS, name: ' Derby ', participants: '0' }, ORGANIZER)).toEqual({
    ...{ organizer_uid: 'nadia', organizer_name: 'Dirigeant', club_id: 'lyon', event_type: 'friendly', title: 'Derby' },
    ...{ starts_at: new Date(2026, 4, 10, 10), ends_at: new Date(2026, 4, 10, 12), city: 'À préciser' },
    ...{ location_label: undefined, invitee_uids: [], max_participants: undefined, categories: [] },
    description: 'Type : Match',
  });
});

test.each([
  [{ date: '2026-02-30' }, ['date']],
  [{ time: '25:70' }, ['time']],
  [{ participants: '1e5' }, ['participants']],
  [{ date: '12/09/2026', time: '9:30', participants: '20' }, []],
])('%j is refused at %j', (over, names) => {
  // The result has a key even for a field without a problem, so only the names with a message are
  // kept.
  const problems = Object.entries(problemsOf({ ...NO_TEXTS, ...over }));
  expect(problems.flatMap(([name, problem]) => (problem ? [name] : []))).toEqual(names);
});

test.each([
  ['12,50', 1250],
  ['', 0],
  ['19.99', 1999],
])('a fee of "%s" is %i cents', (fee, cents) => {
  // Two teams are raised to the minimum of four, and the blank category between the commas is
  // dropped.
  const draft = draftOf(
    { ...firstTexts('Lyon'), fee, maxTeams: '2', categories: ' U17, ,Loisir ' },
    { uid: 'a', display_name: 'A' },
  );
  expect(draft).toMatchObject({ entry_fee_cents: cents, max_teams: 4, categories: ['U17', 'Loisir'] });
  // The untouched form proposes 10 May plus fourteen days, at 09:00.
  expect(draft.starts_at).toEqual(new Date(2026, 4, 24, 9));
});

test('a tournament has the date of its form', () => {
  const texts = { ...firstTexts('Lyon'), date: '6/6/2026', time: '14h30' };
  expect(draftOf(texts, { uid: 'a', display_name: 'A' }).starts_at).toEqual(new Date(2026, 5, 6, 14, 30));
  expect(feeProblemsOf(texts).date).toBeUndefined();
  // 9 May is the day before the fixed clock.
  expect(feeProblemsOf({ ...texts, date: '09/05/2026' }).date).toBe(
    'Cette date est passée. Choisissez une date à venir.',
  );
  expect(feeProblemsOf({ ...texts, date: '30/02/2026' }).date).toMatch('Date invalide');

  const day = { ...firstClubTexts(), date: '06/06/2026', teams: '2', names: 'Lyon\nParis, Nice' };
  // Three names outnumber the two teams asked for, so the count becomes three. A line break and a
  // comma both separate names.
  expect(planInputOf(day, 'round_robin')).toMatchObject({
    ...{ startsAt: new Date(2026, 5, 6, 9), teamCount: 3, teamNames: ['Lyon', 'Paris', 'Nice'] },
  });
});

test('an entry proposes the players of the tournament’s categories', () => {
  const people = (['U15', 'Seniors', 'U15'] as const).map((category, place) =>
    userOf(place === 2 ? 'coach' : 'player', { profile: { category } }),
  );
  // The third person has the right category but is a coach, so only the first is proposed.
  expect(preselected(people, ['U15'])).toEqual([people[0]?.uid]);
  // Without categories both players match, whatever their own.
  expect(preselected(people, [])).toHaveLength(2);
});

test('a fee that can’t be read doesn’t make the tournament free', () => {
  expect(feeProblemsOf({ ...firstTexts(), fee: '12€50' }).fee).toMatch('Montant invalide');
});

test('a child enters with a short name', () => {
  const squad = [
    { uid: 'lea', display_name: 'Léa de la Tour', is_minor: true },
    { uid: 'ana', display_name: 'Ana Martin', is_minor: false },
  ];
  // Names follow the order of the ids, and an id that isn't in the squad still gets a name, which
  // keeps both lists the same length.
  expect(squadNames(['ana', 'lea', 'gone'], squad)).toEqual(['Ana Martin', 'Léa T.', 'Joueur']);
});
