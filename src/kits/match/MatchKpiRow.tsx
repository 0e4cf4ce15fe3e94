/*
 * Shows a few figures side by side in equal columns, each with its label, and packs them tighter
 * when the window is low.
 */
import { StyleSheet, View } from 'react-native';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { MatchText } from './MatchText';
import { useMatchSkinTokens } from './matchSkin';

export interface MatchKpi {
  /** Unique within a row. */
  label: string;
  value: string | number;
  /**
   * Handed to the figure's text; the label stays muted.
   */
  tone?: string;
}

/**
 * In a low window, two figures have their labels beside them, while three keep them underneath
 * with less padding. Otherwise `shape` is false, which a style array ignores. A line follows each
 * figure but the last. An empty list still draws the frame.
 */
export function MatchKpiRow({ items }: { items: readonly MatchKpi[] }) {
  const { border, surface, cardRadius } = useMatchSkinTokens();
  const isLow = useIsLowWindow();
  // Three or more figures leave no room for a label beside each.
  const shape = isLow && (items.length > 2 ? styles.lowItem : styles.inlineItem);
  return (
    <View style={[styles.row, { borderColor: border, backgroundColor: surface, borderRadius: cardRadius }]}>
      {items.map(({ label, value, tone }, index) => (
        <View
          key={label}
          style={[styles.item, shape, index < items.length - 1 && styles.divided, { borderColor: border }]}
        >
          <MatchText variant="title" accent tone={tone}>
            {value}
          </MatchText>
          <MatchText variant="caption" muted numberOfLines={1} style={styles.label}>
            {label}
          </MatchText>
        </View>
      ))}
    </View>
  );
}

/**
 * The low variants come after `item` in the style array, so their smaller padding wins.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden', borderWidth: StyleSheet.hairlineWidth },
  item: { flex: 1, alignItems: 'center', paddingVertical: spacing.md },
  lowItem: { paddingVertical: spacing.xs },
  inlineItem: { flexDirection: 'row', justifyContent: 'center', gap: spacing.sm, paddingVertical: spacing.xs },
  divided: { borderRightWidth: StyleSheet.hairlineWidth },
  label: { fontSize: 9, fontWeight: '700', letterSpacing: 1, textTransform: 'uppercase' },
});
