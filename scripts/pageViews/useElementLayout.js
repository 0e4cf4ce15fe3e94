/** What the library does for `onLayout`, at no cost for the many views without one. */
import { useLayoutEffect } from 'react';
import UIManager from 'react-native-web/dist/exports/UIManager';

const listeners = new WeakMap();
const observer = new ResizeObserver(entries => {
  for (const { target } of entries)
    if (target.isConnected) report(target);
    else forget(target);
});

/** The observer knows the size alone. */
const report = element =>
  UIManager.measure(element, (x, y, width, height, left, top) => {
    const nativeEvent = { layout: { x, y, width, height, left, top }, target: element };
    listeners.get(element)?.({ nativeEvent, timeStamp: Date.now() });
  });

function forget(element) {
  if (listeners.delete(element)) observer.unobserve(element);
}

export default function useElementLayout(ref, onLayout) {
  useLayoutEffect(() => {
    const element = ref.current;
    if (!element) return;
    if (!onLayout) return forget(element);
    const isNew = !listeners.has(element);
    listeners.set(element, onLayout);
    if (isNew) observer.observe(element);
  }, [ref, onLayout]);
}
