import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { BelowStatusBar } from '@/design/statusBarInset';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useUnreadMessageCount } from '@/features/messages/useUnreadMessageCount';
import { AnimatedTabContent } from '@/motion/AnimatedTabContent';
import type { MainTabKey } from '@/navigation/mainTabs';
import { TabBarLayout } from '@/navigation/TabBarLayout';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';

/** What the main layout hands to a shell that stands inside it. */
export interface ShellTabProps {
  activeTab: MainTabKey;
  onTabChange: (tab: MainTabKey) => void;
}

interface TabsProps extends ShellTabProps {
  tabs: readonly MainTabKey[];
  children: ReactNode;
}

/** The screen of the active tab, and the bar that switches it. */
export function ShellTabs({ tabs, activeTab, onTabChange, children }: TabsProps) {
  const { count } = useUnreadMessageCount();
  return (
    <TabBarLayout bar={{ activeTab, onTabPress: onTabChange, unreadCount: count, visibleTabs: tabs }}>
      <AnimatedTabContent activeTab={activeTab} tabOrder={tabs}>
        {children}
      </AnimatedTabContent>
    </TabBarLayout>
  );
}

/** The whole window, for a shell that is shown in place of the main layout. */
export function ShellFrame({ edges, children }: { edges?: readonly Edge[]; children: ReactNode }) {
  return (
    <SafeAreaView edges={edges} style={useThemedScreen().rootStyle}>
      <StatusBar style="light" />
      <BelowStatusBar value>{children}</BelowStatusBar>
    </SafeAreaView>
  );
}

/** The bar keeps clear of the bottom edge by itself. */
const ABOVE_THE_BAR: readonly Edge[] = ['top', 'left', 'right'];

/** The whole window, for a shell that holds its own tabs. */
export function TabbedShellFrame(props: { tabs: readonly MainTabKey[]; screenOf: (tab: MainTabKey) => ReactNode }) {
  const { tabs, screenOf } = props;
  const { navigation } = useTabState({ visibleTabs: tabs, barTabs: tabs });
  return (
    <TabNavigationProvider value={navigation}>
      <ShellFrame edges={ABOVE_THE_BAR}>
        <ShellTabs tabs={tabs} activeTab={navigation.activeTab} onTabChange={navigation.setActiveTab}>
          {screenOf(navigation.activeTab)}
        </ShellTabs>
      </ShellFrame>
    </TabNavigationProvider>
  );
}
