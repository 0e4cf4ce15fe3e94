import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readableInk } from './colour';
import { spacing } from './tokens';

/**
 * True inside a frame that already applies the top inset. The safe-area insets are the window's,
 * and don't reflect that.
 */
export const BelowStatusBar = createContext(false);

/** How far below its top edge a header starts. */
export function useHeaderInset(): number {
  const { top } = useSafeAreaInsets();
  return useContext(BelowStatusBar) ? spacing.sm : Math.max(top, spacing.sm);
}

/** The status bar is drawn over the screen's own background. */
export const statusBarStyleOn = (ground: string) => (readableInk(ground) === '#000000' ? 'dark' : 'light');
