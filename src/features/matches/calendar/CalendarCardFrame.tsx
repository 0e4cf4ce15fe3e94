/*
 * Wraps its children in one pressable surface coloured by the match skin, with a 3-unit accent bar
 * drawn beneath them on the left. It keeps no state, and a press anywhere on it calls `onPress`
 * without arguments.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';

/** A card that is pressed as a whole, with the accent along its left edge. */
export function CalendarCardFrame({ onPress, children }: PropsWithChildren<{ onPress: () => void }>) {
  const { accent, surface, border, cardRadius } = useMatchSkinTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={() => onPress()}
      style={[styles.card, { backgroundColor: surface, borderColor: border, borderRadius: cardRadius }]}
    >
      <View style={[styles.bar, { backgroundColor: accent }]} />
      {children}
    </PressableSpring>
  );
}

/**
 * The bar is absolute, so it takes no share of the gap and ignores the padding. `overflow:
 * 'hidden'` clips its square ends to the card's rounded corners.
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
