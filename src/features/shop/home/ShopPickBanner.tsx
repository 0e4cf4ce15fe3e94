/*
 * Draws one pressable row with a product's picture, name and price next to the score and reason of
 * its recommendation. Product and recommendation arrive separately and are not compared here, so
 * the caller has to pass two that belong together. The whole row is a single button that calls
 * onPress.
 */
import { StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import { ShopPicture } from '../components/ShopPicture';
import type { ShopRecommendation } from '../recommendations';

interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  /**
   * The score is printed as it is with a percent sign: 87 reads "87%", while a fraction such as
   * 0.87 would read "0.87%".
   */
  recommendation: ShopRecommendation;
  onPress: () => void;
}

/** The article that fits the person best. */
export function ShopPickBanner({ product, productLine, recommendation, onPress }: Props) {
  const accent = useAccent();
  const ink = useAccentInk();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.98}
      onPress={onPress}
      style={[styles.banner, { backgroundColor: withAlpha(accent, 0.12), borderColor: withAlpha(accent, 0.3) }]}
    >
      <ShopPicture product={product} productLine={productLine} iconSize={26} style={styles.thumbnail} />
      <View style={styles.texts}>
        <KorvelText variant="caption" accent>
          {`Recommandé pour vous · ${recommendation.iaScore}%`}
        </KorvelText>
        <KorvelText variant="section" numberOfLines={1}>
          {product.name}
        </KorvelText>
        <KorvelText variant="caption" muted numberOfLines={1}>
          {`${recommendation.reason} · ${formatShopPrice(product.priceEur)}`}
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={18} color={ink} />
    </PressableSpring>
  );
}

/**
 * The thumbnail has a fixed size and the texts take the rest. Their minimum width of 0 lets a long
 * name be cut to one line instead of pushing the chevron out.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    paddingRight: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  thumbnail: { width: 64, height: 64, borderRadius: radius.md },
  texts: { flex: 1, minWidth: 0 },
});
