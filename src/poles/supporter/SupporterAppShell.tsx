/*
 * Puts together the supporter pole: one navigation value from useSupporterTabs feeds the tab
 * provider, the shell context, the animated content and the bottom bar, so they agree on the
 * active tab. The bridges, the chatbot and the feed host sit inside both providers but outside the
 * frame, and so stay mounted when the tab changes. The screen itself comes from resolveScreen, by
 * tab and product line.
 */
import { type ComponentType, createElement, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import type { ProductLine } from '@/core/lines/productLines';
import { useProductLine } from '@/core/session/useProductLine';
import { PassingNotices } from '@/design/PassingNotices';
import { useIsKeyboardShown } from '@/design/page/AboveKeyboard';
import { PoleHelpChatbot } from '@/features/assistants/PoleHelpChatbot';
import { CommunityFeedHost } from '@/features/feed/CommunityFeedHost';
import { KorvelBrainBridge } from '@/features/home/KorvelBrainBridge';
import { KorvelNotificationBridge } from '@/features/messages/KorvelNotificationBridge';
import { ShellFrame } from '@/kits/shell/ShellFrame';
import { BottomTabBar } from '@/navigation/BottomTabBar';
import type { MainTabKey } from '@/navigation/mainTabs';
import { AnimatedTabContent } from '@/navigation/screens/AnimatedTabContent';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { SUPPORTER_DOCK_TABS, SupporterShellProvider } from './supporterShell';
import { useSupporterTabs } from './useSupporterTabs';

interface Props {
  /** Passed in by the root, the only place that knows every pole's screens. */
  resolveScreen: (tab: MainTabKey, role: 'supporter', line: ProductLine) => ComponentType;
}

/** The bar handles the bottom inset itself. */
const ABOVE_THE_BAR: readonly Edge[] = ['top', 'left', 'right'];

/** A visiting parent sees the same screens as a supporter. The bar stays at the bottom in a wide window too. */
export function SupporterAppShell({ resolveScreen }: Props) {
  const { productLine } = useProductLine();
  const navigation = useSupporterTabs();
  const { activeTab, setActiveTab } = navigation;
  // Memoised so that consumers of the shell context render again for a change of tab, not for each
  // render of this component.
  const shell = useMemo(
    () => ({ activeTab, navigate: (tab: MainTabKey) => setActiveTab(tab) }),
    [activeTab, setActiveTab],
  );
  // The bar is unmounted while the keyboard is shown, not just hidden, which leaves its room to
  // the content.
  const isTyping = useIsKeyboardShown();
  // The role is passed as 'supporter' for a visiting parent too. resolveScreen has to return the
  // same component for the same arguments: React would take a new function for another type and
  // remount the screen, losing its state.
  return (
    <TabNavigationProvider value={navigation}>
      <SupporterShellProvider value={shell}>
        <KorvelNotificationBridge />
        <KorvelBrainBridge />
        <PoleHelpChatbot />
        <CommunityFeedHost />
        <ShellFrame edges={ABOVE_THE_BAR}>
          <View style={styles.fill}>
            <PassingNotices />
            <AnimatedTabContent activeTab={activeTab} tabOrder={SUPPORTER_DOCK_TABS}>
              {createElement(resolveScreen(activeTab, 'supporter', productLine))}
            </AnimatedTabContent>
          </View>
          {!isTyping && (
            <BottomTabBar activeTab={activeTab} onTabPress={setActiveTab} visibleTabs={SUPPORTER_DOCK_TABS} />
          )}
        </ShellFrame>
      </SupporterShellProvider>
    </TabNavigationProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
