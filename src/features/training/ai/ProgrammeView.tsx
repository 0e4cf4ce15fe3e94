/*
 * Lays out a generated session as a summary, then its phases with their exercises, then the two
 * buttons that leave it. The phases come from the programme, while objective, level and duration
 * are the choices made in the form. Nothing is stored here: both buttons only call the parent,
 * which decides what happens to the programme. Parts that an exercise lacks, such as sets, rest or
 * tips, are left out instead of shown empty.
 */
import { StyleSheet, View } from 'react-native';
import { sum } from '@/core/numbers';
import { accentInk, withAlpha } from '@/design/colour';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { PageScroll } from '@/design/page/PageScroll';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { StaggerReveal } from '@/motion/StaggerReveal';
import {
  type IndividualObjective,
  phaseLabel,
  TRAINING_OBJECTIVE_LABELS,
  type TrainingExercise,
  type TrainingLevel,
  type TrainingPhase,
} from '@/services/training/trainingTables';
import { INTENSITIES } from './aiDraft';

/**
 * duration is the length asked for in the form and is shown as it is. It isn't the sum of the
 * phases' duration_min, so the two may differ.
 */
interface Props {
  phases: readonly TrainingPhase[];
  objective: IndividualObjective;
  level: TrainingLevel;
  duration: number;
  onReset: () => void;
  onFinish: () => void;
}

/**
 * One number over its caption. Each takes an equal share of the row, whatever the number of
 * digits.
 */
const Figure = ({ value, label }: { value: number; label: string }) => (
  <View style={styles.figure}>
    <KorvelText variant="title" accent>
      {value}
    </KorvelText>
    <KorvelText variant="eyebrow">{label}</KorvelText>
  </View>
);

/** A generated session, phase by phase. */
export function ProgrammeView({ phases, objective, level, duration, onReset, onFinish }: Props) {
  const colors = useThemeColors();
  // The same label and colour as in the form, so the level is recognised from one page to the
  // other.
  const { label, color } = INTENSITIES[level];
  // The tint and border of a level that isn't chosen in GeneratorForm: 12 % and 35 % of the
  // level's colour.
  const badge = { backgroundColor: withAlpha(color, 0.12), borderColor: withAlpha(color, 0.35) };
  // Each phase gets its place twice: index from zero, which sets its turn in the staggered reveal,
  // and number from one, so the first phase is shown as '01'. The number is also the React key,
  // which stays unique even when two phases have the same name.
  const numbered = phases.map((phase, index) => ({ ...phase, index, number: `0${index + 1}` }));
  return (
    <PageScroll contentContainerStyle={styles.page}>
      <KorvelSurface variant="accent" style={styles.summary}>
        <View style={styles.line}>
          <KorvelText variant="eyebrow" accent style={styles.grow}>
            PROGRAMME INTELLIGENT
          </KorvelText>
          <View style={[styles.badge, badge]}>
            <KorvelText variant="caption" style={{ color: accentInk(color, colors) }}>
              {label}
            </KorvelText>
          </View>
        </View>
        <KorvelText variant="title" accessibilityRole="header">
          {TRAINING_OBJECTIVE_LABELS[objective]}
        </KorvelText>
        <View style={styles.figures}>
          <Figure value={duration} label="MINUTES" />
          <Figure value={phases.length} label="PHASES" />
          <Figure value={sum(phases.map(({ exercises }) => exercises.length))} label="EXERCICES" />
        </View>
      </KorvelSurface>
      {numbered.map(phase => (
        <StaggerReveal key={phase.number} index={phase.index} delayStep={50} style={styles.phase}>
          <View style={styles.phaseHead}>
            <KorvelText variant="title" accent>
              {phase.number}
            </KorvelText>
            <View style={styles.grow}>
              <KorvelText variant="section" accessibilityRole="header">
                {phase.label || phaseLabel(phase.name)}
              </KorvelText>
              <KorvelText variant="caption">{`${phase.duration_min} minutes`}</KorvelText>
            </View>
          </View>
          {phase.exercises.map(exercise => (
            <ExerciseCard key={`${exercise.name} ${exercise.description}`} exercise={exercise} />
          ))}
        </StaggerReveal>
      ))}
      <View style={styles.line}>
        <KorvelButton variant="secondary" label="Modifier" onPress={onReset} style={styles.grow} />
        <KorvelButton label="Terminer (+30 XP)" onPress={onFinish} style={styles.grow} />
      </View>
    </PageScroll>
  );
}

/**
 * Shows one exercise of a phase. The list above builds its key from name and description together,
 * so one name may come twice in a phase as long as the descriptions differ.
 */
function ExerciseCard({ exercise }: { exercise: TrainingExercise }) {
  // The default covers missing tips, so the map below runs on an empty list.
  const { name, description, sets, reps, rest_sec, tips = [] } = exercise;
  // Missing or zero parts are dropped before joining. Three sets of 10 give '3 séries × 10 reps',
  // sets alone give '3 séries', and with neither the text is empty and its caption isn't drawn.
  const volume = [sets && `${sets} séries`, reps && `× ${reps} reps`].filter(Boolean).join(' ');
  return (
    <KorvelSurface variant="module" style={styles.exercise}>
      <View style={styles.line}>
        <KorvelText variant="section" style={styles.grow}>
          {name}
        </KorvelText>
        {volume ? (
          <KorvelText variant="caption" accent>
            {volume}
          </KorvelText>
        ) : null}
      </View>
      <KorvelText>{description}</KorvelText>
      {rest_sec ? <KorvelText variant="caption">{`Repos : ${rest_sec}s`}</KorvelText> : null}
      {tips.map(tip => (
        <KorvelText key={tip} variant="caption">{`💡 ${tip}`}</KorvelText>
      ))}
    </KorvelSurface>
  );
}

/**
 * line wraps, so a long name or label pushes its neighbour to the next row instead of off the
 * screen. grow takes the free width and may also shrink, which keeps the badge or the volume at
 * the right edge and divides the last row between the two buttons.
 */
const styles = StyleSheet.create({
  page: { gap: spacing.xl },
  summary: { gap: spacing.md, padding: spacing.lg },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  grow: { flexGrow: 1, flexShrink: 1 },
  badge: { paddingVertical: spacing.xs, paddingHorizontal: spacing.md, borderWidth: 1, borderRadius: radius.pill },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
  phase: { gap: spacing.sm },
  phaseHead: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  exercise: { gap: spacing.xs, padding: spacing.lg },
});
