/*
 * Lists the filtered posts as cards beneath the search header. The hub supplies the rows, their
 * order and the fit scores, while loading and error come from the props, as the posts are read
 * further up. Pulling to refresh goes through the hub, which reads the applications again along
 * with the posts.
 */
import { StyleSheet, View } from 'react-native';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PostCard } from '../posts/PostCard';
import { CandidatureSearchHeader } from './CandidatureSearchHeader';
import type { CandidaturePageProps } from './candidatureProps';

/** The open posts, the best for the player first. */
export function CandidaturePostsPage(props: CandidaturePageProps) {
  // The props are also handed whole to the search header, which works on the same hub; a filter
  // changed there therefore changes the rows here.
  const { hub, config, loading, error, emptyMessage, onSelectPost, onSearchPlayers, onResetAll } = props;
  const { t } = useTranslation();
  // An empty list offers a way out that depends on filtersActive: clearing filters and search when
  // they may be the cause, otherwise the players' directory. That callback is wrapped so that
  // nothing from the press is taken for its optional query.
  const { filteredPosts, filtersActive, mercatoScores } = hub;
  // The clubs are looked up together for all the rows, and each card then picks its own by
  // club_id.
  const clubs = useReferredClubs(filteredPosts.map(({ club_id }) => club_id));
  return (
    <List
      source={{ loading, error, refresh: hub.handleRefresh }}
      rows={filteredPosts}
      keyOf={({ id }) => id}
      renderRow={post => (
        <PostCard
          post={post}
          club={clubs.get(post.club_id)}
          fit={mercatoScores.get(post.id)}
          action="Postuler"
          onPress={onSelectPost}
        />
      )}
      loading={<SkeletonList count={4} variant="card" />}
      header={
        <>
          <CandidatureSearchHeader {...props} />
          <View style={styles.head}>
            <KorvelText variant="section" accessibilityRole="header" style={styles.fill}>
              {config.postsSectionTitle}
            </KorvelText>
            <KorvelText variant="caption">
              {loading ? t('mercato.posts.loading') : t('mercato.posts.resultCount', { n: filteredPosts.length })}
            </KorvelText>
          </View>
        </>
      }
      empty={
        <ListEmptyPanel
          icon="search"
          title={t('mercato.posts.empty.title')}
          subtitle={emptyMessage}
          primaryCta={
            filtersActive
              ? { label: t('mercato.posts.empty.resetFilters'), onPress: onResetAll }
              : { label: t('mercato.posts.empty.browsePlayers'), onPress: () => onSearchPlayers() }
          }
        />
      }
    />
  );
}

/**
 * The section title takes the free width, which pushes the result count to the end of the line.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
});
