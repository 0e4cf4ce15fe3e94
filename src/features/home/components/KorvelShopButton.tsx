/*
 * Draws a pill with a bag icon and the word Shop, which opens the shop through the tab commands.
 * It needs no callback from its parent, so it works wherever those commands are available. The
 * compact form changes only sizes and spacing, not behaviour.
 */
import { StyleSheet, View } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, shadows, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { useTabCommands } from '@/navigation/tabNavigation';

/** Opens the shop's tab. */
export function KorvelShopButton({ compact = false }: { compact?: boolean }) {
  // Called below without arguments, so the press event never reaches it.
  const { openShop } = useTabCommands();
  const { surface, border, accentSoft } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Ouvrir Korvel Shop"
      onPress={() => openShop()}
      style={styles.target}
    >
      <View style={[styles.pill, compact && styles.compact, { backgroundColor: surface, borderColor: border }]}>
        <View style={[styles.well, compact && styles.compactWell, { backgroundColor: accentSoft }]}>
          <Icon name="bag" size={compact ? 14 : 16} color={useAccentInk()} />
        </View>
        <KorvelText variant="caption" style={[styles.label, compact && styles.compactLabel]}>
          Shop
        </KorvelText>
      </View>
    </PressableSpring>
  );
}

/**
 * The compact entries follow the base ones in the style arrays and so override them: the well goes
 * from 32 to 28 and the label from 14 to 12. The minimum height sits on the outer target, so the
 * compact pill keeps the full touch height.
 */
const styles = StyleSheet.create({
  target: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.xs,
    paddingRight: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
    ...boxShadow(shadows.soft),
  },
  compact: { gap: spacing.xs, paddingRight: spacing.sm },
  well: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderRadius: radius.pill },
  compactWell: { width: 28, height: 28 },
  label: { fontSize: 14, fontWeight: '800' },
  compactLabel: { fontSize: 12 },
});
