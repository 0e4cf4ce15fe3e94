import { Children, type ReactNode, useEffect, useLayoutEffect, useReducer, useRef, useState } from 'react';
import {
  Animated,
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
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { NATIVE_DRIVER } from '@/platform/animation';

/** Without a scroll event for this long, the pages have come to rest: browsers don't report it. */
const REST_MS = 80;
/** How far off a page boundary still counts as aligned, to allow for pixel rounding. */
const TOLERANCE = 2;
/** Below this release speed, a swipe has no momentum. */
const FLING = 0.05;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

interface PagerState {
  /**
   * The controlled page index. The scroller follows it, and returns to it if the caller rejects a
   * swipe.
   */
  index: number;
  /** A swipe has come to rest on another page, or `goTo` asks for one. */
  onIndexChange: (index: number) => void;
  /** Whether the pages glide when the caller changes the index. */
  animated?: boolean;
}

/**
 * Keeps a horizontal scroller and the index of its page in step: spread `scroller` over a scroll view and give each
 * page the size `page`, whose height is unknown at first. `Pager` does both for plain pages.
 */
export function usePager({ index, onIndexChange, animated = true }: PagerState) {
  const view = useRef<ScrollView>(null);
  const [measured, setMeasured] = useState<{ width: number; height?: number }>();
  const windowWidth = useWindowDimensions().width;
  const width = measured?.width ?? windowWidth;

  const caller = useRef({ index, onIndexChange, width });
  useLayoutEffect(() => {
    caller.current = { index, onIndexChange, width };
  });

  /** The page that the scroller is on, or is scrolling to. */
  const place = useRef(0);
  const placedWidth = useRef<number>(undefined);
  const hasLeapt = useRef(false);
  const [startScroll] = useState(latest);
  const [swipes, countSwipe] = useReducer((count: number) => count + 1, 0);

  const measuredWidth = measured?.width;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a swipe that is turned down changes nothing else
  useLayoutEffect(() => {
    const isLaidOut = measuredWidth !== undefined && measuredWidth === placedWidth.current;
    if (index < 0 || (isLaidOut && index === place.current)) return;
    const staysAtStart = index === 0 && place.current === 0 && placedWidth.current === undefined;
    place.current = index;
    placedWidth.current = measuredWidth;
    hasLeapt.current = isLaidOut && !animated;
    startScroll();
    // In a browser, even a scroll that moves nothing forces a layout.
    if (!staysAtStart) view.current?.scrollTo({ x: index * width, animated: animated && isLaidOut });
  }, [index, width, measuredWidth, animated, startScroll, swipes]);

  useEffect(() => () => void startScroll(), [startScroll]); // cancels a pending settle on unmount

  const nearestPage = (offset: number) => Math.round(offset / caller.current.width);

  const arrive = (page: number) => {
    if (page === place.current) return;
    place.current = page;
    if (page === caller.current.index) return;
    caller.current.onIndexChange(page);
    countSwipe();
  };

  const settle = (offset: number) => {
    const page = nearestPage(offset);
    // Between two pages the scroll hasn't ended, whatever was reported: a finger is holding it, or
    // it is still moving.
    if (Math.abs(offset - page * caller.current.width) <= TOLERANCE) arrive(page);
    // Except after a jump during an animated scroll, to which a browser adds the animation's last
    // step.
    else if (hasLeapt.current) view.current?.scrollTo({ x: place.current * caller.current.width, animated: false });
    hasLeapt.current = false;
  };

  const onScrollEndDrag = ({ nativeEvent: { contentOffset, contentSize, velocity } }: ScrollEvent) => {
    const isPulledBeyond = contentOffset.x < 0 || contentOffset.x + width > contentSize.width;
    if (velocity && Math.abs(velocity.x) < FLING && !isPulledBeyond) arrive(nearestPage(contentOffset.x));
  };

  /** For a tap: asks the caller for another page, or puts the shown one back in its place. */
  const goTo = (page: number) => {
    if (page !== index) return onIndexChange(page);
    startScroll();
    view.current?.scrollTo({ x: index * width, animated });
  };

  const onScroll = ({ nativeEvent }: ScrollEvent) => {
    const offset = nativeEvent.contentOffset.x;
    const isLast = startScroll();
    // On a busy thread a timer can fire before queued scroll events; the next frame comes after
    // them.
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
      // The width stays exact: phones page by it, and rounded pages would drift.
      const size = { width: layout.width, height: Math.round(layout.height) || measured?.height };
      if (size.width > 0 && (size.width !== measured?.width || size.height !== measured.height)) setMeasured(size);
    },
    onTouchStart: () => {
      hasLeapt.current = false; // from now on, an offset between two pages is the finger's doing
    },
    onScroll,
    onScrollEndDrag,
    onMomentumScrollEnd: event => settle(event.nativeEvent.contentOffset.x),
  } satisfies ScrollViewProps & { ref: typeof view };

  return { scroller, page: { width, height: measured?.height }, goTo };
}

/** The same for an `Animated.ScrollView`, with the offset that `PagerPage` and `CarouselDot` follow. */
export function useAnimatedPager(state: PagerState) {
  const pager = usePager(state);
  const { width } = pager.page;
  const scrollX = useAnimatedValue(Math.max(state.index, 0) * width);

  const current = useRef({ index: state.index, onScroll: pager.scroller.onScroll });
  useLayoutEffect(() => {
    current.current = { index: state.index, onScroll: pager.scroller.onScroll };
  });
  // Another width moves every page; the scroller may report that late, or not at all where it was hidden.
  useLayoutEffect(() => {
    if (current.current.index >= 0) scrollX.setValue(current.current.index * width);
  }, [width, scrollX]);

  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
      useNativeDriver: NATIVE_DRIVER,
      listener: (event: ScrollEvent) => current.current.onScroll(event),
    }),
  );
  return { ...pager, scroller: { ...pager.scroller, onScroll }, scrollX };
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
