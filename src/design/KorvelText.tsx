import { useMemo } from 'react';
import { Platform, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { type AppColors, fontFamily, typography } from './tokens';
import { useAccentInk } from './useAccent';
import { useThemeColors } from './useThemedScreen';

const { sizes } = typography;

export const textVariants = {
  hero: { fontFamily: fontFamily.extrabold, fontSize: sizes.hero, letterSpacing: -0.6, lineHeight: 34 },
  title: { fontFamily: fontFamily.extrabold, fontSize: sizes.title, letterSpacing: -0.35, lineHeight: 28 },
  section: { fontFamily: fontFamily.bold, fontSize: sizes.section, letterSpacing: -0.2, lineHeight: 22 },
  eyebrow: { fontFamily: fontFamily.bold, fontSize: 10, letterSpacing: 1.4, textTransform: 'uppercase' },
  body: { fontFamily: fontFamily.regular, fontSize: sizes.body, lineHeight: 23 },
  caption: { fontFamily: fontFamily.semibold, fontSize: sizes.caption, lineHeight: 18 },
  brand: { fontFamily: fontFamily.brand, fontSize: 18, letterSpacing: 2.4 },
} satisfies Record<string, TextStyle>;

export type TextVariant = keyof typeof textVariants;

const INKS: Record<TextVariant, keyof AppColors> = {
  hero: 'text',
  title: 'text',
  section: 'text',
  eyebrow: 'textMuted',
  body: 'textSecondary',
  caption: 'textMuted',
  brand: 'text',
};

function numericWeight(weight: TextStyle['fontWeight']): number | undefined {
  if (weight === 'normal') return 400;
  if (weight === 'bold') return 700;
  const value = Number(weight ?? Number.NaN);
  return Number.isFinite(value) ? value : undefined;
}

/**
 * A weight only selects the font face: also passed to the platform, it would thicken a face that is
 * already bold.
 */
function resolveLoadedFont(variant: TextVariant, weight: number | undefined): string {
  if (variant === 'brand') return (weight ?? 0) >= 800 ? fontFamily.displayBold : fontFamily.display;
  if (weight === undefined) return textVariants[variant].fontFamily;
  if (weight >= 900) return fontFamily.black;
  if (weight >= 800) return fontFamily.extrabold;
  if (weight >= 700) return fontFamily.bold;
  return weight >= 600 ? fontFamily.semibold : fontFamily.regular;
}

/** Without a fallback family, a browser uses a serif font when the face fails to load. */
export const withFallback = (face: string) => (Platform.OS === 'web' ? `${face}, System` : face);

export interface KorvelTextProps extends TextProps {
  variant?: TextVariant;
  /** In the player's own accent or the line's, lightened where that is too dark to read. */
  accent?: boolean;
  /** For text on a fill of the brand's colour. */
  inverse?: boolean;
  muted?: boolean;
  /** Leaves the glyphs to the platform's own font. */
  emoji?: boolean;
}

export function KorvelText({ variant = 'body', accent, inverse, muted, emoji, style, ...rest }: KorvelTextProps) {
  const colors = useThemeColors();
  const accentInk = useAccentInk();
  const ink = accent ? accentInk : colors[(inverse && 'brandInverse') || (muted && 'textMuted') || INKS[variant]];
  const composed = useMemo(() => {
    const asked = StyleSheet.flatten<TextStyle>([textVariants[variant], style]);
    const { fontFamily: _family, transform: _transform, fontWeight, color, ...kept } = asked;
    const face = emoji ? {} : { fontFamily: withFallback(resolveLoadedFont(variant, numericWeight(fontWeight))) };
    return { ...kept, ...face, color: color ?? ink };
  }, [variant, style, emoji, ink]);
  // Korean wraps between words; the strategy leaves other scripts alone.
  return <Text allowFontScaling lineBreakStrategyIOS="hangul-word" {...rest} style={composed} />;
}
