/*
 * Shows one figure on a card, with its label above and an optional hint below. In the empty state
 * a dimmer, smaller dash replaces the value and the glow in the corner goes, while label and hint
 * stay. The caller decides what counts as empty: a value of 0 is shown as 0.
 */
import { StyleSheet, View } from 'react-native';
import { withAlpha } from '@/design/colour';
import { JOUEUR_RADIUS } from '@/design/joueurIdentity';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { JOUEUR_SURFACES } from '../look/joueurTokens';
import { type KitFrame, KitPressable } from './KitPressable';

interface Props extends KitFrame {
  label: string;
  value: string | number;
  hint?: string;
  /**
   * Tints the glow only; the value keeps its fixed text colour.
   */
  accent?: string;
  /** Shows a dash in place of the value. */
  empty?: boolean;
}

export function PlayerStatCard({ label, value, hint, accent, empty = false, onPress, style }: Props) {
  const theme = useJoueurTheme();
  return (
    <KitPressable onPress={onPress} style={[styles.card, style]}>
      {!empty && <View style={[styles.glow, { backgroundColor: withAlpha(accent ?? theme.accent, 0.13) }]} />}
      <KorvelText variant="caption" style={{ color: theme.inkMuted }}>
        {label}
      </KorvelText>
      <KorvelText variant="title" style={empty ? styles.none : styles.value}>
        {empty ? '—' : value}
      </KorvelText>
      {hint ? (
        <KorvelText variant="caption" numberOfLines={3} style={{ color: theme.inkMuted }}>
          {hint}
        </KorvelText>
      ) : null}
    </KitPressable>
  );
}

/**
 * The glow is a circle of 80 moved 24 beyond the top and right edges, and the hidden overflow cuts
 * off what sticks out. It ignores pointers, so presses there still reach the card. Value and dash
 * share a line height of 34, so the card keeps its height when one replaces the other.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: 'center',
    minHeight: 88,
    padding: spacing.lg,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SURFACES.card,
    borderColor: JOUEUR_SURFACES.cardBorder,
    borderWidth: 1,
    borderRadius: JOUEUR_RADIUS.md,
  },
  glow: { position: 'absolute', top: -24, right: -24, width: 80, height: 80, borderRadius: 40, pointerEvents: 'none' },
  value: { fontSize: 28, lineHeight: 34, color: PLAYER_DARK.text },
  none: { fontSize: 22, lineHeight: 34, color: PLAYER_DARK.textDim },
});
