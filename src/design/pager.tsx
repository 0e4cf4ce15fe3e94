import { Children, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { latest } from '@/core/latest';

/** Without a scroll event for this long, the pages have come to rest: browsers don't report it. */
const REST_MS = 80;
/** Pages stand in place up to the rounding of points to pixels. */
const TOLERANCE = 2;

interface PagerState {
  /** The page that the caller shows. It changes it for a tap; the pages follow. */
  index: number;
  /** A swipe has come to rest on another page. */
  onIndexChange: (index: number) => void;
  /** Whether the pages glide when the caller changes the index. */
  animated?: boolean;
}

/**
 * Keeps a horizontal scroller and the index of its page in step: spread `scroller` over a scroll view and give each
 * page the size `page`. For pages with an animation of their own; others use `Pager`.
 */
export function usePager({ index, onIndexChange, animated = true }: PagerState) {
  const view = useRef<ScrollView>(null);
  const [measured, setMeasured] = useState<{ width: number; height: number }>();
  const windowWidth = useWindowDimensions().width;
  const width = measured?.width ?? windowWidth;

  const caller = useRef({ index, onIndexChange, width });
  useLayoutEffect(() => {
    caller.current = { index, onIndexChange, width };
  });

  /** The page on which the scroller stands, or to which it was sent. */
  const place = useRef(0);
  const placedWidth = useRef<number>(undefined);
  const [startScroll] = useState(latest);

  const measuredWidth = measured?.width;
  useLayoutEffect(() => {
    const isLaidOut = measuredWidth !== undefined && measuredWidth === placedWidth.current;
    if (index < 0 || (isLaidOut && index === place.current)) return;
    place.current = index;
    placedWidth.current = measuredWidth;
    startScroll();
    view.current?.scrollTo({ x: index * width, animated: animated && isLaidOut });
  }, [index, width, measuredWidth, animated, startScroll]);

  useEffect(() => () => void startScroll(), [startScroll]); // pages that have gone come to rest nowhere

  const settle = (offset: number) => {
    const page = Math.round(offset / caller.current.width);
    // Between two pages nothing has come to rest, whatever was reported: a finger holds them, or they move on.
    if (Math.abs(offset - page * caller.current.width) > TOLERANCE || page === place.current) return;
    place.current = page;
    if (page !== caller.current.index) caller.current.onIndexChange(page);
  };

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const offset = nativeEvent.contentOffset.x;
    const isLast = startScroll();
    // After a busy moment a timer can come before the scroll events that wait; the next frame comes after them.
    setTimeout(() => requestAnimationFrame(() => isLast() && settle(offset)), REST_MS);
  };

  const scroller = {
    ref: view,
    horizontal: true,
    pagingEnabled: true,
    decelerationRate: 'fast',
    directionalLockEnabled: true,
    nestedScrollEnabled: true,
    keyboardShouldPersistTaps: 'handled',
    showsHorizontalScrollIndicator: false,
    scrollEventThrottle: 16,
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      if (layout.width > 0) setMeasured({ width: layout.width, height: layout.height });
    },
    onScroll,
    onMomentumScrollEnd: event => settle(event.nativeEvent.contentOffset.x),
  } satisfies ScrollViewProps & { ref: typeof view };

  return { scroller, page: { width, height: measured?.height ?? ('100%' as const) } };
}

/** Pages side by side, one child each, turned by a swipe or by the caller. */
export function Pager({ children, ...state }: PagerState & { children: ReactNode }) {
  const { scroller, page } = usePager(state);
  return (
    <ScrollView {...scroller} style={styles.scroller}>
      {Children.map(children, child => (
        <View style={page}>{child}</View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ scroller: { flex: 1 } });
