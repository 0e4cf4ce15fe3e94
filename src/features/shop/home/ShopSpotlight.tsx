/*
 * Draws one product as a large picture card with its name and price over a dark gradient. A
 * recommendation, when given, adds a score badge and replaces the default line above the name. The
 * add button appears just when a handler is passed, and lies beside the card's pressable in the
 * tree, not within it, so that adding and opening remain two separate buttons.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import { ShopBadge } from '../components/ShopBadge';
import { ShopPicture } from '../components/ShopPicture';
import { ShopAddButton } from '../components/ShopRoundButtons';
import type { ShopRecommendation } from '../recommendations';

interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  /** Only when this article is what fits the person best. */
  recommendation?: ShopRecommendation;
  onPress: () => void;
  /**
   * Its presence also widens the right padding of the texts, which keeps a long name from running
   * under the button.
   */
  onAddToCart?: () => void;
}

/** The featured article, in large. */
export function ShopSpotlight({ product, productLine, recommendation, onPress, onAddToCart }: Props) {
  const accent = useAccent();
  // A wide card would cut off too much of the picture.
  const isWide = useWindowDimensions().width > 600;
  // The badge is optional and sits at the top left, opposite the score at the top right, so both
  // can show at once.
  const { name, badge } = product;
  const price = formatShopPrice(product.priceEur);
  return (
    <View>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`${name}, ${price}`}
        haptic
        scaleTo={0.98}
        onPress={onPress}
        style={styles.card}
      >
        <ShopPicture
          product={product}
          productLine={productLine}
          whole={isWide}
          iconSize={72}
          style={StyleSheet.absoluteFill}
        />
        <KorvelGradient {...SHADE} style={StyleSheet.absoluteFill} />
        {badge && <ShopBadge text={badge} style={styles.badge} />}
        {recommendation && (
          <ShopBadge text={`Pour vous · ${recommendation.iaScore}%`} fill={accent} style={styles.fit} />
        )}
        <View style={[styles.texts, onAddToCart && styles.besideAdd]}>
          <KorvelText variant="eyebrow" style={styles.kicker}>
            {recommendation?.reason ?? 'Sélection du moment'}
          </KorvelText>
          <KorvelText variant="hero" numberOfLines={2} style={styles.white}>
            {name}
          </KorvelText>
          <KorvelText variant="section" style={styles.white}>
            {price}
          </KorvelText>
        </View>
      </PressableSpring>
      {onAddToCart && <ShopAddButton name={name} scaleTo={0.9} onPress={onAddToCart} style={styles.add} />}
    </View>
  );
}

/**
 * Clear at the top and nearly opaque at the bottom, where the white texts need contrast with the
 * picture. It stands below the component but is read at render, after the module has been
 * evaluated. The const assertion keeps the colours as a fixed tuple.
 */
const SHADE = { colors: ['rgba(8,10,13,0)', 'rgba(8,10,13,0.25)', 'rgba(8,10,13,0.9)'], ...DOWNWARD } as const;

const styles = StyleSheet.create({
  card: { justifyContent: 'flex-end', height: 248, overflow: 'hidden', borderRadius: radius.xl },
  badge: { position: 'absolute', top: spacing.md, left: spacing.md },
  fit: { position: 'absolute', top: spacing.md, right: spacing.md },
  texts: { gap: 2, padding: spacing.lg },
  besideAdd: { paddingRight: 72 },
  kicker: { color: '#E4E7EB' },
  white: { color: '#FFFFFF' },
  add: { position: 'absolute', right: spacing.md, bottom: spacing.md },
});
