/*
 * Shows a picture at a given square size and passes a gradient with an initial as the fallback.
 * Both use the same box, so the layout keeps its size whichever is drawn.
 */
import { StyleSheet } from 'react-native';
import { readableInk } from '@/design/colour';
import { KorvelGradient } from '@/design/KorvelGradient';
import { PictureOr } from '@/design/PictureOr';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubRadius } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';

interface Props {
  name: string;
  url?: string;
  size: number;
}

/** A player's photo, or the first letter of the name on the club's colours. */
export function ClubPersonPhoto({ name, url, size }: Props) {
  const { accent, accentDeep } = useClubTokens();
  // Destructuring a string takes its first whole character, and a blank name gives '?'.
  const [letter = '?'] = name.trim();
  const box = [styles.box, { width: size, height: size }];
  const initial = (
    <KorvelGradient aria-hidden colors={[accentDeep, accent]} style={box}>
      <ClubText
        allowFontScaling={false}
        style={{ fontSize: 0.4 * size, lineHeight: 0.5 * size, fontWeight: '800', color: readableInk(accentDeep) }}
      >
        {letter.toUpperCase()}
      </ClubText>
    </KorvelGradient>
  );
  return <PictureOr uri={url} style={box} fallback={initial} />;
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', borderRadius: clubRadius.md },
});
