/*
 * Checks which events and rides still count as waiting for an answer once a child's events and the
 * guardian's notices are combined. Every case goes through `titles`, which hands one child's
 * events and the notices to `invitationsOf` at a fixed time and keeps the titles, so both the
 * filtering and the order are compared.
 */
import { eventOf, inMinutes } from '@tests/events';
import { type GuardianNotification, guardianNotificationFromFirestore } from '@/core/records/guardianNotification';
import { invitationsOf } from './childInvitations';

const NOW = new Date('2026-06-12T10:00');
const event = (id: string, hours: number, over = {}) => ({
  ...eventOf({ title: id, starts_at: inMinutes(60 * hours, NOW), invitee_uids: ['léa', 'tom'], ...over }),
  id,
});
const noticeOf = (event_id: string, over: object = {}) =>
  guardianNotificationFromFirestore(event_id, { event_id, child_uid: 'léa', source: 'team_events', ...over });
const titles = (events: ReturnType<typeof event>[], notices: GuardianNotification[] = []) =>
  invitationsOf(new Map([['léa', events]]), notices, NOW).map(({ title }) => title);

test.each([
  ['answered by anybody', event('e', 5, { rsvps: { léa: 'no' } })],
  ['over', event('e', -3)],
  ['called off', event('e', 5, { cancelled_at: NOW })],
  ['for others', event('e', 5, { invitee_uids: ['tom'] })],
])('what is %s waits for no answer, whatever its notice says', (_, given) => {
  expect(titles([given, event('open', 9, { rsvps: { tom: 'yes' } })], [noticeOf('e')])).toEqual(['open']);
});

test('a notice that was marked as read hides its event, for its own child', () => {
  const read = noticeOf('a', { read_at: NOW });
  expect(titles([event('b', 9), event('a', 5)], [read, noticeOf('b')])).toEqual(['b']);
  // Under another child's uid the notice no longer matches, and a list of one isn't full, so `a`
  // is open again and, at 5 hours, comes before `b` at 9.
  expect(titles([event('b', 9), event('a', 5)], [{ ...read, child_uid: 'tom' }])).toEqual(['a', 'b']);
});

test('an event whose notice is older than a full list counts as read', () => {
  const full = Array.from({ length: 30 }, (_, number) => noticeOf(`${number}`));
  // `7` has its own unread notice among the ids 0 to 29; `old` has none, which in a full list
  // means read.
  expect(titles([event('old', 5), event('7', 9)], full)).toEqual(['7']);
});

test('a seat that the child asked for is listed until the ride leaves', () => {
  const ride = (event_title: string, hours: number) =>
    noticeOf(event_title, { event_title, source: 'carpool_offers', event_starts_at: inMinutes(60 * hours, NOW) });
  expect(titles([event('e', 5)], [ride('Trajet', 3), ride('Parti', -1)])).toEqual(['Trajet', 'e']);
});
