/** What the library does for `onLayout`, at no cost for the many views without one. */
import { useLayoutEffect } from 'react';
import UIManager from 'react-native-web/dist/exports/UIManager';

const listeners = new WeakMap();
const observer = new ResizeObserver(entries => {
  for (const { target } of entries) {
    if (!target.isConnected) forget(target);
    UIManager.measure(target, (x, y, width, height, left, top) =>
      listeners.get(target)?.({
        nativeEvent: { layout: { x, y, width, height, left, top }, target },
        timeStamp: Date.now(),
      }),
    );
  }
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
