/*
 * Shows a picture at a given size, with a letter in a tinted circle as the fallback. A crest is
 * drawn without the circle, while any other picture fills the circle and is clipped by it.
 */
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { CrestOr, PictureOr } from '@/design/PictureOr';
import { clubRadius } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props {
  label?: string;
  uri?: string;
  size?: number;
  /** The picture is a club's crest, which no circle may cut. */
  isCrest?: boolean;
  style?: StyleProp<ViewStyle>;
  letterStyle?: StyleProp<TextStyle>;
}

/** A picture, or the first letter where there is none or it can't be fetched. Screen readers hear the name beside it. */
export function ClubAvatar({ label = '', uri, size = 40, isCrest = false, style, letterStyle }: Props) {
  const styles = stylesOf(useClubTokens());
  // Destructuring a string takes its first whole character, even one stored as two code units. A
  // blank label has none and gives '?'.
  const [letter = '?'] = label.trim();
  // The caller's style comes last, so it can replace the border and the fill.
  const circle = [styles.circle, { width: size, height: size }, style];
  const initial = (
    <ClubText
      variant="h3"
      allowFontScaling={false}
      style={[styles.letter, { fontSize: 0.38 * size, lineHeight: 0.5 * size }, letterStyle]}
    >
      {letter.toUpperCase()}
    </ClubText>
  );
  // For a crest, `style` and `letterStyle` take effect only in the fallback. A fixed font scale
  // keeps the letter inside the circle: a size of 40 gives a font of 15.2 on a line of 20.
  return isCrest ? (
    <CrestOr
      uri={uri}
      size={size}
      fallback={
        <View aria-hidden style={circle}>
          {initial}
        </View>
      }
    />
  ) : (
    <View aria-hidden style={circle}>
      <PictureOr uri={uri} style={styles.picture} fallback={initial} />
    </View>
  );
}

const stylesOf = clubStyles(tokens => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: tokens.border,
    borderRadius: clubRadius.pill,
    backgroundColor: tokens.accentSoft,
  },
  picture: { width: '100%', height: '100%', backgroundColor: tokens.elevated },
  letter: { color: tokens.accentInk },
}));
