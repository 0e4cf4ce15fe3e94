/*
 * Shows a read of the platform's news that the caller owns: skeletons while it loads, then a
 * heading, a banner if it failed, and a card for each post. The section keeps no state and only
 * calls reload on the read it was given. Whether a card is open is kept in the card itself.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { FeedPost } from '@/core/records/feedPost';
import { useAppTheme } from '@/core/session/useProductLine';
import { type Latest, loadError, loadedValue } from '@/core/useLatest';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { SkeletonList } from '@/motion/SkeletonList';
import type { FeedLook } from './feedLook';
import { weeklyQuestionRoleLabel } from './weeklyTexts';

interface Props {
  news: Latest<FeedPost[]>;
  look: FeedLook;
}

/** The newest posts of the platform. It takes no room when there are none. */
export function PlatformFeedSection({ news, look }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // This has to come before the values are taken out: below it, an empty list means that there is
  // no news and not that it is still on its way.
  if (news.status === 'loading') return <SkeletonList count={2} variant="card" />;
  const posts = loadedValue(news) ?? [];
  const error = loadError(news);
  // An error keeps the section even without posts, because the banner holds the only button here
  // that tries again. When there are both posts and an error, the banner stands above the posts.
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
  // The locale is needed beside t because the date is formatted apart from the translated texts.
  const { t, locale } = useTranslation();
  const { isWoman } = useAppTheme();
  const colors = useThemeColors();
  // Cards are keyed by post id, so one that is open stays open when a reload brings the same post
  // back.
  const [isOpen, setOpen] = useState(false);
  // Only players are named differently, and only under the women's theme, which comes from the app
  // and not from the post: there 'player' gives "Joueuse", while any other role goes through
  // weeklyQuestionRoleLabel as usual.
  const isPlayerOfWomen = isWoman && post.author_role === 'player';
  const role = isPlayerOfWomen ? 'Joueuse' : weeklyQuestionRoleLabel(post.author_role, t);
  return (
    <PressableSpring
      accessibilityRole="button"
      aria-expanded={isOpen}
      haptic
      onPress={() => setOpen(!isOpen)}
      style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.border }, look.corner]}
    >
      <View style={styles.top}>
        <View style={[styles.pill, { backgroundColor: look.soft }]}>
          <KorvelText variant="caption" style={{ color: accentInk(look.accent, colors) }}>
            {t('feed.post.type.news')}
          </KorvelText>
        </View>
        <KorvelText variant="caption" muted>
          {formatDate(post.created_at, 'day', locale)}
        </KorvelText>
      </View>
      <KorvelText variant="section">{post.title}</KorvelText>
      {post.body ? <KorvelText numberOfLines={isOpen ? undefined : 2}>{post.body}</KorvelText> : null}
      {post.image_url && /^https?:/.test(post.image_url) && (
        <Image aria-hidden source={{ uri: post.image_url }} resizeMode="cover" style={styles.picture} />
      )}
      <KorvelText variant="caption" muted>
        {[post.author_name, role].filter(Boolean).join(' · ')}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The picture's height is fixed because an image from a uri brings no size to the layout; it also
 * keeps the card from jumping when the picture arrives.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md, marginTop: spacing.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  pill: { paddingVertical: spacing.xs, paddingHorizontal: spacing.md, borderRadius: radius.pill },
  picture: { width: '100%', height: 140, borderRadius: radius.md },
});
