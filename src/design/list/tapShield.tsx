/**
 * Keeps the second tap of a double tap off the row that has just slid under the finger. When a row is removed, inserted,
 * moved or resized, everything below it is covered for a moment. The list still scrolls, and the rows above still work.
 */

import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { createStore } from '@/core/store';
import { useHeight } from '@/platform/viewHeight';
import { TOUCH_TARGET } from '../tokens';

/** Longer than a double tap, and shorter than it takes to read a row and choose it. */
export const SHIELD_MS = 500;

/** A smaller shift, such as one more line of text, brings no other row's button under the finger. */
const NOTICEABLE_SHIFT = TOUCH_TARGET / 2;

export const HEADER_INDEX = -1;
export const FOOTER_INDEX = Number.MAX_SAFE_INTEGER;

function createShield() {
  const firstCovered = createStore(Number.POSITIVE_INFINITY);
  let timer: ReturnType<typeof setTimeout> | undefined;
  function lift(): void {
    clearTimeout(timer);
    firstCovered.set(Number.POSITIVE_INFINITY);
  }
  return {
    subscribe: firstCovered.subscribe,
    covers: (index: number) => index >= firstCovered.get(),
    coverFrom(index: number): void {
      firstCovered.set(Math.min(index, firstCovered.get()));
      clearTimeout(timer);
      timer = setTimeout(lift, SHIELD_MS);
    },
    lift,
  };
}

const ShieldContext = createContext(createShield());

/** `keys` are the list's lines in their order. The first rows to arrive and further pages move nothing. */
export function TapShield({ keys, children }: { keys: readonly string[]; children: ReactNode }) {
  const [shield] = useState(createShield);
  const shown = useRef(keys);
  // A layout effect, so that the cover is there in the frame in which the rows move.
  useLayoutEffect(() => {
    const firstMoved = shown.current.findIndex((key, index) => key !== keys[index]);
    shown.current = keys;
    if (firstMoved >= 0) shield.coverFrom(firstMoved);
  }, [keys, shield]);
  useEffect(() => shield.lift, [shield]);
  return <ShieldContext value={shield}>{children}</ShieldContext>;
}

interface CellProps extends ViewProps {
  index: number;
  onHeight?: (height: number) => void;
}

/** One line of the list, or its header or footer. */
export function ShieldedCell({ index, onHeight, onLayout, children, ...view }: CellProps) {
  const shield = useContext(ShieldContext);
  const isCovered = useSyncExternalStore(shield.subscribe, () => shield.covers(index));
  const height = useRef(0);
  function noteHeight(after: number): void {
    const before = height.current;
    height.current = after;
    // Zero is a cell that is new or on a hidden screen.
    if (before > 0 && after > 0 && Math.abs(after - before) >= NOTICEABLE_SHIFT) shield.coverFrom(index + 1);
    onHeight?.(after);
  }
  const measured = useHeight(noteHeight, onLayout);
  return (
    <View {...view} {...measured} aria-disabled={isCovered || undefined}>
      {children}
      {/* Not `pointerEvents`: in a browser, a child can turn those back on. */}
      {isCovered && <View testID="tap-shield" collapsable={false} style={StyleSheet.absoluteFill} />}
    </View>
  );
}
