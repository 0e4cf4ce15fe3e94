/*
 * Shows how many endorsements a player has for each skill, as a panel of chips. All data and
 * permissions come from useEndorsements: the counts, the viewer's own choices, the busy flag and
 * an optional toggle. With a toggle the chips can be pressed; without one the same chips are a
 * read-only tally. The chips follow the fixed order of SKILL_ENDORSEMENT_KEYS, not the size of the
 * counts.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { User } from '@/core/records/user';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { PressableSpring } from '@/motion/PressableSpring';
import { SKILL_ENDORSEMENT_KEYS } from '@/services/scouting/skillEndorsementsService';
import { useEndorsements } from './useEndorsements';

/** Chips that whoever may vouch for the player switches on and off. */
export function SkillEndorsementsCard({ player, viewer }: { player: PublicUser; viewer?: User }) {
  const { t } = useTranslation();
  const { border, surfaceMuted, text } = useThemeColors();
  const { accent, accentSoft } = usePlayerThemeColors();
  // `toggle` being defined is the one sign that the viewer may endorse: it governs the subtitle,
  // the haptics and whether chips are enabled. `own` falls back to an empty list, so every chip
  // then reads as unchecked.
  const { counts, own = [], error, retry, isBusy, toggle } = useEndorsements(player, viewer);
  // Until there are counts or an error the panel stays out of the page. An error without counts
  // shows just the banner and its retry; with counts, the chips remain below it.
  if (!counts && !error) return null;
  return (
    <PlayerPanel title={t('pulse.endorsements.title')} subtitle={toggle && t('pulse.endorsements.subtitle')}>
      <ReadFailedBanner error={error} onRetry={retry} />
      <View style={styles.chips}>
        {counts &&
          SKILL_ENDORSEMENT_KEYS.map(skill => {
            const isOwn = own.includes(skill);
            // Chips the viewer has endorsed take the player's accent, the rest the neutral colours
            // of the surrounding theme.
            const look = isOwn
              ? { backgroundColor: accentSoft, borderColor: accent }
              : { backgroundColor: surfaceMuted, borderColor: border };
            // isBusy is shared by the whole panel, so all chips are disabled while it is set, not
            // just the pressed one. The label given to screen readers includes the count, and
            // `aria-checked` tells whether the viewer's own endorsement is among the choices.
            return (
              <PressableSpring
                key={skill}
                accessibilityRole="checkbox"
                accessibilityLabel={`${t(`pulse.skill.${skill}`)}, ${counts[skill]}`}
                aria-checked={isOwn}
                scaleTo={0.96}
                haptic={Boolean(toggle)}
                disabled={!toggle || isBusy}
                onPress={() => toggle?.(skill)}
                style={[styles.chip, look]}
              >
                <KorvelText variant="caption" accent={isOwn} style={[styles.bold, !isOwn && { color: text }]}>
                  {t(`pulse.skill.${skill}`)}
                </KorvelText>
                <KorvelText variant="caption">{counts[skill]}</KorvelText>
              </PressableSpring>
            );
          })}
      </View>
    </PlayerPanel>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  bold: { fontWeight: '700' },
});
