import { type Ref, useLayoutEffect, useRef } from 'react';
import type { View, ViewProps } from 'react-native';

type Note = (width: number, height: number) => void;

const notes = new WeakMap<Element, Note>();
const observer = new ResizeObserver(entries => {
  for (const { target, borderBoxSize } of entries)
    for (const { inlineSize, blockSize } of borderBoxSize) notes.get(target)?.(inlineSize, blockSize);
});

/** Calls back at first, and then whenever the size changes, in the same frame. */
export function watchSize(element: Element, note: Note): () => void {
  notes.set(element, note);
  observer.observe(element);
  return () => observer.unobserve(element);
}

/** `onLayout` also measures where a view is, for which the browser has to lay out the page once more. */
export function useHeight(
  note: (height: number) => void,
  onLayout?: ViewProps['onLayout'],
): ViewProps & { ref: Ref<View> } {
  const view = useRef<View>(null);
  const latest = useRef(note);
  useLayoutEffect(() => {
    latest.current = note;
  });
  useLayoutEffect(() => {
    const element: unknown = view.current;
    return element instanceof Element ? watchSize(element, (_width, height) => latest.current(height)) : undefined;
  }, []);
  return { ref: view, onLayout };
}
