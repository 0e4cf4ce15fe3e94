/*
 * Shows the price, the chosen size and the two ways to buy: putting the article in the cart and
 * ordering it at once. The size is owned by the parent, and the bar only reads it, to show it and
 * to decide whether ordering is open. Neither callback passes a size back, so the parent has to
 * bind the current one into them. On a low window the bar gives up its note to leave the page more
 * height.
 */
import { StyleSheet, View } from 'react-native';
import { ChapterBadge } from '@/design/chapters/ChapterBadge';
import { withAlpha } from '@/design/colour';
import { useCtaFill } from '@/design/ctaFill';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatShopPrice } from '../catalog/products';

interface Props {
  priceEur: number;
  /**
   * Undefined while nothing is chosen, and also for an article that has no sizes; sizeRequired
   * tells the two apart.
   */
  selectedSize: string | undefined;
  sizeRequired?: boolean;
  /**
   * Shown on two lines at most, and not at all on a low window.
   */
  preorderNote: string;
  /** How many of the article the cart holds. */
  inCart?: number;
  /**
   * Left out, the cart button goes and the order button takes the whole row.
   */
  onAddToCart?: () => void;
  onOrder: () => void;
}

/** The bar with which an article is bought. It stays while the page scrolls. */
export function ShopProductDetailFooter(props: Props) {
  // With inCart at 0 the cart button's label is the plain one; with 2 it ends in "qui en contient
  // 2", so the count is also heard and not just seen on the badge.
  const { priceEur, selectedSize, sizeRequired = false, preorderNote, inCart = 0, onAddToCart, onOrder } = props;
  const { surface, border, borderStrong } = useThemeColors();
  const accent = useAccent();
  const ink = useAccentInk();
  // The gradient's stops and the ink for its text and chevron come from one source, so they should
  // be changed together.
  const cta = useCtaFill();
  const isLow = useIsLowWindow();
  // Ordering is shut only when a size is needed and none is set. With sizeRequired true and no
  // size it is disabled and the hint asks for one; with "M" it opens and the pill reads "Taille
  // M"; with sizeRequired false neither pill nor hint appears and it is open.
  const isDisabled = sizeRequired && !selectedSize;
  return (
    <View style={[styles.bar, { backgroundColor: surface, borderColor: border }]}>
      <View style={styles.column}>
        <View style={styles.row}>
          <View style={styles.price}>
            <KorvelText variant="caption" muted>
              Prix
            </KorvelText>
            <KorvelText variant="hero" accent>
              {formatShopPrice(priceEur)}
            </KorvelText>
          </View>
          {selectedSize ? (
            <View style={[styles.size, { backgroundColor: withAlpha(accent, 0.14) }]}>
              <KorvelText variant="caption" accent>{`Taille ${selectedSize}`}</KorvelText>
            </View>
          ) : (
            sizeRequired && (
              <KorvelText variant="caption" muted style={styles.hint}>
                Choisissez une taille
              </KorvelText>
            )
          )}
        </View>
        <View style={styles.row}>
          {onAddToCart && (
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={inCart > 0 ? `Ajouter au panier, qui en contient ${inCart}` : 'Ajouter au panier'}
              haptic
              scaleTo={0.97}
              onPress={() => {
                // The haptic is played before the callback, as in the round add button, so both
                // ways to the cart feel alike.
                korvelHaptics.cartAdd();
                onAddToCart();
              }}
              style={[styles.cart, { borderColor: borderStrong }]}
            >
              <Icon name="bag" size={22} color={ink} />
              <View style={styles.count}>
                <ChapterBadge count={inCart} size="rail" fill={accent} />
              </View>
            </PressableSpring>
          )}
          <PressableSpring
            accessibilityRole="button"
            disabled={isDisabled}
            haptic
            scaleTo={0.98}
            onPress={onOrder}
            style={[styles.order, isDisabled && styles.disabled]}
          >
            <KorvelGradient colors={cta.stops} style={styles.orderFill}>
              <KorvelText variant="caption" style={[styles.orderText, { color: cta.ink }]}>
                Précommander
              </KorvelText>
              <Icon name="chevron-forward" size={18} color={cta.ink} />
            </KorvelGradient>
          </PressableSpring>
        </View>
        {!isLow && (
          <KorvelText variant="caption" muted numberOfLines={2} style={styles.note}>
            {preorderNote}
          </KorvelText>
        )}
      </View>
    </View>
  );
}

/**
 * The cart button is a 52 square and the order button at least 52 high, which lines them up; the
 * latter is a minimum so that larger text can make it grow. The price's flex pushes the size or
 * the hint to the right edge.
 */
const styles = StyleSheet.create({
  bar: { paddingVertical: spacing.sm, borderTopWidth: StyleSheet.hairlineWidth },
  column: { ...PAGE_COLUMN, gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  price: { flex: 1 },
  size: { paddingHorizontal: spacing.md, paddingVertical: 4, borderRadius: radius.pill },
  hint: { textAlign: 'right' },
  cart: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 52,
    height: 52,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  count: { position: 'absolute', top: 4, right: 4 },
  order: { flex: 1, borderRadius: radius.md },
  disabled: { opacity: 0.55 },
  orderFill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 52,
    borderRadius: radius.md,
  },
  orderText: { fontSize: 15, fontWeight: '800' },
  note: { fontSize: 11, lineHeight: 15, textAlign: 'center' },
});
