/*
 * Checks how team events are condensed for the coach: which event leads the day, what its subtitle
 * says, which events remain, and how initials and dates are written. Events are placed in minutes
 * from one fixed moment, which is passed in as the current time, so results don't depend on the
 * clock.
 */
import { eventOf, inMinutes } from '../../../tests/events';
import {
  coachCalendarInitials,
  coachDayPriorityKicker,
  coachDayPrioritySubtitle,
  formatCoachCalendarDateStack,
  listCoachCalendarRest,
  resolveCoachDayPriority,
} from './coachCalendar';

/**
 * Months count from zero, so this is Tuesday 7 January 2025, 18:05 local time.
 */
const AT = new Date(2025, 0, 7, 18, 5);
/**
 * The id spells out type and offset, such as `training -40`, so expectations can name an event
 * directly.
 */
const event = (event_type: string, minutes: number) => ({
  ...eventOf({ event_type, starts_at: inMinutes(minutes, AT) }),
  id: `${event_type} ${minutes}`,
});

// A meeting never outranks a match or training: `other 60` wins over `meeting 10`, and counts as a
// training. With meetings alone, the earliest leads.
test.each([
  ['nothing to come', [event('friendly', -600)], 'Calme', undefined],
  ['a training under way', [event('friendly', 5), event('training', -40)], 'En direct', 'training -40'],
  ['a match and a training at once', [event('training', 60), event('friendly', 60)], 'Jour J · Match', 'friendly 60'],
  [
    'a training first',
    [event('friendly', 90), event('other', 60), event('meeting', 10)],
    'Jour J · Séance',
    'other 60',
  ],
  ['only meetings', [event('meeting', 900), event('meeting', 600)], 'Jour J · Séance', 'meeting 600'],
])('the day with %s', (_case, events, kicker, id) => {
  const priority = resolveCoachDayPriority(events, AT);
  expect([coachDayPriorityKicker(priority.kind), priority.event?.id]).toEqual([kicker, id]);
});

// Of four invited, a and b count, c declined and d gave no answer: 2/4. A blank label falls
// through to the city.
test('the subtitle counts those who come late as confirmed, and finds a place', () => {
  const rsvps = { a: 'yes', b: 'late_under_10', c: 'no' };
  const subtitle = (place: object) =>
    coachDayPrioritySubtitle({
      kind: 'training',
      event: { ...eventOf({ invitee_uids: [...'abcd'], rsvps }), ...place },
    });
  expect(subtitle({ location_label: '  ' })).toBe('2/4 confirmés · Lyon');
  expect(subtitle({ city: '' })).toBe('2/4 confirmés · Lieu inconnu');
});

// Freezing makes an in-place sort throw. With a limit of 2, three events are fetched first: 10, 20
// and 30. Excluding 10 leaves two; excluding 40 removes none, so the list is cut to two.
test('the rest is a full list with or without the highlighted event, and leaves the given order alone', () => {
  const events = Object.freeze([40, 30, -600, 20, 10].map(minutes => event('training', minutes)));
  const rest = (left: string) => listCoachCalendarRest(events, left, AT, 2).map(one => one.id);
  expect(rest('training 10')).toEqual(['training 20', 'training 30']);
  expect(rest('training 40')).toEqual(['training 10', 'training 20']);
});

// Punctuation goes before words are counted, so `(U15) –` is one word and gives its first two
// characters. With nothing left, the fallback `EQ` applies.
test('initials', () => {
  const names = [' AS  Nord', 'Seniors', 'U15 A', 'Mon équipe', '(U15) –', ' ?! '];
  expect(names.map(name => coachCalendarInitials(name))).toEqual(['AN', 'SE', 'UA', 'MÉ', 'U1', 'EQ']);
});

// The locale changes the words but not the time, which stays 18:05 in English.
test('the date of a card', () => {
  expect(formatCoachCalendarDateStack(AT)).toEqual({ weekday: 'Mar', day: '7', month: 'janv', time: '18:05' });
  expect(formatCoachCalendarDateStack(AT, 'en-US')).toEqual({ weekday: 'Tue', day: '7', month: 'jan', time: '18:05' });
});
