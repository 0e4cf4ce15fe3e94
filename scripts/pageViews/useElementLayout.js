/**
 * What the library does for `onLayout`. 400 views that ask for it cost half the processor time: 51 ms and not 105. It
 * can go once the library observes sizes without measuring each view on its own.
 */
import { useLayoutEffect } from 'react';

const listeners = new WeakMap();
// The layout is ready here. Measured later, after another change, it would have to be computed just for that.
const observer = new ResizeObserver(entries => {
  const elements = entries.map(({ target }) => target);
  elements.filter(element => !element.isConnected).forEach(forget);
  const events = elements
    .filter(element => element.isConnected)
    .map(element => ({ nativeEvent: { layout: layoutOf(element), target: element }, timeStamp: Date.now() }));
  for (const event of events) listeners.get(event.nativeEvent.target)?.(event);
});

/** In whole points, and within the element around it. */
function layoutOf(element) {
  const { offsetLeft, offsetTop, offsetWidth: width, offsetHeight: height, parentElement: around } = element;
  if (element.offsetParent !== around)
    // which only happens where that element has no position of its own
    return { x: offsetLeft - around.offsetLeft, y: offsetTop - around.offsetTop, width, height };
  const x = offsetLeft + around.clientLeft - around.scrollLeft;
  const y = offsetTop + around.clientTop - around.scrollTop;
  return { x, y, width, height };
}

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
