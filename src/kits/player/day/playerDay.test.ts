/*
 * Checks how a player's day is chosen from a list of events, who may answer, how stored answers
 * are worded and how free car seats are counted. The day tests place events by minutes around the
 * present, negative for those already begun, so they hold whenever they are run.
 */
import { eventOf, inMinutes } from '@tests/events';
import { inFrench } from '@tests/languages';
import {
  countRemainingCarpoolSeats,
  getNextMatchEvent,
  getUpcomingTeamEvents,
  playerCanShowRsvp,
  playerRsvpSuccessCopy,
  resolvePlayerDayPriority,
} from './playerDay';

/**
 * The title repeats type and offset, so a table can name the expected event by text alone: at(-30,
 * 'friendly') is 'friendly -30'.
 */
const at = (minutes: number, event_type: string, over = {}) =>
  eventOf({ starts_at: inMinutes(minutes), event_type, title: `${event_type} ${minutes}`, ...over });
const DAY = 24 * 60;

// The morning's friendly began 180 minutes ago and no longer counts, which leaves the training. Of
// two matches the earlier wins, although it is listed second.
test.each([
  ['nothing', [], 'calm', undefined],
  ['a match under way, listed last', [at(60, 'training'), at(-30, 'friendly')], 'live', 'friendly -30'],
  ['a training under way', [at(-30, 'training')], 'live', 'training -30'],
  ['a match of the morning', [at(-180, 'friendly'), at(DAY, 'training')], 'training', `training ${DAY}`],
  ['two matches', [at(2 * DAY, 'tournament'), at(DAY, 'competition')], 'match', `competition ${DAY}`],
  ['a detection day', [at(DAY, 'detection')], 'other', `detection ${DAY}`],
])('with %s, the day is about "%s"', (_, events, kind, title) => {
  const day = resolvePlayerDayPriority(events);
  expect([day.kind, day.event?.title]).toEqual([kind, title]);
});

test('what is under way heads the coming events, and the given list keeps its order', () => {
  // The meeting begun 300 minutes ago drops out. The expected indices point into the original
  // order, so sorting the list in place would fail here.
  const events = [at(DAY, 'friendly'), at(60, 'training'), at(-30, 'friendly'), at(-300, 'meeting')];
  expect(getUpcomingTeamEvents(events)).toEqual([events[2], events[1], events[0]]);
  expect(getNextMatchEvent(events)).toBe(events[2]);
});

// An invitation, a stored answer (even a 'no') or a detection day is each enough alone; somebody
// else's invitation is not.
test.each([
  [{ invitee_uids: ['lea'] }, true],
  [{ rsvps: { lea: 'no' } }, true],
  [{ event_type: 'detection' }, true],
  [{ invitee_uids: ['noe'] }, false],
])('with %j, Léa may answer: %s', (stored, may) => {
  expect(playerCanShowRsvp(eventOf(stored), 'lea')).toBe(may);
});

test('answers are told in the player’s words', () => {
  expect(playerRsvpSuccessCopy(inFrench, 'late_unknown')).toBe('Présence confirmée — le coach le voit.');
  expect(playerRsvpSuccessCopy(inFrench, 'no')).toBe('Absence enregistrée — le coach le voit.');
});

test('an overbooked car takes no seat from the others', () => {
  const passengers = (...statuses: (string | undefined)[]) =>
    statuses.map((status, index) => ({ uid: `${index}`, name: 'x', status }));
  const carpool_slots = [
    {
      driver_uid: 'a',
      driver_name: 'A',
      seats: 3,
      passengers: passengers('confirmed', 'pending', undefined, 'pending'),
    },
    { driver_uid: 'b', driver_name: 'B', seats: 3, passengers: passengers('confirmed', 'cancelled', 'rejected') },
  ];
  // Pending and missing statuses hold a seat, so the first car has 4 taken of 3 and gives 0, not
  // -1. The second has 1 of 3 taken and gives 2.
  expect(countRemainingCarpoolSeats(eventOf({ carpool_slots }))).toBe(2);
  expect(countRemainingCarpoolSeats(eventOf())).toBeUndefined();
});
