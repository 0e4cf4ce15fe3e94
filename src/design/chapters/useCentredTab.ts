import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView, ScrollViewProps } from 'react-native';

/**
 * A row of names that scrolls sideways to the active one, since a swipe may arrive at a chapter whose name is out of
 * sight. Spread `row` over the scroll view, and give each name `onLayoutOf` its index.
 */
export function useCentredTab(activeIndex: number) {
  const ref = useRef<ScrollView>(null);
  const [rowWidth, setRowWidth] = useState(0);
  const [middles, setMiddles] = useState<Record<number, number>>({});

  const middle = middles[activeIndex];
  useEffect(() => {
    if (middle !== undefined && rowWidth > 0) ref.current?.scrollTo({ x: Math.max(0, middle - rowWidth / 2) });
  }, [middle, rowWidth]);

  const row = {
    ref,
    accessibilityRole: 'tablist',
    horizontal: true,
    keyboardShouldPersistTaps: 'handled',
    showsHorizontalScrollIndicator: false,
    onLayout: ({ nativeEvent }) => setRowWidth(Math.round(nativeEvent.layout.width)),
  } satisfies ScrollViewProps & { ref: typeof ref };
  const onLayoutOf =
    (index: number) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
      setMiddles(known => ({ ...known, [index]: Math.round(layout.x + layout.width / 2) }));
  return { row, onLayoutOf };
}
