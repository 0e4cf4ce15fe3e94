import type { ReactNode } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { PassingNotices } from '@/design/PassingNotices';
import { useIsKeyboardShown } from '@/design/page/AboveKeyboard';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { BottomTabBar } from './BottomTabBar';
import type { TabBarProps } from './useTabBar';

interface Props {
  /** Undefined while no tabs are offered. */
  bar: TabBarProps | undefined;
  children: ReactNode;
}

/** A shell's content with the bar below it, or with the rail beside it in a wide browser window. */
export function TabBarLayout({ bar, children }: Props) {
  const { width } = useWindowDimensions();
  const hasRail = Platform.OS === 'web' && isDesktopWideLayout(width);
  const isTyping = useIsKeyboardShown();
  // The content keeps its place in the tree in both layouts, so that resizing the window loses
  // nothing that was typed.
  return (
    <View style={[styles.fill, hasRail && styles.row]}>
      {bar && hasRail && <BottomTabBar {...bar} sideRail />}
      <View style={styles.fill}>
        <PassingNotices />
        {children}
      </View>
      {bar && !hasRail && !isTyping && <BottomTabBar {...bar} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, row: { flexDirection: 'row' } });
