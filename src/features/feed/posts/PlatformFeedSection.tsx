/*
 * Draws a short section of posts from a load that its caller owns: the state comes in as `news`,
 * and a retry goes back through `news.reload`. Loading shows a skeleton, and a failed read shows a
 * banner above whatever posts there are. Each card keeps its own open or closed state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FeedPost } from '@/core/records/feedPost';
import { type Latest, loadError, loadedValue } from '@/core/useLatest';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { type FeedLook, feedCard } from '../feedLook';
import { FeedPostContent } from './FeedPostContent';

interface Props {
  news: Latest<FeedPost[]>;
  look: FeedLook;
}

/** The newest posts of the platform. It takes no room when there are none. */
export function PlatformFeedSection({ news, look }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // The early returns stand below the hooks, which React must call in the same order at each
  // render.
  if (news.status === 'loading') return <SkeletonList count={2} variant="card" />;
  const posts = loadedValue(news) ?? [];
  const error = loadError(news);
  // A failure without posts still draws the section, because the banner with its retry is part of
  // it.
  if (posts.length === 0 && !error) return null;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <Icon name="document" size={16} color={accentInk(look.accent, colors)} />
        <KorvelText variant="eyebrow" accessibilityRole="header">
          {t('feed.section.news')}
        </KorvelText>
      </View>
      <ReadFailedBanner error={error} onRetry={news.reload} />
      {posts.map(post => (
        <PostCard key={post.id} post={post} look={look} />
      ))}
    </View>
  );
}

/** A press shows the rest of a long text. */
function PostCard({ post, look }: { post: FeedPost; look: FeedLook }) {
  const colors = useThemeColors();
  // Kept by each card, so several can be open at once. The skeleton replaces the cards while
  // `news` is loading, and they come back closed.
  const [isOpen, setOpen] = useState(false);
  return (
    <PressableSpring
      accessibilityRole="button"
      aria-expanded={isOpen}
      haptic
      onPress={() => setOpen(!isOpen)}
      style={feedCard(colors, look)}
    >
      <FeedPostContent post={post} look={look} brief lines={isOpen ? undefined : 2} />
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md, marginTop: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
});
