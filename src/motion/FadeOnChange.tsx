import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { korvelMotion, NATIVE_DRIVER, PANE_ENTER_SAFETY_MS } from './tokens';
import { useReducedMotion } from './useReducedMotion';

/** Fills its parent and fades in whenever `contentKey` changes. The first content is simply there. */
export function FadeOnChange({ contentKey, children }: { contentKey: string; children: ReactNode }) {
  const reduced = useReducedMotion();
  const [opacity] = useState(() => new Animated.Value(1));
  const shownKey = useRef(contentKey);

  useLayoutEffect(() => {
    const changed = shownKey.current !== contentKey;
    shownKey.current = contentKey;
    if (!changed || reduced) return;

    const { duration, easing, holdOpacity } = korvelMotion;
    opacity.setValue(holdOpacity);
    Animated.timing(opacity, {
      toValue: 1,
      duration: duration.tab,
      easing: easing.out,
      useNativeDriver: NATIVE_DRIVER,
    }).start();
    // A busy device can lose an animation; setting the value also stops one that still runs.
    const settle = () => opacity.setValue(1);
    const safety = setTimeout(settle, duration.tab + PANE_ENTER_SAFETY_MS);
    return () => {
      clearTimeout(safety);
      settle();
    };
  }, [contentKey, reduced, opacity]);

  return <Animated.View style={[styles.area, { opacity }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ area: { flex: 1, overflow: 'hidden' } });
