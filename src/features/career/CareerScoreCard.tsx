/*
 * Draws a career score that was computed elsewhere: the total picks the headline and fills the
 * ring, and each facet gets a line with its percentage over a bar. Scores are read as 0 to 100
 * throughout, and only the bar needs them as a share.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { ProgressBar } from '@/design/ProgressBar';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { ScoreRing } from '@/kits/player/components/ScoreRing';
import type { CareerProgression } from './careerScore';

/**
 * Returns a translation key, not a text. The limits belong to the upper level: 75 is strong, 74
 * and 50 are progress, 49 is start.
 */
function headlineKey(total: number) {
  if (total >= 75) return 'career.score.label.strong';
  return total >= 50 ? 'career.score.label.progress' : 'career.score.label.start';
}

/** A player's career score, and what it is made of. */
export function CareerScoreCard({ career }: { career: CareerProgression }) {
  const { t } = useTranslation();
  // The bars run from accentAlt to accent, so they follow the colours the player has chosen.
  const { accent, accentAlt } = usePlayerThemeColors();
  // A facet of 60 reads "60%" and fills 0.6 of its bar. Facets are keyed by id, which has to be
  // unique among them.
  return (
    <PlayerPanel
      eyebrow={t('career.score.title')}
      title={t(headlineKey(career.total))}
      beside={<ScoreRing score={career.total} />}
    >
      <View style={styles.facets}>
        {career.facets.map(({ id, label, score }) => (
          <View key={id} style={styles.facet}>
            <View style={styles.line}>
              <KorvelText variant="caption">{label}</KorvelText>
              <KorvelText variant="caption" accent>
                {`${score}%`}
              </KorvelText>
            </View>
            <ProgressBar share={score / 100} label={label} colour={accent} from={accentAlt} height={5} />
          </View>
        ))}
      </View>
    </PlayerPanel>
  );
}

/**
 * The label and its percentage are pushed to opposite ends of the line above the bar.
 */
const styles = StyleSheet.create({
  facets: { gap: spacing.md },
  facet: { gap: spacing.xs },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
});
