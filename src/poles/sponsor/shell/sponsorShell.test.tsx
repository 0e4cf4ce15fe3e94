/*
 * Runs the sponsor shell's state and its tab bridge in one hook, then checks where commands lead,
 * which parked requests survive and which drawer item is marked. Commands run inside act, and the
 * assertions read result.current afterwards, because a render can replace the object it holds. The
 * drawer test needs no hook and calls the route helpers directly.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { TabCommands } from '@/navigation/tabNavigation';
import { isSponsorRouteActive, SPONSOR_NAV_ITEMS, sponsorRouteKey, sponsorTabRoute } from './sponsorRoutes';
import { useSponsorShellState } from './useSponsorShellState';
import { useSponsorTabNavigationBridge } from './useSponsorTabNavigationBridge';

/**
 * The bridge receives the same shell that the state hook returns, so a command given through tabs
 * shows in at after the next render.
 */
function useShell() {
  const { route, shell } = useSponsorShellState();
  return { at: sponsorRouteKey(route), shell, tabs: useSponsorTabNavigationBridge(shell) };
}

test.each<[string, (tabs: TabCommands) => void]>([
  ['reseau:messages', tabs => tabs.setActiveTab('messages')],
  ['reseau:messages', tabs => tabs.openChat('thread')],
  ['offres', tabs => tabs.setActiveTab('matchs')],
  ['offres', tabs => tabs.openMercato('players')],
  ['clubs', tabs => tabs.openMatchs({ eventId: 'event' })],
  ['marque', tabs => tabs.openProfile()],
  ['pilotage', tabs => tabs.setActiveTab('shop')],
  ['pilotage', tabs => tabs.openDashboard('feed')],
])('what opens another main tab leads to %s', (destination, open) => {
  const { result } = renderHook(useShell);
  // Leaving for the contacts page first makes each row prove a move: the shell opens on pilotage,
  // so the last two rows would pass there even if their command did nothing.
  act(() => result.current.shell.navigate(sponsorTabRoute('reseau', 'contacts')));
  act(() => open(result.current.tabs));
  expect(result.current.at).toBe(destination);
});

test('a request waits through other pages until it is taken, and a new one drops the old draft', () => {
  const { result } = renderHook(useShell);
  // Taken once and still used after later renders, which works because the shell memoises its
  // commands with no dependencies.
  const { openChat, requestCreateOffer, clearPendingChat, clearPendingCreateOffer, navigate } = result.current.shell;
  act(() => openChat('first', 'Bonjour'));
  act(() => requestCreateOffer());
  act(() => navigate(sponsorTabRoute('marque')));
  expect(result.current.shell).toMatchObject({
    pendingChatThreadId: 'first',
    pendingChatDraft: 'Bonjour',
    pendingCreateOffer: true,
  });
  act(() => openChat('second'));
  expect(result.current.shell).toMatchObject({ pendingChatThreadId: 'second', pendingChatDraft: undefined });
  // Both clears fall into one batch. Each builds on the state left by the one before, so neither
  // brings back what the other removed.
  act(() => {
    clearPendingChat();
    clearPendingCreateOffer();
  });
  expect(result.current.shell).toMatchObject({ pendingChatThreadId: undefined, pendingCreateOffer: false });
});

test('the drawer marks one page, and none for the network without a segment', () => {
  const marked = (...[tab, segment]: Parameters<typeof sponsorTabRoute>) =>
    SPONSOR_NAV_ITEMS.filter(item => isSponsorRouteActive(item, tab, segment)).map(({ id }) => id);
  expect([marked('reseau', 'prospects'), marked('marque'), marked('reseau')]).toEqual([['prospects'], ['marque'], []]);
});
