/*
 * Lays out labelled figures as a wrapping row of chips that appear one after another. Each item
 * becomes a reveal wrapper, which carries the cell's width, around the chip, which carries the
 * colours. The styles depend on the theme, so they are looked up on each render.
 */
import { StyleSheet, View } from 'react-native';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { KorvelText } from './KorvelText';
import { perTheme } from './perTheme';
import { radius, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

/**
 * The label also serves as the React key, so two equal labels in a row would clash.
 */
export interface StatChip {
  /** Unique within a row. */
  label: string;
  /**
   * Shown as it is, so the caller formats numbers and units.
   */
  value: string;
  /**
   * Accents the figure and tints the chip; the label stays muted.
   */
  highlight?: boolean;
}

/** Figures in chips, at most three to a line. */
export function AppStatChips({ items }: { items: readonly StatChip[] }) {
  const styles = stylesFor(useThemeColors());
  return (
    <View style={styles.row}>
      {items.map(({ label, value, highlight }, index) => (
        <StaggerReveal key={label} index={index} delayStep={65} style={styles.cell}>
          <View accessible style={[styles.chip, highlight && styles.highlighted]}>
            <KorvelText variant="section" accent={highlight} style={styles.text}>
              {value}
            </KorvelText>
            <KorvelText variant="caption" muted style={[styles.text, styles.label]}>
              {label}
            </KorvelText>
          </View>
        </StaggerReveal>
      ))}
    </View>
  );
}

/**
 * A basis of 30% fits three cells and wraps a fourth, and the 32% limit stops a lone last chip
 * from filling its line. The minimum of 96 outranks that limit: in a row 280 wide three cells
 * would need 288, so only two fit.
 */
const stylesFor = perTheme(colors =>
  StyleSheet.create({
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
    cell: { flexGrow: 1, flexBasis: '30%', minWidth: 96, maxWidth: '32%' },
    chip: {
      flexGrow: 1,
      justifyContent: 'center',
      minHeight: 56,
      padding: spacing.xs,
      backgroundColor: colors.surfaceMuted,
      borderColor: colors.border,
      borderWidth: StyleSheet.hairlineWidth,
      borderRadius: radius.md,
    },
    highlighted: { backgroundColor: colors.accentSoft, borderColor: colors.accentMuted },
    text: { textAlign: 'center' },
    label: { fontSize: 10, lineHeight: 14, fontWeight: '700', letterSpacing: 0.3, textTransform: 'uppercase' },
  }),
);
