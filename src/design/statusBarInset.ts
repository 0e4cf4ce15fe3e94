import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readableInk } from './colour';
import { spacing } from './tokens';

/** True inside a frame that has made room for the status bar: the insets are the window's, and say so nowhere. */
export const BelowStatusBar = createContext(false);

/** How far below its top edge a header starts. */
export function useHeaderInset(): number {
  const { top } = useSafeAreaInsets();
  return useContext(BelowStatusBar) ? spacing.sm : Math.max(top, spacing.sm);
}

/** The clock and the battery are drawn on the screen's own ground. */
export const statusBarStyleOn = (ground: string) => (readableInk(ground) === '#000000' ? 'dark' : 'light');
