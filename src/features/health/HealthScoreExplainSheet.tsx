/*
 * Shows a sheet that lists the factors behind the fatigue and recovery scores, under a short
 * summary. The scores arrive already computed in the health snapshot; explainHealthScores turns
 * that snapshot and its input into two lists of factors. Each factor becomes a row whose icon and
 * colour depend on its impact. The close button and the sheet itself share the same onClose, and
 * the caller owns the visibility.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { HealthInput, HealthSnapshot } from '@/core/userState/health';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { type AppColors, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { explainHealthScores, type HealthScoreFactor } from './healthExplanation';

const TITLE = 'Pourquoi ce score ?';

/**
 * Negative and neutral factors share an icon, so only the colour tells them apart. Colours are
 * kept as theme keys, not values, because the theme is known only at render.
 */
const MARKS: Record<HealthScoreFactor['impact'], { icon: IconName; colour: keyof AppColors }> = {
  positive: { icon: 'checkmark-circle', colour: 'success' },
  negative: { icon: 'alert-circle', colour: 'warning' },
  neutral: { icon: 'alert-circle', colour: 'textMuted' },
};

/**
 * The row is one accessible element, so a screen reader reads the label and its detail together.
 */
function Factor({ factor: { label, detail, impact } }: { factor: HealthScoreFactor }) {
  const colors = useThemeColors();
  const { icon, colour } = MARKS[impact];
  return (
    <View accessible style={styles.factor}>
      <Icon name={icon} size={18} color={colors[colour]} />
      <View style={styles.texts}>
        <KorvelText style={styles.label}>{label}</KorvelText>
        <KorvelText variant="caption" muted>
          {detail}
        </KorvelText>
      </View>
    </View>
  );
}

interface Props {
  visible: boolean;
  onClose: () => void;
  health: HealthSnapshot;
  /**
   * Used only to find the factors; the figures in the headings come from health.
   */
  input: HealthInput;
}

/** What raised or lowered a player's fatigue and recovery scores. */
export function HealthScoreExplainSheet({ visible, onClose, health, input }: Props) {
  const { background, border, borderStrong } = useThemeColors();
  // Recomputed when either object changes identity, so a caller that builds a new input on each
  // render gets no benefit from the memo. It also runs while the sheet is hidden, since hooks
  // can't be skipped.
  const { fatigueFactors, recoveryFactors, summary } = useMemo(
    () => explainHealthScores(input, health),
    [input, health],
  );
  // Fatigue is floored at zero for display: -4 reads "Fatigue (0)". An empty fatigue list gets a
  // sentence in its place, while an empty recovery list leaves its heading alone.
  return (
    <ModalSheet
      variant="sheet"
      visible={visible}
      onClose={onClose}
      accessibilityLabel={TITLE}
      backgroundColor={background}
      borderColor={border}
      handleColor={borderStrong}
      backdropColor="rgba(0, 0, 0, 0.45)"
      contentStyle={styles.sheet}
    >
      <View style={styles.body}>
        <KorvelText variant="title" accessibilityRole="header">
          {TITLE}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {summary}
        </KorvelText>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.factors}>
          <KorvelText
            variant="eyebrow"
            accessibilityRole="header"
          >{`Fatigue (${Math.max(0, health.fatigueScore)})`}</KorvelText>
          {fatigueFactors.map(factor => (
            <Factor key={factor.id} factor={factor} />
          ))}
          {fatigueFactors.length === 0 && (
            <KorvelText variant="caption" muted>
              Peu de facteurs de charge détectés.
            </KorvelText>
          )}
          <KorvelText variant="eyebrow" accessibilityRole="header">
            {`Récupération (${health.recoveryScore})`}
          </KorvelText>
          {recoveryFactors.map(factor => (
            <Factor key={factor.id} factor={factor} />
          ))}
        </ScrollView>
        <KorvelButton label="Compris" onPress={onClose} />
      </View>
    </ModalSheet>
  );
}

/**
 * The list doesn't grow but may shrink, so a short one takes just its own height and a long one
 * scrolls, leaving the button below it in view. The body must be able to shrink too, to stay
 * within the sheet's 78%.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '78%' },
  body: { ...PAGE_COLUMN, flexShrink: 1, gap: spacing.md },
  scroll: { flexGrow: 0, flexShrink: 1, maxHeight: 360 },
  factors: { gap: spacing.md },
  factor: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1 },
  label: { fontWeight: '700' },
});
