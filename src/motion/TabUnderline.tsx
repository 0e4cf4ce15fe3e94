/*
 * Draws a bar that fades in and widens from 40% to its full width when its tab becomes active,
 * both driven by one progress value.
 */
import { Animated, StyleSheet } from 'react-native';
import { between } from './between';
import { korvelMotion } from './tokens';
import { useActiveProgress } from './useActiveProgress';
import { useReducedMotion } from './useReducedMotion';

const PACE = { ms: korvelMotion.duration.fast, easing: korvelMotion.easing.out };

interface Props {
  active: boolean;
  color: string;
  /** The width, relative to its parent. */
  widthPercent?: `${number}%`;
}

export function TabUnderline({ active, color, widthPercent = '70%' }: Props) {
  // Under reduced motion the value jumps to 0 or 1 instead of taking the 110 ms of `PACE`.
  const progress = useActiveProgress(active, PACE, useReducedMotion());
  const look = { opacity: progress, transform: [{ scaleX: between(progress, 0.4, 1) }] };
  return <Animated.View style={[styles.bar, { width: widthPercent, backgroundColor: color }, look]} />;
}

const styles = StyleSheet.create({ bar: { height: 2, borderRadius: 1 } });
