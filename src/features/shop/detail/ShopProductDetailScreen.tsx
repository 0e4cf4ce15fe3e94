/*
 * Builds an article's full page: gallery, sheet of details and related articles in one scroll,
 * with the buying bar outside it so that it stays in view. The chosen size is the page's only
 * state. The size chips set it, the bar shows it, and the cart and order callbacks receive it at
 * the moment of the press. Wishes, cart count and navigation belong to the parent and pass through
 * as props. Optional callbacks decide what is drawn: without one, its button or strip is missing.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { Chip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { BareFrame } from '@/design/page/BareFrame';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { getRelatedProducts, getShopCatalog, type ShopProduct } from '../catalog/products';
import { getShopCategoryLabel, SHOP_DELIVERY_STEPS, SHOP_FAQ } from '../catalog/shopCopy';
import { ShopProductDetailFooter } from './ShopProductDetailFooter';
import { ShopProductDetailGallery } from './ShopProductDetailGallery';
import { ShopRelatedStrip } from './ShopRelatedStrip';

/** Give it a `key` with the article's id, so that the size starts afresh with each article. */
interface Props {
  product: ShopProduct;
  productLine: ProductLine;
  preorderNote: string;
  wished?: boolean;
  /** How many of it the cart holds. */
  inCart?: number;
  onBack: () => void;
  /** Without a size for an article that has none. */
  onOrder: (size: string | undefined) => void;
  /**
   * Gets the size like onOrder does. Left out, the footer draws no cart button.
   */
  onAddToCart?: (size: string | undefined) => void;
  onToggleWishlist?: () => void;
  /**
   * Left out, the related articles are not shown, even when there are some.
   */
  onOpenRelated?: (product: ShopProduct) => void;
}

/**
 * The limit handed to getRelatedProducts for the strip at the foot of the page.
 */
const MOST_RELATED = 6;

/**
 * The heading role lets a screen reader jump from section to section. Specs sets its own heading,
 * inside its surface, and so is not wrapped in a Block.
 */
const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <KorvelText variant="section" role="heading" style={styles.title}>
      {title}
    </KorvelText>
    {children}
  </View>
);

/**
 * Holds no choice of its own: selected comes from the screen's state and onSelect writes it back
 * there.
 */
interface SizesProps {
  sizes: readonly string[];
  selected: string | undefined;
  onSelect: (size: string) => void;
}

/**
 * A radio group, since one size at most is chosen. Pressing the chosen chip sets the same size
 * again, so a choice can be changed but not cleared.
 */
function Sizes({ sizes, selected, onSelect }: SizesProps) {
  const accent = useAccent();
  const { borderStrong, text } = useThemeColors();
  return (
    <View role="radiogroup" aria-label="Taille" style={styles.sizes}>
      {sizes.map(size => {
        // Sizes are compared as strings and also serve as keys, so each must occur once in the
        // list; a repeated one would show two chips selected.
        const isSelected = size === selected;
        return (
          <Chip
            key={size}
            role="radio"
            selected={isSelected}
            scaleTo={0.96}
            onPress={() => onSelect(size)}
            pillStyle={[
              styles.size,
              isSelected ? { backgroundColor: accent, borderColor: accent } : { borderColor: borderStrong },
            ]}
          >
            <KorvelText variant="caption" style={{ color: isSelected ? readableInk(accent) : text }}>
              {size}
            </KorvelText>
          </Chip>
        );
      })}
    </View>
  );
}

/**
 * Rows are keyed by label, so two specs of one article must not share a label. The line between
 * rows is the top border of each row but the first: three specs give two lines.
 */
function Specs({ specs }: Pick<ShopProduct, 'specs'>) {
  const { border } = useThemeColors();
  return (
    <KorvelSurface variant="module" style={styles.table}>
      <KorvelText variant="section" role="heading" style={styles.title}>
        Fiche technique
      </KorvelText>
      {specs.map(({ label, value }, index) => (
        <View key={label} style={[styles.spec, index > 0 && styles.ruled, { borderColor: border }]}>
          <KorvelText variant="caption" muted>
            {label}
          </KorvelText>
          <KorvelText variant="caption" style={styles.value}>
            {value}
          </KorvelText>
        </View>
      ))}
    </KorvelSurface>
  );
}

/**
 * Each step's number is its place in the list plus one, so reordering SHOP_DELIVERY_STEPS
 * renumbers them. As in Specs, the first row has no line above it, and the titles must differ
 * because they are the keys.
 */
function Delivery() {
  const accent = useAccent();
  const { border } = useThemeColors();
  return (
    <KorvelSurface variant="module" style={styles.table}>
      {SHOP_DELIVERY_STEPS.map(({ title, body }, index) => (
        <View key={title} style={[styles.step, index > 0 && styles.ruled, { borderColor: border }]}>
          <View style={[styles.number, { backgroundColor: accent }]}>
            <KorvelText variant="caption" style={{ color: readableInk(accent) }}>
              {index + 1}
            </KorvelText>
          </View>
          <View style={styles.fill}>
            <KorvelText variant="caption" style={styles.strong}>
              {title}
            </KorvelText>
            <KorvelText variant="caption" muted>
              {body}
            </KorvelText>
          </View>
        </View>
      ))}
    </KorvelSurface>
  );
}

/**
 * The size given to the footer and to both callbacks is the same state value, so what the bar
 * shows is what gets ordered.
 */
export function ShopProductDetailScreen(props: Props) {
  const { product, productLine, preorderNote, wished, onBack, onOrder, onAddToCart, onToggleWishlist } = props;
  const { inCart, onOpenRelated } = props;
  // An article without sizes gets an empty list here. The picker is then left out, and the footer
  // is told that no size is needed.
  const { id, sizes = [], highlights, specs } = product;
  // Starts on the first size: with S, M and L it is S, and the order button is open from the first
  // render. For an empty list it is undefined, which is what onOrder expects for an article
  // without sizes. The initial value is read on the first render only, so a new product alone does
  // not change it.
  const [size, setSize] = useState(sizes[0]);
  // Worked out again only when the product line or the article changes, so choosing a size, which
  // renders the whole page, does not search the catalogue anew.
  const related = useMemo(() => getRelatedProducts(getShopCatalog(productLine), id, MOST_RELATED), [productLine, id]);
  const ink = useAccentInk();
  const { background, surfaceMuted } = useThemeColors();
  return (
    <BareFrame>
      <ScrollView showsVerticalScrollIndicator={false} style={styles.fill}>
        <ShopProductDetailGallery
          product={product}
          productLine={productLine}
          wished={wished}
          onBack={onBack}
          onToggleWish={onToggleWishlist}
        />
        <View style={[styles.sheet, { backgroundColor: background }]}>
          <View style={styles.column}>
            <View style={[styles.category, { backgroundColor: surfaceMuted }]}>
              <Icon name={product.icon} size={14} color={ink} />
              <KorvelText variant="caption">{getShopCategoryLabel(product.category, productLine)}</KorvelText>
            </View>
            <KorvelText variant="hero" role="heading">
              {product.name}
            </KorvelText>
            <KorvelText muted>{product.description}</KorvelText>
            {sizes.length > 0 && (
              <Block title="Taille">
                <Sizes sizes={sizes} selected={size} onSelect={setSize} />
              </Block>
            )}
            <Block title="Description">
              <KorvelText>{product.longDescription}</KorvelText>
            </Block>
            <Block title="Points clés">
              {highlights.map(highlight => (
                <View key={highlight} style={styles.highlight}>
                  <Icon name="checkmark-circle" variant="filled" size={18} color={ink} />
                  <KorvelText variant="caption" style={styles.fill}>
                    {highlight}
                  </KorvelText>
                </View>
              ))}
            </Block>
            <Specs specs={specs} />
            <Block title="Livraison">
              <Delivery />
            </Block>
            <Block title="Questions fréquentes">
              {SHOP_FAQ.map(({ q, a }) => (
                <KorvelSurface key={q} variant="module" style={styles.question}>
                  <KorvelText variant="caption" style={styles.strong}>
                    {q}
                  </KorvelText>
                  <KorvelText variant="caption" muted>
                    {a}
                  </KorvelText>
                </KorvelSurface>
              ))}
            </Block>
            {onOpenRelated && related.length > 0 && (
              <Block title="À associer">
                <ShopRelatedStrip products={related} productLine={productLine} onPress={onOpenRelated} />
              </Block>
            )}
          </View>
        </View>
      </ScrollView>
      <ShopProductDetailFooter
        priceEur={product.priceEur}
        selectedSize={size}
        sizeRequired={sizes.length > 0}
        preorderNote={preorderNote}
        inCart={inCart}
        onAddToCart={onAddToCart && (() => onAddToCart(size))}
        onOrder={() => onOrder(size)}
      />
    </BareFrame>
  );
}

/**
 * The sheet's negative top margin pulls its rounded corners over the foot of the gallery. The
 * gallery's badge is lifted by that same spacing.xl and a little more, so change the two together
 * or the sheet may cover the badge. In fill, minWidth 0 lets long text shrink and wrap beside an
 * icon or number. The row styles name no border colour, as it comes from the theme at render;
 * ruled adds the width that makes it visible.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, minWidth: 0 },
  sheet: { marginTop: -spacing.xl, borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl },
  column: { ...PAGE_COLUMN, gap: spacing.md, paddingVertical: spacing.xl },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingHorizontal: spacing.md,
    paddingVertical: 4,
    borderRadius: radius.pill,
  },
  block: { gap: spacing.sm, marginTop: spacing.sm },
  title: { fontWeight: '800' },
  strong: { fontWeight: '800' },
  sizes: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  size: { minWidth: 52, minHeight: 40, borderWidth: 1, borderRadius: radius.md },
  highlight: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  table: { gap: spacing.sm, padding: spacing.lg },
  spec: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.lg, paddingTop: spacing.sm },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth },
  value: { flexShrink: 1, textAlign: 'right' },
  step: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, paddingTop: spacing.sm },
  number: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28, borderRadius: radius.pill },
  question: { gap: 4, padding: spacing.lg },
});
