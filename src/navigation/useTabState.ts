/*
 * Holds the tab state of a shell in a reducer whose actions are themselves moves. Each render
 * gathers the surroundings from the session and the shell's tabs, settles the held state against
 * them and renders the settled result. Commands and back presses both dispatch moves through
 * `make`, so the rules in `tabState` decide every change. The state, its targets and the commands
 * are then merged into one memoized navigation value.
 */
import { useEffect, useLayoutEffect, useMemo, useReducer, useRef } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { korvelHaptics } from '@/motion/haptics';
import { onBackPress } from '@/platform/backButton';
import type { TabCommands, TabNavigationValue } from './tabNavigation';
import * as moves from './tabState';

type Tabs = Pick<moves.Surroundings, 'visibleTabs' | 'barTabs'>;

interface TabsOfShell {
  navigation: TabNavigationValue;
  isAuthOverlayOpen: boolean;
  dismissAuth: () => void;
}

/**
 * `make` is a reducer's dispatch and never changes, so the commands keep their identity until one
 * of the two setters changes.
 */
function useMoves(make: (move: moves.Move) => void): TabCommands & { dismissAuth: () => void } {
  const { setProSignupPresetRole, setProductLine } = useProductLine();
  return useMemo(() => {
    async function openSponsorSignup() {
      // The form opens even if the device can't store the choice.
      await setProSignupPresetRole('sponsor').catch(console.warn);
      // Each step has its own catch, so a failure in one skips neither the other nor the dispatch,
      // which comes after both have finished.
      await setProductLine('sponsor').catch(console.warn);
      make(moves.openAuth('signup', { productLine: 'sponsor', role: 'sponsor' }));
    }
    return {
      setActiveTab: (tab, options) => make(moves.setActiveTab(tab, options)),
      goBackTab: () => make(moves.goBackTab),
      openChat: threadId => make(moves.openChat(threadId)),
      clearPendingChat: () => make(moves.clearPendingChat),
      openTeamEvent: eventId => make(moves.openTeamEvent(eventId)),
      clearPendingTeamEvent: () => make(moves.clearPendingTeamEvent),
      openMatchs: link => make(moves.openMatchs(link)),
      clearPendingMatchs: () => make(moves.clearPendingMatchs),
      openMercato: view => make(moves.openMercato(view)),
      clearPendingMercato: () => make(moves.clearPendingMercato),
      openProfile: view => make(moves.openProfile(view)),
      clearPendingProfile: () => make(moves.clearPendingProfile),
      openDashboard: view => make(moves.openDashboard(view)),
      clearPendingDashboard: () => make(moves.clearPendingDashboard),
      openShop: () => make(moves.openShop),
      openCarpool: link => make(moves.openCarpool(link)),
      clearPendingCarpool: () => make(moves.clearPendingCarpool),
      openAuth: (intent, options) => make(moves.openAuth(intent, options)),
      clearPendingAuthIntent: () => make(moves.clearPendingAuthIntent),
      openSponsorSignup: () => void openSponsorSignup(),
      openPartnerSignup: () => void openSponsorSignup(),
      clearSignupPreset: () => make(moves.clearSignupPreset),
      dismissAuth: () => make(moves.dismissAuth),
    };
  }, [make, setProSignupPresetRole, setProductLine]);
}

/** The tabs of a shell with their pending targets, and the back button that walks through them. */
export function useTabState(tabs: Tabs): TabsOfShell {
  const { loading } = useAuth();
  const { productLine } = useProductLine();
  const user = useSessionProfile();
  // While the session loads, `uid` is undefined and `isGuest` is false, so a link opened then
  // waits for the profile instead of prompting a sign-in.
  const around = { ...tabs, uid: user?.uid, role: user?.role, isGuest: !loading && !user, line: productLine };

  // React runs the reducer during render, so each move sees that render's surroundings.
  const [held, make] = useReducer(
    (before: moves.TabState, move: moves.Move) => move(before, around),
    moves.INITIAL_TAB_STATE,
  );
  // Settled during render, so that a tab that the user may not see never shows, even for a frame.
  const state = moves.settle(held, around);
  // Dispatching during render makes React render again at once. This ends because `settle` returns
  // the same object when nothing is left to correct.
  if (state !== held) make(moves.settle);

  useEffect(() => {
    // The count starts at 0, so mounting gives no feedback, and neither does a tab corrected by
    // `settle`, which leaves the count alone.
    if (state.switches > 0) korvelHaptics.tabSwitch();
  }, [state.switches]);

  // Registered only once, so that later sheets and screens always get the back button first.
  const shown = useRef(state);
  // Without a dependency list this runs after each commit, so the handler, registered once, reads
  // the state now on screen and not that of the first render.
  useLayoutEffect(() => {
    shown.current = state;
  });
  useLayoutEffect(
    () =>
      onBackPress(() => {
        const move = moves.backMove(shown.current);
        if (move) make(move);
        // False at home with nothing pending, which leaves the press to the platform.
        return move !== undefined;
      }),
    [],
  );

  const commands = useMoves(make);
  const { activeTab, returnTab, targets, auth } = state;
  // A change to `switches` or `awaitedTabs` alone keeps the same value, so consumers aren't
  // rendered again for it.
  const navigation = useMemo(
    () => ({ activeTab, returnTab, ...targets, ...auth, ...commands }),
    [activeTab, returnTab, targets, auth, commands],
  );
  return { navigation, isAuthOverlayOpen: state.isAuthOverlayOpen ?? false, dismissAuth: commands.dismissAuth };
}
