/*
 * Gives the pages about a season their common frame: title, failure banner, pull to refresh and
 * the competition's name. Below these it shows a skeleton while loading, then either the empty
 * panel or the page's own sections. If a read failed and there is nothing to show, only the banner
 * speaks, so a failure isn't mistaken for an empty season. Sections that do have data stay visible
 * under the banner.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { MatchPage } from '@/kits/match/MatchPage';
import type { useCompetitionSeason } from './useCompetitionSeason';

/**
 * Taken from the hook's return type, so a page can pass on what it read unchanged and both stay in
 * step.
 */
interface Props extends Pick<ReturnType<typeof useCompetitionSeason>, 'season' | 'source'> {
  title: string;
  onBack: () => void;
  /** Shown when the season was read and has nothing of this kind. */
  empty: { icon: IconName; title: string; subtitle: string } | false;
  /**
   * The page creates these elements even while loading, but they are only rendered once loading
   * ends and `empty` is false.
   */
  children: ReactNode;
}

/** A page about one side of a season. */
export const SeasonPage = ({ title, season, source, onBack, empty, children }: Props) => (
  <MatchPage
    title={title}
    onBack={onBack}
    notice={<ReadFailedBanner error={source.error} onRetry={() => void source.refresh()} />}
  >
    <RefreshableScroll
      button="corner"
      refreshing={false}
      onRefresh={() => void source.refresh()}
      contentContainerStyle={styles.sections}
    >
      <KorvelText muted>{season?.competition_name}</KorvelText>
      {source.loading && <SkeletonList count={4} variant="card" />}
      {!source.loading && source.error === undefined && empty && <ListEmptyPanel {...empty} />}
      {!source.loading && !empty && children}
    </RefreshableScroll>
  </MatchPage>
);

const styles = StyleSheet.create({ sections: { gap: spacing.lg } });
