/*
 * Lets a player pick the level on their badge from a row of radio chips, and draws nothing for
 * other roles. The level on show comes from useSavedChoice, so a tapped chip is marked before the
 * write ends and the mark goes back if the last write fails. After a write, the new level is
 * passed to onUpdated so that the owner of the profile can reload it.
 */
import { StyleSheet, View } from 'react-native';
import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import type { PlayerLevel, User } from '@/core/records/user';
import { PLAYER_LEVEL_BADGES, resolvePlayerLevel } from '@/core/scoring/playerLevel';
import { Chip } from '@/design/Chip';
import { accentInk, withAlpha } from '@/design/colour';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useSavedChoice } from './useSavedChoice';

/**
 * The chips appear in this order. Each entry is also looked up in PLAYER_LEVEL_BADGES for its
 * label and colour.
 */
const PLAYER_LEVEL_CHOICES: readonly PlayerLevel[] = ['amateur', 'academy', 'professional'];

interface Props {
  profile: User;
  /** After each level that was stored. */
  onUpdated?: (level: PlayerLevel) => unknown;
}

/** The level that a player's badge shows. */
export const PlayerLevelSettingsCard = (props: Props) =>
  props.profile.role === 'player' ? <LevelCard {...props} /> : null;

/**
 * Kept apart from the exported component so that its hooks run only once the role is known to be
 * player. An early return placed among the hooks would change their number between renders if the
 * role changed.
 */
function LevelCard({ profile, onUpdated }: Props) {
  const colors = useThemeColors();
  async function save(player_level: PlayerLevel) {
    await profileService.updateProfile(profile.uid, { player_level });
    // Runs only after the write has gone through; a rejected write skips it and is reported by
    // useSavedChoice.
    await bestEffort('[profile] reloading after a change of level', async () => onUpdated?.(player_level));
  }
  // The starting point is the resolved level, not the raw field, so the selected chip follows the
  // same rule as resolvePlayerLevel.
  const { value, isSaving, choose } = useSavedChoice(resolvePlayerLevel(profile), save, 'Mise à jour impossible.');
  return (
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section" accessibilityRole="header">
        Badge joueur
      </KorvelText>
      <KorvelText variant="caption">
        {`Même profil du district au contrat. À la signature pro, seul le badge change.${isSaving ? ' · Enregistrement…' : ''}`}
      </KorvelText>
      <View role="radiogroup" aria-label="Badge joueur" style={styles.row}>
        {PLAYER_LEVEL_CHOICES.map(level => {
          const { shortLabel, colorHex } = PLAYER_LEVEL_BADGES[level];
          // Compared with the value on show, not with the profile, so the mark moves at the tap
          // and not at the reload.
          const isChosen = level === value;
          const ink = accentInk(colorHex, colors);
          // Both looks set the same two properties, so a chip that loses the choice gets its
          // neutral border and fill back. The chosen fill is the badge colour at 0.16 opacity,
          // while border, dot and label take the ink derived from that colour.
          const look = isChosen
            ? { borderColor: ink, backgroundColor: withAlpha(colorHex, 0.16) }
            : { borderColor: colors.border, backgroundColor: colors.surfaceMuted };
          // Pressing the chip that is already chosen stops at the || and writes nothing.
          return (
            <Chip
              key={level}
              role="radio"
              selected={isChosen}
              scaleTo={0.96}
              onPress={() => isChosen || void choose(level)}
              pillStyle={[styles.pill, look]}
            >
              <View style={[styles.dot, { backgroundColor: ink }]} />
              <KorvelText variant="caption" style={[styles.label, { color: isChosen ? ink : colors.textMuted }]}>
                {shortLabel}
              </KorvelText>
            </Chip>
          );
        })}
      </View>
    </KorvelSurface>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.xs, padding: spacing.lg },
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.sm },
  pill: { flexDirection: 'row', gap: spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { fontWeight: '700' },
});
