/** How a scroller keeps its fields in sight: the one that has the focus, and the first one with an error. */
import { createContext, type RefObject } from 'react';
import type { HostInstance, ScrollView } from 'react-native';
import { spacing } from '../tokens';

export interface Span {
  top: number;
  height: number;
}

/** How far to scroll down (negative: up) to show the field. A field taller than the viewport shows its top. */
export function distanceToShow(field: Span, viewport: Span): number {
  const toTop = field.top - spacing.lg - viewport.top;
  const toBottom = field.top + field.height + spacing.lg - (viewport.top + viewport.height);
  return Math.min(toTop, Math.max(toBottom, 0));
}

const spanOf = (view: HostInstance) =>
  new Promise<Span>(resolve => view.measureInWindow((_x, top, _width, height) => resolve({ top, height })));

type ViewRef = RefObject<HostInstance | null>;

/** Phones and browsers both have this method; the framework's types leave it out. */
type Scroller = ScrollView & { getInnerViewRef?: () => HostInstance | null };

export function createFieldScroller(scroller: RefObject<Scroller | null>) {
  let focused: ViewRef | undefined;
  let requested: ViewRef | undefined;

  async function scrollToRequested() {
    const field = requested?.current;
    const frame = scroller.current?.getNativeScrollRef();
    const content = scroller.current?.getInnerViewRef?.();
    requested = undefined;
    if (!field || !frame || !content) return;
    const [target, viewport, all] = await Promise.all([spanOf(field), spanOf(frame), spanOf(content)]);
    const distance = distanceToShow(target, viewport);
    if (distance !== 0) scroller.current?.scrollTo({ y: Math.max(viewport.top - all.top + distance, 0) });
  }

  /** Waits a frame for the layout. The first request wins: effects run in tree order, so that is the topmost field. */
  function show(field: ViewRef) {
    if (requested) return;
    requested = field;
    requestAnimationFrame(() => void scrollToRequested());
  }

  return {
    show,
    focus(field: ViewRef) {
      focused = field;
      show(field);
    },
    blur(field: ViewRef) {
      if (focused === field) focused = undefined;
    },
    showFocused() {
      if (focused) show(focused);
    },
  };
}

export const FieldScrollerContext = createContext<ReturnType<typeof createFieldScroller> | undefined>(undefined);
