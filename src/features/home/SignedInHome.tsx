/*
 * Shows the home of a signed-in user: a dashboard chosen by role at the base of a screen stack,
 * with at most one sub-screen pushed over it. A sub-screen requested elsewhere arrives as a
 * pending view in the navigation state. The hook below moves it into local state, and pushedScreen
 * turns that into what the stack shows. Going back clears the local view and, for some views,
 * calls goBackTab as well.
 */
import { useCallback, useLayoutEffect, useState } from 'react';
import { canParticipateWeeklyQuestion } from '@/core/lines/weeklyQuestion';
import type { User } from '@/core/records/user';
import { isRetiredUserRole } from '@/core/roles';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelScreenCanvas } from '@/design/KorvelScreenCanvas';
import { LateWeeklyQuestionPopup } from '@/features/feed/LateWeeklyQuestion';
import { RetiredRoleScreen } from '@/features/guards/lateGuards';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { type DashboardView, usePendingLinks } from '@/navigation/tabNavigation';
import { coversShell, isJoueurDashboardOverlayView } from '@/navigation/tabState';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { HomeIaDashboard } from './dashboard/HomeIaDashboard';
import { returnsToTab } from './homeViews';
import { pushedScreen } from './pushedScreen';
import { resolveRoleHomeDashboard } from './staff/roleHomes';
import { useHomeRefresh } from './useHomeRefresh';

/** The sub-screen that another screen has asked for. A player's training views are shown above the tabs instead. */
function usePushedView(isPlayer: boolean) {
  const { pendingDashboardView: pending, clearPendingDashboard, goBackTab } = usePendingLinks();
  const isOnScreen = useIsOnScreen();
  const [view, setView] = useState<DashboardView>();
  // Such a request is neither taken nor cleared here, so it stays pending for the layer above the
  // tabs.
  const isForOverlay = coversShell(pending) || (isPlayer && isJoueurDashboardOverlayView(pending));
  // A layout effect runs before the frame is painted, so the dashboard doesn't flash up ahead of
  // the sub-screen. While this screen is hidden the request waits, and it is taken once isOnScreen
  // turns true.
  useLayoutEffect(() => {
    if (!pending || isForOverlay || !isOnScreen) return;
    // The copy outlives the request: after the clear, the effect runs again, finds nothing pending
    // and leaves the view alone.
    setView(pending);
    clearPendingDashboard();
  }, [pending, isForOverlay, isOnScreen, clearPendingDashboard]);
  // Setting the state doesn't change the view this closure holds, so the test after it still sees
  // the screen being closed. That is why view has to be a dependency.
  const close = useCallback(() => {
    setView(undefined);
    if (view && returnsToTab(view)) goBackTab();
  }, [view, goBackTab]);
  return { view, close };
}

function Dashboard({ profile }: { profile: User }) {
  const { productLine } = useProductLine();
  const { count: unreadMessages } = useUnreadMessageCount();
  const pull = useHomeRefresh(profile);
  // This return must stay below the hooks, which have to run in the same order on each render.
  if (isRetiredUserRole(profile.role)) return <RetiredRoleScreen />;
  const RoleHome = resolveRoleHomeDashboard(profile.role);
  return RoleHome ? (
    <RoleHome profile={profile} unreadMessages={unreadMessages} {...pull} />
  ) : (
    <HomeIaDashboard profile={profile} productLine={productLine} {...pull} />
  );
}

/** The home of those whose role and line have no home of their own. */
export function SignedInHome() {
  const profile = useSessionProfile();
  const { view, close } = usePushedView(profile?.role === 'player');
  if (!profile) return null;
  return (
    <ScreenStack variant="fade" pushed={pushedScreen(view, profile, close)} onBack={close}>
      <KorvelScreenCanvas>
        <Dashboard profile={profile} />
      </KorvelScreenCanvas>
      {canParticipateWeeklyQuestion(profile.role) && <LateWeeklyQuestionPopup profile={profile} />}
    </ScreenStack>
  );
}
