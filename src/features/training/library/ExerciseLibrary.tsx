/*
 * Lists the exercises that fit the player and the chosen mode, narrowed by a search text. Age,
 * position group and mode make the first selection, the search makes a second one, and an exercise
 * is shown when it is in both. The query lives in this component, while the pressed exercise is
 * handed to the parent through onOpen.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { User } from '@/core/records/user';
import { resolveJoueurPositionGroup } from '@/core/tactics/positionGroup';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import {
  exercisesFor,
  HOME_EXERCISE_DIFFICULTY_LABELS,
  HOME_EXERCISE_MODE_LABELS,
  type HomeExercise,
  homeTrainingService,
} from '@/services/training/homeExercises';

/**
 * The profile may be missing. Age and position are then undefined, and the selection runs without
 * them.
 */
interface Props {
  /**
   * Changes the page title as well as the selection of exercises.
   */
  mode: 'solo' | 'family';
  profile?: User['profile'];
  onOpen: (exercise: HomeExercise) => void;
  onBack: () => void;
}

/** The exercises that suit the player, alone or with the family. */
export function ExerciseLibrary({ mode, profile, onOpen, onBack }: Props) {
  // Starts empty and is lost when the list unmounts, so coming back after that begins a new
  // search.
  const [query, setQuery] = useState('');
  const group = resolveJoueurPositionGroup(profile?.position);
  // Runs again on each render, so the list follows the typing without a separate submit.
  const matching = homeTrainingService.listExercises({ query });
  // Keeps the order of exercisesFor: if that gives A, B, C and the search gives C, A, the page
  // shows A, C. The test with includes compares object identity, so both calls must hand out the
  // same exercise objects; copies would never match and the list would be empty.
  const exercises = exercisesFor({ age: profile?.age, group }, mode).filter(exercise => matching.includes(exercise));
  return (
    <Page title={mode === 'family' ? 'Avec ma famille' : 'À la maison'} onBack={onBack} contentStyle={styles.list}>
      <SearchBar embedded placeholder="Chercher un exercice…" value={query} onChangeText={setQuery} />
      {exercises.length === 0 && <KorvelText muted>Aucun exercice pour ces filtres.</KorvelText>}
      {exercises.map(exercise => (
        <ExerciseRow key={exercise.id} exercise={exercise} onPress={() => onOpen(exercise)} />
      ))}
    </Page>
  );
}

/**
 * The whole card is one button. Its title is the spoken name, and the line of facts is the hint.
 */
function ExerciseRow({ exercise, onPress }: { exercise: HomeExercise; onPress: () => void }) {
  const { title, duration_min, difficulty, equipment, modes } = exercise;
  // At most two pieces of equipment are named, to keep the line short: with 10 minutes and three
  // items it holds '10 min', the difficulty and the first two items. The detail page lists them
  // all.
  const facts = [
    `${duration_min} min`,
    HOME_EXERCISE_DIFFICULTY_LABELS[difficulty],
    equipment.slice(0, 2).join(' · '),
  ].join(' · ');
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityHint={facts}
      onPress={onPress}
      style={styles.press}
    >
      <KorvelSurface variant="module" style={styles.row}>
        <KorvelText variant="section">{title}</KorvelText>
        <KorvelText variant="caption">{facts}</KorvelText>
        <KorvelText variant="caption" accent>
          {modes.map(mode => HOME_EXERCISE_MODE_LABELS[mode]).join(' · ')}
        </KorvelText>
      </KorvelSurface>
    </PressableSpring>
  );
}

/**
 * The pressable has the large radius, while the padding belongs to the surface inside it.
 */
const styles = StyleSheet.create({
  list: { gap: spacing.md },
  press: { borderRadius: radius.lg },
  row: { gap: spacing.xs, padding: spacing.lg },
});
