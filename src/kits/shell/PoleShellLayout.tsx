import { StatusBar, type StatusBarStyle } from 'expo-status-bar';
import { type ComponentType, type ReactElement, type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PassingNotices } from '@/design/PassingNotices';
import { useIsKeyboardShown } from '@/design/page/AboveKeyboard';
import { ShellHeaderContext, type TabHeaderProps } from '@/design/page/shellHeader';
import { PaneTransition } from '@/navigation/screens/PaneTransition';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { lightenPage } from '@/platform/pageTraits';
import type { Destination } from './useDestination';

export interface SidebarFold {
  collapsed: boolean;
  onToggleCollapse: () => void;
}

interface Props extends Pick<Destination, 'activeId' | 'direction'> {
  /** A window of this width or more has the sidebar, a narrower one the tab bar. */
  wideBreakpoint: number;
  /** The pane's maximum width in a wide window, where it is centred. */
  contentMaxWidth?: number;
  background: string;
  /** Drawn behind everything. */
  backdrop?: ReactNode;
  /** 'dark' for a light look, which the browser's dialogs then follow. */
  statusBar?: StatusBarStyle;
  sidebar: (fold: SidebarFold) => ReactNode;
  /** Above the pane of a wide window. */
  header?: ReactNode;
  /** That of the shared screens, there. */
  tabHeader?: ComponentType<TabHeaderProps>;
  tabBar: ReactNode;
  /** A screen that covers the pane and leaves the bars usable. */
  overlay?: { screen: ReactElement | undefined; onClose: () => void };
  /** The pane of the active destination. */
  children: ReactNode;
}

const stay = () => undefined;

/** The frame of a pole: one pane at a time, with a sidebar beside it or a tab bar below it. */
export function PoleShellLayout(props: Props) {
  const { activeId, direction, contentMaxWidth, background, statusBar = 'light', overlay, children } = props;
  const isWide = useWindowDimensions().width >= props.wideBreakpoint;
  const isTyping = useIsKeyboardShown();
  const [collapsed, setCollapsed] = useState(false);
  const isLight = statusBar === 'dark';
  useEffect(() => (isLight ? lightenPage() : undefined), [isLight]);

  // The pane keeps its place in the tree in both layouts, so that resizing the window loses nothing
  // that was typed.
  return (
    <View style={[styles.fill, isWide && styles.row, { backgroundColor: background }]}>
      <StatusBar style={statusBar} />
      <View style={styles.backdrop}>{props.backdrop}</View>
      {isWide && props.sidebar({ collapsed, onToggleCollapse: () => setCollapsed(was => !was) })}
      <View style={styles.fill}>
        <PassingNotices />
        {isWide && props.header}
        <View role="main" style={[styles.pane, isWide && { maxWidth: contentMaxWidth }]}>
          <ShellHeaderContext value={isWide ? props.tabHeader : undefined}>
            <ScreenStack pushed={overlay?.screen} onBack={overlay?.onClose ?? stay}>
              <PaneTransition sectionKey={activeId} direction={direction} context="tab">
                {children}
              </PaneTransition>
            </ScreenStack>
          </ShellHeaderContext>
        </View>
      </View>
      {!isWide && !isTyping && props.tabBar}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row' },
  backdrop: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  pane: { flex: 1, alignSelf: 'center', width: '100%' },
});
