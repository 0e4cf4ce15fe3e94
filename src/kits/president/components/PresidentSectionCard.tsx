/*
 * Wraps a part of a page in an animated entrance, with an optional heading above its children. The
 * frame and the heading are independent: a flush section can still have a title.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { presidentLayout, presidentMotion, presidentSpace, presidentSurfaceSection } from '../look/presidentTokens';
import { PresidentText } from './PresidentText';

/**
 * Title and eyebrow may each be missing or empty; with neither, the heading's view is left out
 * too, so it adds no gap.
 */
interface Props {
  title?: string;
  eyebrow?: string;
  style?: StyleProp<ViewStyle>;
  /** Its place in the staggered entrance. */
  index?: number;
  /** Without a frame, for content that brings its own. */
  flush?: boolean;
}

/**
 * Later styles win, so the caller's style can override the frame. Flush drops the card's surface
 * and padding but keeps the gap between children.
 */
export const PresidentSectionCard = ({
  title,
  eyebrow,
  style,
  index = 0,
  flush = false,
  children,
}: PropsWithChildren<Props>) => (
  <AnimatedEntrance
    kind="fadeUp"
    index={index}
    delayStep={presidentMotion.stagger}
    style={[styles.stack, !flush && styles.card, style]}
  >
    {Boolean(eyebrow || title) && (
      <View style={styles.heading}>
        {eyebrow ? (
          <PresidentText variant="label" champagne style={styles.eyebrow}>
            {eyebrow}
          </PresidentText>
        ) : null}
        {title ? (
          <PresidentText variant="h3" accessibilityRole="header" style={styles.title}>
            {title}
          </PresidentText>
        ) : null}
      </View>
    )}
    {children}
  </AnimatedEntrance>
);

/**
 * The frame comes from the shared section surface; the padding is added here.
 */
const styles = StyleSheet.create({
  stack: { gap: presidentSpace.md },
  card: { ...presidentSurfaceSection, padding: presidentLayout.cardPad },
  heading: { gap: presidentSpace.sm },
  eyebrow: { fontWeight: '700' },
  title: { fontWeight: '700' },
});
