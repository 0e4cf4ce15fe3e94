/*
 * Shows labelled figures in a row, in one of two looks chosen by the theme. In the coach's look
 * the tones are turned into colours here and `CoachKpiRow` draws the row; otherwise each item
 * becomes a `SmartMetricChip`, which finds its own colour.
 */
import { StyleSheet, View } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { CoachKpiRow } from '@/kits/coach/components/CoachKpiRow';
import { SmartText } from './SmartText';
import { SMART_PITCH, useSmartTacticsTheme } from './smartTacticsTheme';

export type SmartMetricTone = 'neutral' | 'good' | 'warn' | 'warm';

export interface SmartKpiItem {
  /** Unique within its row. */
  label: string;
  value: string | number;
  tone?: SmartMetricTone;
}

/**
 * Only the tones whose colour is the same in both looks. The other two are settled where they are
 * used.
 */
const TONES = { good: SMART_PITCH.ready, warn: SMART_PITCH.risk } as const;

export function SmartTacticsKpiRow({ items }: { items: readonly SmartKpiItem[] }) {
  const { coach, accent } = useSmartTacticsTheme();
  // Neutral gives undefined and so passes no colour on. Once neutral and warm are dealt with, only
  // the two keys of `TONES` remain.
  const toneOf = (tone: SmartMetricTone = 'neutral') => {
    if (tone === 'neutral') return undefined;
    return tone === 'warm' ? accent : TONES[tone];
  };
  // The colour comes after the spread, so it replaces the item's tone name.
  if (coach) return <CoachKpiRow items={items.map(item => ({ ...item, tone: toneOf(item.tone) }))} />;
  return (
    <View style={styles.row}>
      {items.map(item => (
        <SmartMetricChip key={item.label} {...item} />
      ))}
    </View>
  );
}

export function SmartMetricChip({ label, value, tone = 'neutral' }: SmartKpiItem) {
  const { border, surface, muted, ink } = useSmartTacticsTheme();
  // Warm is a fixed colour here, while the coach's row uses the theme's accent for it.
  const colour = { ...TONES, warm: SMART_PITCH.warm, neutral: muted }[tone];
  // `accessible` makes the label and its value one stop for a screen reader.
  return (
    <View accessible style={[styles.cell, { borderColor: border, backgroundColor: surface }]}>
      <SmartText variant="caption" muted numberOfLines={1} style={styles.label}>
        {label}
      </SmartText>
      <SmartText variant="section" style={[styles.value, { color: ink(colour) }]}>
        {value}
      </SmartText>
    </View>
  );
}

/**
 * With a basis of 30%, three cells share a line if the gaps fit in the remaining 10%. A fourth
 * wraps and grows to fill its own line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: {
    flexGrow: 1,
    flexBasis: '30%',
    minWidth: 0,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  label: { fontSize: 11, fontWeight: '700', textTransform: 'uppercase' },
  value: { fontSize: 18 },
});
