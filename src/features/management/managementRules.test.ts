import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { answerCounts, grownLine, liveLeaders, QUICK_STEP, SHEET_STEPS } from './managementRules';

const event = (id: string, fields = {}) => teamEventFromFirestore(id, { event_type: 'friendly', ...fields });
const step = (label: string) => SHEET_STEPS.find(one => one.label === label)?.grow ?? QUICK_STEP;
const line = (over = {}) => ({ uid: 'lea', player_name: 'Léa', ...over });

it.each([
  ['+15 min', { minutes_played: 110 }, { minutes_played: 120 }],
  ['+0.5 note', { rating: 9.8 }, { rating: 10 }],
  ['+0.5 note', {}, { rating: 6.5 }],
  ['+1 but', {}, { minutes_played: 0, rating: 6, goals: 1, assists: 0, yellow_cards: 0, red_cards: 0 }],
  ['quick', { minutes_played: 80, goals: 1 }, { minutes_played: 90, goals: 2, rating: 6.5 }],
  ['quick', { minutes_played: 105 }, { minutes_played: 105 }],
])('%s on %j gives %j', (label, stored, expected) => {
  expect(grownLine('Léa', step(label))(line(stored))).toMatchObject({ player_name: 'Léa', ...expected });
});

it('counts late answers neither as present nor as waiting', () => {
  const rsvps = { a: 'yes', b: 'late_under_10', c: 'pending', d: 'no' };
  expect(answerCounts([event('m', { rsvps }), event('t', { event_type: 'training', rsvps: { a: 'yes' } })])).toEqual({
    convocations: 1,
    trainings: 1,
    confirmed: 2,
    waiting: 1,
  });
});

it('adds up the goals of a name over all events, and keeps the order of equals', () => {
  const goals = (...names: string[]) => ({ live_actions: names.map(player_name => ({ type: 'goal', player_name })) });
  expect(liveLeaders([event('a', goals('Ana', 'Bo', 'Cy')), event('b', goals('Bo', 'Di'))], 'goal')).toEqual([
    { name: 'Bo', count: 2 },
    { name: 'Ana', count: 1 },
    { name: 'Cy', count: 1 },
  ]);
});
