/** The state of the main tabs and every move it can make, as plain functions. */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import {
  guestProfilTabOpensAuthOverlay,
  isGuestAuthOverlayVisible,
  resolveAuthBackAction,
  resolveGuestTab,
} from './guestTabs';
import type { MainTabKey } from './mainTabs';
import type {
  AuthIntent,
  AuthOptions,
  CarpoolLink,
  DashboardView,
  MatchsLink,
  MercatoView,
  PendingAuth,
  PendingTargets,
  ProfileView,
  TabSwitchOptions,
} from './tabNavigation';

export interface TabState {
  activeTab: MainTabKey;
  returnTab?: MainTabKey;
  targets: PendingTargets;
  auth: PendingAuth;
  /**
   * Once opened for a guest, the sign-in overlay stays after the profile arrives, until its screen
   * dismisses it.
   */
  isAuthOverlayOpen?: boolean;
  /** Tabs to which a link still has to lead, because it came before it was known who is signed in. */
  awaitedTabs: readonly MainTabKey[];
  /** Whose tabs and targets these are. */
  uid?: string;
  /** Counts the switches that should trigger haptic feedback. */
  switches: number;
}

export interface Surroundings {
  /**
   * The signed-in profile's id. It is also undefined while the session loads, when `isGuest` is
   * false.
   */
  uid?: string;
  role?: UserRole;
  isGuest: boolean;
  line: ProductLine;
  visibleTabs: readonly MainTabKey[];
  /** The tabs on the bar itself, not in its overflow. */
  barTabs: readonly MainTabKey[];
}

export type Move = (state: TabState, around: Surroundings) => TabState;

export const INITIAL_TAB_STATE: TabState = { activeTab: 'home', targets: {}, auth: {}, awaitedTabs: [], switches: 0 };

const OVERLAY_VIEWS: readonly DashboardView[] = ['train', 'train_ai', 'train_coach', 'tactics_coach'];
const VIEWS_SHOWN_IN_PLACE: Partial<Record<UserRole, readonly DashboardView[]>> = {
  player: OVERLAY_VIEWS,
  coach: ['gestion', 'members', 'smart_tactics', 'train'],
  club: ['gestion', 'members', 'sponsors', 'smart_tactics'],
};

/** These cover the shell of every role, whatever it shows. */
export const coversShell = (view?: DashboardView): boolean =>
  view === 'community' || view === 'announcements' || view === 'join_club';

export const isJoueurDashboardOverlayView = (view?: DashboardView): boolean =>
  view !== undefined && OVERLAY_VIEWS.includes(view);

export const shouldStayOnTabForDashboard = (view: DashboardView, role?: UserRole): boolean =>
  coversShell(view) || (role !== undefined && (VIEWS_SHOWN_IN_PLACE[role]?.includes(view) ?? false));

/**
 * The tab to which the back button leads after a switch: `null` for none, `undefined` to leave it
 * as it is.
 */
export function resolveAutoReturnTab(
  currentTab: MainTabKey,
  nextTab: MainTabKey,
  primaryTabs: readonly MainTabKey[],
  explicitReturn?: MainTabKey | null,
): MainTabKey | null | undefined {
  if (explicitReturn !== undefined) return explicitReturn;
  if (primaryTabs.includes(nextTab)) return null;
  return primaryTabs.includes(currentTab) ? currentTab : undefined;
}

const withTargets = (state: TabState, targets: PendingTargets): TabState => ({
  ...state,
  targets: { ...state.targets, ...targets },
});
const withAuth = (state: TabState, auth: PendingAuth): TabState => ({ ...state, auth: { ...state.auth, ...auth } });
const allowedTab = (tab: MainTabKey, { isGuest, line }: Surroundings) => (isGuest ? resolveGuestTab(tab, line) : tab);
const hasPendingModals = (targets: PendingTargets) => Object.values(targets).some(target => target !== undefined);

/** Changes nothing when there is nothing to clear, so that a screen may call it from any effect. */
const clear =
  (...names: (keyof PendingTargets)[]): Move =>
  state =>
    names.some(name => state.targets[name] !== undefined)
      ? withTargets(state, Object.fromEntries(names.map(name => [name, undefined])))
      : state;

const forget =
  (...names: (keyof PendingAuth)[]): Move =>
  state =>
    names.some(name => state.auth[name] !== undefined)
      ? withAuth(state, Object.fromEntries(names.map(name => [name, undefined])))
      : state;

export const setActiveTab =
  (tab: MainTabKey, { returnTo }: TabSwitchOptions = {}): Move =>
  (before, around) => {
    const isOther = tab !== before.activeTab;
    let state = isOther ? { ...before, switches: before.switches + 1 } : before;
    if (guestProfilTabOpensAuthOverlay(tab, around.isGuest, state.activeTab))
      return withAuth(state, { pendingAuthIntent: state.auth.pendingAuthIntent ?? 'login' });
    const { pendingDashboardView: view } = state.targets;
    // They cover the tab, also the one that is already active.
    if (coversShell(view) || isJoueurDashboardOverlayView(view))
      state = withTargets(state, { pendingDashboardView: undefined });
    const back = resolveAutoReturnTab(state.activeTab, tab, around.barTabs, returnTo);
    const returnTab = back === undefined ? state.returnTab : (back ?? undefined);
    return { ...state, returnTab, activeTab: allowedTab(tab, around) };
  };

export const goBackTab: Move = (state, around) =>
  state.returnTab ? { ...state, activeTab: allowedTab(state.returnTab, around), returnTab: undefined } : state;

export const goHome: Move = state => ({ ...state, activeTab: 'home' });

/** What is opened from the hub behind "plus" leads back there. */
const switchFromHub =
  (tab: MainTabKey): Move =>
  (state, around) =>
    setActiveTab(tab, state.activeTab === 'plus' ? { returnTo: 'plus' } : {})(state, around);

/** A target that needs an account: a guest is asked to sign in instead. */
const open =
  (tab: MainTabKey, targets: PendingTargets, switchTo: (tab: MainTabKey) => Move = switchFromHub): Move =>
  (state, around) =>
    around.isGuest
      ? withAuth(state, { pendingAuthIntent: 'login' })
      : switchTo(tab)(withTargets(around.uid ? state : awaiting(state, tab), targets), around);

const awaiting = (state: TabState, tab: MainTabKey): TabState => ({
  ...state,
  awaitedTabs: [...state.awaitedTabs, tab],
});

export const openChat = (threadId: string): Move => open('messages', { pendingChatThreadId: threadId }, setActiveTab);

export const openTeamEvent = (eventId: string): Move =>
  open('matchs', { pendingTeamEventId: eventId, pendingMatchsLink: { eventId, homeTab: 'season' } }, setActiveTab);

export const openMatchs = (link: MatchsLink = { homeTab: 'season' }): Move =>
  open('matchs', { pendingMatchsLink: link });

export const openMercato = (view: MercatoView = 'home'): Move => open('recrutement', { pendingMercatoView: view });

export const openCarpool = (link: CarpoolLink = { chapter: 'reserver' }): Move =>
  open('covoiturage', { pendingCarpoolLink: link });

export const openShop = switchFromHub('shop');

export const openProfile =
  (view?: ProfileView): Move =>
  (state, around) =>
    setActiveTab('profil')(view ? withTargets(state, { pendingProfileView: view }) : state, around);

export const openDashboard =
  (view: DashboardView | 'feed'): Move =>
  (state, around) => {
    if (view === 'feed') return setActiveTab('feed')(state, around);
    const goThere = setActiveTab('home', state.activeTab === 'home' ? {} : { returnTo: state.activeTab });
    // The view is set after the switch, which closes the overlay that was open before.
    const there = shouldStayOnTabForDashboard(view, around.role) ? state : goThere(state, around);
    return withTargets(there, { pendingDashboardView: view });
  };

export const openAuth =
  (intent: AuthIntent, { pole, productLine, role }: AuthOptions = {}): Move =>
  state =>
    withAuth(state, {
      pendingAuthIntent: intent,
      pendingChosenPole: pole ?? state.auth.pendingChosenPole,
      pendingSignupProductLine: productLine ?? state.auth.pendingSignupProductLine,
      pendingSignupRole: role ?? state.auth.pendingSignupRole,
    });

export const clearPendingChat = clear('pendingChatThreadId');
export const clearPendingTeamEvent = clear('pendingTeamEventId');
/** No screen reads the event's id by itself; left behind, it would swallow the next press of the back button. */
export const clearPendingMatchs = clear('pendingMatchsLink', 'pendingTeamEventId');
export const clearPendingMercato = clear('pendingMercatoView');
export const clearPendingProfile = clear('pendingProfileView');
export const clearPendingDashboard = clear('pendingDashboardView');
export const clearPendingCarpool = clear('pendingCarpoolLink');
export const clearTargets: Move = state => ({ ...state, targets: {}, awaitedTabs: [] });

export const clearPendingAuthIntent = forget('pendingAuthIntent', 'pendingChosenPole');
export const clearSignupPreset = forget('pendingSignupProductLine', 'pendingSignupRole');
export const dismissAuth: Move = (state, around) => clearSignupPreset(clearPendingAuthIntent(state, around), around);

/** What the back button does now; undefined when the platform should leave the application. */
export function backMove({ auth, targets, activeTab, returnTab }: TabState): Move | undefined {
  if (resolveAuthBackAction(auth.pendingAuthIntent !== undefined) === 'unmount-overlay') return dismissAuth;
  if (hasPendingModals(targets)) return clearTargets;
  if (returnTab && returnTab !== activeTab) return goBackTab;
  return activeTab === 'home' ? undefined : goHome;
}

/** Applied in this order, so the last wins. */
const LINKED_TABS: [MainTabKey, keyof PendingTargets][] = [
  ['covoiturage', 'pendingCarpoolLink'],
  ['recrutement', 'pendingMercatoView'],
  ['matchs', 'pendingMatchsLink'],
];

/**
 * Resets the tab and the links when the account changes. A guest's request to the sign-in overlay
 * is kept.
 */
const followAccount: Move = (state, { uid }) => {
  if (uid === state.uid) return state;
  return state.uid ? { ...INITIAL_TAB_STATE, uid, auth: state.auth, switches: state.switches } : { ...state, uid };
};

const keepToVisibleTabs: Move = (state, around) => {
  const tab = allowedTab(state.activeTab, around);
  // The shells of clubs and coaches have a pane for every tab.
  const isShown = around.role === 'club' || around.role === 'coach' || around.visibleTabs.includes(tab);
  const activeTab = isShown ? tab : (around.visibleTabs[0] ?? 'home');
  return activeTab === state.activeTab ? state : { ...state, activeTab };
};

/** Each link acts once: one that no screen consumes must not keep the user on its tab. */
const followLinks: Move = (state, { uid, visibleTabs }) => {
  if (!uid || state.awaitedTabs.length === 0) return state;
  const reachable = LINKED_TABS.filter(
    ([tab, target]) => state.awaitedTabs.includes(tab) && state.targets[target] && visibleTabs.includes(tab),
  );
  return { ...state, activeTab: reachable.at(-1)?.[0] ?? state.activeTab, awaitedTabs: [] };
};

const followAuthOverlay: Move = (state, around) => {
  const { isAuthOverlayOpen: wasOpen = false, auth } = state;
  const isOpen = isGuestAuthOverlayVisible(around.isGuest || wasOpen, auth.pendingAuthIntent);
  const next = isOpen === wasOpen ? state : { ...state, isAuthOverlayOpen: isOpen };
  // A user who is already signed in isn't prompted.
  return around.uid && !isOpen ? dismissAuth(next, around) : next;
};

/** Reconciles the state with its surroundings. Returns the same object when nothing changes. */
export const settle: Move = (state, around) =>
  [followAccount, followAuthOverlay, keepToVisibleTabs, followLinks].reduce((next, rule) => rule(next, around), state);
