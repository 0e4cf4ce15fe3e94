import {
  cloneElement,
  type RefObject,
  startTransition,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { ScrollView } from 'react-native';
import { nextFrame } from './nextFrame.web';
import type { RowListProps } from './rowList.shared';
import { createHeights, isNearEnd, nextSpan, type Sight, type Span } from './rowWindow';
import { watchSize } from './viewHeight.web';

interface Shown extends Span {
  /** The row that has the keyboard's focus while it is out of the span. */
  focused?: string;
}

const isSame = (one: Shown, other: Shown) =>
  one.first === other.first && one.end === other.end && one.focused === other.focused;

/** The rows to render, by their index, and between them the spans that a blank space stands for. */
function partsOf(rows: readonly { key: string }[], { first, end, focused }: Shown): (number | Span)[] {
  const indexes = Array.from({ length: end - first }, (_, index) => first + index);
  const apart = focused === undefined ? -1 : rows.findIndex(({ key }) => key === focused);
  if (apart >= end) indexes.push(apart);
  else if (apart >= 0 && apart < first) indexes.unshift(apart);

  const parts: (number | Span)[] = [{ first: 0, end: indexes[0] ?? 0 }];
  for (const [place, index] of indexes.entries()) {
    const next = indexes[place + 1] ?? rows.length;
    parts.push(index);
    if (next > index + 1 || next === rows.length) parts.push({ first: index + 1, end: next });
  }
  return parts;
}

type BodyProps<Row extends { key: string }> = Pick<
  RowListProps<Row>,
  'rows' | 'Cell' | 'inverted' | 'onEndReached' | 'firstRows'
> & { scroller: RefObject<ScrollView | null> };

/** Apart from the scrolling view, which needn't be rendered again when rows enter. */
function Body<Row extends { key: string }>(props: BodyProps<Row>) {
  const { rows, Cell, inverted, onEndReached, firstRows, scroller } = props;
  const [heights] = useState(createHeights);
  const [wanted, want] = useState<Shown>({ first: 0, end: firstRows });
  const asked = useRef(wanted);
  const hasReachedEnd = useRef(false);
  const body = useRef<HTMLDivElement>(null);
  const lookSoon = useRef<() => void>(undefined);
  const sight = useRef<Sight>(undefined);

  // There can be more or fewer rows than at the last look.
  const end = Math.min(Math.max(wanted.end, firstRows), rows.length);
  const shown = { ...wanted, first: wanted.first < end ? wanted.first : Math.max(0, end - firstRows), end };
  const parts = partsOf(rows, shown);
  const tops = heights.topsOf(rows);

  function focusedOutOf({ first, end }: Span): string | undefined {
    if (!body.current?.contains(document.activeElement)) return undefined;
    const children = [...body.current.children];
    if (inverted) children.reverse();
    const part = parts[children.findIndex(child => child.contains(document.activeElement))];
    return typeof part === 'number' && (part < first || part >= end) ? rows[part]?.key : undefined;
  }

  /** Call it while the page is laid out as it stands, or the browser has to do that at once, and again for the frame. */
  const measure = useEffectEvent(() => {
    const view: unknown = scroller.current;
    if (!(view instanceof HTMLElement && body.current)) return;
    const frame = view.getBoundingClientRect();
    const content = body.current.getBoundingClientRect();
    const top = inverted ? content.bottom - frame.bottom : frame.top - content.top;
    sight.current = { top, height: view.clientHeight };
  });

  const look = useEffectEvent(() => {
    if (!sight.current?.height) return;
    const tops = heights.topsOf(rows);

    const span = nextSpan(shown, tops, sight.current, firstRows);
    const next = { ...span, focused: focusedOutOf(span) };
    if (!isSame(next, asked.current)) {
      asked.current = next;
      startTransition(() => want(next));
    }
    if (!hasReachedEnd.current && isNearEnd(shown, tops, sight.current)) {
      hasReachedEnd.current = true;
      // A frame later, since asking for a page takes as long as looking.
      void nextFrame().then(onEndReached);
    }
  });

  useEffect(() => {
    const view: unknown = scroller.current;
    if (!(view instanceof HTMLElement)) return;
    let frame = 0;
    let timer: ReturnType<typeof setTimeout>;
    const afterNextFrame = () => {
      cancelAnimationFrame(frame);
      frame = requestAnimationFrame(() => {
        clearTimeout(timer);
        timer = setTimeout(() => look());
      });
    };
    const lookAgain = () => {
      measure();
      afterNextFrame();
    };
    lookSoon.current = lookAgain;
    view.addEventListener('scroll', lookAgain, { passive: true });
    const unwatch = watchSize(view, lookAgain);
    return () => {
      lookSoon.current = undefined;
      cancelAnimationFrame(frame);
      clearTimeout(timer);
      view.removeEventListener('scroll', lookAgain);
      unwatch();
    };
  }, [scroller]);
  const last = rows.at(-1)?.key;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another last row is another end
  useEffect(() => {
    hasReachedEnd.current = false;
  }, [last]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other rows can leave room for more
  useEffect(() => void requestAnimationFrame(() => lookSoon.current?.()), [rows]);

  const content = parts.map((part, place) => {
    if (typeof part !== 'number') {
      const side = place === 0 ? 'before' : part.end === rows.length ? 'after' : 'between';
      return <div key={side} style={{ height: (tops[part.end] ?? 0) - (tops[part.first] ?? 0) }} />;
    }
    const row = rows[part];
    const note = (key: string, height: number) => heights.note(key, height) && lookSoon.current?.();
    return row && <Cell key={row.key} item={row} index={part} onHeight={note} />;
  });
  // A block, whose rows a browser lays out faster than those of a column that could stretch them.
  return <div ref={body}>{inverted ? content.reverse() : content}</div>;
}

/** Its own start is at the bottom, so a browser keeps what is in sight there in its place. */
const UPWARD = { flexDirection: 'column-reverse' } as const;

/**
 * Scrolls without long frames: React renders the rows that enter in a transition, between whose steps frames can pass,
 * and the browser never has to draw more than one new row around those in sight.
 */
export function RowList<Row extends { key: string }>(props: RowListProps<Row>) {
  const { ref, inverted, header, footer, renderScroll, contentStyle } = props;
  const scroller = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({
    // At once: the browser ends a glide when a row arrives, and short of that row.
    scrollToStart: () => scroller.current?.scrollTo({ y: 0, animated: false }),
    scrollToEnd: () => scroller.current?.scrollToEnd({ animated: false }),
  }));
  const scroll = renderScroll({
    contentContainerStyle: contentStyle,
    showsVerticalScrollIndicator: false,
    style: inverted ? UPWARD : undefined,
  });
  // In one block: of a column, a browser lays out each part twice for every row that enters.
  const column = (
    <div>
      {inverted ? footer : header}
      <Body {...props} scroller={scroller} />
      {inverted ? header : footer}
    </div>
  );
  return cloneElement(scroll, { ref: scroller }, column);
}
