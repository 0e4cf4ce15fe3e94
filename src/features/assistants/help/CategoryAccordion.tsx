/*
 * Draws one category of help questions as a box with a header, and the questions below it while it
 * is open. It keeps no state: the parent passes `open`, changes it when onToggle is called, and
 * gets the tapped entry through onSelect. The number in the header is the length of the entries
 * passed in, so a list that was filtered beforehand shows its filtered count.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import type { PoleHelpEntry, PoleHelpGroup } from './helpQuestions';

interface Props {
  group: PoleHelpGroup;
  /**
   * Held by the parent, so several categories can be open at once. While this is false the
   * questions aren't rendered at all, rather than hidden.
   */
  open: boolean;
  onToggle: () => void;
  /**
   * Receives the whole entry, so the caller can show the answer without looking it up again.
   */
  onSelect: (entry: PoleHelpEntry) => void;
}

/** The questions of one category, folded away until somebody opens it. */
export function CategoryAccordion({ group: { label, entries }, open, onToggle, onSelect }: Props) {
  const colors = useThemeColors();
  const ink = accentInk(colors.brand, colors);
  // An open box is outlined in the brand colour at 0.4 opacity, a folded one in the ordinary
  // border colour.
  const edge = open ? withAlpha(colors.brand, 0.4) : colors.border;
  return (
    <View style={[styles.box, { backgroundColor: colors.surface, borderColor: edge }]}>
      <PressableSpring
        accessibilityRole="button"
        aria-expanded={open}
        haptic
        onPress={() => onToggle()}
        style={styles.head}
      >
        <View style={[styles.dot, { backgroundColor: colors.brand }]} />
        <KorvelText variant="caption" style={[styles.fill, styles.label, { color: colors.text }]}>
          {label}
        </KorvelText>
        <View style={[styles.count, { backgroundColor: colors.brandSoft }]}>
          <KorvelText variant="caption" style={{ color: ink }}>
            {entries.length}
          </KorvelText>
        </View>
        <Icon name={open ? 'chevron-up' : 'chevron-down'} size={16} color={colors.textMuted} />
      </PressableSpring>
      {open &&
        entries.map(entry => (
          <PressableSpring
            key={entry.id}
            accessibilityRole="button"
            haptic
            onPress={() => onSelect(entry)}
            style={[styles.question, { borderColor: colors.border }]}
          >
            <KorvelText style={styles.fill}>{entry.question}</KorvelText>
            <Icon name="chevron-forward" size={14} color={colors.textMuted} />
          </PressableSpring>
        ))}
    </View>
  );
}

/**
 * Shared by the header and the questions, so both keep at least the height of a touch target. `as
 * const` keeps 'row' and 'center' as literal types; widened to string, they wouldn't fit the style
 * types.
 */
const row = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing.sm,
  minHeight: TOUCH_TARGET,
  paddingHorizontal: spacing.md,
} as const;

/**
 * The box clips its content, so that pressed rows and their dividing lines stop at its rounded
 * corners.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden', borderWidth: 1, borderRadius: radius.md },
  head: row,
  question: { ...row, paddingVertical: spacing.sm, borderTopWidth: StyleSheet.hairlineWidth },
  fill: { flex: 1 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  label: { fontWeight: '800' },
  count: { alignItems: 'center', minWidth: 24, paddingHorizontal: 6, borderRadius: radius.pill },
});
