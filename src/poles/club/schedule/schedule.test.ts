/** The matches, trainings and calendar of a club: their order, the one put forward, and what their cards say. */
import { eventOf } from '@tests/events';
import { setClock } from '@/core/time';
import {
  buildClubCalendarItemModel,
  type ClubCalendarRange,
  filterClubCalendarEvents,
  resolveClubCalendarHero,
  resolveClubCalendarSubtitle,
} from '../calendar/clubCalendarRules';
import {
  buildClubMatchCardModel,
  resolveClubMatchHero,
  resolveMatchHubActions,
  sortClubMatches,
} from '../matches/clubMatchRules';
import { buildClubTrainingCardModel, resolveClubTrainingHero, sortClubTrainings } from '../trainings/clubTrainingRules';
import { othersThan, statusTone } from './eventCardRules';

/** A Wednesday at noon. */
const NOW = new Date(2026, 3, 1, 12);
/**
 * A moment of April 2026 in local time, as months count from 0. Without hours it is noon, so at(1)
 * equals NOW.
 */
const at = (day: number, hours = 12, minutes = 0) => new Date(2026, 3, day, hours, minutes);
// The rules read the time through the shared clock, so it stands still at NOW during each test;
// the hook below resets it for whatever runs next.
beforeEach(() => setClock(() => NOW));
afterEach(() => setClock());

/**
 * The id is spread in last and wins over one from eventOf or from `over`, which in turn can
 * replace the start.
 */
const event = (id: string, starts_at: Date, over = {}) => ({ ...eventOf({ starts_at, ...over }), id });
/**
 * The type 'friendly' makes it a match for the rules; without it these events count as trainings.
 */
const match = (id: string, starts_at: Date, over = {}) => event(id, starts_at, { event_type: 'friendly', ...over });
const ids = (events: readonly { id: string }[]) => events.map(({ id }) => id);

describe('the match put forward', () => {
  const scheduled = { live_state: { status: 'scheduled' } };
  const finished = { live_state: { status: 'finished' } };
  // Each row isolates one step of the choice. The match at half-time began four hours ago, yet its
  // live state keeps it ahead of the one at 13:00. The one of 11:40 is still 'scheduled' but runs
  // by the clock. With all of today's finished, a later match wins, then today's first, then the
  // last of the list.
  it.each([
    [
      'the one at half-time',
      [match('a', at(1, 8), { live_state: { status: 'halftime' } }), match('b', at(1, 13))],
      'a',
    ],
    ['one that has just begun', [match('a', at(1, 11, 40), scheduled), match('b', at(2))], 'a'],
    ['next week’s after today’s', [match('a', at(1, 9), finished), match('b', at(8))], 'b'],
    ['today’s when none follows', [match('a', at(1, 8), finished), match('b', at(1, 9), finished)], 'a'],
    ['the last of the season', [match('a', new Date(2026, 1, 1)), match('b', new Date(2026, 2, 1))], 'b'],
  ])('is %s', (_, matches, id) => expect(resolveClubMatchHero(sortClubMatches(matches))?.id).toBe(id));

  it('is followed by what is to come, then by the past, the latest first', () => {
    // Places 0 to 4 start at 8, 10, 12, 14 and 16 o'clock. At noon the first two are past, as
    // ninety minutes from 10:00 end at 11:30, and these two come back reversed.
    const all = ['old', 'recent', 'hero', 'soon', 'later'].map((id, place) => event(id, at(1, 9 + 2 * place - 1)));
    expect(ids(othersThan(all[2], all))).toEqual(['soon', 'later', 'recent', 'old']);
  });
});

test('a match’s card and its shortcuts', () => {
  const rows = [
    { teamId: 'u15', name: ' U15 ', category: '', genderLabel: '', licensedCount: 0, coachNames: [], isDefault: false },
  ];
  // Three are invited: 'a' said yes, 'b' will be late and still counts as coming, 'c' hasn't
  // answered, hence 1 pending and 2/3. The stored goal gives no score, because the match is a week
  // away.
  const planned = buildClubMatchCardModel(
    match('m', at(8, 15), {
      title: 'U15 : FC Sud – FC Lyon',
      club_name: 'FC Lyon',
      team_id: 'u15',
      invitee_uids: ['a', 'b', 'c'],
      rsvps: { a: 'yes', b: 'late_under_10' },
      live_actions: [{ type: 'goal' }],
    }),
    rows,
  );
  // The club's own name comes first although the title puts it second, and the team's name has
  // lost the spaces around it.
  expect(planned).toMatchObject({
    homeLabel: 'FC Lyon',
    awayLabel: 'FC Sud',
    score: undefined,
    teamLabel: 'U15',
    locationLabel: 'Lyon',
    statusLabel: 'À venir',
    presence: { label: '1 réponse en attente · 2/3 OK' },
  });
  expect(resolveMatchHubActions(planned).map(({ label }) => label)).toEqual(['Détail', 'Convocations', 'Compo']);
  // Begun an hour ago with no live state stored: the clock alone makes it running, which brings a
  // 0–0 score and swaps 'Convocations' for 'Live'.
  const live = buildClubMatchCardModel(match('m', at(1, 11)), rows);
  expect(live).toMatchObject({ score: { home: 0, away: 0 }, presence: { label: 'Pas encore de convocations' } });
  expect(resolveMatchHubActions(live).map(({ label }) => label)).toEqual(['Ouvrir', 'Compo', 'Live']);
});

test('missing answers are told after the end too, but not while it runs', () => {
  const presence = { invited: 2, confirmed: 1, pending: 1, label: '' };
  // The base case ended today with one answer missing. Each variation changes a single fact:
  // running outranks the missing answer, and with none missing 'done' comes before 'today'.
  const tone = (over = {}) => statusTone({ isRunning: false, isFinished: true, isToday: true, presence, ...over });
  expect([tone(), tone({ isRunning: true }), tone({ presence: { ...presence, pending: 0 } })]).toEqual([
    'warn',
    'live',
    'done',
  ]);
});

test('what was called off is marked where it stood, asks for no answer and is never put forward', () => {
  const stored = { invitee_uids: ['a'], cancelled_at: NOW, cancellation_reason: 'Terrain gelé' };
  // At 15:00 today the called-off match would be the next one, so only its cancellation can
  // explain why the match a week later is chosen.
  const [off, next] = [match('off', at(1, 15), stored), match('next', at(8))];
  expect([resolveClubMatchHero([off, next])?.id, resolveClubCalendarHero([off, next])?.id]).toEqual(['next', 'next']);
  // With nothing else in the list there is no fallback to the called-off event: callers must cope
  // with undefined.
  expect([resolveClubMatchHero([off]), resolveClubCalendarHero([off])]).toEqual([undefined, undefined]);
  // The invitee never answered, yet none is pending, since the cancellation is looked at before
  // any answers are counted.
  expect(buildClubMatchCardModel(off, []).presence).toMatchObject({ pending: 0, label: 'Annulé : Terrain gelé' });
  expect(buildClubCalendarItemModel(off).dayLabel).toBe('mer. 1 avr. · Annulé : Terrain gelé');
});

test('a training runs for ninety minutes, and shows its plan in one line', () => {
  const running = event('running', at(1, 11, 40));
  const later = event('later', at(1, 18));
  // Ninety minutes from 10:25 end at 11:55, five minutes before NOW, while the training of 11:40
  // has run for twenty.
  const over = event('over', at(1, 10, 25));
  const sorted = sortClubTrainings([later, running, over, match('m', at(1, 12))]);
  // The match is dropped and the rest sorted by start; the training that is over stays in the
  // list.
  expect(ids(sorted)).toEqual(['over', 'running', 'later']);
  expect(resolveClubTrainingHero(sorted)?.id).toBe('running');
  const focusOf = (focus: string) =>
    buildClubTrainingCardModel(event('t', at(1), { session_plan: { focus }, description: 'Physique' }), []).focusLabel;
  // Up to 72 characters stay whole; from 73 on, 69 are kept and an ellipsis added. A blank focus
  // gives way to the description.
  expect([focusOf('x'.repeat(72)), focusOf('x'.repeat(73)), focusOf(' ')]).toEqual([
    'x'.repeat(72),
    `${'x'.repeat(69)}…`,
    'Physique',
  ]);
});

describe('the calendar', () => {
  it.each<[ClubCalendarRange, string[]]>([
    ['day', ['midnight', 'evening']],
    ['week', ['monday', 'midnight', 'evening', 'sunday']],
    ['month', ['midnight', 'evening', 'sunday', 'next monday', 'last day']],
  ])('of one %s', (range, expected) => {
    // Listed out of order, so the expected ids also prove the sorting. The times sit on the edges:
    // 0:00 and 23:59 both belong to their day, and Monday 30 March is in the week but not in the
    // month.
    const events = [
      event('last day', at(30, 23, 59)),
      event('next month', new Date(2026, 4, 1)),
      event('next monday', at(6, 0)),
      event('sunday', at(5, 23, 59)),
      event('evening', at(1, 23, 59)),
      event('midnight', at(1, 0)),
      event('monday', new Date(2026, 2, 30)),
    ];
    expect(ids(filterClubCalendarEvents(events, range))).toEqual(expected);
  });

  it('begins its week on Monday, also on a Sunday', () => {
    const events = [event('monday', new Date(2026, 2, 30)), event('next', at(6, 0))];
    // The third argument stands in for the clock: Sunday 5 April at 20:00. JavaScript numbers
    // Sunday as day 0, so a plain subtraction would start the week on the 6th.
    expect(ids(filterClubCalendarEvents(events, 'week', at(5, 20)))).toEqual(['monday']);
  });

  it('puts the next event forward or, once all are over, the first', () => {
    // The event of 11:40 still runs at noon and wins over the one of 8:00. In the next case both
    // have ended, and the calendar goes back to the first.
    expect(resolveClubCalendarHero([event('a', at(1, 8)), event('b', at(1, 11, 40))])?.id).toBe('b');
    expect(resolveClubCalendarHero([event('a', at(1, 8)), event('b', at(1, 9))])?.id).toBe('a');
  });

  // The columns are type, title, expected label and expected pane. A detection day goes by its
  // title, and 'Bureau' becomes a meeting through its type. The type 'tournament' still gives a
  // match, because the match rule is asked before the text is searched.
  it.each([
    ['detection', 'Réunion des parents', 'Réunion', 'events'],
    ['detection', 'Tournoi et détection', 'Tournoi', 'events'],
    ['detection', ' ', 'Événement', 'events'],
    ['meeting', 'Bureau', 'Réunion', 'events'],
    ['other', 'Footing', 'Entraînement', 'trainings'],
    ['tournament', 'Plateau', 'Match', 'matches'],
  ])('takes the %s "%s" for "%s"', (event_type, title, kindLabel, nav) => {
    const model = buildClubCalendarItemModel(event('e', at(1), { event_type, title }));
    // A blank title is replaced by the label of the kind, so the item is never nameless.
    expect(model).toMatchObject({ kindLabel, nav, title: title.trim() || kindLabel });
  });

  it('says how much is planned', () => {
    expect(resolveClubCalendarSubtitle('day', 0)).toBe('Aujourd’hui · rien de planifié');
    expect(resolveClubCalendarSubtitle('week', 1)).toBe('Cette semaine · 1 événement');
  });
});
