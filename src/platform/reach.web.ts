import type { ViewProps } from 'react-native';

export const OUT_OF_REACH: ViewProps & { inert: true } = { 'aria-hidden': true, inert: true };

// `inert`, `visibility` and `pointer-events` are inherited, so each change restyles the whole screen, which was most of
// the time of a tab switch. `content-visibility` hides it from the keyboard too, and keeps its styles and its layout.
// While it fades, the active layer covers it. Unlike `display: none`, both ways keep scroll positions.
const canSkipContent = CSS.supports('content-visibility', 'hidden');
export const KEPT_LAYER = {
  // Otherwise the screen is painted again when its fade starts and when it ends.
  style: { opacity: 1, willChange: 'opacity' },
  behindProps: canSkipContent ? { 'aria-hidden': true, dataSet: { behind: '' } } : OUT_OF_REACH,
  behindStyle: {},
  fadedStyle: { opacity: 0, ...(canSkipContent ? { contentVisibility: 'hidden' } : { visibility: 'hidden' }) },
};
// While a layer fades, its content isn't skipped yet.
window.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement && target.closest('[data-behind]')) target.blur();
});

const isWithinReach = (target: unknown): target is HTMLElement =>
  target instanceof HTMLElement &&
  !target.contains(document.body) &&
  target.isConnected &&
  !target.closest('[aria-hidden=true]');

const isFocusLost = () => !isWithinReach(document.activeElement);

export function rememberFocus(): () => void {
  const focused = document.activeElement;
  return () => {
    // A control that has taken the focus in the meantime keeps it.
    if (isWithinReach(focused) && (isFocusLost() || document.activeElement?.hasAttribute('data-focus-area')))
      focused.focus();
  };
}

/** Gives the focus to an element that is no control, so that Tab and screen readers go on from there. */
function focusArea(area: HTMLElement): void {
  if (!area.hasAttribute('tabindex')) {
    area.tabIndex = -1;
    area.dataset.focusArea = '';
    // Left focusable, it would take the focus of every click inside, and arrow keys would no longer scroll its lists.
    const listening = new AbortController();
    const reset = () => {
      listening.abort();
      area.removeAttribute('tabindex');
      delete area.dataset.focusArea;
    };
    for (const type of ['blur', 'pointerdown']) area.addEventListener(type, reset, { signal: listening.signal });
  }
  area.focus({ preventScroll: true });
}

/** The element that last had the focus, then its ancestors. Empty on a fresh page, where Tab starts at the top. */
let focusedPath: EventTarget[] = [];
window.addEventListener('focusin', event => (focusedPath = event.composedPath()));

/** Each visible screen's callback for taking a lost focus, the newest last. */
const screensInFront = new Set<() => void>();

// When the focused control is removed (the next step of a form, an answered card), the focus moves
// to its container.
new MutationObserver(() => {
  const [removed] = focusedPath;
  if (!(removed instanceof Element) || removed.isConnected) return;
  requestAnimationFrame(() => {
    if (!isFocusLost()) return;
    const holder = focusedPath.find(isWithinReach);
    if (holder) focusArea(holder);
    else for (const take of [...screensInFront].reverse()) take();
  });
}).observe(document.body, { childList: true, subtree: true });

export function createFocusKeeper() {
  let screen: unknown;
  let lastFocused: unknown;

  function remember({ target }: FocusEvent): void {
    lastFocused = target;
  }

  function take(): void {
    if (focusedPath.length === 0 || !isFocusLost() || !isWithinReach(screen)) return;
    // Focusing a field would bring up a phone's keyboard.
    if (isWithinReach(lastFocused) && !lastFocused.matches('input, textarea'))
      lastFocused.focus({ preventScroll: true });
    if (isFocusLost()) focusArea(screen);
  }

  return {
    ref(view: unknown): void {
      screen = view;
      if (view instanceof HTMLElement) view.addEventListener('focusin', remember);
    },
    comeToFront(): () => void {
      screensInFront.add(take);
      // `focus` forces a layout, which the next frame needs anyway.
      const frame = requestAnimationFrame(take);
      return () => {
        cancelAnimationFrame(frame);
        screensInFront.delete(take);
      };
    },
  };
}
