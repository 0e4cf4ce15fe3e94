/*
 * Shows the posts of platformFeedService in one of three layouts, chosen by the `panel` prop. The
 * full and list panels each load the posts for the reader's role and hand them to PostList, which
 * ranks or filters them and draws the cards. A vote calls the `reload` of that same load, and so
 * does publishing from the full panel. The compose panel loads no posts itself and reports a
 * publication to its caller instead.
 */
import { type ReactNode, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FeedPost } from '@/core/records/feedPost';
import type { User } from '@/core/records/user';
import { type Latest, loadedValue, useLatest } from '@/core/useLatest';
import { getFeedTypeFilters } from '@/design/chapters/chapters';
import { KorvelSelect } from '@/design/KorvelSelect';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { List } from '@/design/list/List';
import { PageFrame } from '@/design/page/Page';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ScreenHeader } from '@/design/ScreenHeader';
import { SearchBar } from '@/design/SearchBar';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ListRow } from '@/motion/ListRow';
import { platformFeedService } from '@/services/feed/platformFeedService';
import { feedCard, useFeedLook } from '../feedLook';
import { FeedComposer, mayPublish } from './FeedComposer';
import { FeedPollBlock } from './FeedPollBlock';
import { FeedPostContent } from './FeedPostContent';
import { type FeedSearch, findFeedPosts, NO_SEARCH } from './feedFilters';

interface PanelProps {
  profile: User;
  onBack?: () => void;
  /** Something was published, in the composer alone. */
  onPublished?: () => void;
}

interface Props extends PanelProps {
  panel?: keyof typeof PANELS;
}

/** The platform's posts, whole: to write, to search and to vote. */
export function FeedScreen({ panel = 'full', ...props }: Props) {
  // Each panel is a component type of its own, so a change of `panel` unmounts the old one and
  // mounts the new. The search of the list panel, for one, then starts from NO_SEARCH again.
  const Panel = PANELS[panel];
  return <Panel {...props} />;
}

/** The composer alone. */
const ComposePanel = ({ profile, onBack, onPublished = () => undefined }: PanelProps) => (
  <FieldScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.compose}>
    <KorvelText variant="title" accessibilityRole="header">
      Publier sur le fil
    </KorvelText>
    <FeedComposer profile={profile} startsOpen onPublished={onPublished}>
      <ListEmptyPanel
        icon="document"
        title="Que voulez-vous publier ?"
        subtitle="Choisissez ci-dessus, ou retournez au fil."
        primaryCta={onBack && { label: 'Retour au fil', onPress: onBack }}
      />
    </FeedComposer>
  </FieldScroll>
);

/**
 * Takes no `onPublished` from its props: a publication here reloads the panel's own posts.
 */
function FullPanel({ profile, onBack }: PanelProps) {
  const { t } = useTranslation();
  const posts = useLatest(platformFeedService.listForUser, profile.role);
  const header = (
    <View style={styles.bar}>
      <ScreenHeader
        label={t('feed.caption')}
        title={t('feed.header.title')}
        subtitle={t('feed.header.subtitle')}
        onBack={onBack}
        showBrandLogo
      />
    </View>
  );
  return (
    <PageFrame header={header}>
      <PostList
        profile={profile}
        posts={posts}
        search={NO_SEARCH}
        header={<FeedComposer profile={profile} onPublished={posts.reload} />}
      />
    </PageFrame>
  );
}

function ListPanel({ profile }: PanelProps) {
  const { t } = useTranslation();
  const posts = useLatest(platformFeedService.listForUser, profile.role);
  // Text and type share one state, so each control copies the other's part. Typing "coupe" and
  // then choosing polls gives { text: 'coupe', type: 'poll' }, and both conditions apply. The
  // spread makes a new object, which leaves the shared NO_SEARCH unchanged.
  const [search, setSearch] = useState(NO_SEARCH);
  const header = (
    <>
      <SearchBar embedded value={search.text} onChangeText={text => setSearch({ ...search, text })} />
      <KorvelSelect
        inset={false}
        label={t('feed.typeFilter.label')}
        placeholder={t('feed.filter.all')}
        options={getFeedTypeFilters(t)}
        value={search.type}
        onChange={type => setSearch({ ...search, type })}
      />
    </>
  );
  return <PostList profile={profile} posts={posts} search={search} header={header} />;
}

/**
 * Its keys are the values that `panel` accepts. It stands below ComposePanel because that constant
 * must exist when this object is built; FeedScreen reads it only when it renders.
 */
const PANELS = { full: FullPanel, list: ListPanel, compose: ComposePanel };

interface PostListProps {
  profile: User;
  /**
   * The whole load and not just its value, since List takes it as its source and a vote needs its
   * `reload`.
   */
  posts: Latest<FeedPost[]>;
  search: FeedSearch;
  header: ReactNode;
}

const idOf = ({ id }: FeedPost) => id;

function PostList({ profile, posts, search, header }: PostListProps) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook();
  const { reload } = posts;
  const loaded = loadedValue(posts);
  // Stays undefined until posts are loaded, which differs from the empty array of a search without
  // a match. In the full panel `search` is the same object at each render, so the ranking is
  // redone only when the posts or the profile change.
  const found = useMemo(() => loaded && findFeedPosts(loaded, search, profile), [loaded, search, profile]);

  // Depends on `reload` and not on `posts`, so the function does not change merely because the
  // load has a new state object.
  const renderPost = useCallback(
    (post: FeedPost, index: number) => (
      <ListRow index={index} style={feedCard(colors, look)}>
        <FeedPostContent post={post} look={look} />
        {post.type === 'poll' && <FeedPollBlock poll={post} viewer={profile} look={look} onVoted={reload} />}
      </ListRow>
    ),
    [colors, look, profile, reload],
  );

  return (
    <List
      source={posts}
      rows={found}
      keyOf={idOf}
      renderRow={renderPost}
      header={header}
      loading={<SkeletonList count={4} variant="card" />}
      empty={
        <KorvelText muted style={styles.empty}>
          {t('feed.empty') + (mayPublish(profile.role) ? t('feed.empty.beFirst') : '')}
        </KorvelText>
      }
      tint={look.accent}
    />
  );
}

const styles = StyleSheet.create({
  bar: { ...PAGE_COLUMN, paddingHorizontal: 0 },
  compose: { ...PAGE_COLUMN, gap: spacing.md, paddingTop: spacing.sm, paddingBottom: spacing.xxl },
  empty: { paddingVertical: spacing.xl, textAlign: 'center' },
});
