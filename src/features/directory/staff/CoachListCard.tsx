/*
 * Draws one person as a bordered row: picture, name, job, experience and city, and stars when
 * there is a rating. Most of the row is a single button that hands the whole user back to onPress.
 * The bookmark button is its sibling rather than its child, so the two presses stay apart. Both
 * the bookmark's state and its change belong to the caller.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { getVerificationBadge } from '@/core/accounts/verification';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { BookmarkButton } from '../BookmarkButton';
import { PersonPicture } from '../PersonPicture';
import { StarRating } from './StarRating';

interface Props {
  user: PublicUser;
  onPress: (user: PublicUser) => void;
  bookmarked?: boolean;
  /**
   * Without it the row has no bookmark button, and bookmarked has no effect.
   */
  onBookmark?: (user: PublicUser) => void;
}

/** A coach, an agent or another member of staff in a list. */
export function CoachListCard({ user, onPress, bookmarked = false, onBookmark }: Props) {
  const colors = useThemeColors();
  const { surface, border, success, successBg } = colors;
  // An empty job title falls back to "Agent" for the agent role and to "Coach" for any other role.
  // A rating of 0 is still shown, because only undefined hides the stars.
  const { display_name, role, city, is_verified, profile } = user;
  // Both must hold: the flag alone isn't enough when the badge has another colour than green.
  const isVerified = is_verified && getVerificationBadge(user).color === 'green';
  // Falsy parts are filtered out before joining. 5 years and Lyon give "5 ans exp. · Lyon"; 0 or
  // missing years leave the city alone, and a missing city becomes "France".
  const place = [profile.years_experience && `${profile.years_experience} ans exp.`, city || 'France'];
  return (
    <View style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
      <PressableSpring accessibilityRole="button" onPress={() => onPress(user)} style={styles.person}>
        <PersonPicture user={user} round />
        <View style={styles.texts}>
          <View style={styles.line}>
            <KorvelText variant="section" numberOfLines={2} style={styles.name}>
              {display_name}
            </KorvelText>
            {isVerified && (
              <KorvelText
                variant="caption"
                style={[styles.chip, { color: accentInk(success, colors), backgroundColor: successBg }]}
              >
                Vérifié
              </KorvelText>
            )}
          </View>
          <KorvelText variant="caption" accent numberOfLines={1}>
            {profile.job_title || (role === 'agent' ? 'Agent' : 'Coach')}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1}>
            {place.filter(Boolean).join(' · ')}
          </KorvelText>
          {profile.rating !== undefined && <StarRating rating={profile.rating} size="sm" />}
        </View>
      </PressableSpring>
      {onBookmark && <BookmarkButton name={display_name} bookmarked={bookmarked} onPress={() => onBookmark(user)} />}
    </View>
  );
}

/**
 * The name may shrink while the chip keeps its size, so a long name wraps to its two lines instead
 * of pushing the chip out. In the same way the person takes the width that the bookmark button
 * leaves.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderWidth: 1, borderRadius: radius.lg },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
  chip: { paddingHorizontal: spacing.sm, overflow: 'hidden', borderRadius: radius.pill },
});
