import type { ReactNode } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { MATCH_CHAPTER_PAD } from '@/kits/coach/components/coachLayout';
import { useFloatingClearance } from '@/navigation/floatingClearance';
import { useMatchSkinTokens } from './matchSkin';

export interface PullToRefresh {
  refreshing: boolean;
  onRefresh: () => void;
}

/** What every chapter's scroller has: one column, and a pull that reloads it. */
export function useChapterScroller({ refreshing, onRefresh }: PullToRefresh) {
  const { accent } = useMatchSkinTokens();
  return {
    nestedScrollEnabled: true,
    contentContainerStyle: [styles.column, useFloatingClearance()],
    refreshControl: (
      <RefreshControl refreshing={refreshing} onRefresh={() => onRefresh()} tintColor={accent} colors={[accent]} />
    ),
  };
}

export const MatchChapterScroll = ({ children, ...pull }: PullToRefresh & { children: ReactNode }) => (
  <PageScroll showsVerticalScrollIndicator={false} {...useChapterScroller(pull)}>
    {children}
  </PageScroll>
);

const styles = StyleSheet.create({
  column: { ...MATCH_CHAPTER_PAD, ...PAGE_COLUMN, paddingTop: spacing.lg },
});
