/*
 * Draws a progress bar whose fill is a full-width view scaled from the left. An animated value
 * holds the scale, and a layout effect sends it to the new score whenever that changes.
 */
import { useEffectEvent, useLayoutEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { korvelMotion, SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { PRESIDENT_TOKENS, presidentRadius } from '../look/presidentTokens';

interface Props {
  /** From 0 to 100. */
  score: number;
  /** What screen readers call it. */
  label: string;
  colour: string;
  height: number;
  /** How long it takes to fill. */
  ms: number;
}

/** So that a score of 0 still shows. */
const LEAST = 0.03;

/** A bar that fills up to its score. */
export function PresidentGauge({ score, label, colour, height, ms }: Props) {
  // Starts at 0, so the bar fills from empty when it first appears.
  const share = useAnimatedValue(0);
  const run = useGuardedMotion();
  // An effect event reads the latest `ms` without being a dependency, so a change of pace alone
  // does not restart the fill.
  const fill = useEffectEvent((to: number, atOnce: boolean) =>
    run({
      moves: [{ value: share, to, pace: { ms, easing: korvelMotion.easing.out } }],
      safetyMs: ms + SPRING_SAFETY_MS,
      atOnce,
    }),
  );
  const atOnce = useReducedMotion();
  // A score of 40 goes to 0.4, and 0 goes to 0.03. Screen readers still get the real score. With
  // reduced motion the move is asked for at once.
  useLayoutEffect(() => fill(Math.max(LEAST, score / 100), atOnce), [score, atOnce]);
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={score}
      style={[styles.track, { height }]}
    >
      <Animated.View style={[styles.fill, { backgroundColor: colour, transform: [{ scaleX: share }] }]} />
    </View>
  );
}

/**
 * Without the left origin, the fill would grow from the middle.
 */
const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: presidentRadius.pill, backgroundColor: PRESIDENT_TOKENS.ink },
  fill: { flex: 1, transformOrigin: 'left' },
});
