/*
 * Scrolls a chapter, with room at its end for the tab bar.
 */
import type { PropsWithChildren } from 'react';
import { tabBarScrollInset } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { spacing } from '@/design/tokens';

/**
 * Shared with `CoachList`, so that lists and plain chapters end at the same height.
 */
export const COACH_CHAPTER_INSETS = { paddingBottom: tabBarScrollInset({ extra: spacing.xl }) };

export const CoachChapterScroll = ({ children }: PropsWithChildren) => (
  <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={COACH_CHAPTER_INSETS}>
    {children}
  </PageScroll>
);
