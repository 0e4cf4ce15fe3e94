/*
 * Shows a strip of equally wide cells, each with a value above its label. The accent and corner
 * radius come from the page's identity, with fixed fallbacks outside a page.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { useJoueurPageIdentity } from './JoueurIdentityProvider';

/**
 * The label is also the React key, so a repeated one would confuse the row's updates.
 */
export interface JoueurKpi {
  /** Unique within the row. */
  label: string;
  value: string | number;
  /** The value's colour; the page's accent by default. */
  tone?: string;
}

/**
 * A rule follows each cell but the last: with three items, indexes 0 and 1 get one and index 2
 * does not. An empty list still draws the bordered strip.
 */
export function JoueurKpiRow({ items }: { items: readonly JoueurKpi[] }) {
  const identity = useJoueurPageIdentity();
  // Used for values without a `tone`; either colour goes through `accentInk` before it is used as
  // text.
  const accent = identity?.accent ?? '#2F7BFF';
  return (
    <View style={[styles.strip, { borderRadius: Math.max(identity?.radius ?? 4, 16) }]}>
      {items.map(({ label, value, tone }, index) => (
        <View key={label} style={[styles.cell, index < items.length - 1 && styles.ruled]}>
          <KorvelText variant="title" numberOfLines={1} style={[styles.value, { color: accentInk(tone ?? accent) }]}>
            {value}
          </KorvelText>
          <KorvelText variant="caption" numberOfLines={1} style={styles.label}>
            {label}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    overflow: 'hidden',
    backgroundColor: 'rgba(12,18,30,0.9)',
    borderWidth: 1,
    borderColor: JOUEUR_SITE.border,
  },
  cell: { flex: 1, alignItems: 'center', paddingVertical: spacing.md, paddingHorizontal: spacing.xs },
  ruled: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: JOUEUR_SITE.border },
  value: { fontSize: 22, fontWeight: '900' },
  label: { fontSize: 10, lineHeight: 14, letterSpacing: 0.6, textTransform: 'uppercase', color: JOUEUR_SITE.muted },
});
