import { List, type ListProps } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { MATCH_CHAPTER_COLUMN } from './MatchChapterScroll';
import { useMatchSkinTokens } from './matchSkin';

/** The shared `List` as a chapter of the match area. Its header starts with a `MatchChapterIntro`. */
export const MatchChapterList = <Row,>(list: ListProps<Row>) => (
  <List
    refreshInCorner
    tint={useMatchSkinTokens().accent}
    contentStyle={MATCH_CHAPTER_COLUMN}
    loading={<SkeletonList count={3} variant="card" />}
    {...list}
  />
);
