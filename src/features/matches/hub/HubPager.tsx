/*
 * Draws the hub's chapters as tabs, each in its own scrolling page. The active chapter and the
 * list of visited ones come from the caller, so this component holds no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { KorvelTabPager, type KorvelTabPagerProps } from '@/design/KorvelTabPager';
import { PageScroll } from '@/design/page/PageScroll';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import type { MatchHubChapterId } from './hubChapters';
import type { HubChapterState } from './useHubChapter';

interface Props extends HubChapterState, Pick<KorvelTabPagerProps<MatchHubChapterId>, 'chapters' | 'badges'> {
  /**
   * Functions and not elements, so that a chapter's content is created only when it is called for.
   */
  contents: Record<MatchHubChapterId, () => ReactNode>;
}

/** The chapters of an event's hub. Each reads the names that it shows, so it waits for its first visit. */
export const HubPager = ({ chapters, contents, badges, chapter, setChapter, seen }: Props) => (
  <KorvelTabPager
    compact
    chapters={chapters}
    pages={chapters.map(({ id }) => ({
      id,
      // Until its id is in `seen`, a chapter shows three skeleton cards and its content isn't
      // mounted, so its reads don't start. Afterwards it is drawn whether or not it is the active
      // one.
      render: () => (
        <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          {seen.includes(id) ? contents[id]() : <SkeletonList count={3} variant="card" />}
        </PageScroll>
      ),
    }))}
    activeChapter={chapter}
    onChapterChange={setChapter}
    badges={badges}
  />
);

const styles = StyleSheet.create({ page: { gap: spacing.xl } });
