/*
 * Renders one player as a card with picture, name, key facts, level pill and, if given, a scouting
 * score. PlayerRowCard handles the frame and the presses, and passes the scouting fields untouched
 * to PlayerTexts, which lays out the content. The optional callbacks decide the shape: they choose
 * between a pressable and a plain row, and between a bookmark button and a chevron.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { BookmarkButton } from '../BookmarkButton';
import { PersonPicture } from '../PersonPicture';
import { PlayerLevelBadgePill } from './PlayerLevelBadgePill';

interface Props {
  user: PublicUser;
  /** Without it, the row can't be pressed. */
  onPress?: (user: PublicUser) => void;
  /**
   * Has no effect without `onBookmark`, since the button that shows it is then left out.
   */
  bookmarked?: boolean;
  /** Without it, a row that can be pressed has a chevron in its place. */
  onBookmark?: () => void;
  /** In percent. */
  scoutingScore?: number;
  /**
   * Shown only together with a score, after it: "Opportunité 72% · label". With a score and no
   * label, the separator is dropped.
   */
  scoutingLabel?: string;
  /**
   * Gives the card an accent border and adds the "Mon profil" mark beside the name.
   */
  isOwnProfile?: boolean;
}

function metaOf({ city, profile: { position, age, level } }: PublicUser): string {
  // Missing facts are filtered out before joining, so no stray separators remain. A position
  // "Gardien", age 19, no city and level "N3" give "Gardien · 19 ans · N3".
  const facts = [position, age && `${age} ans`, city, level].filter(Boolean);
  // With no facts at all the join gives an empty string, and the fallback text keeps the line from
  // being blank.
  return facts.join(' · ') || 'Profil Korvel';
}

/** A player in a list. */
export function PlayerRowCard({ user, onPress, bookmarked = false, onBookmark, isOwnProfile, ...scouting }: Props) {
  const { surface, border, textMuted } = useThemeColors();
  const accent = useAccent();
  // Built once because both branches below need the same content. The bookmark button stays
  // outside the pressable, as its sibling, so the two have separate press areas.
  const texts = <PlayerTexts user={user} isOwnProfile={isOwnProfile} {...scouting} />;
  return (
    <View
      style={[
        styles.card,
        { backgroundColor: surface, borderColor: border },
        isOwnProfile && { borderColor: accent, borderWidth: 1.5 },
      ]}
    >
      {onPress ? (
        <PressableSpring accessibilityRole="button" onPress={() => onPress(user)} style={styles.person}>
          {texts}
          {!onBookmark && <Icon name="chevron-forward" size={18} color={textMuted} />}
        </PressableSpring>
      ) : (
        <View style={styles.person}>{texts}</View>
      )}
      {onBookmark && <BookmarkButton name={user.display_name} bookmarked={bookmarked} onPress={onBookmark} />}
    </View>
  );
}

/**
 * Takes `Props` without `onPress`, since presses are handled by the surrounding card. A score of 0
 * is still shown, because the check is against undefined.
 */
function PlayerTexts({ user, isOwnProfile, scoutingScore, scoutingLabel }: Omit<Props, 'onPress'>) {
  return (
    <>
      <PersonPicture user={user} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <KorvelText variant="section" numberOfLines={2} style={styles.name}>
            {user.display_name}
          </KorvelText>
          {isOwnProfile && (
            <KorvelText variant="caption" accent>
              Mon profil
            </KorvelText>
          )}
        </View>
        <KorvelText variant="caption" numberOfLines={2}>
          {metaOf(user)}
        </KorvelText>
        <PlayerLevelBadgePill user={user} compact />
        {scoutingScore !== undefined && (
          <KorvelText variant="caption" accent>
            {[`Opportunité ${scoutingScore}%`, scoutingLabel].filter(Boolean).join(' · ')}
          </KorvelText>
        )}
      </View>
    </>
  );
}

/**
 * `person` takes the width the bookmark button leaves, and `name` may shrink so that a long name
 * wraps instead of pushing "Mon profil" out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden', borderWidth: 1, borderRadius: radius.lg },
  person: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  name: { flexShrink: 1 },
});
