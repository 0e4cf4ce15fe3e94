import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { PassingNotices } from '../PassingNotices';
import { BelowStatusBar } from '../statusBarInset';
import { spacing } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { PAGE_COLUMN } from './pageLayout';
import { ShellHeaderContext } from './shellHeader';

export interface BareFrameProps {
  /** A pole's own header, in place of the title bar. */
  header?: ReactNode;
  /** Stays in sight below the header, such as a failure banner. */
  notice?: ReactNode;
  /** Stays in sight below the body, such as a chat's composer. */
  footer?: ReactNode;
  /** By default that of the shell around it, else the theme's. "transparent" shows a pole's backdrop. */
  background?: string;
  children?: ReactNode;
}

const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

/** `PageFrame` without the title bar, whose code stays out of the first script. Screens use `Page` or `PageFrame`. */
export function BareFrame({ header, notice, footer, background, children }: BareFrameProps) {
  const colors = useThemeColors();
  // A shell has already made room for the insets.
  const edges = useContext(BelowStatusBar) ? [] : ALL_EDGES;
  const ground = useContext(ShellHeaderContext) ? 'transparent' : colors.background;
  return (
    <SafeAreaView edges={edges} style={[styles.fill, { backgroundColor: background ?? ground }]}>
      <BelowStatusBar value>
        {header}
        {notice ? <View style={PAGE_COLUMN}>{notice}</View> : null}
        <View style={styles.fill}>
          {footer ? <PassingNotices /> : null}
          {children}
        </View>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </BelowStatusBar>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, footer: { ...PAGE_COLUMN, paddingVertical: spacing.sm } });
