/*
 * Lists the priorities of staff as rows in a card, each with a label in a badge and a detail
 * beside it. The items are drawn in the order given, so the most urgent has to come first already.
 */
import { StyleSheet, View } from 'react-native';
import { GlassCard } from '@/design/GlassCard';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import type { StaffPriorityItem } from './staffPriorities';

/**
 * Without onPress the rows look the same and a press leads nowhere.
 */
interface Props {
  items: readonly StaffPriorityItem[];
  onPress?: (item: StaffPriorityItem) => void;
}

/**
 * Rows after the first have a hairline on top, which separates them without a line under the
 * heading: 4 rows have 3 lines.
 */
export function StaffPrioritiesStrip({ items, onPress }: Props) {
  const { accentSoft, border } = useThemeColors();
  // With nothing to deal with, the whole card goes, heading included.
  if (items.length === 0) return null;
  return (
    <GlassCard>
      <View style={styles.card}>
        <KorvelText variant="eyebrow">Priorités staff</KorvelText>
        <KorvelText variant="section" role="heading" aria-level={2}>
          À traiter
        </KorvelText>
        {items.map((item, index) => (
          <PressableSpring
            key={item.id}
            accessibilityRole="button"
            haptic
            onPress={() => onPress?.(item)}
            style={[styles.row, index > 0 && { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: border }]}
          >
            <View style={[styles.badge, { backgroundColor: accentSoft }]}>
              <KorvelText variant="caption" accent style={styles.strong}>
                {item.label}
              </KorvelText>
            </View>
            <KorvelText variant="caption" muted numberOfLines={2} style={styles.detail}>
              {item.detail}
            </KorvelText>
          </PressableSpring>
        ))}
      </View>
    </GlassCard>
  );
}

/**
 * The minimum height keeps a row with a short detail large enough to touch. The minimum width of
 * the badge lines up the details next to short labels; a label that needs more than 72 widens its
 * own badge. The detail takes the rest of the row.
 */
const styles = StyleSheet.create({
  card: { padding: spacing.lg },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingVertical: spacing.sm,
  },
  badge: {
    alignItems: 'center',
    minWidth: 72,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radius.pill,
  },
  strong: { fontWeight: '800' },
  detail: { flex: 1 },
});
