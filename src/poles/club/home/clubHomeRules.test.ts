/*
 * Checks the home rules against a clock fixed at 9:00 on the 14th, since which event comes next
 * depends on the present time. Small builders make events whose title is also their id, so an
 * expectation can name the event it means. The cases lie close to the limits: equal starts,
 * matches just over, the last minute of the horizon.
 */
import { eventOf } from '@tests/events';
import { setClock } from '@/core/time';
import {
  buildClubHomeTeamCards,
  formatClubHomeMetaLine,
  greetingForHour,
  resolveClubHomePriority,
  resolveClubPresenceAlert,
  resolvePriorityLocationLabel,
} from './clubHomeRules';

/** A Saturday. */
const at = (day: number, hours: number, minutes = 0) => new Date(2026, 2, day, hours, minutes);
// Times in the tests are to be read against this moment: 8:30 is half an hour ago, and the 23rd is
// nine days ahead.
beforeEach(() => setClock(() => at(14, 9)));
afterEach(() => setClock());

/**
 * The id is set after the spread, so the title wins over an id from eventOf.
 */
const event = (title: string, starts_at: Date, over = {}) => ({ ...eventOf({ title, starts_at, ...over }), id: title });
/**
 * The type stands before the overrides, so a case can still replace it.
 */
const match = (title: string, starts_at: Date, over = {}) =>
  event(title, starts_at, { event_type: 'friendly', ...over });

/**
 * Reduces a priority to a short text such as "match 10 h", which gives kind and event in one
 * comparison.
 */
const chosen = (
  todayMatches: ReturnType<typeof event>[],
  todayTrainings: ReturnType<typeof event>[] = [],
  later = [],
) => {
  // Today's events are also put in the full list, so the rule has to cope with meeting the same
  // event twice.
  const events = [...todayMatches, ...todayTrainings, ...later];
  const priority = resolveClubHomePriority({ todayMatches, todayTrainings, events });
  return priority.kind === 'calm' ? 'calm' : `${priority.kind} ${priority.event.title}`;
};

// At 10:00 against 10:00 the match wins; a training at 9:30 comes before it.
test('the day’s priority is the next event, although the workspace lists the latest first', () => {
  const day = [match('18 h', at(14, 18)), match('14 h', at(14, 14)), match('10 h', at(14, 10))];
  expect(chosen(day)).toBe('match 10 h');
  expect(chosen(day, [event('séance', at(14, 10))])).toBe('match 10 h');
  expect(chosen(day, [event('séance', at(14, 9, 30))])).toBe('training séance');
  expect(chosen([])).toBe('calm');
});

// At 9:00 a match begun at 7:10 has run 110 minutes and still leads, while one begun at 6:50, 130
// minutes ago, gives way to 18:00. With nothing to come, the later of 6:00 and 6:50 is taken.
test('a match stays the next event while it is played, and the day’s last is shown when nothing follows', () => {
  const later = match('18 h', at(14, 18));
  expect(chosen([later, match('7 h 10', at(14, 7, 10))])).toBe('match 7 h 10');
  expect(chosen([later, match('6 h 50', at(14, 6, 50))])).toBe('match 18 h');
  expect(chosen([match('6 h 50', at(14, 6, 50)), match('6 h', at(14, 6))])).toBe('match 6 h 50');
});

test('missing answers are counted until the end of the eighth day', () => {
  // Of two invitees, one has answered "maybe", which counts as an answer, so an event adds one
  // missing answer.
  const waiting = (title: string, starts_at: Date, over = {}) =>
    event(title, starts_at, { invitee_uids: ['a', 'b'], rsvps: { a: 'maybe' }, ...over });
  expect(resolveClubPresenceAlert([])).toEqual({ pendingCount: 0, nav: 'calendar' });
  // Midnight on the 23rd is just out and 23:59 on the 22nd just in. The meeting begun at 8:30
  // still counts, the event of 7:29 doesn't: 1 + 1 = 2. The meeting is the earliest left, so it
  // gives the label and, being neither match nor training, the calendar.
  expect(
    resolveClubPresenceAlert([
      waiting('trop tard', at(23, 0)),
      waiting('dernier soir', at(22, 23, 59)),
      waiting('Réunion', at(14, 8, 30), { event_type: 'meeting' }),
      waiting('passé', at(14, 7, 29)),
    ]),
  ).toEqual({ pendingCount: 2, eventLabel: 'Réunion', nav: 'calendar' });
});

// A hyphen separates names only with spaces around it, and the club's own name is never the
// opponent. A place wins over the opponent and is trimmed.
test.each([
  ['U15 vs. Rivals', {}, 'vs Rivals'],
  ['U15 - Rivals', {}, 'vs Rivals'],
  ['Seniors : Rivals – FC Lyon', { club_name: 'FC Lyon' }, 'vs Rivals'],
  ['U15-Rivals', {}, undefined],
  ['Finale', { live_state: { opponent_name: 'Nord' } }, 'vs Nord'],
  ['U15 vs Rivals', { location_label: ' Stade ' }, 'Stade'],
])('"%s" with %j is placed "%s"', (title, over, label) => {
  expect(resolvePriorityLocationLabel({ kind: 'match', event: match(title, at(14, 10), over) })).toBe(label);
});

test('greetings, counts and cards', () => {
  expect([0, 11, 12, 17, 18, 23].map(greetingForHour)).toEqual([
    'Bonjour',
    'Bonjour',
    'Bon après-midi',
    'Bon après-midi',
    'Bonsoir',
    'Bonsoir',
  ]);
  // Zero takes the singular, as French does.
  expect(formatClubHomeMetaLine(0, 2, 1)).toBe('0 joueur · 2 coachs · 1 équipe');
  const row = { teamId: 't', name: 'U15', category: 'U15', genderLabel: '', licensedCount: 1, isDefault: false };
  const open = jest.fn();
  // Three coaches are cut to two names, and an unknown number of members gives an empty text, not
  // a zero.
  const cards = buildClubHomeTeamCards(
    [
      { ...row, coachNames: ['Ana', 'Bo', 'Cy'] },
      { ...row, coachNames: [], licensedCount: undefined },
    ],
    open,
  );
  expect(cards).toMatchObject([
    { name: 'U15', metaSecondary: '1 licencié', coachesLabel: 'Ana, Bo', hasCoach: true },
    { metaSecondary: '', hasCoach: false },
  ]);
  cards[0]?.onPress();
  expect(open).toHaveBeenCalledWith('t');
});
