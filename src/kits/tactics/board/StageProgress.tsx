/*
 * Draws the filled share of a line, as a plain progress bar in the coach's look and otherwise as a
 * bar moved by a spring. The spring drives a horizontal scale from the left edge, while assistive
 * technology is told the final share rather than the moving one.
 */
import { useEffect } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ProgressBar } from '@/design/ProgressBar';
import { radius } from '@/design/tokens';
import { between } from '@/motion/between';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { animationEngine } from '@/platform/animation';
import { useSmartTacticsTheme } from '../skin/smartTacticsTheme';

const SPRING = { damping: 16, stiffness: 160, mass: 1 };
const HEIGHT = 6;

/** How much of a line is filled, from 0 to 1. It springs, but not in the coach's look. */
export function StageProgress({ share, label }: { share: number; label: string }) {
  const { coach, accent, border } = useSmartTacticsTheme();
  if (coach) return <ProgressBar share={share} label={label} colour={accent} trackColour={border} height={HEIGHT} />;
  return <SpringingBar share={share} label={label} colour={accent} />;
}

/**
 * A component of its own because its hooks couldn't follow the early return in `StageProgress`.
 */
function SpringingBar({ share, label, colour }: { share: number; label: string; colour: string }) {
  const value = useAnimatedValue(share);
  const isStill = useReducedMotion();
  useEffect(() => {
    // With reduced motion the bar jumps to the new share.
    if (isStill) value.setValue(share);
    else animationEngine.play({ value, to: share, pace: SPRING });
  }, [value, share, isStill]);
  // The scale starts from 0.04 rather than 0, which leaves a sliver visible on an empty line.
  const scaleX = between(value, 0.04, 1);
  // Announced as a whole percentage: 2 of 3 places give 67.
  return (
    <View
      accessible
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(100 * share)}
      style={styles.track}
    >
      <Animated.View style={[styles.fill, { backgroundColor: colour, transform: [{ scaleX }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: HEIGHT, overflow: 'hidden', borderRadius: radius.pill, backgroundColor: 'rgba(255,255,255,0.12)' },
  fill: { height: HEIGHT, transformOrigin: 'left' },
});
