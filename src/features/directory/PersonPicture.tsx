/*
 * Draws a person's avatar in a fixed frame, with an initial as the fallback and a dot over the
 * corner for a verified account. The colors come from the theme and the accent, so the picture
 * follows both.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { radius } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  user: Pick<PublicUser, 'display_name' | 'avatar_url' | 'is_verified'>;
  /** Staff are round, players square. */
  round?: boolean;
}

/** A face, or the first letter of the name; a dot marks a verified account. */
export function PersonPicture({ user: { display_name, avatar_url, is_verified }, round }: Props) {
  const { accentSoft, surface } = useThemeColors();
  const accent = useAccent();
  // Destructuring walks the string by code point, so a first character made of two UTF-16 units
  // stays whole. Trimming skips leading spaces, and a blank name gives an empty initial instead of
  // undefined.
  const [initial = ''] = display_name.trim();
  // The dot is a sibling of the frame, not its child: the frame clips its overflow to round the
  // picture, and would cut off the dot, which sticks out by 2.
  return (
    <View>
      <View style={[styles.frame, round && styles.round, { backgroundColor: accentSoft }]}>
        <PictureOr
          uri={avatar_url}
          style={styles.picture}
          fallback={
            <KorvelText variant="section" accent aria-hidden>
              {initial.toUpperCase()}
            </KorvelText>
          }
        />
      </View>
      {is_verified && <View style={[styles.dot, { backgroundColor: accent, borderColor: surface }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 48,
    height: 48,
    overflow: 'hidden',
    borderRadius: radius.md,
  },
  round: { borderRadius: radius.pill },
  picture: { width: '100%', height: '100%' },
  dot: { position: 'absolute', right: -2, bottom: -2, width: 12, height: 12, borderWidth: 2, borderRadius: 6 },
});
