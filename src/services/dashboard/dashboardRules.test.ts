/*
 * Checks how records become a home screen, without a backend or hooks. Most tests put a few
 * records into `NO_RECORDS`, pass them to `buildDashboard` and look at the lists, the calendar and
 * the pulse that come out. The start times are relative to the present, since whether an event is
 * pending, coming or over depends on the clock. The last test compares the keys from `revisionOf`,
 * which decide whether a changed user is worth a new load.
 */
import { eventOf, inMinutes } from '@tests/events';
import { userOf } from '@tests/people';
import { computeKorvelPulse } from '@/core/accounts/pulse';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { BLANK_DASHBOARD, buildDashboard, NO_RECORDS, revisionOf } from './dashboardRules';

const player = userOf('player', { profile: { club_id: 'lyon' } });
const { uid } = player;
const answered = (answer: string) => ({ invitee_uids: [uid], rsvps: { [uid]: answer } });

// The two numbers are the expected pending convocations and upcoming events. A maybe and a
// lateness count as coming, a no counts in neither list, and an event that has started stays
// pending until it is over.
it.each([
  ['an invitation without an answer', { invitee_uids: [uid] }, 1, 0],
  ['a yes', answered('yes'), 0, 1],
  ['a maybe', answered('maybe'), 0, 1],
  ['a no', answered('no'), 0, 0],
  ['a lateness', answered('late_under_10'), 0, 1],
  ['an own event', { organizer_uid: uid }, 0, 1],
  ['another team’s event', {}, 0, 0],
  ['an event that runs', { invitee_uids: [uid], starts_at: inMinutes(-10) }, 1, 0],
  ['an event that is over', { organizer_uid: uid, invitee_uids: [uid], starts_at: inMinutes(-100) }, 0, 0],
])('sorts %s', (_what, stored, pendingConvocations, upcomingEvents) => {
  const dashboard = buildDashboard(player, { ...NO_RECORDS, teamEvents: [eventOf(stored)] });
  expect(dashboard.pendingConvocations).toHaveLength(pendingConvocations);
  expect(dashboard.myUpcomingEvents).toHaveLength(upcomingEvents);
  // The calendar keeps the event in each case, even when it is declined, over or another team's,
  // since it isn't sorted by answer.
  expect(dashboard.calendarItems).toHaveLength(1);
  expect(dashboard.pulse).toEqual(computeKorvelPulse(player, { pendingConvocations, upcomingEvents }));
});

it('keeps the club’s own friendlies and the open ones, of which it offers five', () => {
  // All matches share one date, so the expected order is simply that of the input.
  const match = (id: string, stored: object) => friendlyMatchFromFirestore(id, { date: new Date(0), ...stored });
  const open = ['a', 'b', 'c', 'd', 'e', 'f'].map(id => match(id, { status: 'OPEN' }));
  const matches = [
    match('home', { status: 'ACCEPTED', requester_club_id: 'lyon' }),
    match('away', { status: 'INVITED', opponent_club_id: 'lyon' }),
    match('others', { status: 'ACCEPTED', requester_club_id: 'paris', opponent_club_id: 'lille' }),
    ...open,
  ];
  const { calendarItems, openMatches } = buildDashboard(player, { ...NO_RECORDS, matches });
  expect(calendarItems.map(item => item.friendly_match_id).join(' ')).toBe('home away a b c d e f');
  expect(openMatches).toEqual(open.slice(0, 5));
});

it('shows twelve items, and finds the next one beyond them', () => {
  // The starts run from 205 to 65 minutes ago. The twelfth began 95 minutes ago and is over, the
  // thirteenth 85 minutes ago and still runs, so the next item lies just behind the cut.
  const teamEvents = Array.from({ length: 15 }, (_, index) => eventOf({ starts_at: inMinutes(index * 10 - 205) }));
  const { calendarItems, nextItem } = buildDashboard(player, { ...NO_RECORDS, teamEvents });
  expect(calendarItems).toHaveLength(12);
  expect(nextItem?.starts_at).toEqual(teamEvents[12]?.starts_at);
});

it('starts with the pulse of a blank player', () => {
  expect(BLANK_DASHBOARD.pulse).toMatchObject({ score: 12, tier: 'starter', label: 'En progression' });
});

it.each([
  ['mirrored minutes', { parental_runtime: { minutes_used: 9 }, updated_at: new Date() }, false],
  ['the journal', { parental_settings: { activity_journal: [{ minutes: 1 }] } }, false],
  ['a map in another order', { notification_preferences: { matches: true, feed: false } }, false],
  ['a new season total', { profile: { season_stats: { goals: 1 } } }, true],
  ['a verification', { verification_date: new Date() }, true],
])('judges whether %s is worth a new load', (_what, change, isWorth) => {
  const stored = { notification_preferences: { feed: false, matches: true } };
  // Both users differ in `change` alone, so unequal keys mean that this change triggers a load.
  // The reordered map must give the same key, which holds because `revisionOf` sorts the names.
  expect(revisionOf(userOf('player', { ...stored, ...change })) !== revisionOf(userOf('player', stored))).toBe(isWorth);
});
