/*
 * Draws one article as a picture with its price over it and the texts below, and lays the wish and
 * add buttons over the picture. The card's press area and the buttons are siblings under one outer
 * view, so a tap reaches one handler and not two. The card keeps no state: wished comes in as a
 * prop and each press goes out through a callback. The picture's window and the buttons' overlay
 * share one style, which is what keeps the buttons on the picture's corners at whatever width the
 * parent gives.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { useJoueurSession } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { isJoueurReady } from '@/navigation/useJoueurSecondaryTabBack';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import { getShopCategoryLabel } from '../catalog/shopCopy';
import { ShopBadge } from './ShopBadge';
import { ShopPicture } from './ShopPicture';
import { ShopAddButton, ShopWishButton } from './ShopRoundButtons';

interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  wished?: boolean;
  /** Why it is recommended. */
  iaReason?: string;
  onToggleWish: () => void;
  onPress: () => void;
  /**
   * Left out, the add button is not drawn and the wish button stands alone.
   */
  onQuickAdd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An article of the grid. Its width is that of the place it is put in. */
export function ShopProductCard(props: Props) {
  const { product, productLine, wished = false, iaReason, onToggleWish, onPress, onQuickAdd, style } = props;
  const theme = useThemeColors();
  // Both hooks run on each render, whichever palette is then taken, so the order of hooks stays
  // the same. A ready session takes the fixed dark palette in place of the theme.
  const { surface, border, text, textMuted } = isJoueurReady(useJoueurSession()) ? PLAYER_DARK : theme;
  const { name, badge } = product;
  // Formatted once, for the text over the picture and for the spoken label, so the two can't
  // differ.
  const price = formatShopPrice(product.priceEur);
  return (
    <View style={style}>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={`${name}, ${price}`}
        haptic
        scaleTo={0.97}
        onPress={onPress}
        style={[styles.card, { backgroundColor: surface, borderColor: border }]}
      >
        <View style={styles.window}>
          <ShopPicture product={product} productLine={productLine} style={StyleSheet.absoluteFill} />
          <KorvelGradient {...SHADE} style={styles.shade} />
          {badge && <ShopBadge text={badge} style={styles.badge} />}
          <KorvelText variant="section" style={styles.price}>
            {price}
          </KorvelText>
        </View>
        <View style={styles.texts}>
          <KorvelText variant="caption" numberOfLines={1} style={{ color: textMuted }}>
            {getShopCategoryLabel(product.category, productLine)}
          </KorvelText>
          <KorvelText variant="section" numberOfLines={2} style={[styles.name, { color: text }]}>
            {name}
          </KorvelText>
          {iaReason && (
            <KorvelText variant="caption" accent numberOfLines={1}>
              {iaReason}
            </KorvelText>
          )}
        </View>
      </PressableSpring>
      {/* Beside the card's own button, not inside it, so that each answers alone. */}
      <View style={[styles.window, styles.buttons]}>
        <ShopWishButton name={name} wished={wished} scaleTo={0.97} onPress={onToggleWish} style={styles.wish} />
        {onQuickAdd && <ShopAddButton name={name} scaleTo={0.97} onPress={onQuickAdd} style={styles.add} />}
      </View>
    </View>
  );
}

/**
 * Clear at the top and 82% opaque at the foot, over the lowest 38% of the window, so that the
 * white price stays legible on a light picture.
 */
const SHADE = { colors: ['rgba(8,10,13,0)', 'rgba(8,10,13,0.82)'], ...DOWNWARD } as const;

/**
 * The window's ratio is width over height: an overlay 164 wide is 200 high. Change it for picture
 * and buttons together, or the add button leaves the picture's corner. With box-none the overlay
 * takes no touches itself, so a tap between the two buttons still opens the article.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden', borderWidth: 1, borderRadius: radius.lg },
  window: { width: '100%', aspectRatio: 0.82 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '38%' },
  badge: { position: 'absolute', top: spacing.sm, left: spacing.sm, maxWidth: '65%' },
  price: { position: 'absolute', left: spacing.md, bottom: spacing.md, color: '#FFFFFF' },
  texts: { gap: 2, padding: spacing.md },
  name: { minHeight: 44, fontSize: 15 },
  buttons: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  wish: { position: 'absolute', top: 2, right: 2 },
  add: { position: 'absolute', right: 4, bottom: 4 },
});
