import { useJoueurSession } from '@/design/joueurSession';
import { DesktopSideTabRail } from './DesktopSideTabRail';
import { hasGameLook } from './gameTabs';
import { lateComponent } from './lateComponent';
import { MobileTabBar } from './MobileTabBar';
import type { TabBarProps } from './useTabBar';

const gameDock = lateComponent(async () => (await import('./JoueurGameTabBar')).JoueurGameTabBar);

export interface BottomTabBarProps extends TabBarProps {
  sideRail?: boolean;
}

/**
 * The one bar that shells render: it chooses the side rail, the players' dock or the phone's bar.
 */
export function BottomTabBar({ sideRail = false, ...bar }: BottomTabBarProps) {
  const session = useJoueurSession();
  const { Component: JoueurGameTabBar, failed } = gameDock.useArrival(session?.isJoueurPlayer === true);
  if (sideRail) return <DesktopSideTabRail {...bar} />;
  if (!hasGameLook(session) || failed) return <MobileTabBar {...bar} />;
  // The dock loads with the player's first screen; another bar in the meantime would only flash.
  return JoueurGameTabBar ? <JoueurGameTabBar {...bar} /> : null;
}
