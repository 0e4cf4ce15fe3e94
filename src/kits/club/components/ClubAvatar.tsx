import { useState } from 'react';
import { Image, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { clubRadius } from '../look/clubDesignSystem';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

interface Props {
  label?: string;
  uri?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
  letterStyle?: StyleProp<TextStyle>;
}

/** A picture, or the first letter where there is none or it can't be fetched. Screen readers hear the name beside it. */
export function ClubAvatar({ label = '', uri, size = 40, style, letterStyle }: Props) {
  const styles = stylesOf(useClubTokens());
  const [brokenUri, setBrokenUri] = useState<string>();
  const [letter = '?'] = label.trim();
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size }, style]}>
      {uri && uri !== brokenUri ? (
        <Image source={{ uri }} onError={() => setBrokenUri(uri)} style={styles.picture} />
      ) : (
        <ClubText
          variant="h3"
          allowFontScaling={false}
          style={[styles.letter, { fontSize: 0.38 * size, lineHeight: 0.5 * size }, letterStyle]}
        >
          {letter.toUpperCase()}
        </ClubText>
      )}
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
