import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type PullToRefresh, RefreshableScroll } from '@/design/list/RefreshableScroll';
import { spacing } from '@/design/tokens';
import { useSmartTacticsTheme } from './smartTacticsTheme';

/** A chapter's column. It is wider than a page's, for the board and the rows of cards. */
export function SmartTacticsChapterScroll({ children, ...pull }: Partial<PullToRefresh> & { children: ReactNode }) {
  const { coach, accent } = useSmartTacticsTheme();
  return (
    <RefreshableScroll
      {...pull}
      tint={accent}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.column, coach ? styles.coach : styles.game]}
    >
      {children}
    </RefreshableScroll>
  );
}

const styles = StyleSheet.create({
  column: { maxWidth: 1040 },
  coach: { gap: spacing.md, paddingTop: spacing.sm },
  game: { gap: spacing.sm, paddingTop: 2 },
});
