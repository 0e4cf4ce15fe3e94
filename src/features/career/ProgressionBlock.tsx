/*
 * Shows a rank, a level and a streak above two bars, one for experience and one for the goal of
 * the week. It keeps no state and computes almost nothing: the values arrive ready in the
 * progression, apart from the weekly percentage, which comes as a prop of its own. The colours
 * come from the general theme hook, not from the player's.
 */
import { StyleSheet, View } from 'react-native';
import type { Progression } from '@/core/userState/progression';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';

/**
 * Badges aren't drawn here, so a caller without them can still use the block; a full Progression
 * fits as well.
 */
export type ShownProgression = Omit<Progression, 'badges'>;

interface Props {
  progression: ShownProgression;
  /**
   * A percentage such as 40, not a share.
   */
  weeklyGoalPercent?: number;
}

/** The level and the experience of anybody who uses the application, and a player's goal of the week. */
export function ProgressionBlock({ progression, weeklyGoalPercent = 0 }: Props) {
  const { t } = useTranslation();
  const { accent, accentLight, accentSoft, accentMuted } = useThemeColors();
  // The two measures differ in scale: xpProgress goes to its bar unchanged and so has to be a
  // share already, while a weekly goal of 40 is written "40%" and divided to 0.4.
  const { rankLabel, level, streakDays, xp, xpToNext, xpProgress } = progression;
  // The streak is marked accessible as a whole, so a screen reader takes the number and its
  // caption as one element.
  return (
    <PlayerPanel
      eyebrow={rankLabel}
      title={`Niveau ${level}`}
      beside={
        <View accessible style={[styles.streak, { backgroundColor: accentSoft, borderColor: accentMuted }]}>
          <KorvelText variant="title" accent>
            {streakDays}
          </KorvelText>
          <KorvelText variant="caption" style={styles.days}>
            {t('progression.streakDays')}
          </KorvelText>
        </View>
      }
    >
      <View style={styles.measure}>
        <View style={styles.line}>
          <KorvelText variant="caption">{`${xp} XP`}</KorvelText>
          <KorvelText variant="caption">{`${xpToNext} XP restants`}</KorvelText>
        </View>
        <ProgressBar share={xpProgress} label="XP" colour={accent} height={6} />
      </View>
      <View style={styles.measure}>
        <View style={styles.line}>
          <KorvelText variant="caption">{t('progression.weeklyGoal')}</KorvelText>
          <KorvelText variant="caption" accent>{`${weeklyGoalPercent}%`}</KorvelText>
        </View>
        <ProgressBar
          share={weeklyGoalPercent / 100}
          label={t('progression.weeklyGoal')}
          colour={accentLight}
          height={6}
        />
      </View>
    </PlayerPanel>
  );
}

/**
 * The minimum width keeps the streak box from shrinking around a single digit.
 */
const styles = StyleSheet.create({
  streak: {
    alignItems: 'center',
    minWidth: 60,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  days: { lineHeight: 14 },
  measure: { gap: spacing.xs },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
