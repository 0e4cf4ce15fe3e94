import { useWindowDimensions } from 'react-native';
import { spacing } from '../tokens';
import { desktopShellChrome } from './layoutInsets';

/**
 * The column of every page, its header included, in all shells. `PageScroll` applies it; use it directly for what stays
 * above or below the scroller. A shell that wants narrower pages limits the pane around them.
 */
export const PAGE_COLUMN = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: desktopShellChrome.contentMaxWidth,
  paddingHorizontal: spacing.lg,
} as const;

/** For long texts, and for windows over the page: lines that are much longer are hard to follow. */
export const READING_WIDTH = 680;

const LOW_WINDOW_HEIGHT = 700;

/** A small phone, any phone on its side, or a zoomed browser: headers and footers shrink to leave room for content. */
export const useIsLowWindow = (): boolean => useWindowDimensions().height < LOW_WINDOW_HEIGHT;
