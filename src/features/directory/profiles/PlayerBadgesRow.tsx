/*
 * Computes a player's badges from their record and shows the unlocked ones as a strip of chips,
 * heading included only if there is at least one.
 */
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { computePlayerBadges } from './playerBadges';

/** What a player has earned; nothing while that is nothing. */
export function PlayerBadgesRow({ user, applicationsCount }: { user: User; applicationsCount?: number }) {
  // These hooks stay above the early return below: React needs the same hooks on every render,
  // also when a first badge is unlocked later.
  const { accentSoft } = useThemeColors();
  const accent = useAccent();
  const ink = useAccentInk();
  // The badges are computed with their unlocked flag and the locked ones dropped here, so a player
  // isn't shown what they lack. The applications count is passed on as it is, undefined when the
  // caller leaves it out.
  const earned = computePlayerBadges(user, { applicationsCount }).filter(({ unlocked }) => unlocked);
  // Returning null drops the heading as well, and not just the chips.
  if (earned.length === 0) return null;
  return (
    <View style={styles.block}>
      <KorvelText variant="eyebrow">Badges Korvel</KorvelText>
      <ChipStrip>
        {earned.map(({ id, label }) => (
          <View key={id} style={[styles.badge, { backgroundColor: accentSoft, borderColor: accent }]}>
            <Icon name="trophy" variant="filled" size={16} color={ink} />
            <KorvelText variant="caption" accent>
              {label}
            </KorvelText>
          </View>
        ))}
      </ChipStrip>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
