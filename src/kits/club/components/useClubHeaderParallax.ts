/** No screen uses this yet. */
import { useMemo } from 'react';
import { Animated } from 'react-native';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { NATIVE_DRIVER } from '@/platform/animation';

/**
 * A logo that recedes as the page scrolls: `onScroll` goes on `AnimatedScrollView`, `logoStyle` on
 * an animated view.
 */
export function useClubHeaderParallax() {
  const scrollY = useAnimatedValue(0);
  return useMemo(() => {
    const until = (y: number, from: number, to: number) =>
      scrollY.interpolate({ inputRange: [0, y], outputRange: [from, to], extrapolate: 'clamp' });
    return {
      scrollY,
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver: NATIVE_DRIVER,
      }),
      logoStyle: {
        opacity: until(100, 1, 0.85),
        transform: [{ translateY: until(80, 0, -6) }, { scale: until(80, 1, 0.88) }],
      },
      AnimatedScrollView: Animated.ScrollView,
    };
  }, [scrollY]);
}
