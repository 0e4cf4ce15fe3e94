import { Platform, Text, type TextProps, type TextStyle } from 'react-native';
import { withFallback } from '@/design/KorvelText';
import { reelsTheme } from './reelsTheme';

interface Props extends TextProps {
  type: keyof typeof reelsTheme.type;
}

/** Text in one of the reels' own faces. */
export function ReelText({ type, style, ...rest }: Props) {
  const { fontFamily, ...look } = reelsTheme.type[type];
  const own = { ...look, color: reelsTheme.color.text, fontFamily: withFallback(fontFamily) };
  return <Text {...rest} style={[own, style]} />;
}

/** Keeps a text readable over any picture. Browsers have one property for it, and phones three. */
export const textShadow = (blur: number, alpha: number): TextStyle => {
  const textShadowColor = `rgba(0,0,0,${alpha})`;
  if (Platform.OS !== 'web')
    return { textShadowColor, textShadowOffset: { width: 0, height: 1 }, textShadowRadius: blur };
  const forBrowsers: object = { textShadow: `0px 1px ${blur}px ${textShadowColor}` };
  return forBrowsers;
};
