/*
 * Checks the notification rules: where each kind of data leads, that a tap is followed once, what
 * changes a reminder's signature, and which conversations count as news. The routing tests record
 * calls in place of real navigation, and the fake platform module supplies the taps.
 */
import { act, renderHook } from '@testing-library/react-native';
import { messageThreadFromFirestore } from '@/core/records/messaging';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { userFromFirestore } from '@/core/records/user';
import { fakeNotifications } from '@/platform/notifications.fake';
import { threadsWithNews } from './newMessages';
import { routeNotificationData } from './routeNotification';
import { useKorvelNotificationRouter } from './useKorvelNotificationRouter';
import { signatureOf } from './useKorvelNotificationSync';

const NAMES = ['openMatchs', 'openMercato', 'openProfile', 'setActiveTab', 'openChat', 'openCarpool'] as const;
function recorder() {
  const calls: unknown[][] = [];
  const record =
    (name: string) =>
    (...inputs: unknown[]) =>
      void calls.push([name, ...inputs]);
  // The names are taken by position, so this order must stay that of NAMES; otherwise a call would
  // be recorded under another name.
  const [openMatchs, openMercato, openProfile, setActiveTab, openChat, openCarpool] = NAMES.map(record);
  return { calls, actions: { openMatchs, openMercato, openProfile, setActiveTab, openChat, openCarpool } as never };
}

// Two rows carry a homeTab of 'home' that the expected call doesn't follow: the type decides.
// 'constructor' is a name that plain objects inherit, so a careless table lookup would find
// something there.
it.each([
  [
    { type: 'convocation_h2', eventId: 'e', hubChapter: 'live' },
    ['openMatchs', { eventId: 'e', homeTab: 'convocations', hubChapter: 'live' }],
  ],
  [{ type: 'convocation_j1' }, ['openMatchs', { homeTab: 'convocations' }]],
  [
    { type: 'player_late', eventId: 'e', homeTab: 'home' },
    ['openMatchs', { eventId: 'e', homeTab: 'convocations', hubChapter: 'effectif' }],
  ],
  [
    { type: 'carpool_seat', eventId: 'e', rideId: 'r', playerUid: 'tom' },
    ['openCarpool', { chapter: 'mes_trajets', eventId: 'e' }],
  ],
  [{ type: 'friendly_nearby', matchId: 'm' }, ['openMatchs', { homeTab: 'matches' }]],
  [{ type: 'availability_alert' }, ['openMercato', 'favorites']],
  [{ type: 'mercato_profile' }, ['openProfile']],
  [{ type: 'message', threadId: 't' }, ['openChat', 't']],
  [{ type: 'internal_move', homeTab: 'home' }, ['openMercato', 'club']],
  [{ type: 'constructor' }, undefined],
  [{}, undefined],
])('%j leads to %j', (data, call) => {
  const { calls, actions } = recorder();
  routeNotificationData(data as never, actions);
  // Compares the whole list, so a second call fails the test, and undefined demands no call at
  // all.
  expect(calls).toEqual(call ? [call] : []);
});

test('a tap is followed once, also by the next shell, and a reminder shown again is another tap', async () => {
  const { calls, actions } = recorder();
  // The same tap arrives three times: as the last tap at start, live, and as the last tap for the
  // second mount. One call is expected for all of them; shownAt 2 then makes it a new tap.
  fakeNotifications.lastTap = { id: 'convoc', shownAt: 1, data: { type: 'mercato_profile' } };
  const first = renderHook(() => useKorvelNotificationRouter(actions));
  await act(async () => undefined);
  act(() => fakeNotifications.tap({ id: 'convoc', shownAt: 1, data: { type: 'mercato_profile' } }));
  first.unmount();
  renderHook(() => useKorvelNotificationRouter(actions));
  await act(async () => undefined);
  expect(calls).toHaveLength(1);
  act(() => fakeNotifications.tap({ id: 'convoc', shownAt: 2, data: { type: 'mercato_profile' } }));
  expect(calls).toHaveLength(2);
});

test('reminders follow a moved event and a new answer, and not a change of the account', () => {
  const user = userFromFirestore('me', { role: 'player' });
  // Without arguments this signs the base case, one event at time 0 with 'me' invited. Each check
  // changes one thing against it, except the last, which changes another player's answer and the
  // bio together.
  const sign = (event = {}, who = user) => {
    const events = [teamEventFromFirestore('e', { starts_at: new Date(0), invitee_uids: ['me'], ...event })];
    return signatureOf(who, { events, matches: [] }, {});
  };
  expect(sign({ starts_at: new Date(1) })).not.toBe(sign());
  expect(sign({ rsvps: { me: 'yes' } })).not.toBe(sign());
  expect(sign({ rsvps: { ana: 'yes' } }, userFromFirestore('me', { role: 'player', bio: 'x' }))).toBe(sign());
});

test('news are new messages, not conversations that were unread already or have moved up', () => {
  const thread = (id: string, last_message: string, at: number, unread = true) =>
    messageThreadFromFirestore(id, { last_message, updated_at: new Date(at), unread_by: unread ? ['me'] : [] }, 'me');
  // The newest time here is 5, the mark for conversations that weren't in the list.
  const before = [thread('a', 'un', 5), thread('b', 'deux', 4), thread('c', 'trois', 3, false)];
  const now = [
    thread('a', 'un', 9),
    thread('b', 'encore', 8),
    thread('c', 'trois', 7),
    thread('d', 'vieux', 2),
    thread('e', 'neuf', 10),
  ];
  // 'a' moved from 5 to 9 but was unread with the same text, so it drops out. 'b' has a new text
  // and 'c' went from read to unread. 'd' and 'e' are unknown: 2 isn't above 5, while 10 is.
  expect(threadsWithNews(before, now).map(({ id }) => id)).toEqual(['b', 'c', 'e']);
});
