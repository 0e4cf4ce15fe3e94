import { StyleSheet } from 'react-native';
import { flatten, readableOn } from '@/design/colour';
import { KorvelText, type KorvelTextProps } from '@/design/KorvelText';
import { KORVEL_MASTER, spacing } from '@/design/tokens';
import { useMatchSkinTokens } from './matchSkin';

interface Props extends KorvelTextProps {
  /** Overrides the skin's text colour. */
  tone?: string;
}

/**
 * Text in the skin's colours. An accent or a tone is adjusted for contrast, because clubs and
 * players choose theirs freely.
 */
export function MatchText({ tone, accent, muted, style, ...text }: Props) {
  const skin = useMatchSkinTokens();
  const ground = flatten(skin.surface, KORVEL_MASTER.black);
  const own = tone ?? (accent ? skin.accent : undefined);
  const color = own ? readableOn(flatten(own, ground), ground) : skin[muted ? 'muted' : 'foreground'];
  return <KorvelText {...text} style={[{ color }, style]} />;
}

/** Above a list of cards. */
export const MatchHeading = (text: Pick<Props, 'tone' | 'muted' | 'children'>) => (
  <MatchText {...text} variant="caption" accessibilityRole="header" style={styles.heading} />
);

const styles = StyleSheet.create({ heading: { marginTop: spacing.sm, fontSize: 14, fontWeight: '800' } });
