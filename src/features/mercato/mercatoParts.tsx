/** Small pieces that the mercato's pages share. */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';

/** Essai prévu · jeudi 12 mars, 18:00 · Stade Municipal */
export const trialLine = (date: Date, place?: string): string =>
  ['Essai prévu', formatDate(date, 'longWeekdayTime'), place].filter(Boolean).join(' · ');

/**
 * Takes only a string, so numbers must be formatted by the caller, as in `${score}%`. Colours come
 * from the theme at render time, while the fixed style holds only the shape.
 */
export function MetaChip({ children }: { children: string }) {
  const { surfaceMuted, border, text } = useThemeColors();
  return (
    <View style={[styles.chip, { backgroundColor: surfaceMuted, borderColor: border }]}>
      <KorvelText variant="caption" style={{ color: text }}>
        {children}
      </KorvelText>
    </View>
  );
}

/**
 * The keys of the fill table in `StatusPill`. A tone added here without a fill there fails to
 * compile where the table is indexed.
 */
type Tone = 'neutral' | 'accent' | 'success' | 'warning' | 'error';

/** How something stands, in a word. */
export function StatusPill({ label, tone = 'neutral' }: { label: string; tone?: Tone }) {
  const { text, surfaceMuted, accentSoft, successBg, warningBg, errorBg } = useThemeColors();
  // The tone changes only the background; the text keeps the theme's colour, so the label has to
  // carry the meaning by itself.
  const fills = { neutral: surfaceMuted, accent: accentSoft, success: successBg, warning: warningBg, error: errorBg };
  return (
    <View style={[styles.pill, { backgroundColor: fills[tone] }]}>
      <KorvelText variant="caption" style={{ color: text }}>
        {label}
      </KorvelText>
    </View>
  );
}

/**
 * The chip is capped at its parent's width, so a long label can't push it past the edge. The pill
 * has no border and less height.
 */
const styles = StyleSheet.create({
  chip: {
    maxWidth: '100%',
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.xs,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  pill: { paddingHorizontal: spacing.md, paddingVertical: 2, borderRadius: radius.pill },
});
