import { useWindowDimensions } from 'react-native';
import { spacing } from '../tokens';

/** The column of every page. `PageScroll` applies it; use it directly for what stays above or below the scroller. */
export const PAGE_COLUMN = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: 680,
  paddingHorizontal: spacing.lg,
} as const;

const LOW_WINDOW_HEIGHT = 700;

/** A small phone, any phone on its side, or a zoomed browser: headers and footers shrink to leave room for content. */
export const useIsLowWindow = (): boolean => useWindowDimensions().height < LOW_WINDOW_HEIGHT;
