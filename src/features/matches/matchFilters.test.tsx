/*
 * Checks the filters of the match home, the count of the week and the lists that
 * useMatchScreenData prepares. The clock is fixed at noon on 25 March for each test, and the items
 * are placed around that moment to hit the boundaries of a day, a week and a running event.
 */
import { renderHook } from '@testing-library/react-native';
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { setClock } from '@/core/time';
import { type SeasonCalendarItem, teamEventsToCalendarItems } from '@/services/seasonCalendar';
import {
  type CalendarFilter,
  countWeekEvents,
  type FriendlyFilter,
  filterCalendarItems,
  filterFriendlyMatches,
} from './matchFilters';
import { useMatchScreenData } from './matchScreenData';

/**
 * Months count from 0, so 2 is March. Days beyond the month roll over: march(32, 0) is midnight on
 * 1 April.
 */
const march = (day: number, hour: number) => new Date(2026, 2, day, hour);
const NOW = march(25, 12);
beforeEach(() => setClock(() => NOW));
afterEach(() => setClock());

const ITEMS: SeasonCalendarItem[] = [
  { id: 'yesterday', kind: 'team_event', title: 'Séance', subtitle: '', city: 'Lyon', starts_at: march(24, 23) },
  { id: 'morning', kind: 'team_event', title: 'Séance', subtitle: '', city: 'Lyon', starts_at: march(25, 8) },
  { id: 'now', kind: 'team_event', title: 'Séance', subtitle: 'Karim', city: 'Bron', starts_at: NOW },
  // The clocks change on the 29th.
  { id: 'monday', kind: 'friendly_match', title: 'Derby', subtitle: '', city: 'Lyon', starts_at: march(30, 0) },
  { id: 'later', kind: 'competition_fixture', title: 'J3', subtitle: '', city: '', starts_at: march(32, 0) },
];

// By default past items are dropped, and one starting exactly now stays. The search ignores case
// and outer spaces and also looks at city and subtitle: of the three items in Lyon, only 'monday'
// is still to come.
test.each<[CalendarFilter, string[]]>([
  [{}, ['now', 'monday', 'later']],
  [{ kind: 'team_event', upcomingOnly: false }, ['yesterday', 'morning', 'now']],
  [{ search: ' LYON ' }, ['monday']],
  [{ search: 'karim' }, ['now']],
  [{ search: 'derby', kind: 'team_event' }, []],
])('of the calendar, %j keeps %j', (filter, ids) => {
  expect(filterCalendarItems(ITEMS, filter).map(({ id }) => id)).toEqual(ids);
});

test('the week starts with the whole of today', () => {
  const week = countWeekEvents(ITEMS);
  // Today counts 2 because 'morning' is included although it is over. The 1 is the 30th, five days
  // on; 'yesterday' and 'later' fall just outside the week.
  expect(week.map(({ count }) => count)).toEqual([2, 0, 0, 0, 0, 1, 0]);
  expect(week.filter(({ isToday }) => isToday)).toEqual([{ date: march(25, 0), count: 2, isToday: true }]);
  // Each day has to start at local midnight. Where the clocks go forward on the 29th, adding 6
  // times 24 hours would land at 01:00.
  expect(week[6]?.date).toEqual(march(31, 0));
});

/**
 * The status doubles as the id, so the expected lists below read as statuses.
 */
const FRIENDLIES = Object.entries({
  OPEN: { requester_club_id: 'lyon', city: 'Bron', category: 'U15' },
  INVITED: { opponent_club_id: 'lyon' },
  COUNTERED: {},
  ACCEPTED: { message: 'Vestiaires à Bron' },
  PLAYED: {},
}).map(([status, stored]) => friendlyMatchFromFirestore(status, { status, ...stored }));

// A friendly is "mine" whether the club asked or was asked. Without myClubId that status narrows
// nothing, so the search alone decides. 'bron u15' matches words from two fields, city and
// category, and 'BRON' is also found in a message.
test.each<[FriendlyFilter, string[]]>([
  [{ status: 'open' }, ['OPEN', 'INVITED', 'COUNTERED']],
  [{ status: 'confirmed' }, ['ACCEPTED']],
  [{ status: 'mine', myClubId: 'lyon' }, ['OPEN', 'INVITED']],
  [{ status: 'mine', search: 'BRON' }, ['OPEN', 'ACCEPTED']],
  [{ search: 'bron u15' }, ['OPEN']],
])('of the friendlies, %j keeps %j', (filter, ids) => {
  expect(filterFriendlyMatches(FRIENDLIES, filter).map(({ id }) => id)).toEqual(ids);
});

test('the home lists what waits for a person and where they are expected, and nothing for a guest', () => {
  const player = userOf('player');
  // The last argument overrides the defaults, as for the organizer. Without an answer rsvps stays
  // empty, which is what makes an invitation pending.
  const event = (title: string, minutes: number, answer?: string, over = {}) =>
    eventOf({
      title,
      starts_at: inMinutes(minutes, NOW),
      invitee_uids: [player.uid],
      rsvps: answer ? { [player.uid]: answer } : {},
      ...over,
    });
  // An event starting now still awaits its answer, while one from 91 minutes ago is gone. A
  // refusal removes an event from both lists, unless the person organizes it.
  const events = [
    event('over', -91),
    event('running', 0),
    event('refused', 10, 'no'),
    event('unanswered', 20),
    event('perhaps', 30, 'maybe'),
    event('organized', 40, 'no', { organizer_uid: player.uid }),
  ];
  const items = teamEventsToCalendarItems(events);
  // toMatchObject still compares the length of arrays, so an extra event in either list would
  // fail.
  expect(renderHook(() => useMatchScreenData(player, events, items)).result.current).toMatchObject({
    pendingConvocations: [{ title: 'running' }, { title: 'unanswered' }],
    myUpcomingEvents: [{ title: 'perhaps' }, { title: 'organized' }],
    nextItem: { title: 'running' },
  });
  // toEqual ignores undefined properties, so a nextItem that is present but undefined passes.
  expect(renderHook(() => useMatchScreenData(undefined, events, items)).result.current).toEqual({
    pendingConvocations: [],
    myUpcomingEvents: [],
  });
});
