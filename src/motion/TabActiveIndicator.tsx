import { Animated, StyleSheet } from 'react-native';
import { between } from './between';
import { korvelMotion } from './tokens';
import { useActiveProgress } from './useActiveProgress';

/** The pill behind a tab's icon; it lies wherever its parent aligns its children. */
export function TabActiveIndicator({ active, color }: { active: boolean; color: string }) {
  const progress = useActiveProgress(active, korvelMotion.spring.snappy);
  const look = { opacity: progress, transform: [{ scale: between(progress, 0.82, 1) }] };
  return <Animated.View style={[styles.pill, { backgroundColor: color }, look]} />;
}

const styles = StyleSheet.create({
  pill: { position: 'absolute', width: 44, height: 30, borderRadius: 15, pointerEvents: 'none' },
});
