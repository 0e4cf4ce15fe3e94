import { createContext, useContext, useEffect } from 'react';
import { createStore } from '@/core/store';
import { spacing } from '@/design/tokens';
import { useIsOnScreen } from '@/motion/useIsOnScreen';

/** How high the buttons that float over a pane reach above its bottom edge. */
export const FloatingHeight = createContext(0);

/** The padding that lets the last row scroll out from under the floating buttons. `PageScroll` applies it. */
export function useFloatingClearance(): { paddingBottom: number } | undefined {
  const height = useContext(FloatingHeight);
  return height > 0 ? { paddingBottom: height + spacing.md } : undefined;
}

/** Provided by the shell. It adds to the number of forms on screen, and shows its floating buttons at zero. */
export const CountForms = createContext<((change: 1 | -1) => void) | undefined>(undefined);

/** The forms in sight anywhere, for the buttons that float over a whole shell. */
export const formsInSight = createStore(0);

/** Floating buttons would cover a form's controls. `Field` and a page's footer call this. */
export function useHideFloatingButtons(hides: boolean): void {
  const count = useContext(CountForms);
  const isHiding = useIsOnScreen() && hides;
  useEffect(() => {
    if (!isHiding) return;
    const change = (by: 1 | -1) => {
      count?.(by);
      formsInSight.set(formsInSight.get() + by);
    };
    change(1);
    return () => change(-1);
  }, [isHiding, count]);
}
