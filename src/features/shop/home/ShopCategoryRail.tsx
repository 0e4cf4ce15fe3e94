/*
 * Draws a strip of chips from which one category is chosen, starting with a choice for everything.
 * It holds no selection itself: the active id comes in, a press reports the new one through
 * onSelect, and the chips change once the caller passes it back.
 */
import { StyleSheet } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { Chip, ChipStrip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import type { ShopCategoryId, ShopProduct } from '../catalog/products';
import { getShopCategories } from '../catalog/shopCopy';

export type ShopCategoryFilter = 'all' | ShopCategoryId;

interface Props {
  productLine: ProductLine;
  /**
   * Used just to find out which categories have products, so it should be the whole catalog. A
   * list already narrowed to one category would make the other chips disappear.
   */
  catalog: readonly ShopProduct[];
  active: ShopCategoryFilter;
  onSelect: (category: ShopCategoryFilter) => void;
}

interface Choice {
  id: ShopCategoryFilter;
  label: string;
  icon: IconName;
}

/** The categories that have articles. */
export function ShopCategoryRail({ productLine, catalog, active, onSelect }: Props) {
  const accent = useAccent();
  const { border, surface, text } = useThemeColors();
  // Keeps the order of getShopCategories and drops a category without products. With three
  // categories and products in two of them, the strip shows three chips: "Tout" and those two.
  const filled = getShopCategories(productLine).filter(({ id }) => catalog.some(({ category }) => category === id));
  const choices: Choice[] = [{ id: 'all', label: 'Tout', icon: 'bag' }, ...filled];
  return (
    <ChipStrip role="radiogroup" aria-label="Catégories">
      {choices.map(({ id, label, icon }) => {
        const isActive = id === active;
        // Icon and label share this colour, chosen to be readable on the accent when the chip is
        // filled.
        const ink = isActive ? readableInk(accent) : text;
        return (
          <Chip
            key={id}
            role="radio"
            selected={isActive}
            onPress={() => onSelect(id)}
            pillStyle={[
              styles.pill,
              { backgroundColor: isActive ? accent : surface, borderColor: isActive ? accent : border },
            ]}
          >
            <Icon name={icon} size={16} variant={isActive ? 'filled' : 'outline'} color={ink} />
            <KorvelText variant="caption" style={{ color: ink }}>
              {label}
            </KorvelText>
          </Chip>
        );
      })}
    </ChipStrip>
  );
}

const styles = StyleSheet.create({ pill: { flexDirection: 'row', gap: spacing.sm, borderWidth: 1 } });
