/*
 * Draws key figures side by side in equal cells, the value above its label, on one rounded
 * surface.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn } from '@/design/colour';
import { radius, spacing } from '@/design/tokens';
import { useCoachTokens } from '../look/useCoachTheme';
import { CoachText } from './CoachText';

export interface CoachKpiItem {
  /** Unique within a row. */
  label: string;
  /**
   * Drawn as it comes, so the caller does the rounding and adds the unit.
   */
  value: string | number;
  /** The value's colour, adjusted for contrast. */
  tone?: string;
}

/**
 * Cells after the first carry a left border, which puts lines between cells and none at the edges:
 * three items get two lines. `accessible` joins a cell into one element, so a screen reader reads
 * the value together with its label. The default tone passes through `readableOn` as well.
 */
export function CoachKpiRow({ items, upperCase }: { items: readonly CoachKpiItem[]; upperCase?: boolean }) {
  const { surface, border, foreground } = useCoachTokens();
  return (
    <View style={[styles.row, { backgroundColor: surface }]}>
      {items.map(({ label, value, tone = foreground }, place) => (
        <View key={label} accessible style={[styles.cell, place > 0 && [styles.divided, { borderLeftColor: border }]]}>
          <CoachText variant="title" style={[styles.value, { color: readableOn(tone, surface) }]}>
            {value}
          </CoachText>
          <CoachText variant="caption" muted numberOfLines={1} style={[styles.label, upperCase && styles.upperCase]}>
            {label}
          </CoachText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: spacing.md, borderRadius: radius.lg },
  cell: { flex: 1, gap: 2, paddingHorizontal: spacing.xs },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth },
  value: { fontWeight: '800', textAlign: 'center' },
  label: { fontSize: 11, fontWeight: '600', textAlign: 'center' },
  upperCase: { textTransform: 'uppercase' },
});
