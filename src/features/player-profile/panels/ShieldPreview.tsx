/*
 * Draws a static sample card that shows two accent colours in use: the first as a strip down the
 * left edge and as the longer bar, the second as the ring around a fixed number. It holds no
 * state, so a new pair from the caller is all it takes to change it. The sample is marked
 * aria-hidden because it is purely visual.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK, PLAYER_DARK_RADIUS } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';

/** A small sample of a player's card in these colours. */
export const ShieldPreview = ({ accent, accentAlt }: { accent: string; accentAlt: string }) => (
  <KorvelGradient aria-hidden colors={[PLAYER_DARK.surfaceRaised, PLAYER_DARK.bg]} style={styles.card}>
    <View style={[styles.edge, { backgroundColor: accent }]} />
    <View style={[styles.ring, { borderColor: accentAlt }]}>
      <KorvelText style={styles.rating}>87</KorvelText>
    </View>
    <View style={styles.bars}>
      <View style={[styles.bar, styles.long, { backgroundColor: accent }]} />
      <View style={[styles.bar, styles.short]} />
    </View>
  </KorvelGradient>
);

/**
 * The card needs its hidden overflow: the edge is positioned absolutely along the left side and
 * would otherwise show square corners outside the rounded border.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    minHeight: 96,
    paddingHorizontal: spacing.xl,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: PLAYER_DARK_RADIUS.card,
  },
  edge: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 52,
    backgroundColor: 'rgba(10,10,15,0.85)',
    borderWidth: 3,
    borderRadius: 26,
  },
  rating: { fontSize: 18, lineHeight: 23, fontWeight: '800', color: PLAYER_DARK.text },
  bars: { flex: 1, gap: spacing.sm },
  bar: { height: 8, borderRadius: 4 },
  long: { width: '62%' },
  short: { width: '44%', backgroundColor: 'rgba(255,255,255,0.12)' },
});
