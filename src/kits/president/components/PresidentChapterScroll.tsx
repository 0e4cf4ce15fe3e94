/*
 * Wraps the shared refreshable scroll view with the pole's spacing and tint.
 */
import type { PropsWithChildren } from 'react';
import { RefreshableScroll, type RefreshableScrollProps } from '@/design/list/RefreshableScroll';
import { PRESIDENT_TOKENS, presidentLayout, presidentSpace } from '../look/presidentTokens';

/**
 * Kept outside the component so that each render passes the same object. The caller's props are
 * spread after it, but their type does not offer the style.
 */
const COLUMN = {
  gap: presidentLayout.sectionGap,
  paddingHorizontal: presidentLayout.pageGutter,
  paddingTop: presidentLayout.contentTop,
  paddingBottom: presidentSpace.hero,
};

/** The scrolling page of the pole. Without `onRefresh`, pulling down does nothing. */
export const PresidentChapterScroll = (
  page: PropsWithChildren<Pick<RefreshableScrollProps, 'refreshing' | 'onRefresh' | 'button'>>,
) => (
  <RefreshableScroll
    showsVerticalScrollIndicator={false}
    tint={PRESIDENT_TOKENS.accent}
    contentContainerStyle={COLUMN}
    {...page}
  />
);
