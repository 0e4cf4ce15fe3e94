/*
 * Draws one recruitment post as a pressable card with the club's crest, the title, the terms and
 * the city. With a `fit`, the card gains an accent edge, a percentage chip and a line of
 * explanation; without one, it shows the post's age in the chip's place. The card holds no state
 * and hands only the post's id to `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { ClubCrest } from '@/features/clubs/ClubCrest';
import { formatTimeAgo } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';
import type { MercatoPostRecommendation } from '@/services/brain/mercatoFit';
import { MetaChip } from '../mercatoParts';
import { postTitle } from './postTitle';

interface Props {
  /**
   * The card can be drawn from this alone. Until `club` arrives, the crest is given just the club
   * name stored on the post.
   */
  post: RecruitmentPost;
  /** Once it is known. */
  club?: Club;
  /** How well it suits the player who looks at it. */
  fit?: MercatoPostRecommendation;
  /** What a press leads to. */
  action: string;
  /**
   * Receives the id and not the post, so the handler can be one shared function for the whole
   * list.
   */
  onPress: (postId: string) => void;
}

/** A recruitment post in a list. */
export function PostCard({ post, club, fit, action, onPress }: Props) {
  const { surface, border, textMuted } = useThemeColors();
  // Two accent values with separate jobs: `accent` paints the left edge of a card with a fit,
  // `ink` the small chevron beside the action.
  const accent = useAccent();
  const ink = useAccentInk();
  // `position`, `category` and `level` are joined after the empty ones are dropped, so a post
  // without a category reads "position · level" with no stray separator.
  const { id, club_name, position, category, level, city, created_at } = post;
  // The style for a fit comes last in the array because later entries win: its 3-point left edge
  // replaces the 1-point border on that side only. A fit of 82 shows "82%" where the time would
  // stand, so a card never shows both.
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.98}
      onPress={() => onPress(id)}
      style={[
        styles.card,
        { backgroundColor: surface, borderColor: border },
        fit && { borderLeftColor: accent, borderLeftWidth: 3 },
      ]}
    >
      <ClubCrest club={club ?? { name: club_name }} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <KorvelText variant="caption" numberOfLines={1} style={styles.fill}>
            {club_name}
          </KorvelText>
          {fit ? (
            <MetaChip>{`${fit.iaScore}%`}</MetaChip>
          ) : (
            <KorvelText variant="caption">{formatTimeAgo(created_at)}</KorvelText>
          )}
        </View>
        <KorvelText variant="section" numberOfLines={2}>
          {postTitle(post)}
        </KorvelText>
        <KorvelText variant="caption" numberOfLines={1}>
          {[position, category, level].filter(Boolean).join(' · ')}
        </KorvelText>
        {fit && (
          <KorvelText variant="caption" style={styles.fit} numberOfLines={1}>
            {fit.fitLabel}
          </KorvelText>
        )}
        <View style={styles.line}>
          <Icon name="location" size={14} color={textMuted} />
          <KorvelText variant="caption" numberOfLines={1} style={styles.fill}>
            {city}
          </KorvelText>
          <KorvelText variant="caption" accent>
            {action}
          </KorvelText>
          <Icon name="chevron-forward" size={14} color={ink} />
        </View>
      </View>
    </PressableSpring>
  );
}

/**
 * `texts` takes the width beside the crest, and `fill` lets the club name and city take what their
 * line has left. Without it, a long name would compete with the chip or the action instead of
 * being cut to one line.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: spacing.md, padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  fill: { flex: 1 },
  fit: { fontStyle: 'italic' },
});
