/*
 * Draws a bordered block that pulses in opacity until the parent replaces it with the loaded
 * content. With reduced motion it is the same block, standing still.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { thereAndBack } from '@/motion/thereAndBack';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { Looping } from '@/platform/looping';
import { clubMotion, clubRadius } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';

/**
 * Opacity runs from 0.35 at `way` 0 to 0.85 at 1, so the block never vanishes.
 */
const SHIMMER = thereAndBack(way => ({ opacity: 0.35 + 0.5 * way }));

/** A placeholder for a card that is loading. */
export function ClubSkeleton({ height = 72, style }: { height?: number; style?: StyleProp<ViewStyle> }) {
  // `style` is last, so it can override `height` too.
  const block = [stylesOf(useClubTokens()).block, { height }, style];
  return useReducedMotion() ? (
    <View style={block} />
  ) : (
    <Looping poses={SHIMMER} duration={clubMotion.shimmer} style={block} />
  );
}

const stylesOf = clubStyles(tokens => ({
  block: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tokens.border,
    borderRadius: clubRadius.lg,
    backgroundColor: tokens.elevated,
  },
}));
