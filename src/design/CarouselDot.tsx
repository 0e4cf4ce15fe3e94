import { useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { accentInk } from './colour';
import { radius, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

const DOT = 6;
const STRETCHED = 20;
const GROWTH = (STRETCHED - DOT) / 2;

interface Props {
  index: number;
  /** The carousel's horizontal scroll offset. */
  scrollX: Animated.Value;
  /** The width of one page. */
  snap: number;
  onPress: () => void;
  activeColor?: string;
  inactiveColor?: string;
  /** Defaults to "Page 2" for the second dot. */
  accessibilityLabel?: string;
}

/**
 * Stretches as its page comes into view, inside a full touch target. Phones can animate neither a
 * width nor a change of colour with the scrolling, so each half slides out of a clipping view, and
 * the active colour is a layer on top.
 */
export function CarouselDot({ index, scrollX, snap, onPress, activeColor, inactiveColor, accessibilityLabel }: Props) {
  const { brand, border } = useThemeColors();
  const { halves, opacity } = useMemo(() => {
    const follow = (pages: number[], outputRange: number[]) =>
      scrollX.interpolate({
        inputRange: pages.map(page => (index + page) * Math.max(snap, 1)),
        outputRange,
        extrapolate: 'clamp',
      });
    const sliding = (by: number) => ({ transform: [{ translateX: follow([-1, 0, 1], [by, 0, by]) }] });
    return {
      halves: Object.entries({ left: [styles.left, sliding(GROWTH)], right: [styles.right, sliding(-GROWTH)] }),
      opacity: follow([-0.5, -0.4999, 0.4999, 0.5], [0, 1, 1, 0]),
    };
  }, [index, scrollX, snap]);

  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? `Page ${index + 1}`}
      scaleTo={0.9}
      onPress={() => onPress()}
      style={styles.target}
    >
      {halves.map(([side, place]) => (
        <View key={side} style={styles.window}>
          <Animated.View style={[styles.capsule, place, { backgroundColor: inactiveColor ?? border }]}>
            <Animated.View style={[styles.capsule, { backgroundColor: activeColor ?? accentInk(brand), opacity }]} />
          </Animated.View>
        </View>
      ))}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  target: {
    flexDirection: 'row',
    flexShrink: 1, // a row of many dots stays on the screen
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    borderRadius: radius.pill,
  },
  window: { width: STRETCHED / 2, height: DOT, overflow: 'hidden' },
  capsule: { position: 'absolute', width: STRETCHED, height: DOT, borderRadius: DOT / 2 },
  left: { left: 0 },
  right: { right: 0 },
});
