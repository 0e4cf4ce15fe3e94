/*
 * Wraps a form or a list of steps in a modal with a fixed heading, a scrolling middle and a fixed
 * foot. Only the children scroll, since the heading and the footer lie outside FieldScroll. The
 * caller owns the visibility: the sheet passes visible and onClose on and keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';

interface Props {
  visible: boolean;
  onClose: () => void;
  title: string;
  subtitle: string;
  variant?: 'full' | 'compact';
  /**
   * Left out, the foot still keeps its bottom padding, so the scrolled content ends above the
   * screen's edge.
   */
  footer?: ReactNode;
  children: ReactNode;
}

/** A sheet over a player's page, with a form or a list of steps. */
export function ToolSheet({ visible, onClose, title, subtitle, variant = 'full', footer, children }: Props) {
  // The foot is padded by the larger of this inset and spacing.lg, not by their sum.
  const { bottom } = useSafeAreaInsets();
  return (
    <AnimatedModalShell visible={visible} onClose={onClose} variant={variant} handleOnly accessibilityLabel={title}>
      <View style={[PAGE_COLUMN, styles.head]}>
        <KorvelText variant="section" accessibilityRole="header">
          {title}
        </KorvelText>
        <KorvelText variant="caption">{subtitle}</KorvelText>
      </View>
      <FieldScroll style={styles.fill} contentContainerStyle={[PAGE_COLUMN, styles.content]}>
        {children}
      </FieldScroll>
      <View style={[PAGE_COLUMN, { paddingBottom: Math.max(bottom, spacing.lg) }]}>{footer}</View>
    </AnimatedModalShell>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { gap: 2, paddingBottom: spacing.md },
  content: { gap: spacing.lg, paddingBottom: spacing.lg },
});
