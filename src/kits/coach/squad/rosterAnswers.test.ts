/*
 * Checks the staff's cycle of answers and who counts as attending or missing.
 */
import { eventOf } from '@tests/events';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import { countAttending, missingUids, nextStaffRsvp } from './rosterAnswers';

// `late_under_10` has no entry in the cycle and takes the fallback, yes.
test.each<[RsvpAnswer, RsvpAnswer]>([
  ['pending', 'yes'],
  ['yes', 'no'],
  ['no', 'maybe'],
  ['maybe', 'pending'],
  ['late_under_10', 'yes'],
])('a tap on "%s" makes it "%s"', (answer, next) => expect(nextStaffRsvp(answer)).toBe(next));

// Player a is late but coming, b has declined and c wasn't invited: one attends, and c is missing.
// The guest's yes adds nothing.
test('the squad counts, and nobody else who was invited', () => {
  const event = eventOf({ invitee_uids: ['a', 'b', 'guest'], rsvps: { a: 'late_unknown', b: 'no', guest: 'yes' } });
  const squad = ['a', 'b', 'c'].map(uid => ({ uid }));
  expect([countAttending(event, squad), missingUids(event, squad)]).toEqual([1, ['c']]);
});
