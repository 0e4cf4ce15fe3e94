/*
 * Renders the shared text in an admin type variant, with an ink chosen from the props.
 */
import type { TextProps } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { ADMIN_TOKENS, type AdminTextVariant, adminType } from './adminTokens';

interface Props extends Pick<TextProps, 'style' | 'numberOfLines' | 'children' | 'role' | 'accessibilityRole'> {
  variant?: AdminTextVariant;
  color?: string;
  champagne?: boolean;
  muted?: boolean;
}

export function AdminText({ variant = 'body', color, champagne, muted, style, ...rest }: Props) {
  const { champagne: bright, muted: soft, foreground } = ADMIN_TOKENS;
  // An explicit colour wins, then champagne, then muted; with none of them the foreground is left.
  const ink = color ?? ((champagne && bright) || (muted && soft) || foreground);
  // The caller's style comes last, so it can override the ink as well as the type.
  return <KorvelText {...rest} style={[adminType[variant], { color: ink }, style]} />;
}
