/*
 * Fades and scales a tab's label with a single progress value that follows `active` on a snappy
 * spring.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { between } from './between';
import { sanitizeHostChildren } from './sanitizeHostChildren';
import { korvelMotion } from './tokens';
import { useActiveProgress } from './useActiveProgress';

/** The label of a chapter, which is de-emphasised while another one is active. */
export function AnimatedTabLabel({ active, children }: { active: boolean; children?: ReactNode }) {
  const progress = useActiveProgress(active, korvelMotion.spring.snappy);
  // Runs from half opacity and 94% size up to full. The scale is a transform, so neighbouring
  // labels don't shift while it changes.
  const look = { opacity: between(progress, 0.5, 1), transform: [{ scale: between(progress, 0.94, 1) }] };
  return <Animated.View style={[styles.label, look]}>{sanitizeHostChildren(children)}</Animated.View>;
}

const styles = StyleSheet.create({ label: { alignItems: 'center', justifyContent: 'center' } });
