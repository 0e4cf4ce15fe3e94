import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { PaneBoundary } from '@/design/PaneBoundary';
import { BelowStatusBar } from '@/design/statusBarInset';
import { useThemedScreen } from '@/design/useThemedScreen';
import { AnimatedTabContent } from '@/motion/AnimatedTabContent';
import type { MainTabKey } from '@/navigation/mainTabs';
import { TabBarLayout } from '@/navigation/TabBarLayout';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';

/** The whole window, for a shell that is shown in place of the main layout. */
export function ShellFrame({ edges, children }: { edges?: readonly Edge[]; children: ReactNode }) {
  return (
    <SafeAreaView edges={edges} style={useThemedScreen().rootStyle}>
      <StatusBar style="light" />
      <BelowStatusBar value>
        <PaneBoundary>{children}</PaneBoundary>
      </BelowStatusBar>
    </SafeAreaView>
  );
}

/** The bar handles the bottom inset itself. */
const ABOVE_THE_BAR: readonly Edge[] = ['top', 'left', 'right'];

interface TabbedProps {
  tabs: readonly MainTabKey[];
  screenOf: (tab: MainTabKey) => ReactNode;
  /** What moves these tabs and shows nothing itself. */
  children?: ReactNode;
}

/** The whole window, for a shell that holds its own tabs. */
export function TabbedShellFrame({ tabs, screenOf, children }: TabbedProps) {
  const { navigation } = useTabState({ visibleTabs: tabs, barTabs: tabs });
  const { activeTab, setActiveTab } = navigation;
  const { count } = useUnreadMessageCount();
  return (
    <TabNavigationProvider value={navigation}>
      {children}
      <ShellFrame edges={ABOVE_THE_BAR}>
        <TabBarLayout bar={{ activeTab, onTabPress: setActiveTab, unreadCount: count, visibleTabs: tabs }}>
          <AnimatedTabContent activeTab={activeTab} tabOrder={tabs}>
            {screenOf(activeTab)}
          </AnimatedTabContent>
        </TabBarLayout>
      </ShellFrame>
    </TabNavigationProvider>
  );
}
