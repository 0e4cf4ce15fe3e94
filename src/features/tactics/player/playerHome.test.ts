/*
 * Checks the rules behind the player's home without rendering anything: the choice of match, the
 * availability score, the conversion of answers to check-in values and back, and the selection
 * label. Small made-up matches and members are the input.
 */
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import {
  availabilityOf,
  boardOf,
  pickNextMatch,
  selectionLabel,
  selfCheckOfSignals,
  signalsOfSelfCheck,
} from './playerHomeRules';

/**
 * The id is set last, so it wins over whatever `eventOf` supplies.
 */
const match = (id: string, minutes: number, stored = {}) => ({
  ...eventOf({ event_type: 'friendly', starts_at: inMinutes(minutes), ...stored }),
  id,
});

// A match that began 119 minutes ago still counts and one that began 121 minutes ago doesn't. A
// training that starts sooner is passed over.
test.each([
  [[match('old', -121), { ...match('training', 10), event_type: 'training' as const }], undefined],
  [[match('later', 600), match('running', -119), match('soon', 5)], 'running'],
])('the next match is the one that began last, or begins first', (events, id) => {
  expect(pickNextMatch(events)?.id).toBe(id);
});

// The worst answers give 65 - 8 - 15 = 42, just above the lower bound of 40.
test('the day’s answers tell how available a player is', () => {
  expect(availabilityOf({ energy: 'high', sleep: '8h+', muscles: 'fresh' })).toBe(100);
  expect(availabilityOf({ energy: 'low', sleep: '<6h', muscles: 'tight' })).toBe(42);
});

test.each([
  [
    { energy: 'high', sleep: '8h+', muscles: 'fresh' },
    { wellness_score: 8, pain: 0 },
  ],
  [
    { energy: 'medium', sleep: '6-7h', muscles: 'sore' },
    { wellness_score: 6, pain: 2 },
  ],
  [
    { energy: 'low', sleep: '<6h', muscles: 'tight' },
    { wellness_score: 3, pain: 5 },
  ],
] as const)('the answers %j reach the staff as %j, and come back', (check, signals) => {
  expect(signalsOfSelfCheck(check)).toMatchObject(signals);
  // Each set of answers must survive the round trip, or the panel would show other answers than
  // the player sent.
  expect(selfCheckOfSignals(signalsOfSelfCheck(check))).toEqual(check);
});

test.each([
  ['a', 'Titulaire'],
  ['b', 'Banc'],
  ['c', 'Hors XI'],
])('%s is told: %s', (uid, label) => {
  const slots = [
    { uid: 'a', display_name: 'A', role: 'starter' },
    { uid: 'b', display_name: 'B', role: 'sub' },
  ];
  // Member c has no slot, so they must end up in the pool and be told they are outside the eleven.
  // The empty formation must come out as 4-3-3.
  const members = ['a', 'b', 'c'].map(id => ({ ...userOf('player'), uid: id }));
  const board = boardOf(match('m', 60, { lineup: { formation: '', slots } }), members);
  expect(board).toMatchObject({ formation: '4-3-3', pool: [{ uid: 'c' }] });
  expect(
    selectionLabel(
      board,
      [...(board?.starters ?? []), ...(board?.bench ?? [])].find(slot => slot.uid === uid),
    ),
  ).toBe(label);
});

test('without a published line-up there is nothing to show', () => {
  expect(boardOf(match('m', 60, { lineup: { formation: '4-4-2', slots: [] } }), [])).toBeUndefined();
  expect(selectionLabel(undefined, undefined)).toBe('XI en attente');
});
