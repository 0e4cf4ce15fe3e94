/*
 * Sets text in the club's type and colours. The caller's style comes last, so it wins over both
 * the variant and the theme colour.
 */
import type { TextProps } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { clubType } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

/**
 * `title` and `section` are second names for h1 and h3.
 */
const VARIANTS = { ...clubType, title: clubType.h1, section: clubType.h3 };

interface Props extends TextProps {
  variant?: keyof typeof VARIANTS;
  muted?: boolean;
}

export function ClubText({ variant = 'body', muted, style, ...text }: Props) {
  const color = useClubTokens()[muted ? 'muted' : 'foreground'];
  return <KorvelText {...text} style={[VARIANTS[variant], { color }, style]} />;
}
