/*
 * Gives a scrolling chapter its pull to refresh, its tint from the match skin and its column
 * padding.
 */
import type { ReactNode } from 'react';
import { type PullToRefresh, RefreshableScroll } from '@/design/list/RefreshableScroll';
import { spacing } from '@/design/tokens';
import { MATCH_CHAPTER_PAD } from '@/kits/coach/components/coachLayout';
import { useMatchSkinTokens } from './matchSkin';

/**
 * `MatchChapterList` uses the same column, so both kinds of chapter line up. The top padding comes
 * after the spread and so replaces one set there.
 */
export const MATCH_CHAPTER_COLUMN = { ...MATCH_CHAPTER_PAD, paddingTop: spacing.lg };

/** A chapter without a long list. A pull reloads it. */
export const MatchChapterScroll = (chapter: PullToRefresh & { children: ReactNode }) => (
  <RefreshableScroll
    button="corner"
    showsVerticalScrollIndicator={false}
    tint={useMatchSkinTokens().accent}
    contentContainerStyle={MATCH_CHAPTER_COLUMN}
    {...chapter}
  />
);
