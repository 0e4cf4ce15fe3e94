/*
 * Puts a chapter's content into a refreshable scroll, with the accent and the spacing of the
 * current look.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { type PullToRefresh, RefreshableScroll } from '@/design/list/RefreshableScroll';
import { spacing } from '@/design/tokens';
import { useSmartTacticsTheme } from './smartTacticsTheme';

/** The scrolling body of a chapter. */
export function SmartTacticsChapterScroll({ children, ...pull }: Partial<PullToRefresh> & { children: ReactNode }) {
  const { coach, accent } = useSmartTacticsTheme();
  // The caller's pull properties are spread first, so the tint and the spacing set here can't be
  // replaced by them.
  return (
    <RefreshableScroll
      {...pull}
      tint={accent}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={coach ? styles.coach : styles.game}
    >
      {children}
    </RefreshableScroll>
  );
}

/**
 * The gap separates the chapter's direct children, so they need no margins of their own.
 */
const styles = StyleSheet.create({
  coach: { gap: spacing.md, paddingTop: spacing.sm },
  game: { gap: spacing.sm, paddingTop: 2 },
});
