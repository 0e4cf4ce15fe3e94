/*
 * Draws a square frame that `PictureOr` fills with the photo, or with the name's first letter
 * while there is no photo to show.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KorvelText } from './KorvelText';
import { PictureOr } from './PictureOr';

interface Props {
  /**
   * Trimmed before its first letter is taken, so " léa" gives "L"; a blank name gives an empty
   * initial.
   */
  name: string;
  photoUrl?: string;
  size: number;
  /** The initial's. */
  colour: string;
  /**
   * Follows the frame by default: a `size` of 50 gives 21, with a line height of 26.25.
   */
  fontSize?: number;
  /**
   * The frame clips its content, so a border radius given here also rounds the photo.
   */
  style?: StyleProp<ViewStyle>;
}

/** A member's photo, or their initial. */
export const MemberAvatar = ({ name, photoUrl, size, colour, fontSize = 0.42 * size, style }: Props) => (
  <View aria-hidden style={[styles.frame, { width: size, height: size }, style]}>
    <PictureOr
      uri={photoUrl}
      style={styles.photo}
      fallback={
        <KorvelText style={[styles.initial, { color: colour, fontSize, lineHeight: 1.25 * fontSize }]}>
          {name.trim().charAt(0).toUpperCase()}
        </KorvelText>
      }
    />
  </View>
);

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  photo: { width: '100%', height: '100%' },
  initial: { fontWeight: '800' },
});
