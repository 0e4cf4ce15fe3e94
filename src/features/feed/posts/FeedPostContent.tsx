/*
 * Renders the inside of a post as a fragment: type and date, title, text, picture and author. It
 * handles no press, and serves both news and polls, though a poll's options aren't drawn here. The
 * look supplies the accent of the type label, and `brief` picks between two layouts of the same
 * parts.
 */
import { Image, StyleSheet, View } from 'react-native';
import type { FeedPost } from '@/core/records/feedPost';
import { accentInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { FeedLook } from '../feedLook';
import { useFemalePlayerPresentation } from '../useFemalePlayerPresentation';
import { weeklyQuestionRoleLabel } from '../weeklyTexts';

interface Props {
  post: FeedPost;
  look: FeedLook;
  /** For a short list: a smaller picture below the text, and no time. */
  brief?: boolean;
  /** Where the text is cut; never by default. */
  lines?: number;
}

/** What a post says, by whom and when. Its card is up to the list. */
export function FeedPostContent({ post, look, brief = false, lines }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const isFemale = useFemalePlayerPresentation();
  // Whatever isn't a poll is shown as news, with the icon and label of news.
  const isPoll = post.type === 'poll';
  const ink = accentInk(look.accent, colors);
  // 'Joueuse' needs both a post by a player and the presentation hook saying so; any other case
  // goes through the shared role label.
  const role = isFemale && post.author_role === 'player' ? 'Joueuse' : weeklyQuestionRoleLabel(post.author_role, t);
  // An address must begin with `http:` or `https:` in lower case to reach `Image`; a `file:` or
  // relative one shows no picture. It is built ahead of the markup because the two layouts place
  // it differently.
  const picture = post.image_url && /^https?:/.test(post.image_url) && (
    <Image
      aria-hidden
      source={{ uri: post.image_url }}
      resizeMode="cover"
      style={[styles.picture, { height: brief ? 140 : 180 }]}
    />
  );
  return (
    <>
      <View style={styles.top}>
        <View style={[styles.pill, { backgroundColor: look.soft }]}>
          <Icon name={isPoll ? 'people' : 'document'} size={14} color={ink} />
          <KorvelText variant="caption" style={{ color: ink }}>
            {t(isPoll ? 'feed.post.type.poll' : 'feed.post.type.news')}
          </KorvelText>
        </View>
        <KorvelText variant="caption" muted>
          {formatDate(post.created_at, brief ? 'day' : 'dayTime')}
        </KorvelText>
      </View>
      <KorvelText variant="section">{post.title}</KorvelText>
      {!brief && picture}
      {post.body ? <KorvelText numberOfLines={lines}>{post.body}</KorvelText> : null}
      {brief && picture}
      <KorvelText variant="caption" muted>
        {[post.author_name, role].filter(Boolean).join(' · ')}
      </KorvelText>
    </>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.md,
    borderRadius: radius.pill,
  },
  picture: { width: '100%', borderRadius: radius.md },
});
