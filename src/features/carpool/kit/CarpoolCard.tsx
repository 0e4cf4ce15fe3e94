/*
 * Draws the bordered box that carpool content sits in. It wraps its children in `CarpoolColors`,
 * so components that know nothing of the carpool pick up its colours too.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { CarpoolColors, useCarpoolThemedStyles } from '../look/CarpoolUiProvider';
import type { CarpoolPalette } from '../look/carpoolPalette';

/** A card in the carpool's colours, also for the shared components inside it. */
export function CarpoolCard({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const styles = useCarpoolThemedStyles(stylesFor);
  return (
    <CarpoolColors>
      <View style={[styles.card, style]}>{children}</View>
    </CarpoolColors>
  );
}

/**
 * Takes its colours from the palette, while spacing and radius come from the shared tokens.
 */
const stylesFor = (palette: CarpoolPalette) =>
  StyleSheet.create({
    card: {
      gap: spacing.md,
      padding: spacing.lg,
      borderWidth: 1,
      borderRadius: radius.lg,
      borderColor: palette.fog,
      backgroundColor: palette.surface,
    },
  });
