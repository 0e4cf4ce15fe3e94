/*
 * Frames a section of content in a glass card that enters with an animation: a heading block,
 * something optional beside it, and the children below. Only the title carries the header role, so
 * a screen reader can move between panels by their titles.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GlassCard } from '@/design/GlassCard';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';

interface Props {
  /**
   * An empty string counts as none, as for the subtitle: no line is rendered, so no gap is left.
   */
  eyebrow?: string;
  title: string;
  subtitle?: string;
  /** At the right of the title. */
  beside?: ReactNode;
  children?: ReactNode;
}

/** A card of a player's home: what it is about, and below that its content. */
export const PlayerPanel = ({ eyebrow, title, subtitle, beside, children }: Props) => (
  <AnimatedEntrance kind="fadeUp">
    <GlassCard>
      <View style={styles.content}>
        <View style={styles.head}>
          <View style={styles.heading}>
            {eyebrow ? <KorvelText variant="eyebrow">{eyebrow}</KorvelText> : null}
            <KorvelText variant="section" accessibilityRole="header">
              {title}
            </KorvelText>
            {subtitle ? <KorvelText variant="caption">{subtitle}</KorvelText> : null}
          </View>
          {beside}
        </View>
        {children}
      </View>
    </GlassCard>
  </AnimatedEntrance>
);

/**
 * The heading takes the free width, so a long title wraps rather than pushing its neighbour out.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: spacing.md },
  heading: { flex: 1, gap: 2 },
});
