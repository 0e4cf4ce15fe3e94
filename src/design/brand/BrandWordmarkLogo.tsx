/** No screen uses this yet. */
import { StyleSheet, Text, View } from 'react-native';
import type { ProductLineBrand } from '@/core/lines/brands';
import { withFallback } from '../KorvelText';
import { type BrandVariant, fontFamily, KORVEL_MASTER } from '../tokens';
import { KorvelSymbol } from './KorvelSymbol';
import { isDarkBackground, type LogoBackground, variantFromBrand, WATERMARK_OPACITY } from './logoLooks';

/**
 * On a dark or photo background the first line is white whatever brand says, while accent colours
 * the second line on every background. The tagline has one colour for each case.
 */
export interface WordmarkColors {
  /** The first line, on a light background. */
  brand: string;
  /** The second line. */
  accent: string;
  taglineLight: string;
  taglineDark: string;
}

export interface BrandWordmarkLogoProps {
  brand: ProductLineBrand;
  /**
   * When left out, it is found from the words of the brand's second line.
   */
  variant?: BrandVariant;
  colors: WordmarkColors;
  width?: number;
  background?: LogoBackground;
  opacity?: number;
  watermark?: boolean;
  centered?: boolean;
}

/** The symbol above the two lines and the tagline of a line's brand. */
export function BrandWordmarkLogo({
  brand,
  variant = variantFromBrand(brand),
  colors,
  width = 200,
  background = 'light',
  opacity = 1,
  watermark = false,
  centered = false,
}: BrandWordmarkLogoProps) {
  // A photo counts as dark here, so it gets the white symbol and the dark tagline colour.
  const dark = isDarkBackground(background);
  const symbol = { variant, tone: dark ? 'white' : 'black' } as const;
  // A watermark is the symbol alone, at the full width instead of 0.72 of it. The caller's opacity
  // multiplies the watermark's: 0.5 gives 0.5 * 0.14 = 0.07.
  if (watermark) return <KorvelSymbol {...symbol} size={width} opacity={opacity * WATERMARK_OPACITY} />;

  const textAlign = centered ? 'center' : 'left';
  // Font sizes are shares of the width, so the lettering grows with the logo: at a width of 200
  // the three lines are 20, 23 and 15.2.
  const line = (share: number, color: string) => ({ fontSize: share * width, color, textAlign }) as const;
  return (
    <View style={{ width, opacity, gap: 0.024 * width, alignItems: centered ? 'center' : 'flex-start' }}>
      <KorvelSymbol {...symbol} size={0.72 * width} />
      <View style={styles.texts}>
        <Text style={[styles.name, line(0.1, dark ? KORVEL_MASTER.white : colors.brand)]}>KORVEL</Text>
        <Text style={[styles.space, line(0.115, colors.accent)]}>{brand.logoLine2Lead + brand.logoLine2Accent}</Text>
        <Text style={[styles.tagline, line(0.076, dark ? colors.taglineDark : colors.taglineLight)]}>
          {brand.tagline}
        </Text>
      </View>
    </View>
  );
}

/**
 * Letter spacing and margins are fixed points and do not follow the width.
 */
const styles = StyleSheet.create({
  texts: { alignSelf: 'stretch', gap: 1 },
  name: { fontFamily: withFallback(fontFamily.brand), letterSpacing: 2.4 },
  space: { marginTop: -2, fontFamily: withFallback(fontFamily.brandSemi), letterSpacing: -0.5 },
  tagline: { marginTop: 6, fontWeight: '700', letterSpacing: 1.8, textTransform: 'uppercase' },
});
