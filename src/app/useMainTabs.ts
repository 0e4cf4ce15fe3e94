/*
 * Works out which tabs the main layout shows and which one is active. The session, product line,
 * feature flags and guardianship determine the visible tabs; these and the bar's share of them
 * then feed the tab state. Opening the messages tab also refreshes the unread count.
 */
import { useEffect, useMemo } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useIsKnownGuardian } from '@/core/session/guardianship';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { getMobileRailLayout } from '@/navigation/railLayout';
import { getShellTabs } from '@/navigation/shellTabs';
import { useTabState } from '@/navigation/useTabState';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';

export type MainTabs = ReturnType<typeof useMainTabs>;

/**
 * The tabs of the main layout. The shell owns this state, so it survives a guard screen and a
 * change of language.
 */
export function useMainTabs() {
  const { loading } = useAuth();
  const user = useSessionProfile();
  const { productLine } = useProductLine();
  const { flags } = usePlatformFeatureFlags();
  // While the session is loading there may be no user yet, and that doesn't count as a guest.
  const isGuest = !loading && !user;
  const isGuardian = useIsKnownGuardian(user?.uid);

  const visibleTabs = useMemo(
    () => getShellTabs(productLine, user, isGuest, flags, isGuardian),
    [productLine, user, isGuest, flags, isGuardian],
  );
  // A layout without a `flat` list leaves the bar empty.
  const barTabs = getMobileRailLayout(productLine, user?.role, visibleTabs).flat ?? [];
  const { navigation, isAuthOverlayOpen, dismissAuth } = useTabState({ visibleTabs, barTabs });

  const { count: unreadCount, refresh } = useUnreadMessageCount();
  const isOnMessages = navigation.activeTab === 'messages';
  // Runs on arriving at the messages tab, not at each render, unless `refresh` itself changes.
  useEffect(() => {
    if (isOnMessages) void refresh();
  }, [isOnMessages, refresh]);

  return { navigation, isAuthOverlayOpen, dismissAuth, visibleTabs, unreadCount };
}
