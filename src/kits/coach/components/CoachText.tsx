/*
 * Draws the shared text in one of the coach's inks.
 */
import { KorvelText, type KorvelTextProps } from '@/design/KorvelText';
import { useCoachTokens } from '../look/useCoachTheme';

/**
 * When several flags are set, `inverse` wins over `accent`, and `accent` over `muted`. A colour in
 * `style` beats them all.
 */
export function CoachText({ inverse, accent, muted, style, ...text }: KorvelTextProps) {
  const tokens = useCoachTokens();
  const color = tokens[(inverse && 'onAccent') || (accent && 'accentInk') || (muted && 'muted') || 'foreground'];
  return <KorvelText {...text} style={[{ color }, style]} />;
}
