/*
 * Puts the symbol and the wordmark together in one of four layouts. Variant and background are
 * turned into one set of props for each of the two parts, and the layout then decides which parts
 * appear and what share of the width each takes.
 */
import { StyleSheet, View } from 'react-native';
import { type BrandVariant, KORVEL_POLE_LABELS } from '../tokens';
import { KorvelSymbol } from './KorvelSymbol';
import { KorvelWordmark } from './KorvelWordmark';

export type LogoLayout = 'stacked' | 'horizontal' | 'symbol' | 'wordmark';

interface Props {
  width?: number;
  variant?: BrandVariant;
  onDark?: boolean;
  layout?: LogoLayout;
  /** The master look has no label to show. */
  showPoleLabel?: boolean;
  showTagline?: boolean;
  opacity?: number;
}

/** The symbol and the wordmark of one look. */
export function KorvelLogo({
  width = 180,
  variant = 'master',
  onDark = true,
  layout = 'stacked',
  showPoleLabel = true,
  showTagline = false,
  opacity = 1,
}: Props) {
  const symbol = { variant, tone: onDark ? 'white' : 'black' } as const;
  // A hidden or empty label becomes undefined, so the wordmark leaves out its line.
  const poleLabel = (showPoleLabel && KORVEL_POLE_LABELS[variant]) || undefined;
  const wordmark = { variant, onDark, poleLabel, showTagline };

  if (layout === 'symbol') return <KorvelSymbol {...symbol} size={width} opacity={opacity} />;
  // At a width of 300 the symbol takes 102 and the wordmark 180, which leaves room for the gap of
  // 10.
  if (layout === 'horizontal') {
    return (
      <View style={[styles.logo, styles.row, { width, opacity }]}>
        <KorvelSymbol {...symbol} size={0.34 * width} />
        <KorvelWordmark {...wordmark} width={0.6 * width} align="left" poleLabelInline />
      </View>
    );
  }
  // Stacked and wordmark share this branch; the latter drops the symbol.
  return (
    <View style={[styles.logo, { width, opacity }]}>
      {layout === 'wordmark' ? null : <KorvelSymbol {...symbol} size={0.72 * width} />}
      <KorvelWordmark {...wordmark} width={width} />
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center', gap: 10 },
  row: { flexDirection: 'row' },
});
