/*
 * Lists the posts that match the current search, under a header with the search bar and a way to
 * look for players with the same text. The search state belongs to the shell's home hook: typing
 * goes up through onSearchChange and comes back as a new filteredPosts. Loading, error and refresh
 * are handed to List as one source.
 */
import { StyleSheet, View } from 'react-native';
import { useReferredClubs } from '@/core/clubs/useReferredClubs';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { SearchBar } from '@/design/SearchBar';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';
import { PostCard } from '../posts/PostCard';
import type { MercatoStaffHomeProps } from './staffHomeProps';

/** The open posts of the current audience. */
export function StaffPostsPage(props: MercatoStaffHomeProps) {
  const { config, loading, error, onRefresh, filteredPosts, spacePosts, search } = props;
  const { onSearchChange, onSelectPost, onCreatePost, onSearchPlayers } = props;
  const ink = useAccentInk();
  // Ids are passed as they come, so two posts of one club send its id twice; each row then finds
  // its club by id.
  const clubs = useReferredClubs(filteredPosts.map(({ club_id }) => club_id));
  // Trimmed for the checks and the label only. The bar keeps the raw text, so a space typed
  // between two words is not lost.
  const query = search.trim();
  // Looks at the posts before the search, so a search without a match keeps the live mark.
  const isLive = !loading && spacePosts.length > 0;

  // Undefined for viewers who may not publish, which leaves the empty panel without a button when
  // nothing is searched.
  const publish = onCreatePost && { label: 'Publier une annonce', onPress: onCreatePost };
  const clear = { label: 'Effacer la recherche', onPress: () => onSearchChange('') };
  // The trimmed query picks both the text and the button of the empty panel: 'gardien' without a
  // match offers to clear the search, a blank one offers to publish. The players link calls
  // onSearchPlayers without arguments, as the shell adds the search text.
  return (
    <List
      source={{ loading, error, refresh: onRefresh }}
      rows={filteredPosts}
      keyOf={({ id }) => id}
      renderRow={post => <PostCard post={post} club={clubs.get(post.club_id)} action="Voir" onPress={onSelectPost} />}
      loading={<SkeletonList />}
      header={
        <>
          <View style={styles.search}>
            <SearchBar embedded placeholder={config.searchPlaceholder} value={search} onChangeText={onSearchChange} />
          </View>
          {query !== '' && (
            <PressableSpring accessibilityRole="button" haptic onPress={() => onSearchPlayers()} style={styles.link}>
              <Icon name="people" size={18} color={ink} />
              <KorvelText accent style={styles.fill}>{`${config.playersSearchHint} « ${query} »`}</KorvelText>
            </PressableSpring>
          )}
          <KorvelText variant="section" accessibilityRole="header">
            {config.postsSectionTitle}
            {isLive && (
              <KorvelText variant="section" accent>
                {' · En direct'}
              </KorvelText>
            )}
          </KorvelText>
        </>
      }
      empty={
        <ListEmptyPanel
          icon="search"
          title="Aucune annonce"
          subtitle={query ? config.postsEmptyFiltered : config.postsEmptySpace}
          primaryCta={query ? clear : publish}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  search: { flexDirection: 'row' },
  link: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: TOUCH_TARGET },
  fill: { flex: 1 },
});
