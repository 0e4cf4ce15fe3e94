/*
 * Draws one slide of the pager and ties its opacity, shift and scale to the shared scroll offset,
 * so it recedes while the finger moves without rendering again. A press reports the slide's index,
 * and the pager decides whether that means choosing or turning.
 */
import { memo, useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { UniverseChoicePage } from './UniverseChoicePage';
import { type ShowcasePole, universePoleDisplayName } from './universes';

interface Props {
  item: ShowcasePole;
  index: number;
  /** The pager's horizontal scroll offset. */
  scrollX: Animated.Value;
  /** A page of the pager is as wide as the window. */
  pageWidth: number;
  /** How wide it looks: its neighbours move in, and show at the edges. */
  itemWidth: number;
  height?: number;
  selected: boolean;
  interactionLocked: boolean;
  onPress: (index: number) => void;
}

/** One universe of the pager, which recedes as it leaves the centre. */
export const UniverseChoiceSlide = memo(function UniverseChoiceSlide(props: Props) {
  const { item, index, scrollX, pageWidth, itemWidth, height, selected, interactionLocked, onPress } = props;
  const reduced = useReducedMotion();
  const receding = useMemo(() => {
    // Keeps the stops below apart while the page width is still 0.
    const width = Math.max(pageWidth, 1);
    // Stops are given in pages from this slide's own: for index 1 and a width of 400, [-1, 0, 1]
    // becomes the offsets 0, 400 and 800. Clamping holds slides further away at the end values.
    const follow = (pages: number[], outputRange: number[]) =>
      scrollX.interpolate({ inputRange: pages.map(page => (index + page) * width), outputRange, extrapolate: 'clamp' });
    // With a page of 400 and an item of 312 this is 88, which would bring a neighbour's edge right
    // up to the centred item; its smaller scale, 0.84, then opens a gap of about 25. Reduced
    // motion keeps this shift, since the layout depends on it.
    const inwards = width - itemWidth;
    const aside = reduced ? [0.3, 0.7, 1, 0.7, 0.3] : [0.2, 0.6, 1, 0.6, 0.2];
    const smaller = reduced ? 0.95 : 0.84;
    return {
      opacity: follow([-1, -0.5, 0, 0.5, 1], aside),
      transform: [
        { translateX: follow([-1, 0, 1], [-inwards, 0, inwards]) },
        { translateY: follow([-1, 0, 1], reduced ? [0, 0, 0] : [10, 0, 10]) },
        { scale: follow([-1, 0, 1], [smaller, 1, smaller]) },
      ],
    };
  }, [index, scrollX, pageWidth, itemWidth, reduced]);
  return (
    <Animated.View style={[styles.frame, { width: pageWidth, height }, receding]}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`Univers ${universePoleDisplayName(item)}`}
        aria-selected={selected}
        disabled={interactionLocked}
        onPress={() => onPress(index)}
        style={{ width: itemWidth }}
      >
        <UniverseChoicePage line={item} />
      </PressableSpring>
    </Animated.View>
  );
});

const styles = StyleSheet.create({ frame: { alignItems: 'center', justifyContent: 'center' } });
