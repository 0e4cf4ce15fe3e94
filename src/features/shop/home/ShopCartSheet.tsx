/*
 * Draws the sheet that holds the cart and the wishlist under two tabs. The caller passes products,
 * quantities and the total already worked out; the code here keeps just the selected tab as state
 * and sends each change back through callbacks. ShopCartSheet supplies the modal frame,
 * SheetContent picks the tab's content, and CartLine turns a press on minus or plus into a new
 * absolute quantity. A non-empty cart also gets a footer with the total, online payment and a
 * preorder by email.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { Chip } from '@/design/Chip';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { FieldScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { ModalSheet } from '@/design/windows/ModalSheet';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ShopArticle } from '../cart/cartLines';
import { formatShopPrice, type ShopProduct } from '../catalog/products';
import type { ShopCopy } from '../catalog/shopCopy';
import { type CartArticle, needsSize, preorderCart } from '../checkout/preorderMails';
import { ShopPicture } from '../components/ShopPicture';
import { ShopProductCard } from '../components/ShopProductCard';

export type ShopSheetTab = 'cart' | 'wishlist';

interface Props {
  /**
   * Goes to ModalSheet alone; SheetContent is typed without it.
   */
  visible: boolean;
  /**
   * Read when the content mounts. Changing it while the sheet is open does not switch the tab.
   */
  initialTab?: ShopSheetTab;
  productLine: ProductLine;
  copy: ShopCopy;
  /**
   * Lines already joined with their product, so name and price can be read without a catalog
   * lookup here.
   */
  cartProducts: readonly CartArticle[];
  /**
   * Shown in the footer and handed to the email preorder as it comes. It is not summed again here,
   * so it must belong to the same lines as cartProducts.
   */
  cartTotal: number;
  wishProducts: readonly ShopProduct[];
  /**
   * Puts the online payment button in its loading state; the email button does not depend on it.
   */
  paying?: boolean;
  payCtaLabel?: string;
  onClose: () => void;
  onOpenProduct: (product: ShopProduct) => void;
  /**
   * Takes the new quantity, not a difference. Minus on a line with quantity 1 passes 0, as nothing
   * here stops at 1, so the receiver has to accept 0.
   */
  onSetQty: (article: ShopArticle, qty: number) => void;
  onToggleWishlist: (productId: string) => void;
  /**
   * Gets the whole product without a size, so the receiver decides what to do with an article that
   * comes in sizes.
   */
  onAddToCart: (product: ShopProduct) => void;
  onPayOnline: () => void;
}

/**
 * The label is what assistive technology reads, since a bare sign would not tell which article it
 * changes. The pressable area is TOUCH_TARGET wide and high, while the visible square inside it
 * has its own fixed size.
 */
function StepButton({ sign, label, onPress }: { sign: string; label: string; onPress: () => void }) {
  const { borderStrong } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic
      onPress={onPress}
      style={styles.target}
    >
      <View style={[styles.step, { borderColor: borderStrong }]}>
        <KorvelText variant="section">{sign}</KorvelText>
      </View>
    </PressableSpring>
  );
}

interface LineProps extends CartArticle {
  productLine: ProductLine;
  onOpen: () => void;
  /**
   * Already bound to one product and size by SheetContent, so the line passes nothing but the next
   * quantity.
   */
  onSetQty: (qty: number) => void;
}

/**
 * One product in one size. The caption joins the parts that exist: a chosen size shows as "Taille
 * M", a missing one as "Taille à choisir" if the product needs it, and otherwise the false value
 * is filtered out and the unit price stands alone. The amount at the right is quantity times unit
 * price, so 3 at 12 euros shows 36 euros.
 */
function CartLine({ product, size, qty, productLine, onOpen, onSetQty }: LineProps) {
  const { border } = useThemeColors();
  const { name, priceEur } = product;
  return (
    <View style={[styles.line, { borderColor: border }]}>
      <PressableSpring accessibilityRole="button" haptic onPress={onOpen} style={styles.article}>
        <ShopPicture product={product} productLine={productLine} iconSize={26} style={styles.thumbnail} />
        <View style={styles.texts}>
          <KorvelText variant="section" numberOfLines={2}>
            {name}
          </KorvelText>
          <KorvelText variant="caption" muted>
            {[
              `${formatShopPrice(priceEur)} / unité`,
              size ? `Taille ${size}` : needsSize({ product }) && 'Taille à choisir',
            ]
              .filter(Boolean)
              .join(' · ')}
          </KorvelText>
        </View>
      </PressableSpring>
      <View style={styles.quantity}>
        <StepButton sign="−" label={`Un de moins : ${name}`} onPress={() => onSetQty(qty - 1)} />
        <KorvelText variant="section" aria-label={`Quantité : ${qty}`} style={styles.number}>
          {qty}
        </KorvelText>
        <StepButton
          sign="+"
          label={`Un de plus : ${name}`}
          onPress={() => {
            // Adding has its own cart feedback on top of the button's haptic prop; taking one away
            // does not.
            korvelHaptics.cartAdd();
            onSetQty(qty + 1);
          }}
        />
        <KorvelText variant="section" style={styles.lineTotal}>
          {formatShopPrice(qty * priceEur)}
        </KorvelText>
      </View>
    </View>
  );
}

/**
 * Stands in for the list on either tab. Both callers pass the sheet's onClose as onBrowse, so
 * browsing means closing the sheet and returning to the screen beneath.
 */
const Empty = ({ icon, text, onBrowse }: { icon: IconName; text: string; onBrowse: () => void }) => {
  const { textMuted } = useThemeColors();
  return (
    <View style={styles.empty}>
      <Icon name={icon} size={34} color={textMuted} />
      <KorvelText muted style={styles.centred}>
        {text}
      </KorvelText>
      <KorvelButton label="Parcourir la boutique" onPress={onBrowse} />
    </View>
  );
};

/** The cart, with its two ways of buying, and the wishlist. */
export function ShopCartSheet(props: Props) {
  // Takes out what the frame needs and leaves the rest for SheetContent. Both initialTab and
  // onClose are passed on again by hand, the first so that its default of 'cart' reaches the
  // content.
  const { visible, initialTab = 'cart', onClose, ...content } = props;
  const { surface, borderStrong } = useThemeColors();
  return (
    <ModalSheet
      visible={visible}
      onClose={onClose}
      variant="sheet"
      backgroundColor={surface}
      borderColor={borderStrong}
      accessibilityLabel="Panier et favoris"
      accessibilityCloseLabel="Fermer le panier"
    >
      <SheetContent {...content} initialTab={initialTab} onClose={onClose} />
    </ModalSheet>
  );
}

/** Mounted with each opening, so that it begins on the tab that was asked for. */
function SheetContent(props: Omit<Props, 'visible'> & { initialTab: ShopSheetTab }) {
  // Reads onOpenProduct from props later, inside open, because it must not be called without
  // closing the sheet as well.
  const { initialTab, productLine, copy, cartProducts, cartTotal, wishProducts, onClose } = props;
  const {
    paying = false,
    payCtaLabel = 'Payer par carte',
    onPayOnline,
    onSetQty,
    onToggleWishlist,
    onAddToCart,
  } = props;
  const accent = useAccent();
  const { border, surfaceMuted, text } = useThemeColors();
  // The state takes initialTab once, at mount. From then on the chips alone change it.
  const [tab, setTab] = useState(initialTab);
  // Used by cart lines and wishlist cards alike. The sheet is told to close before the product
  // opens, so that it does not remain over what the press leads to.
  const open = (product: ShopProduct) => {
    onClose();
    props.onOpenProduct(product);
  };
  // A plain function called during render, not a component. Declared as a component in here, it
  // would be a new type on each render and React would remount the chips. The count is the number
  // of entries, not of pieces: one line with quantity 3 gives "Panier · 1", and an empty list
  // shows the label without a number.
  const pill = (id: ShopSheetTab, label: string, count: number) => {
    const isActive = id === tab;
    return (
      <Chip
        role="tab"
        selected={isActive}
        onPress={() => setTab(id)}
        pillStyle={{ backgroundColor: isActive ? accent : surfaceMuted, borderColor: isActive ? accent : border }}
      >
        <KorvelText variant="caption" style={{ color: isActive ? readableInk(accent) : text }}>
          {count > 0 ? `${label} · ${count}` : label}
        </KorvelText>
      </Chip>
    );
  };
  return (
    <>
      <View role="tablist" style={styles.tabs}>
        {pill('cart', 'Panier', cartProducts.length)}
        {pill('wishlist', 'Favoris', wishProducts.length)}
      </View>
      <FieldScroll style={styles.scroll} contentContainerStyle={styles.list}>
        {tab === 'cart' &&
          cartProducts.map(({ product, size, qty }) => (
            <CartLine
              key={`${product.id} ${size}`}
              product={product}
              size={size}
              qty={qty}
              productLine={productLine}
              onOpen={() => open(product)}
              onSetQty={next => onSetQty({ productId: product.id, size }, next)}
            />
          ))}
        {tab === 'cart' && cartProducts.length === 0 && (
          <Empty icon="bag" text="Votre panier est vide." onBrowse={onClose} />
        )}
        {tab === 'wishlist' && (
          <View style={styles.grid}>
            {wishProducts.map(product => (
              <ShopProductCard
                key={product.id}
                product={product}
                productLine={productLine}
                wished
                onToggleWish={() => onToggleWishlist(product.id)}
                onPress={() => open(product)}
                onQuickAdd={() => {
                  // The home screen answers a quick add of a sized product by opening its page, so
                  // the sheet closes for it. A product without sizes is added directly and the
                  // sheet stays open for more.
                  if (needsSize({ product })) onClose();
                  onAddToCart(product);
                }}
                style={styles.card}
              />
            ))}
          </View>
        )}
        {tab === 'wishlist' && wishProducts.length === 0 && (
          <Empty icon="bookmark-outline" text="Aucun favori. Touchez le signet sur un produit." onBrowse={onClose} />
        )}
        <KorvelText variant="caption" muted style={styles.centred}>
          {copy.preorderNote}
        </KorvelText>
      </FieldScroll>
      {tab === 'cart' && cartProducts.length > 0 && (
        <View style={[styles.footer, { borderColor: border }]}>
          <View style={styles.total}>
            <KorvelText variant="section">Total</KorvelText>
            <KorvelText variant="hero" accent>
              {formatShopPrice(cartTotal)}
            </KorvelText>
          </View>
          <KorvelButton icon="bag" label={payCtaLabel} loading={paying} onPress={onPayOnline} />
          <KorvelButton
            variant="secondary"
            icon="mail"
            label="Précommander par email"
            onPress={() => void preorderCart(copy, cartProducts, cartTotal, productLine)}
          />
        </View>
      )}
    </>
  );
}

/**
 * The scroll area may shrink, which leaves room for the tabs above and the footer below when the
 * list is long. The minimum width of the number keeps the plus button in place as the quantity
 * goes from 9 to 10. Two cards of 46% take 92% of the row and leave the remainder for the gap.
 */
const styles = StyleSheet.create({
  tabs: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm },
  scroll: { flexShrink: 1 },
  list: { ...PAGE_COLUMN, gap: spacing.md, paddingVertical: spacing.md },
  line: { gap: spacing.sm, paddingBottom: spacing.md, borderBottomWidth: StyleSheet.hairlineWidth },
  article: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  thumbnail: { width: 64, height: 64, borderRadius: radius.md },
  texts: { flex: 1, minWidth: 0 },
  quantity: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  target: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  step: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderWidth: 1,
    borderRadius: radius.sm,
  },
  number: { minWidth: 28, textAlign: 'center' },
  lineTotal: { flex: 1, textAlign: 'right' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  card: { width: '46%' },
  empty: { alignItems: 'center', gap: spacing.md, paddingVertical: spacing.xl },
  centred: { textAlign: 'center' },
  footer: { ...PAGE_COLUMN, gap: spacing.sm, paddingTop: spacing.md, borderTopWidth: StyleSheet.hairlineWidth },
  total: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
