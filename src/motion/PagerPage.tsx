import { type ReactNode, useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';

interface Props {
  index: number;
  /** The pager's horizontal scroll offset. */
  scrollX: Animated.Value;
  pageWidth: number;
  /** The height follows the layout while this is 0. */
  pageHeight?: number;
  children?: ReactNode;
}

/** A page that fades and shrinks a little as it leaves the centre of its pager. */
export function PagerPage({ index, scrollX, pageWidth, pageHeight = 0, children }: Props) {
  const receding = useMemo(() => {
    const width = Math.max(pageWidth, 1);
    const inputRange = [index - 1, index, index + 1].map(page => page * width);
    const follow = (centred: number, aside: number) =>
      scrollX.interpolate({ inputRange, outputRange: [aside, centred, aside], extrapolate: 'clamp' });
    return { opacity: follow(1, 0.75), transform: [{ scale: follow(1, 0.98) }, { translateY: follow(0, 3) }] };
  }, [index, scrollX, pageWidth]);

  const size = { width: pageWidth, height: pageHeight > 0 ? pageHeight : undefined };
  return <Animated.View style={[styles.page, size, receding]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ page: { minHeight: 0, overflow: 'hidden' } });
