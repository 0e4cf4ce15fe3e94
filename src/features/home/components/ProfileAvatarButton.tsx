/*
 * Draws a round profile button: the photo, or the first letter of the name when PictureOr falls
 * back, with a small badge in the corner. The ring, the badge and the fallback share one colour,
 * which depends on whether the user is a player. During an upload the button is disabled and a
 * spinner replaces the badge's icon.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PictureOr } from '@/design/PictureOr';
import { radius, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useIsPlayer } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * A diameter of exactly 56 still counts as full size. At 52 the badge is 22 wide and the border 2;
 * at the default 96 they are 30 and 3.
 */
const COMPACT_BELOW = 56;

interface Props {
  displayName: string;
  avatarUrl?: string;
  /** A new photo is on its way: presses are ignored. */
  uploading?: boolean;
  onPress: () => void;
  /** For screen readers. */
  label?: string;
  /** The diameter. */
  size?: number;
}

/** A person's photo or initial in a ring, with the badge of a picture. */
export function ProfileAvatarButton(props: Props) {
  const { displayName, avatarUrl, uploading = false, onPress, label = 'Mon profil', size = 96 } = props;
  const { brand, brandInverse } = useThemeColors();
  const accent = useAccent();
  const ring = useIsPlayer() ? accent : brand;
  // brandInverse is the ink for the brand colour only. Any other ring gets an ink worked out from
  // the ring itself.
  const ink = ring === brand ? brandInverse : readableInk(ring);
  const isCompact = size < COMPACT_BELOW;
  const badgeSize = isCompact ? 22 : 30;
  // Shared by the photo and its fallback, so the outline stays the same whichever is shown. The
  // initial scales too: at 96 its line height is 48, half the diameter.
  const round = { width: size, height: size, borderRadius: size / 2, borderWidth: isCompact ? 2 : 3 };
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={uploading}
      disabled={uploading}
      onPress={() => onPress()}
      style={styles.target}
    >
      <PictureOr
        uri={avatarUrl}
        style={[round, { borderColor: ring }]}
        fallback={
          <View style={[styles.centred, round, { backgroundColor: ring, borderColor: ring }]}>
            <KorvelText style={{ fontSize: 0.38 * size, lineHeight: 0.5 * size, fontWeight: '800', color: ink }}>
              {displayName.trim().charAt(0).toUpperCase() || '?'}
            </KorvelText>
          </View>
        }
      />
      <View
        style={[
          styles.centred,
          styles.badge,
          { width: badgeSize, height: badgeSize, backgroundColor: ring, borderColor: ink },
        ]}
      >
        {uploading ? (
          <ActivityIndicator aria-hidden size="small" color={ink} />
        ) : (
          <Icon name="image" size={isCompact ? 11 : 14} color={ink} />
        )}
      </View>
    </PressableSpring>
  );
}

/**
 * The target doesn't stretch across its parent, because the badge is placed from the target's
 * corner and would drift away from the picture.
 */
const styles = StyleSheet.create({
  target: { minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET, alignSelf: 'flex-start' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  badge: { position: 'absolute', right: 0, bottom: 0, borderWidth: 1, borderRadius: radius.pill },
});
