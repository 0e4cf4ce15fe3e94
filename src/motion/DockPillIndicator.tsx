/*
 * Draws the coloured pill that marks the active tab, and springs it in and out as `active`
 * changes. Reduced motion is passed on to the progress hook.
 */
import { Animated, StyleSheet } from 'react-native';
import { between } from './between';
import { korvelMotion } from './tokens';
import { useActiveProgress } from './useActiveProgress';
import { useReducedMotion } from './useReducedMotion';

/** Fills the tab of a dock, behind its content. */
export function DockPillIndicator({ active, color }: { active: boolean; color: string }) {
  const progress = useActiveProgress(active, korvelMotion.spring.dock, useReducedMotion());
  // Opens from a flat line at 72% width, as the height starts from 0.
  const look = { opacity: progress, transform: [{ scaleX: between(progress, 0.72, 1) }, { scaleY: progress }] };
  return <Animated.View style={[styles.pill, { backgroundColor: color }, look]} />;
}

const styles = StyleSheet.create({ pill: { position: 'absolute', inset: 0, borderRadius: 12, pointerEvents: 'none' } });
