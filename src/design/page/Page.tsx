/**
 * A screen: a title bar over one centred column, inside the safe area, in the colours of the shell around it.
 *
 *   <Page title="Détails" onBack={onBack}>…sections and fields…</Page>
 *   <PageFrame title="Matchs" onBack={onBack}>…a list, a pager or a spinner…</PageFrame>
 *
 * `Page` scrolls its children. `PageFrame` is for a body that scrolls by itself. Neither needs anything for the
 * keyboard: the window ends above it (`AboveKeyboard`), and so does a `footer`.
 */

import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { useHideFloatingButtons } from '@/navigation/floatingClearance';
import { ScreenHeader } from '../ScreenHeader';
import { BelowStatusBar } from '../statusBarInset';
import { spacing } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { PageScroll } from './PageScroll';
import { PAGE_COLUMN } from './pageLayout';

export interface PageFrameProps {
  title?: string;
  onBack?: () => void;
  /** At the right of the title. */
  action?: ReactNode;
  /** A pole's own header, in place of the title bar. */
  header?: ReactNode;
  /** Stays in sight below the header, such as a failure banner. */
  notice?: ReactNode;
  /** Stays in sight below the body, such as a chat's composer. */
  footer?: ReactNode;
  /** The theme's by default. "transparent" shows a pole's backdrop. */
  background?: string;
  children?: ReactNode;
}

const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

export function PageFrame({ title, onBack, action, header, notice, footer, background, children }: PageFrameProps) {
  const colors = useThemeColors();
  // A shell has already made room for the insets.
  const edges = useContext(BelowStatusBar) ? [] : ALL_EDGES;
  useHideFloatingButtons(Boolean(footer));
  const bar = title !== undefined && (
    <View style={styles.bar}>
      <ScreenHeader centered title={title} onBack={onBack} rightAction={action} />
    </View>
  );
  return (
    <SafeAreaView edges={edges} style={[styles.fill, { backgroundColor: background ?? colors.background }]}>
      <BelowStatusBar value>
        {header ?? bar}
        {notice ? <View style={PAGE_COLUMN}>{notice}</View> : null}
        <View style={styles.fill}>{children}</View>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </BelowStatusBar>
    </SafeAreaView>
  );
}

export interface PageProps extends PageFrameProps {
  /** A narrow column in the middle of the window, for a message or a few controls. */
  centred?: boolean;
  /** For a prescribed gap or padding. */
  contentStyle?: StyleProp<ViewStyle>;
}

export const Page = ({ centred, contentStyle, children, ...frame }: PageProps) => (
  <PageFrame {...frame}>
    <PageScroll contentContainerStyle={[styles.sections, centred && styles.centred, contentStyle]}>
      {children}
    </PageScroll>
  </PageFrame>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: { ...PAGE_COLUMN, paddingHorizontal: 0 },
  footer: { ...PAGE_COLUMN, paddingVertical: spacing.sm },
  sections: { gap: spacing.xl },
  centred: {
    flexGrow: 1,
    justifyContent: 'center',
    maxWidth: 420 + 2 * spacing.xl,
    paddingHorizontal: spacing.xl,
    paddingTop: spacing.xl,
    paddingBottom: spacing.xl,
  },
});
