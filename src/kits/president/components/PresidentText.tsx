/*
 * Sets shared text in the pole's type scale and colours.
 */
import type { TextProps } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { PRESIDENT_TOKENS, presidentType } from '../look/presidentTokens';

interface Props extends TextProps {
  variant?: keyof typeof presidentType;
  muted?: boolean;
  champagne?: boolean;
}

export function PresidentText({ variant = 'body', muted, champagne, style, ...text }: Props) {
  // Champagne wins over muted when both are set. The caller's style comes last and can still
  // replace the colour.
  const color = PRESIDENT_TOKENS[(champagne && 'champagne') || (muted && 'muted') || 'foreground'];
  return <KorvelText {...text} style={[presidentType[variant], { color }, style]} />;
}
