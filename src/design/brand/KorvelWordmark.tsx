import { StyleSheet, Text, type TextProps, View } from 'react-native';
import { withFallback } from '../KorvelText';
import { type BrandVariant, fontFamily, KORVEL_MASTER, KORVEL_TAGLINE, poleAccent } from '../tokens';

/** The word's width per point of font size, letter spacing included. */
const WORD_WIDTH = 5.92;

/**
 * The average character width of the small texts per point of font size, without letter spacing.
 */
const SIGN_WIDTH = 0.64;

const SEPARATOR = ' · ';

/** The word alone fills the width, so it shrinks when a label shares its line. */
function wordSize(width: number, inlineLabel?: string): number {
  if (!inlineLabel) return Math.max(12, 0.18 * width);
  const signs = (SEPARATOR + inlineLabel).length;
  const withGrowingLabel = width / (WORD_WIDTH + signs * (0.42 * SIGN_WIDTH + 0.22));
  const withLeastLabel = (width - signs * 8 * SIGN_WIDTH) / (WORD_WIDTH + signs * 0.22);
  return Math.max(12, Math.min(withGrowingLabel, withLeastLabel));
}

const Lettering = (props: TextProps) => <Text allowFontScaling={false} numberOfLines={1} {...props} />;

interface Props {
  width?: number;
  variant?: BrandVariant;
  onDark?: boolean;
  poleLabel?: string;
  showTagline?: boolean;
  align?: 'center' | 'left';
  poleLabelInline?: boolean;
}

export function KorvelWordmark({
  width = 160,
  variant = 'master',
  onDark = true,
  poleLabel,
  showTagline = false,
  align = 'center',
  poleLabelInline = false,
}: Props) {
  const inlineLabel = poleLabelInline ? poleLabel : undefined;
  const size = wordSize(width, inlineLabel);
  const centred = align === 'center';
  const accent = poleAccent(variant);
  const masterInk = onDark ? KORVEL_MASTER.white : KORVEL_MASTER.black;

  // Letter spacing also follows the last letter; the same space before the first keeps the line
  // centred.
  const lettering = (fontSize: number, letterSpacing: number, color: string) => ({
    fontSize,
    letterSpacing,
    color,
    textAlign: align,
    paddingLeft: centred && !inlineLabel ? letterSpacing : 0,
  });
  const word = [styles.word, lettering(size, 0.28 * size, variant === 'master' ? masterInk : accent)];
  const labelInk = onDark ? 'rgba(255,255,255,0.72)' : KORVEL_MASTER.grayMuted;
  const label = [styles.small, lettering(Math.max(8, 0.42 * size), 0.22 * size, labelInk)];
  const tagline = lettering(Math.max(7, 0.34 * size), 0.12 * size, accent);

  // At these sizes the name and the tagline need more than the width. They overflow it rather than
  // being truncated.
  const uncut = { minWidth: 7 * size };
  const taglineSigns = KORVEL_TAGLINE.length * (inlineLabel ? 1 : 0.68);
  const taglineRoom = { minWidth: taglineSigns * (SIGN_WIDTH * tagline.fontSize + tagline.letterSpacing) };

  return (
    <View style={[styles.column, { width, alignItems: centred ? 'center' : 'flex-start' }]}>
      {inlineLabel ? (
        <Lettering style={[word, { maxWidth: width }]}>
          KORVEL
          <Text style={label}>{SEPARATOR + inlineLabel}</Text>
        </Lettering>
      ) : (
        <>
          <Lettering style={[word, uncut]}>KORVEL</Lettering>
          {poleLabel ? <Lettering style={[label, uncut, styles.below]}>{poleLabel}</Lettering> : null}
        </>
      )}
      {showTagline ? (
        <Lettering
          numberOfLines={inlineLabel ? 1 : 2}
          style={[styles.small, tagline, taglineRoom, { marginTop: poleLabel ? 4 : 6 }]}
        >
          {KORVEL_TAGLINE}
        </Lettering>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { pointerEvents: 'none' },
  word: { fontFamily: withFallback(fontFamily.brand) },
  small: { fontFamily: withFallback(fontFamily.semibold), textTransform: 'uppercase' },
  below: { marginTop: 4 },
});
