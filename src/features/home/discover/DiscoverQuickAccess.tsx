/*
 * Draws the shortcuts that a line offers to a visitor as a set of tiles. discoverQuickItemsForLine
 * picks them and keeps their order, the texts are translated here, and a press hands the tile's id
 * to the caller, who decides where it leads.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { type DiscoverQuickId, discoverQuickItemsForLine } from './discoverContent';

interface Props {
  productLine: ProductLine;
  onPress: (id: DiscoverQuickId) => void;
}

export function DiscoverQuickAccess({ productLine, onPress }: Props) {
  const { t } = useTranslation();
  const { surface, border } = useThemeColors();
  // A line with no list of its own, such as amateur, gets all four items. A supporter gets three
  // and a sponsor one.
  const items = discoverQuickItemsForLine(productLine);
  const isNarrow = useWindowDimensions().width < 768;
  // At a basis of 40% two tiles fit in a row and a third would need 120%, so on a narrow window
  // amateur's four become two rows of two, and flex then widens each pair to fill its row. A
  // supporter's three stay side by side, as do four from a width of 768 up.
  const isInPairs = isNarrow && items.length > 3;
  return (
    <View style={styles.row}>
      {items.map(({ id, label, sub, icon }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          haptic
          scaleTo={0.96}
          onPress={() => onPress(id)}
          style={[styles.tile, isInPairs && styles.half, { backgroundColor: surface, borderColor: border }]}
        >
          <View style={styles.badge}>
            <Icon name={icon} size={18} color="#F5D04A" />
          </View>
          <KorvelText variant="caption" style={styles.label}>
            {t(label)}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={1} style={styles.sub}>
            {t(sub)}
          </KorvelText>
        </PressableSpring>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    minWidth: 0,
    paddingHorizontal: spacing.xs,
    paddingVertical: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  half: { flexBasis: '40%' },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    marginBottom: spacing.xs,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(245,208,74,0.12)',
  },
  // German and Spanish have long words for this.
  sub: { fontSize: 11 },
  label: { color: '#FFFFFF', fontWeight: '800' },
});
