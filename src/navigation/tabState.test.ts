/*
 * Checks the tab moves as plain functions, without rendering React. A scenario picks its
 * surroundings (a player, a guest, a coach or a session still loading) and sends moves through
 * `from` or `after`, which settle the state at the start and after each move, much as
 * `useTabState` does during render. The assertions therefore cover both what a move sets and what
 * the rules on account, sign-in overlay, visible tabs and links then correct. The last tests leave
 * the moves aside and check which tabs `getShellTabs` and `shouldInjectShopTab` grant.
 */
import { userOf } from '@tests/people';
import { DEFAULT_PLATFORM_CONFIG } from '@/core/config/platformConfig';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { getShellTabs, shouldInjectShopTab } from './shellTabs';
import * as moves from './tabState';

const { setActiveTab, backMove } = moves;
const OPEN = DEFAULT_PLATFORM_CONFIG.feature_flags;

/**
 * The bar lacks `shop`, `reels` and `messages`, so going to one of them from a bar tab records a
 * way back, while going between two bar tabs records none.
 */
const PLAYER: moves.Surroundings = {
  uid: 'karim',
  role: 'player',
  isGuest: false,
  line: 'amateur',
  visibleTabs: getShellTabs('amateur', userOf('player'), false, OPEN),
  barTabs: ['home', 'matchs', 'feed', 'profil', 'plus'],
};
/**
 * No uid and yet not a guest: here `open` notes the tab in `awaitedTabs` instead of asking for a
 * sign-in.
 */
const LOADING = { ...PLAYER, uid: undefined, role: undefined };
/**
 * With an empty bar, a switch without `returnTo` leaves `returnTab` as it was.
 */
const GUEST = { ...LOADING, isGuest: true, visibleTabs: getShellTabs('amateur', undefined, true, OPEN), barTabs: [] };
/**
 * Only `home` is visible, yet `feed` can stay active, because `keepToVisibleTabs` lets a coach
 * onto any tab.
 */
const COACH = { ...PLAYER, role: 'coach', line: 'pro_staff', visibleTabs: ['home'] } as const;

/**
 * The start is settled too, so a state built in other surroundings meets the change of account
 * before the first step runs.
 */
const from = (start: moves.TabState, around: moves.Surroundings, ...steps: moves.Move[]) =>
  steps.reduce((state, move) => moves.settle(move(state, around), around), moves.settle(start, around));
const after = (around: moves.Surroundings, ...steps: moves.Move[]) => from(moves.INITIAL_TAB_STATE, around, ...steps);
const back: moves.Move = (state, around) => backMove(state)?.(state, around) ?? state;

test.each([
  ['a conversation', moves.openChat('t')],
  ['an event', moves.openTeamEvent('e')],
  ['the matches', moves.openMatchs()],
  ['the mercato', moves.openMercato()],
  ['the carpool', moves.openCarpool()],
  ['the profile', setActiveTab('profil')],
])('a guest who opens %s is asked to sign in, and nothing else happens', (_, move) => {
  const { activeTab, targets, auth } = after(GUEST, move);
  expect({ activeTab, targets, auth }).toEqual({
    activeTab: 'home',
    targets: {},
    auth: { pendingAuthIntent: 'login' },
  });
});

test('the sign-in layer outlasts the arrival of the profile, and forgets all that was chosen when it goes', () => {
  // The press on the profile tab asks for `login` only when no intent is pending, so `signup`
  // survives it.
  const asked = after(GUEST, moves.openAuth('signup', { pole: 'coach', role: 'coach' }), setActiveTab('profil'));
  expect(asked.auth).toEqual({ pendingAuthIntent: 'signup', pendingChosenPole: 'coach', pendingSignupRole: 'coach' });
  expect(from(asked, PLAYER)).toMatchObject({ isAuthOverlayOpen: true, auth: asked.auth });
  for (const around of [GUEST, PLAYER]) {
    const { isAuthOverlayOpen, auth } = from(asked, around, moves.dismissAuth);
    expect([isAuthOverlayOpen, auth]).toEqual([false, {}]);
  }
});

test('whoever is signed in is never asked to', () => {
  const { isAuthOverlayOpen = false, auth } = after(PLAYER, moves.openAuth('signup', { pole: 'admin' }));
  expect([isAuthOverlayOpen, auth]).toEqual([false, {}]);
});

// In "off the bar and on", `feed` is on the bar and clears `returnTab`, `shop` records `feed`, and
// `reels`, reached from a tab off the bar, leaves `feed` in place. For the tab that the role
// lacks, `returnTab` is set before settling moves the player back to `home`, so both end as
// `home`.
test.each<[string, moves.Surroundings, moves.Move[], active: string, returnTab: string | undefined]>([
  ['along the bar', PLAYER, [setActiveTab('feed')], 'feed', undefined],
  ['off the bar and on', PLAYER, [setActiveTab('feed'), setActiveTab('shop'), setActiveTab('reels')], 'reels', 'feed'],
  ['with no way back', PLAYER, [setActiveTab('shop', { returnTo: null })], 'shop', undefined],
  ['from the hub', PLAYER, [setActiveTab('plus'), moves.openMatchs()], 'matchs', 'plus'],
  ['back to the hub', PLAYER, [setActiveTab('plus'), moves.openMatchs(), moves.goBackTab], 'plus', undefined],
  ['to a view of the home', PLAYER, [setActiveTab('feed'), moves.openDashboard('gestion')], 'home', 'feed'],
  ['to a view in place', COACH, [setActiveTab('feed'), moves.openDashboard('gestion')], 'feed', undefined],
  ['to a tab that the role lacks', PLAYER, [setActiveTab('sante')], 'home', 'home'],
  ['to a tab that guests lack', GUEST, [setActiveTab('shop'), setActiveTab('matchs')], 'home', undefined],
])('going %s', (_, around, steps, activeTab, returnTab) => {
  expect(after(around, ...steps)).toMatchObject({ activeTab, returnTab });
});

test('a switch closes the overlay of a player, but not the one that the same move opens', () => {
  expect(after(PLAYER, moves.openDashboard('train'), setActiveTab('feed')).targets).toEqual({});
  const organizer = { ...PLAYER, role: 'organizer' } as const;
  // An organizer has no views shown in place, so this move also switches to `home`; the view
  // survives because it is set after that switch.
  const twice = after(organizer, setActiveTab('feed'), moves.openDashboard('train'));
  expect(twice.targets).toEqual({ pendingDashboardView: 'train' });
});

test('the back button undoes one thing at each press, and leaves from home', () => {
  expect(after(GUEST, setActiveTab('shop'), moves.openAuth('login'), back)).toMatchObject({
    activeTab: 'shop',
    auth: { pendingAuthIntent: undefined },
  });
  const opened = after(PLAYER, setActiveTab('feed'), moves.openChat('t'));
  // From `messages`, the first press clears the pending thread, the second follows `returnTab` to
  // `feed`, and the third goes home, where `backMove` has nothing left to offer.
  const presses = [[back], [back, back], [back, back, back]].map(steps => from(opened, PLAYER, ...steps));
  expect(presses.map(state => state.activeTab)).toEqual(['messages', 'feed', 'home']);
  expect(presses.map(state => backMove(state) !== undefined)).toEqual([true, true, false]);
});

test('an event that its screen has shown leaves nothing for the back button to swallow', () => {
  expect(after(PLAYER, moves.openTeamEvent('e'), moves.clearPendingMatchs, back).activeTab).toBe('home');
});

test('links from before the profile reach their tab once, even when no screen takes them', () => {
  // Only `home` is visible yet, so settling returns there, but both tabs stay awaited. Once the
  // profile arrives, `matchs` wins by its place in `LINKED_TABS`, although the carpool was opened
  // later.
  const early = after({ ...LOADING, visibleTabs: ['home'] }, moves.openMatchs(), moves.openCarpool());
  expect(early.activeTab).toBe('home');
  const arrived = from(early, PLAYER);
  expect(arrived.activeTab).toBe('matchs');
  // The hook dispatches another settle whenever the object differs, so a settled state has to come
  // back as the same object.
  expect(moves.settle(arrived, PLAYER)).toBe(arrived);
  expect(from(arrived, PLAYER, setActiveTab('feed')).activeTab).toBe('feed');
});

test('nobody inherits the tab and the links of the last account', () => {
  const left = after(PLAYER, moves.openChat('secret'));
  const { activeTab, returnTab, targets } = from(left, { ...PLAYER, uid: 'ines' });
  expect({ activeTab, returnTab, targets }).toEqual({ activeTab: 'home', targets: {} });
});

test('a closed shop moves to the end for a guest, and closed features leave a player alone', () => {
  const closed = { ...OPEN, shop: false, community_reels: false };
  expect(getShellTabs('amateur', undefined, true, closed)).toEqual(['home', 'profil', 'shop']);
  expect(getShellTabs('amateur', userOf('player'), false, closed)).toEqual(PLAYER.visibleTabs);
});

// The line counts as well as the role: a parent gets the shop on `amateur` but not on `parent`.
test.each<[UserRole | undefined, ProductLine, boolean]>([
  ['parent', 'amateur', true],
  ['parent', 'parent', false],
  ['coach', 'pro_staff', true],
  ['agent', 'amateur', false],
  ['supporter', 'amateur', false],
  ['player', 'supporter', false],
  [undefined, 'pro_club', false],
])('%s on %s gets the shop: %s', (role, line, hasShop) => {
  expect(shouldInjectShopTab(role, line)).toBe(hasShop);
});
