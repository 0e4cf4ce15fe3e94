/*
 * Checks the rules for match sheets, the order of matches, the answer counts and the rankings.
 * Events are built through teamEventFromFirestore, so the rules receive the same kind of record
 * that the app derives from stored data.
 */
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import {
  answerCounts,
  grownLine,
  liveLeaders,
  matchesToReport,
  QUICK_STEP,
  SHEET_CORRECTIONS,
  SHEET_STEPS,
} from './managementRules';

/**
 * Fields are spread last, so a test can override the default event type.
 */
const event = (id: string, fields = {}) => teamEventFromFirestore(id, { event_type: 'friendly', ...fields });
/**
 * The word 'quick' matches no label and so falls through to QUICK_STEP; any other unknown label
 * would do the same.
 */
const step = (label: string) =>
  [...SHEET_STEPS, ...SHEET_CORRECTIONS].find(one => one.label === label)?.grow ?? QUICK_STEP;
const line = (over = {}) => ({ uid: 'lea', player_name: 'Léa', ...over });

// The limits are the telling cases. 110 + 15 is 125, cut to 120. The quick step stops at 90
// minutes, yet a line already at 105 stays there, because upTo never lowers a value. A correction
// on an empty line stops at 0.
it.each([
  ['+15 min', { minutes_played: 110 }, { minutes_played: 120 }],
  ['+0.5 note', { rating: 9.8 }, { rating: 10 }],
  ['+0.5 note', {}, { rating: 6.5 }],
  ['+1 but', {}, { minutes_played: 0, rating: 6, goals: 1, assists: 0, yellow_cards: 0, red_cards: 0 }],
  ['quick', { minutes_played: 80, goals: 1 }, { minutes_played: 90, goals: 2, rating: 6.5 }],
  ['quick', { minutes_played: 105 }, { minutes_played: 105 }],
  ['−1 but', { goals: 2 }, { goals: 1 }],
  ['−1 but', {}, { goals: 0 }],
  ['−0.5 note', { rating: 6.5 }, { rating: 6 }],
])('%s on %j gives %j', (label, stored, expected) => {
  // Only the listed figures are compared, although grownLine returns the complete line.
  expect(grownLine('Léa', step(label))(line(stored))).toMatchObject({ player_name: 'Léa', ...expected });
});

it('lists a coach’s own matches, the last one played first, and the club’s to its office', () => {
  // Places an event a number of days from the present, at 86,400,000 milliseconds a day.
  const at = (id: string, days: number, fields = {}) =>
    event(id, { starts_at: new Date(Date.now() + days * 86_400_000), organizer_uid: 'marc', ...fields });
  // The repeated id must come out once. 'yesterday' belongs to the coach through team u15 alone,
  // and the training is not a match.
  const events = [
    at('next week', 7),
    at('last week', -7),
    at('yesterday', -1, { organizer_uid: 'office', team_id: 'u15' }),
    at('another coach’s', -1, { organizer_uid: 'zoe', team_id: 'u13' }),
    at('training', 0, { event_type: 'training' }),
    at('last week', -7),
  ];
  // Leaving out the coach stands for the office, which sees every match.
  const ids = (coach?: Parameters<typeof matchesToReport>[1]) => matchesToReport(events, coach).map(({ id }) => id);
  expect(ids({ uid: 'marc', teamIds: ['u15'] })).toEqual(['yesterday', 'last week', 'next week']);
  expect(ids()).toContain('another coach’s');
});

// Answers add up across events: "a" says yes to both, which makes two confirmed, and the late and
// negative answers enter neither count.
it('counts late answers neither as present nor as waiting', () => {
  const rsvps = { a: 'yes', b: 'late_under_10', c: 'pending', d: 'no' };
  expect(answerCounts([event('m', { rsvps }), event('t', { event_type: 'training', rsvps: { a: 'yes' } })])).toEqual({
    convocations: 1,
    trainings: 1,
    confirmed: 2,
    waiting: 1,
  });
});

// Bo scores once in each event and leads with 2. Ana, Cy and Di have 1 each and keep the order of
// first appearance, so the limit of three cuts Di.
it('adds up the goals of a name over all events, and keeps the order of equals', () => {
  const goals = (...names: string[]) => ({ live_actions: names.map(player_name => ({ type: 'goal', player_name })) });
  expect(liveLeaders([event('a', goals('Ana', 'Bo', 'Cy')), event('b', goals('Bo', 'Di'))], 'goal')).toEqual([
    { name: 'Bo', count: 2 },
    { name: 'Ana', count: 1 },
    { name: 'Cy', count: 1 },
  ]);
});
