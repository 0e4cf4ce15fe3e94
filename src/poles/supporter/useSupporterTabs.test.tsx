/*
 * Drives the supporters' navigation through a small component that renders nothing and hands the
 * hook's value to the tests. Each test starts from a new sign-in and a new mount, then sends
 * commands and reads the resulting tab, return tab and pending targets. Within a test the state
 * carries over from one command to the next, so the order of the moves matters.
 */
import { act } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { showInSession } from '@tests/session';
import type { TabNavigationValue } from '@/navigation/tabNavigation';
import { fakeBackButton } from '@/platform/backButton.fake';
import { useSupporterTabs } from './useSupporterTabs';

const kit = startKit();

/**
 * Replaced at each render, so it has to be read after a move has settled; a copy taken earlier
 * would keep the old state.
 */
let tabs: TabNavigationValue;
function Tabs() {
  tabs = useSupporterTabs();
  return null;
}
/**
 * The async act lets state updates and their renders finish before the next expectation.
 */
const go = (move: (tabs: TabNavigationValue) => void) => act(async () => move(tabs));
const { objectContaining: having } = expect;

beforeEach(async () => {
  await kit.signIn('supporter');
  await showInSession(<Tabs />);
});

// The rows share one mounted hook, so a later row can rest on an earlier one. Opening the profile
// without a view keeps "applications", while opening the matches without a link clears the link.
// "feed" leaves "sponsors" held, and "community" then hides it, since the covering view comes
// first.
test('links made for other shells lead to the nearest of the six tabs, and those without one do nothing', async () => {
  const link = { eventId: 'derby' };
  const moves: [(tabs: TabNavigationValue) => void, object][] = [
    [now => now.openChat('a__b'), { activeTab: 'profil', pendingChatThreadId: 'a__b' }],
    [now => now.openTeamEvent('derby'), { activeTab: 'matchs' }],
    [now => now.openMercato('favorites'), { activeTab: 'feed' }],
    [now => now.openMatchs(link), { activeTab: 'matchs', pendingMatchsLink: link }],
    [now => now.openMatchs(), { activeTab: 'matchs', pendingMatchsLink: undefined }],
    [now => now.openProfile('applications'), { activeTab: 'profil', pendingProfileView: 'applications' }],
    [now => now.openProfile(), { activeTab: 'profil', pendingProfileView: 'applications' }],
    [now => now.openDashboard('sponsors'), { activeTab: 'home', pendingDashboardView: 'sponsors' }],
    [now => now.openDashboard('feed'), { activeTab: 'feed', pendingDashboardView: 'sponsors' }],
    [now => now.openDashboard('community'), { activeTab: 'feed', pendingDashboardView: 'community' }],
    [now => now.openAuth('signup', { role: 'sponsor' }), { activeTab: 'profil' }],
  ];
  for (const [move, result] of moves) {
    await go(move);
    expect(tabs).toEqual(having({ returnTab: undefined, ...result }));
  }
  // Counted here because the moves above may have played some already; the three commands below
  // must add none.
  const felt = kit.haptics.played.length;
  await go(now => {
    now.openShop();
    now.openCarpool({ chapter: 'reserver' });
    now.openSponsorSignup();
  });
  expect(tabs).toEqual(having({ activeTab: 'profil' }));
  // Commands that only switch tabs, such as the one for the mercato, drop their target, so nothing
  // is left pending.
  for (const none of ['pendingTeamEventId', 'pendingMercatoView', 'pendingCarpoolLink', 'pendingAuthIntent'] as const)
    expect(tabs[none]).toBeUndefined();
  expect(kit.haptics.played).toHaveLength(felt);
});

// "plus" is accepted and becomes the way back when "messages" falls to home; going back uses it
// up.
test('a tab that the pole doesn’t have ends at home, from where one can go back', async () => {
  await go(now => now.setActiveTab('plus'));
  await go(now => now.setActiveTab('messages'));
  expect(tabs).toEqual(having({ activeTab: 'home', returnTab: 'plus' }));
  await go(now => now.goBackTab());
  expect(tabs).toEqual(having({ activeTab: 'plus', returnTab: undefined }));
});

// The thread is held in the hook's own state, so the first press already leaves the profile for
// home.
test('a target that nothing here shows doesn’t cost a press of the back button', async () => {
  await go(now => now.openChat('a__b'));
  await act(async () => void fakeBackButton.press());
  expect(tabs.activeTab).toBe('home');
});
