import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { Icon } from '@/design/Icon';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { useAccentInk } from '@/design/useAccent';
import { getShopProductImage } from '../catalog/pictures';
import type { ShopProduct } from '../catalog/products';

/** The pictures have a clear ground, and most of the textiles are dark. */
const STUDIO = { colors: ['#4A5562', '#262E37', '#171C22'], ...DOWNWARD } as const;

interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  /** Never crops it. */
  whole?: boolean;
  /** In a list, the row names the article already. */
  isNamed?: boolean;
  iconSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** An article in the studio's light, or its icon. */
export function ShopPicture({ product, productLine, whole = false, isNamed = false, iconSize = 34, style }: Props) {
  const ink = useAccentInk();
  const source = getShopProductImage(product.id, productLine);
  return (
    <KorvelGradient {...STUDIO} style={[styles.frame, style]}>
      {source ? (
        <Image
          accessible={isNamed}
          aria-label={isNamed ? product.name : undefined}
          aria-hidden={!isNamed}
          source={source}
          resizeMode={whole ? 'contain' : 'cover'}
          style={styles.picture}
        />
      ) : (
        <Icon name={product.icon} variant="filled" size={iconSize} color={ink} />
      )}
    </KorvelGradient>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
