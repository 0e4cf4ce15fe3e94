/*
 * Fills a band at the top of the page with the uncropped picture, then draws the buttons and the
 * badge after it so that they lie on top. The band's height follows the window, and the presses go
 * straight to the parent.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import type { ShopProduct } from '../catalog/products';
import { ShopBadge } from '../components/ShopBadge';
import { ShopPicture } from '../components/ShopPicture';
import { ShopRoundButton, ShopWishButton } from '../components/ShopRoundButtons';

interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  wished?: boolean;
  onBack: () => void;
  /**
   * Left out, only the back button is drawn; it keeps its place on the left.
   */
  onToggleWish?: () => void;
}

/**
 * Takes 46% of the window's height, but 400 at most: a window of 800 gives 368, while one of 900
 * would give 414 and is held at 400.
 */
export const galleryHeight = (windowHeight: number): number => Math.min(400, Math.round(windowHeight * 0.46));

/** The article's picture, under the buttons that leave the page and keep the article. */
export function ShopProductDetailGallery({ product, productLine, wished = false, onBack, onToggleWish }: Props) {
  // Read through the hook, so a rotation or a resized window gives a new height.
  const height = galleryHeight(useWindowDimensions().height);
  const accent = useAccent();
  return (
    <View style={{ height }}>
      <ShopPicture
        product={product}
        productLine={productLine}
        whole
        isNamed
        iconSize={110}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.toolbar}>
        <ShopRoundButton
          label="Retour"
          icon="arrow-back"
          ink="#FFFFFF"
          fill="rgba(10,13,17,0.72)"
          scaleTo={0.94}
          onPress={onBack}
        />
        {onToggleWish && <ShopWishButton name={product.name} wished={wished} scaleTo={0.94} onPress={onToggleWish} />}
      </View>
      {product.badge && <ShopBadge text={product.badge} fill={accent} style={styles.badge} />}
    </View>
  );
}

const styles = StyleSheet.create({
  toolbar: { flexDirection: 'row', justifyContent: 'space-between', padding: spacing.sm },
  // Above the sheet that overlaps the picture.
  badge: { position: 'absolute', left: spacing.lg, bottom: spacing.xl + spacing.md },
});
