/*
 * Shows a club's logo through `CrestOr` and supplies the fallback tile for it, built from the
 * club's name and colour. The tile is hidden from assistive technology, as its letter says less
 * than the club's name.
 */
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { CrestOr } from '@/design/PictureOr';
import { radius } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

interface Props {
  club: Pick<Club, 'name' | 'logo_url' | 'primary_color'>;
  size?: number;
}

/** A club's crest; without one, the first letter of its name on its own colour. */
export function ClubCrest({ club, size = 44 }: Props) {
  const { brand } = useThemeColors();
  // The letter's ink is computed from this same value, so the two must change together to stay
  // legible.
  const fill = club.primary_color ?? brand;
  // Destructuring a string takes its first code point, so a character outside the basic plane
  // isn't cut in half. ' étoile' gives 'é', shown as 'É'; a blank name gives nothing, and '?'
  // stands in.
  const [letter = '?'] = club.name.trim();
  return (
    <CrestOr
      uri={club.logo_url}
      size={size}
      fallback={
        <View aria-hidden style={[styles.tile, { width: size, height: size, backgroundColor: fill }]}>
          <KorvelText allowFontScaling={false} style={[styles.letter, { color: readableInk(fill) }]}>
            {letter.toUpperCase()}
          </KorvelText>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  tile: { alignItems: 'center', justifyContent: 'center', borderRadius: radius.md },
  letter: { fontSize: 18, fontWeight: '800' },
});
