/*
 * Frames whatever children it gets in a bordered box coloured by the match skin.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { useMatchSkinTokens } from './matchSkin';

/** The strip behind a chapter's search field and pickers. */
export function MatchFilterBar({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const { border, surface, cardRadius, joueurSkin } = useMatchSkinTokens();
  // The player's skin takes a fixed dark tone here instead of the skin's own surface; border and
  // corners still come from the skin.
  const backgroundColor = joueurSkin ? PLAYER_DARK.bgElevated : surface;
  return (
    <View style={[styles.bar, { backgroundColor, borderColor: border, borderRadius: cardRadius }, style]}>
      {children}
    </View>
  );
}

/**
 * The caller's style is applied after these, so it can change the spacing.
 */
const styles = StyleSheet.create({
  bar: { gap: spacing.sm, padding: spacing.sm, borderWidth: StyleSheet.hairlineWidth },
});
