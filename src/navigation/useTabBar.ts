import { useMemo } from 'react';
import { isSponsorRole } from '@/core/roles';
import { useAppTheme } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { getVisibleMainTabs } from '@/core/session/visibleTabs';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { inCanonicalOrder, type MainTabKey, type MainTabs } from './mainTabs';
import { getMobileRailLayout } from './railLayout';
import { getPoleTabBarChrome } from './tabBarChrome';
import { useTabFaces } from './useTabFaces';

export interface TabBarProps {
  activeTab: MainTabKey;
  /** A bar never switches by itself: the shell decides what follows a press. */
  onTabPress: (tab: MainTabKey) => void;
  /** Unread conversations, shown on the messages tab. */
  unreadCount?: number;
  /** Defaults to the tabs of the line and role. */
  visibleTabs?: MainTabs;
}

/**
 * The data that every bar renders. A player's own accent, if the bar takes one, replaces the
 * pole's.
 */
export function useTabBar({ activeTab, unreadCount, visibleTabs }: TabBarProps, playerAccent?: string) {
  const { colors, productLine, playerSegment } = useAppTheme();
  const profile = useSessionProfile();
  const role = profile?.role;
  const chrome = getPoleTabBarChrome(productLine, role, playerSegment);
  return {
    colors,
    productLine,
    role,
    chrome,
    accent: isSponsorRole(role) ? SPONSOR_THEME.primary : (playerAccent ?? chrome.accent),
    /** On the reels tab, the bar drops its pole's colours. */
    immersive: activeTab === 'reels',
    layout: useMemo(() => getMobileRailLayout(productLine, role, visibleTabs), [productLine, role, visibleTabs]),
    /** For the bars that have a place for every tab. */
    allTabs: useMemo(
      () => inCanonicalOrder(visibleTabs ?? getVisibleMainTabs(productLine, role, profile)),
      [visibleTabs, productLine, role, profile],
    ),
    faceOf: useTabFaces({ activeTab, productLine, role, unreadCount }),
  };
}
