/*
 * Shows a player's level as a coloured pill, with a second pill when the verified badge applies.
 * The exported component picks the badges and their labels, and the private Pill derives fill,
 * border and text colour from the badge's single colour.
 */
import { StyleSheet, View } from 'react-native';
import { playerLevelBadgeFor } from '@/core/scoring/playerLevel';
import type { ScoredPlayer } from '@/core/scoring/scoredPlayer';
import { hasJoueurVerifieBadge, JOUEUR_VERIFIE_BADGE } from '@/core/scoring/verifiedPlayer';
import { accentInk, withAlpha } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  user: ScoredPlayer;
  showVerified?: boolean;
  compact?: boolean;
}

/** A player's level, and beside it that the licence or the club has been checked. */
export function PlayerLevelBadgePill({ user, showVerified = true, compact = false }: Props) {
  // Users with another role get nothing, so callers can pass any scored user without checking the
  // role first.
  if (user.role !== 'player') return null;
  const level = playerLevelBadgeFor(user);
  return (
    <View style={styles.row}>
      <Pill label={compact ? level.shortLabel : level.label} colour={level.colorHex} compact={compact} />
      {showVerified && hasJoueurVerifieBadge(user) && (
        <Pill label={JOUEUR_VERIFIE_BADGE.shortLabel} colour={JOUEUR_VERIFIE_BADGE.colorHex} compact={compact} />
      )}
    </View>
  );
}

function Pill({ label, colour, compact }: { label: string; colour: string; compact: boolean }) {
  const colors = useThemeColors();
  // The raw badge colour is used for the faint fill and border, while the dot and text take an ink
  // that accentInk adapts to the current theme colours.
  const ink = accentInk(colour, colors);
  // The same colour at 13% for the fill and 40% for the border, so the outline stays visible
  // against its own background.
  const look = { backgroundColor: withAlpha(colour, 0.13), borderColor: withAlpha(colour, 0.4) };
  return (
    <View style={[styles.pill, compact && styles.compact, look]}>
      <View style={[styles.dot, { backgroundColor: ink }]} />
      <KorvelText variant="caption" style={{ color: ink }}>
        {label}
      </KorvelText>
    </View>
  );
}

/**
 * `compact` is applied after `pill` in the style array, so its smaller paddings win. The dot's
 * radius is half its width, which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  compact: { paddingHorizontal: spacing.sm, paddingVertical: 0 },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
