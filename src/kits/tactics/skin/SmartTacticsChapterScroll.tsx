import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { type PullToRefresh, RefreshableScroll } from '@/design/list/RefreshableScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { coachColumn } from '@/kits/coach/components/coachLayout';
import { useSmartTacticsTheme } from './smartTacticsTheme';

/** Wider than a page's, for the board and the rows of cards. */
const COLUMN = { ...PAGE_COLUMN, maxWidth: 1040 };

/** In the coach's look it lines up with the pane's header. */
export function useSmartTacticsColumn() {
  const { width } = useWindowDimensions();
  return useSmartTacticsTheme().coach ? coachColumn(width) : COLUMN;
}

/** The scrolling body of a chapter. */
export function SmartTacticsChapterScroll({ children, ...pull }: Partial<PullToRefresh> & { children: ReactNode }) {
  const { coach, accent } = useSmartTacticsTheme();
  return (
    <RefreshableScroll
      {...pull}
      tint={accent}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[useSmartTacticsColumn(), styles.wide, coach ? styles.coach : styles.game]}
    >
      {children}
    </RefreshableScroll>
  );
}

const styles = StyleSheet.create({
  wide: { width: '100%' },
  coach: { gap: spacing.md, paddingTop: spacing.sm },
  game: { gap: spacing.sm, paddingTop: 2 },
});
