/*
 * Lays out one exercise from top to bottom: facts, summary and modes, then the stopwatch, the
 * equipment, the numbered steps and, where there are some, the tips. The page holds no state. The
 * exercise, the timer and the validate action come from the parent, and the last two go straight
 * on to the stopwatch card, so time and points are handled outside this page.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import {
  HOME_EXERCISE_DIFFICULTY_LABELS,
  HOME_EXERCISE_MODE_LABELS,
  type HomeExercise,
} from '@/services/training/homeExercises';
import type { ExerciseTimer } from './exerciseTimer';
import { StopwatchCard } from './StopwatchCard';

/**
 * The timer is received, not created here, so opening or closing this page does not by itself
 * start, stop or reset it.
 */
interface Props {
  exercise: HomeExercise;
  timer: ExerciseTimer;
  /**
   * Called from the stopwatch card's own button; this page neither grants nor counts points.
   */
  onValidate: () => void;
  onBack: () => void;
}

/**
 * The title is marked as a header, so a screen reader can jump from one section to the next.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <KorvelText variant="section" accessibilityRole="header">
      {title}
    </KorvelText>
    {children}
  </View>
);

/** How one exercise is done, with the stopwatch that follows it. */
export function ExerciseDetail({ exercise, timer, onValidate, onBack }: Props) {
  const { brandSoft } = useThemeColors();
  // Joined into one line of difficulty, minutes and repetitions, in which a duration of 10 reads
  // '10 min'.
  const { difficulty, duration_min, reps_label } = exercise;
  // Equipment, steps and tips use their own text as React key, so a text must not occur twice
  // within one list. Steps are numbered from their position: index 0 becomes '1.'. The tips are
  // tested with length > 0 because a bare 0 would be rendered as a child, which React Native does
  // not accept outside a text.
  return (
    <Page title={exercise.title} titleLines={2} onBack={onBack}>
      <View style={styles.section}>
        <KorvelText variant="caption" accent>
          {`${HOME_EXERCISE_DIFFICULTY_LABELS[difficulty]} · ${duration_min} min · ${reps_label}`}
        </KorvelText>
        <KorvelText>{exercise.summary}</KorvelText>
        {exercise.modes.map(mode => (
          <View key={mode} style={[styles.banner, { backgroundColor: brandSoft }]}>
            <KorvelText variant="caption" accent>
              {HOME_EXERCISE_MODE_LABELS[mode]}
            </KorvelText>
          </View>
        ))}
      </View>
      <StopwatchCard timer={timer} onValidate={onValidate} />
      <Section title="Matériel nécessaire">
        {exercise.equipment.map(item => (
          <KorvelText key={item}>{`· ${item}`}</KorvelText>
        ))}
      </Section>
      <Section title="Consignes">
        {exercise.instructions.map((step, index) => (
          <KorvelText key={step}>{`${index + 1}. ${step}`}</KorvelText>
        ))}
      </Section>
      {exercise.tips.length > 0 && (
        <KorvelSurface variant="accent" style={styles.tips}>
          <Section title="Important">
            {exercise.tips.map(tip => (
              <KorvelText key={tip}>{tip}</KorvelText>
            ))}
          </Section>
        </KorvelSurface>
      )}
    </Page>
  );
}

/**
 * The section style spaces the opening block as well as the titled sections, so a change here
 * moves both.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  banner: { paddingVertical: spacing.sm, paddingHorizontal: spacing.md, borderRadius: radius.md },
  tips: { padding: spacing.lg },
});
