/** What the club reads of its messages, notices and requests. */
import { staffNotificationRoute, staffNotifsSubtitle } from '../notices/staffNoticeRules';
import { buildClubCommHubTiles, inboxSubtitleOf, resolveClubCommSubtitle } from './commHubRules';

/**
 * The arguments go unread messages, unread notifications, pending memberships, so counts(3, 1, 2)
 * stands for three messages, one notification and two memberships.
 */
const counts = (unreadMessages: number, unreadNotifications: number, pendingMemberships: number) => ({
  unreadMessages,
  unreadNotifications,
  pendingMemberships,
});

// Where messages or notifications wait together with memberships, the header joins two short
// forms, and messages push notifications out: counts(3, 1, 2) doesn't mention its one alert. A
// single kind gets a longer wording. The inbox text ignores memberships, so counts(0, 0, 1) and
// counts(0, 0, 0) read the same there.
test.each([
  [counts(3, 1, 2), '3 msg non lus · 2 adhésions', '3 conversations non lues · ouvrir la messagerie'],
  [counts(1, 0, 0), '1 conversation non lue', '1 conversation non lue · ouvrir la messagerie'],
  [counts(0, 2, 1), '2 alertes · 1 adhésion', '2 alertes · fils staff & effectif'],
  [counts(0, 1, 0), '1 notification à traiter', '1 alerte · fils staff & effectif'],
  [counts(0, 0, 1), '1 adhésion en attente', 'Fils staff, effectif et parents — messagerie Korvel'],
  [counts(0, 0, 0), 'Messagerie · notifications · annonces', 'Fils staff, effectif et parents — messagerie Korvel'],
])('%j', (given, header, inbox) => {
  expect([resolveClubCommSubtitle(given), inboxSubtitleOf(given)]).toEqual([header, inbox]);
});

test('the tiles tell what waits behind them', () => {
  // Only the presence of each hint is checked, so the tiles may change their order.
  const hints = buildClubCommHubTiles(counts(0, 1, 2)).map(({ hint }) => hint);
  expect(hints).toContain('1 alerte · ouvrir la messagerie');
  expect(hints).toContain('1 non lue');
  expect(hints).toContain('2 adhésions à valider');
});

// With an event id the notice opens that event, at a chapter that depends on its type; without one
// it falls back to a list.
test.each([
  ['player_late', 'e', { kind: 'event', eventId: 'e', hubChapter: 'effectif' }],
  ['player_late', undefined, { kind: 'clubNav', nav: 'trainings' }],
  ['friendly_invite', 'e', { kind: 'event', eventId: 'e', hubChapter: 'apercu' }],
  ['friendly_invite', undefined, { kind: 'invitations' }],
  ['generic', undefined, { kind: 'clubNav', nav: 'communication' }],
] as const)('a notice "%s" about %s leads to %j', (type, event_id, route) => {
  expect(staffNotificationRoute({ type, event_id })).toEqual(route);
});

test.each([
  [0, 0, 'Centre d’alertes club'],
  [2, 5, '2 non lues · 5 au total'],
  [0, 1, '1 alerte · toutes lues'],
])('%i unread of %i', (unread, total, text) => expect(staffNotifsSubtitle(unread, total)).toBe(text));
