/*
 * Clears a tab's pending target once the screen that calls the hook has rendered with it.
 * `TARGETS` pairs the tab with the value to watch and the command that clears it, and an effect
 * runs that command after the commit.
 */
import { useEffect } from 'react';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { MainTabKey } from './mainTabs';
import { type PendingTargets, type TabCommands, usePendingLinks } from './tabNavigation';
import { isJoueurDashboardOverlayView } from './tabState';

type Target = [pending: keyof PendingTargets, clear: Extract<keyof TabCommands, `clearPending${string}`>];

const TARGETS: Partial<Record<MainTabKey, Target>> = {
  home: ['pendingDashboardView', 'clearPendingDashboard'],
  matchs: ['pendingMatchsLink', 'clearPendingMatchs'],
  recrutement: ['pendingMercatoView', 'clearPendingMercato'],
  covoiturage: ['pendingCarpoolLink', 'clearPendingCarpool'],
  messages: ['pendingChatThreadId', 'clearPendingChat'],
  profil: ['pendingProfileView', 'clearPendingProfile'],
};

/**
 * Consumes the link that led to this tab. Left pending, it would swallow the next press on the back
 * button.
 */
export function usePendingTargetOf(tab: MainTabKey): void {
  const navigation = usePendingLinks();
  const role = useSessionProfile()?.role;
  // A tab without an entry, such as `shop`, leaves both names undefined, and the effect does
  // nothing.
  const [pending, clearing] = TARGETS[tab] ?? [];
  const view = navigation.pendingDashboardView;
  // A player's overlay view stays pending, since clearing it here would drop the view while it is
  // still wanted.
  const isForOverlay = tab === 'home' && role === 'player' && view !== undefined && isJoueurDashboardOverlayView(view);
  const target = pending && !isForOverlay ? navigation[pending] : undefined;
  const clear = clearing && navigation[clearing];
  useEffect(() => {
    if (target !== undefined) clear?.();
  }, [target, clear]);
}
