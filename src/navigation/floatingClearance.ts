import { createContext, useContext } from 'react';
import { spacing } from '@/design/tokens';

/** How high the buttons that float over a pane reach above its bottom edge. */
export const FloatingHeight = createContext(0);

/** Goes last in the content style of whatever scrolls, so that its last row can be brought out from under them. */
export function useFloatingClearance(): { paddingBottom: number } | undefined {
  const height = useContext(FloatingHeight);
  return height > 0 ? { paddingBottom: height + spacing.md } : undefined;
}
