/*
 * Draws the brand as one image for screen readers: the symbol over the wordmark, then the tagline
 * if asked for. The outer view is named "Korvel" and the logo inside is hidden, so the brand is
 * read once and not piece by piece. One row of `SIZES` sets all the measures, and the symbol also
 * follows the window's width.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelWordmark } from '@/design/brand/KorvelWordmark';
import { KorvelText } from '@/design/KorvelText';
import { KORVEL_SYMBOL_ASPECT, spacing } from '@/design/tokens';
import { AUTH_XP, FAINT_INK } from './authLook';

/**
 * `symbol` is a ceiling in points, `symbolShare` a share of the window's width.
 */
const SIZES = {
  compact: { symbol: 60, symbolShare: 0.15, wordmark: 124, frame: { gap: 6, paddingTop: 8, paddingBottom: 10 } },
  regular: { symbol: 84, symbolShare: 0.18, wordmark: 160, frame: { gap: 10, paddingTop: 16, paddingBottom: 20 } },
};
/** The wordmark's line height as a ratio of its width. */
const WORDMARK_LINE = 0.23;

interface Props {
  compact?: boolean;
  /** The tagline. */
  showCopy?: boolean;
}

export function AuthHero({ compact = false, showCopy = true }: Props) {
  const { symbol, symbolShare, wordmark, frame } = SIZES[compact ? 'compact' : 'regular'];
  // Compact in a window 360 wide gives 0.15 × 360 = 54; from 400 on, the ceiling of 60 holds.
  const symbolSize = Math.min(symbol, symbolShare * useWindowDimensions().width);
  // The symbol's height, the gap and the wordmark's line, rounded up so that the fixed height
  // never cuts a fraction off. The compact wordmark counts for 0.23 × 124 = 28.52.
  const height = Math.ceil(symbolSize / KORVEL_SYMBOL_ASPECT + spacing.sm + WORDMARK_LINE * wordmark);
  return (
    <View accessible role="img" aria-label="Korvel" style={[styles.hero, frame]}>
      <View aria-hidden style={[styles.logo, { height }]}>
        <KorvelSymbol size={symbolSize} />
        <KorvelWordmark width={wordmark} />
      </View>
      {showCopy && <KorvelText style={styles.tagline}>{AUTH_XP.taglineDisplay}</KorvelText>}
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { alignItems: 'center' },
  logo: { alignItems: 'center', gap: spacing.sm },
  tagline: {
    color: FAINT_INK,
    fontSize: 11,
    lineHeight: 14,
    fontWeight: '600',
    letterSpacing: 1.2,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
