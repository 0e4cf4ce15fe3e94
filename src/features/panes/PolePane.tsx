import { type ReactNode, useEffect, useMemo } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { getVisibleMainTabs } from '@/core/lines/visibleTabs';
import { useProductLine } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { AccountMenu } from '@/features/account/AccountMenu';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { LazyMatchsScreen } from '@/features/matches/LazyMatchsScreen';
import { prefetchScreens } from '@/navigation/lazyScreens';
import type { MainTabKey } from '@/navigation/mainTabs';
import { type ShellTabProps, ShellTabs } from './ShellFrame';
import { TabPane } from './TabPane';
import { usePendingTargetOf } from './usePendingTargetOf';

/** What each tab of a pole is for. */
export type PolePurposes = { home: string } & Partial<Record<MainTabKey, string>>;

interface PoleProps {
  purposes: PolePurposes;
  links?: readonly ShellAccountLink[];
}

/** One tab of a pole; the first and the profile's hold the account block. */
export function PolePane({ tab, purposes, links }: PoleProps & { tab: MainTabKey }) {
  return (
    <TabPane tab={tab} text={purposes[tab] ?? purposes.home}>
      {tab === 'home' || tab === 'profil' ? <AccountMenu links={links} /> : null}
    </TabPane>
  );
}

/** The tabs of a pole inside the main layout, which leaves any tab active and the bar to the pole. */
export function PoleTabs({
  activeTab,
  onTabChange,
  screenOf,
}: ShellTabProps & { screenOf: (tab: MainTabKey) => ReactNode }) {
  const { productLine } = useProductLine();
  const role = useSessionProfile()?.role;
  const { filterTabs } = usePlatformFeatureFlags();
  const tabs = useMemo(() => filterTabs(getVisibleMainTabs(productLine, role)), [filterTabs, productLine, role]);
  const tab = tabs.includes(activeTab) ? activeTab : 'home';
  usePendingTargetOf('home'); // these poles are asked for a dashboard view on whichever tab they show
  useEffect(() => void prefetchScreens([LazyMatchsScreen]), []); // the first tap on it shouldn't wait for the network
  return (
    <ShellTabs tabs={tabs} activeTab={tab} onTabChange={onTabChange}>
      {screenOf(tab)}
    </ShellTabs>
  );
}
