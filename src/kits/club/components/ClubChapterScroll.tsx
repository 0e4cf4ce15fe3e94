import type { PropsWithChildren } from 'react';
import { RefreshableScroll, type RefreshableScrollProps } from '@/design/list/RefreshableScroll';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

export const CLUB_CHAPTER_INSETS = {
  paddingHorizontal: clubSpace.lg,
  paddingTop: clubSpace.md,
  paddingBottom: clubSpace.xxxl,
};

/** The body of a club's pane without a long list. Without `onRefresh`, pulling down does nothing. */
export const ClubChapterScroll = (
  chapter: PropsWithChildren<Pick<RefreshableScrollProps, 'refreshing' | 'onRefresh' | 'button'>>,
) => (
  <RefreshableScroll
    showsVerticalScrollIndicator={false}
    tint={useClubTokens().accent}
    contentContainerStyle={CLUB_CHAPTER_INSETS}
    {...chapter}
  />
);
