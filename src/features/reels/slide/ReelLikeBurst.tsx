/*
 * Draws a filled heart that springs up and fades away, then tells its parent through onDone. Two
 * guarded motions run side by side on separate values, one for the scale and one for the opacity,
 * and the end of the fade alone decides when the burst is over. The effect runs once per mount, so
 * the parent has to unmount the heart before it can play again.
 */
import { useEffect, useEffectEvent } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { Icon } from '@/design/Icon';
import { korvelMotion, SPRING_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';

const FULL_MS = 80;
const FADE_MS = 400;

/** The heart that pops over a reel when it is liked. Mount it for each burst. */
export function ReelLikeBurst({ onDone }: { onDone: () => void }) {
  const scale = useAnimatedValue(0);
  const opacity = useAnimatedValue(1);
  const grow = useGuardedMotion();
  const fade = useGuardedMotion();
  const staysStill = useReducedMotion();

  const burst = useEffectEvent(() => {
    const { bouncy, snappy } = korvelMotion.spring;
    // With reduced motion the heart stands at full size at once and only fades.
    if (staysStill) scale.setValue(1);
    else
      grow({
        moves: [{ value: scale, to: 1.15, pace: bouncy }],
        safetyMs: SPRING_SAFETY_MS,
        // Chained to the end of the first spring, so that the heart overshoots to 1.15 before it
        // settles at 1.
        onEnd: () => grow({ moves: [{ value: scale, to: 1, pace: snappy }], safetyMs: SPRING_SAFETY_MS }),
      });
    // Starts together with the growth: 80 ms at full opacity, then 400 ms of fading, so onDone
    // comes after about 480 ms.
    fade({
      moves: [{ value: opacity, to: 0, pace: { ms: FADE_MS, delay: FULL_MS } }],
      safetyMs: SPRING_SAFETY_MS,
      onEnd: onDone,
    });
  });
  useEffect(() => burst(), []);

  return (
    <Animated.View style={[styles.burst, { opacity, transform: [{ scale }] }]}>
      <Icon name="heart" size={88} color="#FF3B5C" variant="filled" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  burst: { position: 'absolute', top: '38%', alignSelf: 'center', pointerEvents: 'none' },
});
