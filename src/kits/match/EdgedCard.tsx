/*
 * Wraps any content in a pressable card with a coloured bar down its left edge, taking colours and
 * corners from the match skin.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  onPress: () => void;
  /** Along the left edge; by default the accent. */
  tone?: string;
}

/** A card that is pressed as a whole. */
export function EdgedCard({ onPress, tone, children }: PropsWithChildren<Props>) {
  // Read on each render, so the card follows a skin provided above it.
  const { accent, surface, border, cardRadius } = useMatchSkinTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={() => onPress()}
      style={[styles.card, { backgroundColor: surface, borderColor: border, borderRadius: cardRadius }]}
    >
      <View style={[styles.bar, { backgroundColor: tone ?? accent }]} />
      {children}
    </PressableSpring>
  );
}

/**
 * The bar is positioned absolutely, so it takes no part in the gap between children and lies
 * within the left padding. `overflow: 'hidden'` cuts its ends to the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    gap: spacing.xs,
    overflow: 'hidden',
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
  },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
});
