/*
 * Shows the exercise stopwatch and lets the player work it. The card keeps no time itself: it
 * subscribes to the timer's store, derives clock, caption, chosen preset and main button from that
 * one state, and sends presses back to the timer, whose patches make it render again. Points take
 * another path, since the 'Valider XP' button calls the parent and the badge appears once the
 * timer's state carries the points.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { korvelHaptics } from '@/motion/haptics';
import { clockText, type ExerciseTimer, PRESETS, presetLabel, type TimerState } from './exerciseTimer';

/**
 * The order of the tests matters: a running timer comes first, so points validated in the middle
 * of a run do not replace the encouragement.
 */
function captionOf({ isRunning, remaining, validatedXp }: TimerState): string {
  if (isRunning) return 'Session en cours… donne tout !';
  // Needs both the clock at zero and granted points. Zero alone is also the state of a timer that
  // has never been started.
  if (remaining === 0 && validatedXp !== undefined) return 'Exercice accompli avec succès !';
  // Covers a new timer, a paused one and one that was reset.
  return 'Prêt à démarrer la séance ?';
}

/** `onValidate` grants the points without waiting for the end. */
export function StopwatchCard({ timer, onValidate }: { timer: ExerciseTimer; onValidate: () => void }) {
  // The timer lives outside React, so this subscription is what renders the card again at each
  // tick, pause or reset.
  const state = useSyncExternalStore(timer.state.subscribe, timer.state.get);
  // The badge tests validatedXp against undefined, not for truthiness, so a value of 0 would still
  // be shown.
  const { remaining, isRunning, preset, validatedXp } = state;
  const { brandSoft, border } = useThemeColors();

  // Returns a handler that gives the haptic first and then acts. The main button is the one
  // wrapped in it.
  const withPress = (act: () => void) => () => {
    korvelHaptics.press();
    act();
  };
  // Label and action are chosen together so that they cannot drift apart. A new timer has
  // remaining 0 and preset 60, so it offers 'Démarrer' and counts from 60; paused at 42, it offers
  // 'Reprendre' and goes on from 42. After a reset, remaining equals the preset, so resuming
  // counts the full time. The const tuples keep the types of label and action separate.
  const [label, act] = isRunning
    ? (['Pause', timer.pause] as const)
    : remaining > 0
      ? (['Reprendre', timer.resume] as const)
      : (['Démarrer', () => timer.start(preset)] as const);

  return (
    <KorvelSurface variant="module" style={styles.card}>
      <View style={styles.head}>
        <KorvelText variant="section" accessibilityRole="header" style={styles.title}>
          Chronomètre d'entraînement
        </KorvelText>
        {validatedXp !== undefined && (
          <View role="status" style={[styles.pill, { backgroundColor: brandSoft }]}>
            <KorvelText variant="caption" accent>{`+${validatedXp} XP VALIDÉ`}</KorvelText>
          </View>
        )}
      </View>
      <KorvelText role="timer" accent={isRunning} style={styles.clock}>
        {clockText(remaining)}
      </KorvelText>
      <KorvelText variant="caption" style={styles.centred}>
        {captionOf(state)}
      </KorvelText>
      <View role="radiogroup" aria-label="Durée" style={styles.presets}>
        {PRESETS.map(seconds => {
          // Follows the stored preset, not the time left, so the chip stays selected during the
          // countdown. Pressing a chip starts that duration at once, even in the middle of a run,
          // because starting clears the previous interval.
          const isChosen = seconds === preset;
          return (
            <Chip
              key={seconds}
              role="radio"
              selected={isChosen}
              onPress={() => timer.start(seconds)}
              pillStyle={[{ borderColor: border }, isChosen && { backgroundColor: brandSoft }]}
            >
              <KorvelText variant="caption" accent={isChosen}>
                {presetLabel(seconds)}
              </KorvelText>
            </Chip>
          );
        })}
      </View>
      <KorvelButton label={label} onPress={withPress(act)} />
      <View style={styles.actions}>
        <KorvelButton
          variant="secondary"
          size="sm"
          icon="refresh"
          label="Réinitialiser"
          onPress={timer.reset}
          style={styles.action}
        />
        <KorvelButton variant="ghost" size="sm" label="Valider XP" onPress={onValidate} style={styles.action} />
      </View>
    </KorvelSurface>
  );
}

/**
 * The clock uses tabular figures, so the digits have equal width and the time does not shift
 * sideways at each tick.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  title: { flexGrow: 1 },
  pill: { paddingVertical: spacing.xs, paddingHorizontal: spacing.md, borderRadius: radius.pill },
  clock: {
    fontSize: 56,
    lineHeight: 64,
    fontWeight: '900',
    fontVariant: ['tabular-nums'],
    textAlign: 'center',
  },
  centred: { textAlign: 'center' },
  presets: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1, flexBasis: 130, paddingHorizontal: spacing.sm },
});
