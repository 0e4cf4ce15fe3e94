import { createContext, useContext } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from './tokens';

/** True inside a frame that has made room for the status bar: the insets are the window's, and say so nowhere. */
export const BelowStatusBar = createContext(false);

/** How far below its top edge a header starts. */
export function useHeaderInset(): number {
  const { top } = useSafeAreaInsets();
  return useContext(BelowStatusBar) ? spacing.sm : Math.max(top, spacing.sm);
}
