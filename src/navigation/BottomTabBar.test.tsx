/*
 * Renders the bars for a made-up viewer and checks the tab names, the badges, and what a press
 * reports or vibrates. The mocked hooks read one shared variable, which show fills before it
 * renders, so a test changes its viewer by going through show. The press mock and the haptics
 * record are shared too, and are emptied before each test, when the window also gets its first
 * size back. Names are compared in French, in the order in which the tabs are rendered.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type Role, userOf } from '@tests/people';
import { Dimensions } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import type { JoueurSession } from '@/design/joueurSession';
import { LocaleProvider } from '@/i18n/LocaleProvider';
import { fakeHaptics } from '@/platform/haptics.fake';
import { BottomTabBar, type BottomTabBarProps } from './BottomTabBar';
import { CompactTabBar } from './CompactTabBar';
import { getGuestVisibleTabs } from './guestTabs';

interface Viewer {
  line: ProductLine;
  /**
   * Without a role the mocked profile is undefined, which is how a guest is set up.
   */
  role?: Role;
  session?: Partial<JoueurSession>;
}

/**
 * The name must begin with "mock": Jest lifts the jest.mock calls above the imports and refuses
 * factories that refer to other outer variables.
 */
let mockViewer: Viewer;
const mockProfile = () => mockViewer.role && userOf(mockViewer.role);
// The inner arrow puts off the lookup until a component renders, because mockProfile may not be
// assigned yet when the imports run this factory.
jest.mock('@/core/session/useSessionProfile', () => ({ useSessionProfile: () => mockProfile() }));
jest.mock('@/design/joueurSession', () => ({ useJoueurSession: () => mockViewer.session }));
jest.mock('@/core/session/useProductLine', () => ({
  ...jest.requireActual('@/core/session/useProductLine'),
  useAppTheme: () => ({ productLine: mockViewer.line, colors: jest.requireActual('@/design/tokens').colors }),
}));

const TEEN: Partial<JoueurSession> = { isJoueurPlayer: true, ready: true, needsGate: false, ageGroup: 'teen' };
const PLAYER: Viewer = { line: 'amateur', role: 'player' };
const COACH: Viewer = { line: 'amateur', role: 'coach' };

const onTabPress = jest.fn();
const phone = Dimensions.get('window');
beforeEach(() => {
  onTabPress.mockClear();
  fakeHaptics.reset();
  Dimensions.set({ window: phone });
});

/** Resolves when the lazy parts have loaded. */
async function show(viewer: Viewer, props: Partial<BottomTabBarProps> = {}, Bar = BottomTabBar) {
  mockViewer = viewer;
  const bar = (over?: typeof props) => <Bar activeTab="home" onTabPress={onTabPress} {...props} {...over} />;
  render(bar(), { wrapper: LocaleProvider });
  await act(async () => {});
  // Overrides don't add up: each call starts again from the props given to show, so one that sets
  // only unreadCount also brings activeTab back to its first value.
  return (over: typeof props) => screen.rerender(bar(over));
}
const names = () =>
  screen
    .getAllByRole('tab')
    .map(tab => tab.props.accessibilityLabel)
    .join(' ');
const menu = (selected?: boolean) => screen.queryByRole('button', { name: 'Plus d’onglets', selected });
const press = (role: 'tab' | 'button', name: string | RegExp) => fireEvent.press(screen.getByRole(role, { name }));

const PLAYER_ROW = 'Accueil Matchs Perf. Moi Plus';

test.each<[string, Viewer, Partial<BottomTabBarProps>, string, boolean]>([
  ['a player whose age isn’t read yet', { ...PLAYER, session: { ...TEEN, ready: false } }, {}, PLAYER_ROW, true],
  ['a player at the gate', { ...PLAYER, session: { ...TEEN, needsGate: true } }, {}, PLAYER_ROW, true],
  ['a player past it', { ...PLAYER, session: TEEN }, {}, 'PARCOURS MATCHS SAISON CARTE MENU', false],
  ['that player’s rail', { ...PLAYER, session: TEEN }, { sideRail: true }, 'PARCOURS MATCHS SAISON CARTE MENU', false],
  [
    'that rail without a row',
    { ...PLAYER, session: TEEN },
    { sideRail: true, visibleTabs: ['shop', 'reels'] },
    'Reels Shop',
    false,
  ],
  ['a coach’s rail', COACH, { sideRail: true }, 'Équipe Club Matchs Covoit Perf. Messages Moi Shop', false],
  ['a guest', { line: 'amateur' }, { visibleTabs: getGuestVisibleTabs('amateur') }, 'Accueil Shop Reels Moi', false],
  ['a bar with a raised centre', { line: 'homme', role: 'coach' }, {}, 'Accueil Matchs Réels Messages Profil', true],
])('the tabs of %s', async (_who, viewer, props, tabs, hasMenu) => {
  await show(viewer, props);
  expect([names(), menu() !== null]).toEqual([tabs, hasMenu]);
});

// The tabs are passed in reverse and come out in the bar's own order. The 150 unread messages are
// spoken in full, but drawn as 99+.
test('the compact bar keeps the usual order, and counts on the messages tab alone', async () => {
  await show(COACH, { visibleTabs: ['profil', 'messages', 'home'], unreadCount: 150 }, CompactTabBar);
  expect(names()).toBe('Équipe Messages, Non lus : 150 Moi');
  expect(screen.getByTestId('tab-badge')).toHaveTextContent('99+');
});

test('a clean bar has a dot and no words, except under the videos', async () => {
  const change = await show(COACH, { unreadCount: 5 });
  expect(screen.getByTestId('tab-badge')).toBeEmptyElement();
  expect(screen.queryByText('Messages')).toBeNull();
  change({ activeTab: 'reels' });
  expect(screen.getByTestId('tab-badge')).toHaveTextContent('5');
  expect(screen.getByText('Messages')).toBeTruthy();
  // This also returns activeTab to "home", so the bar is clean again, and a count of 0 removes
  // even the dot.
  change({ unreadCount: 0 });
  expect(screen.queryByTestId('tab-badge')).toBeNull();
});

test('the bar reports every press, and the sheet the tile that was chosen', async () => {
  await show(PLAYER, { unreadCount: 12 });
  fireEvent.press(screen.getByRole('tab', { name: 'Accueil', selected: true }));
  // This player's messages tab is behind the menu, whose button shows no count for what it hides.
  expect(screen.queryByTestId('tab-badge')).toBeNull();
  press('button', 'Plus d’onglets');
  expect(screen.getByTestId('tab-badge')).toHaveTextContent('9+');
  press('button', /^Messages/);
  expect(onTabPress.mock.calls).toEqual([['home'], ['messages']]);
  // The active tab is still "home", so it is the choice itself that closed the sheet, not a change
  // of tab.
  expect(screen.queryByText('Messages')).toBeNull();
});

test('the sheet closes for good when the tab changes from elsewhere', async () => {
  const change = await show(PLAYER);
  press('button', 'Plus d’onglets');
  expect(screen.getByText('Shop')).toBeTruthy();
  change({ activeTab: 'shop' });
  expect(menu(true)).toBeTruthy();
  // The sheet was opened over "home", so going back there would show it again if that memory had
  // only been compared with the active tab and not cleared.
  change({ activeTab: 'home' });
  expect(screen.queryByText('Shop')).toBeNull();
});

test('the dock answers a press on its active tab with a second vibration, and tells nobody', async () => {
  await show({ ...PLAYER, session: TEEN });
  press('tab', 'PARCOURS');
  // One vibration comes from the button itself and one from the dock's own answer to its active
  // tab. A press on another tab adds only one, hence 3 below.
  expect([fakeHaptics.played, onTabPress.mock.calls]).toEqual([['light', 'light'], []]);
  press('tab', 'SAISON');
  expect([fakeHaptics.played.length, onTabPress.mock.calls]).toEqual([3, [['feed']]]);
});

test('the dock keeps its labels on the narrowest phones', async () => {
  // Set before the first render. At 320 the dock takes its small form, which drops the line under
  // the label but not the label.
  Dimensions.set({ window: { ...phone, width: 320 } });
  await show({ ...PLAYER, session: TEEN });
  expect(screen.getByText('SAISON')).toBeTruthy();
});
