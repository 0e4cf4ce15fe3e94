/*
 * Shows a player's check-in as four figures and offers the coach a set of decisions on it. Figures
 * beyond a limit are coloured. The card stores nothing: pressing a decision hands its line to the
 * parent, and the note sheet works that line into the draft of the note.
 */
import { StyleSheet, View } from 'react-native';
import type { WellnessSignals } from '@/core/records/wellness';
import { readableOn } from '@/design/colour';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import { COACH_LOAD_PRESETS } from './playerNote';

/**
 * For fatigue from 7 and pain from 5.
 */
const RED = '#EF4444';
/**
 * For recovery of 4 or less, where a low figure is the one to notice.
 */
const AMBER = '#F59E0B';

interface Props {
  wellness: WellnessSignals;
  /** Gets the line that stands for the decision. */
  onDecide: (line: string) => void;
}

/**
 * Compares with undefined, so a reported 0 reads "0/10" and only a missing value becomes a dash.
 */
const outOfTen = (value: number | undefined) => (value === undefined ? '—' : `${value}/10`);

/** The player's check-in of the day, and what the coach decides on it. */
export function LoadCard({ wellness: { fatigue, recovery, sleep_hours, pain = 0 }, onDecide }: Props) {
  // Pain defaults to 0 and therefore reads "0/10" when it wasn't given, while the other three show
  // a dash. Fatigue and recovery are checked for undefined before their limits, so a missing
  // figure gets no colour.
  const { surface } = useCoachTokens();
  return (
    <View style={styles.card}>
      <CoachText variant="section" accessibilityRole="header">
        Suivi de Charge & Disponibilité
      </CoachText>
      <CoachKpiRow
        items={[
          { label: 'Fatigue', value: outOfTen(fatigue), tone: fatigue !== undefined && fatigue >= 7 ? RED : undefined },
          {
            label: 'Récupération',
            value: outOfTen(recovery),
            tone: recovery !== undefined && recovery <= 4 ? AMBER : undefined,
          },
          { label: 'Sommeil', value: sleep_hours === undefined ? '—' : `${sleep_hours}h` },
          { label: 'Douleur', value: outOfTen(pain), tone: pain >= 5 ? RED : undefined },
        ]}
      />
      <View style={styles.presets}>
        {COACH_LOAD_PRESETS.map(({ label, tone, line }) => (
          <PressableSpring
            key={label}
            accessibilityRole="button"
            haptic
            onPress={() => onDecide(line)}
            style={[styles.preset, { borderColor: tone }]}
          >
            <CoachText variant="caption" style={{ color: readableOn(tone, surface) }}>
              {label}
            </CoachText>
          </PressableSpring>
        ))}
      </View>
    </View>
  );
}

/**
 * A basis of 44% puts two buttons on a line, as 2 × 44 = 88 leaves room for the gap and a third
 * would need 132. Growing then fills the rest of the line.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  presets: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  preset: {
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    flexBasis: '44%',
    minHeight: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
});
