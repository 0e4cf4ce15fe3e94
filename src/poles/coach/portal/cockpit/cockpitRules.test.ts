/*
 * Checks which event the cockpit puts forward, how the squad's form is worked out and how the
 * coach is greeted.
 */
import { eventOf, inMinutes } from '@tests/events';
import { greetingOf, headlineEvent, squadForm } from './cockpitRules';

const NOON = new Date('2026-03-14T12:00:00Z');
/**
 * The title is the offset in hours from noon, so the expected event can be named by it: '-3' began
 * at nine.
 */
const at = (hours: number, event_type = 'training') =>
  eventOf({ title: `${hours}`, event_type, starts_at: inMinutes(hours * 60, NOON) });

test.each([
  ['the team’s next event', [at(-3), at(9)], [at(-3), at(2), at(9)], '9'],
  ['the team’s match as long as it is played', [at(-1, 'friendly'), at(9)], [at(-1, 'friendly'), at(9)], '-1'],
  ['the club’s when the team has none', [at(-3)], [at(-3), at(2)], '2'],
  ['the last that has begun when nothing follows', [], [at(-9), at(-3)], '-3'],
  ['nothing', [], [], undefined],
])('the cockpit puts forward %s', (_, ofTeam, ofClub, title) => {
  expect(headlineEvent(ofTeam, ofClub, NOON)?.title).toBe(title);
});

// The scores 8 and 7 average 7.5, hence 75%; c gave no score and is not counted.
test('the squad’s form is what the players say of themselves', () => {
  expect([squadForm({ a: { wellness_score: 8 }, b: { wellness_score: 7 }, c: { fatigue: 3 } }), squadForm()]).toEqual([
    '75%',
    '—',
  ]);
  expect([greetingOf('Léa Marie Roux'), greetingOf()]).toEqual(['Bonjour Coach Léa,', 'Bonjour Coach,']);
});
