/*
 * Lays small cards of articles in a row that scrolls sideways, each with picture, name and price.
 * A press hands the whole article to the parent, which decides where to go.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import { ShopPicture } from '../components/ShopPicture';

interface Props {
  products: readonly ShopProduct[];
  productLine: ProductLine;
  /**
   * Receives the article itself and not its id, so the parent needs no second lookup.
   */
  onPress: (product: ShopProduct) => void;
}

export function ShopRelatedStrip({ products, productLine, onPress }: Props) {
  const { surface, border } = useThemeColors();
  // Comes after the hook, because hooks must run in the same order on each render. An empty list
  // leaves no blank row.
  if (products.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {products.map(product => (
        <PressableSpring
          key={product.id}
          accessibilityRole="button"
          scaleTo={0.97}
          onPress={() => onPress(product)}
          style={[styles.card, { backgroundColor: surface, borderColor: border }]}
        >
          <ShopPicture product={product} productLine={productLine} style={styles.thumbnail} />
          <KorvelText variant="caption" numberOfLines={2} style={styles.name}>
            {product.name}
          </KorvelText>
          <KorvelText variant="caption" accent>
            {formatShopPrice(product.priceEur)}
          </KorvelText>
        </PressableSpring>
      ))}
    </ScrollView>
  );
}

/**
 * The fixed width makes the cards overflow into the scroll instead of shrinking. The name's
 * minimum height holds room under a short name, so that prices line up from card to card.
 */
const styles = StyleSheet.create({
  row: { gap: spacing.md },
  card: { gap: 2, width: 132, padding: spacing.sm, borderWidth: 1, borderRadius: radius.md },
  thumbnail: { height: 104, borderRadius: radius.sm },
  name: { minHeight: 36 },
});
