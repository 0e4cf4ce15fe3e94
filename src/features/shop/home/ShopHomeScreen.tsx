/*
 * Lays out the shop's home: recommendations, category and search controls, the product grid, the
 * orders and the cart sheet. useShopShelf supplies the catalog and the filtered grid, while cart,
 * wishlist and orders come in as props and change through the parent's callbacks. The cart's
 * stored lines are joined with the catalog here, and that joined list feeds the sheet, the total
 * and the payment, so the three agree. Quick adds from the spotlight, the grid and the sheet share
 * one function, which opens the product page when a size has to be chosen.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { sum } from '@/core/numbers';
import type { User } from '@/core/records/user';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { PageScroll } from '@/design/page/PageScroll';
import { SearchBar } from '@/design/SearchBar';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent, useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { TabScreenShell } from '@/navigation/TabScreenShell';
import { useTabCommands } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import type { ShopArticle, ShopCartLine } from '../cart/cartLines';
import type { ShopProduct, ShopSortKey } from '../catalog/products';
import type { ShopCopy } from '../catalog/shopCopy';
import { needsSize } from '../checkout/preorderMails';
import { ShopProductCard } from '../components/ShopProductCard';
import { ShopCarpoolServicePanel } from './ShopCarpoolServicePanel';
import { ShopCartSheet, type ShopSheetTab } from './ShopCartSheet';
import { ShopCategoryRail } from './ShopCategoryRail';
import { ShopOrders } from './ShopOrders';
import { ShopPickBanner } from './ShopPickBanner';
import { ShopSpotlight } from './ShopSpotlight';
import { ShopTrustStrip } from './ShopTrustStrip';
import { useShopShelf } from './useShopShelf';

interface Props {
  productLine: ProductLine;
  copy: ShopCopy;
  /**
   * Undefined for a visitor who is not signed in. The shelf has to cope with that too, and payment
   * then closes the sheet first.
   */
  profile: User | undefined;
  /**
   * Holds product ids, sizes and quantities without names or prices; those are looked up in the
   * catalog on this screen.
   */
  cart: readonly ShopCartLine[];
  /**
   * Shown on the header's bag button as given, not worked out from the cart here.
   */
  cartCount: number;
  wishlist: ReadonlySet<string>;
  paying: boolean;
  payCtaLabel: string;
  /**
   * Taken from the parameter of ShopOrders, so a change to its props is checked here as well and
   * the object can be spread into it.
   */
  orders: Parameters<typeof ShopOrders>[0];
  onOpenProduct: (product: ShopProduct) => void;
  onToggleWishlist: (productId: string) => void;
  onAddToCart: (article: ShopArticle) => void;
  onSetQty: (article: ShopArticle, qty: number) => void;
  /** Gets what the sheet shows and totals, and nothing else. */
  onPayOnline: (lines: ShopCartLine[]) => void;
}

/**
 * Holds message keys rather than texts, because translation needs the current locale and happens
 * at render. The Record type makes the compiler ask for an entry whenever ShopSortKey gains a
 * value.
 */
const SORT_LABELS: Record<ShopSortKey, MessageKey> = {
  featured: 'shop.sort.featured',
  'price-asc': 'shop.sort.priceAsc',
  'price-desc': 'shop.sort.priceDesc',
  name: 'shop.sort.name',
};

interface HeaderButtonProps {
  icon: IconName;
  label: string;
  count: number;
  onPress: () => void;
}

/**
 * With a count of 2 the spoken label becomes "Panier, 2"; at 0 the badge and the number are both
 * left out. The badge is placed absolutely over the corner, so its appearance does not move the
 * icon.
 */
function HeaderButton({ icon, label, count, onPress }: HeaderButtonProps) {
  const accent = useAccent();
  const { surface, border, text } = useThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      haptic
      scaleTo={0.92}
      onPress={onPress}
      style={styles.target}
    >
      <View style={[styles.headerButton, { backgroundColor: surface, borderColor: border }]}>
        <Icon name={icon} size={20} color={text} />
      </View>
      {count > 0 && (
        <View style={[styles.count, { backgroundColor: accent }]}>
          <KorvelText variant="caption" style={[styles.countText, { color: readableInk(accent) }]}>
            {count}
          </KorvelText>
        </View>
      )}
    </PressableSpring>
  );
}

export function ShopHomeScreen(props: Props) {
  const { productLine, copy, profile, cart, cartCount, wishlist, paying, payCtaLabel, orders } = props;
  const { onOpenProduct, onToggleWishlist, onAddToCart, onSetQty, onPayOnline } = props;
  const { t } = useTranslation();
  // Follows the window as it is resized, and switches the grid between the two cell widths.
  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  const { openCarpool } = useTabCommands();
  const ink = useAccentInk();
  const { surface, border, textMuted } = useThemeColors();
  // Search text, category and sort order live in this hook, and the controls below just read and
  // set them. Its catalog is used for cart and wishlist lookups, so a filter on the grid must not
  // narrow it.
  const shelf = useShopShelf(productLine, profile);
  const { catalog, scores, spotlight, pick, best, grid, category, setCategory, hasQuery, setSearch } = shelf;
  // Undefined means closed. A tab name means open, and visible is derived from that.
  const [sheet, setSheet] = useState<ShopSheetTab>();
  // Remembers the tab after the sheet is closed, so initialTab still has a proper value while
  // sheet is undefined.
  const [lastSheet, setLastSheet] = useState<ShopSheetTab>('cart');
  // Sets both states together. With the first alone, a press on the wishlist button would open the
  // sheet on the tab used before.
  const openSheet = (tab: ShopSheetTab) => {
    setSheet(tab);
    setLastSheet(tab);
  };

  // Joins each stored line with its product. A line whose id is not in the catalog yields an empty
  // array, which flatMap drops: three stored lines with one unknown id give two. Such a line is
  // neither shown, totalled nor paid. The order of the cart is kept.
  const cartProducts = useMemo(
    () =>
      cart.flatMap(({ productId, size, qty }) => {
        const product = catalog.find(({ id }) => id === productId);
        return product ? { product, size, qty } : [];
      }),
    [cart, catalog],
  );
  // Sums over the joined lines, so two at 15 euros and one at 40 give 70. An empty cart relies on
  // sum returning a number for an empty list.
  const cartTotal = sum(cartProducts.map(({ product, qty }) => qty * product.priceEur));

  /** What comes in sizes has them on its page. */
  const quickAdd = (product: ShopProduct) =>
    needsSize({ product }) ? onOpenProduct(product) : onAddToCart({ productId: product.id });

  // Checks sizes before anything else. The first line that still needs a size stops the payment
  // with a message naming its product, and the sheet stays open; if two lines lack one, the second
  // is named on the next try. After that the sheet closes for a visitor, and the parent gets the
  // lines.
  function pay(): void {
    const unsized = cartProducts.find(needsSize);
    if (unsized)
      return void showMessage(
        'Taille à choisir',
        `Ouvrez « ${unsized.product.name} », choisissez sa taille et ajoutez-la.`,
      );
    // A visitor signs in first, on a layer below this one.
    if (!profile) setSheet(undefined);
    // Sends ids, sizes and quantities, but no prices. Spreading an undefined size adds nothing, so
    // an article without sizes goes out as productId and qty with no size key at all, rather than
    // one set to undefined.
    onPayOnline(cartProducts.map(({ product, size, qty }) => ({ productId: product.id, ...(size && { size }), qty })));
  }
  // The search comes before the category. With both set and nothing found, the button clears the
  // search first; if the grid is still empty, it then offers all categories. With neither set
  // there is nothing to undo, so no button appears.
  const emptyAction = hasQuery
    ? { label: t('shop.clearSearch'), onPress: () => setSearch('') }
    : category !== 'all'
      ? { label: t('shop.allCategories'), onPress: () => setCategory('all') }
      : undefined;

  // The sheet sits beside the scrolling page, not inside it, and stays rendered with visible
  // switching it. The spotlight gets the recommendation just when it belongs to the same product,
  // so another article's score is not shown on it. The carpool panel is left out for the
  // 'supporter' line.
  return (
    <TabScreenShell
      title={copy.title}
      subtitle={copy.subtitle}
      flat
      right={
        <View style={styles.row}>
          <HeaderButton
            icon="bookmark-outline"
            label="Favoris"
            count={wishlist.size}
            onPress={() => openSheet('wishlist')}
          />
          <HeaderButton icon="bag" label="Panier" count={cartCount} onPress={() => openSheet('cart')} />
        </View>
      }
    >
      <PageScroll>
        {pick && best && (
          <ShopPickBanner
            product={pick}
            productLine={productLine}
            recommendation={best}
            onPress={() => onOpenProduct(pick)}
          />
        )}
        {spotlight && (
          <ShopSpotlight
            product={spotlight}
            productLine={productLine}
            recommendation={best?.productId === spotlight.id ? best : undefined}
            onPress={() => onOpenProduct(spotlight)}
            onAddToCart={() => quickAdd(spotlight)}
          />
        )}
        <ShopCategoryRail productLine={productLine} catalog={catalog} active={category} onSelect={setCategory} />
        <View style={styles.row}>
          <SearchBar embedded placeholder={t('shop.search')} value={shelf.search} onChangeText={setSearch} />
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={`Trier : ${t(SORT_LABELS[shelf.sortKey])}`}
            haptic
            onPress={shelf.cycleSort}
            style={[styles.sort, { backgroundColor: surface, borderColor: border }]}
          >
            <Icon name="star" variant="filled" size={16} color={ink} />
            <KorvelText variant="caption">{t(SORT_LABELS[shelf.sortKey])}</KorvelText>
          </PressableSpring>
        </View>
        <KorvelText variant="caption" muted role="status">
          {t('shop.resultCount', { n: shelf.count })}
        </KorvelText>
        {grid.length === 0 && (
          <View style={styles.empty}>
            <Icon name="bag" size={32} color={textMuted} />
            <KorvelText muted style={styles.centred}>
              {t(hasQuery ? 'shop.empty.search' : 'shop.empty.category')}
            </KorvelText>
            {emptyAction && <KorvelButton variant="ghost" {...emptyAction} />}
          </View>
        )}
        <View style={styles.grid}>
          {grid.map((product, index) => (
            <StaggerReveal key={product.id} index={index} style={isWide ? styles.wideCell : styles.cell}>
              <ShopProductCard
                product={product}
                productLine={productLine}
                wished={wishlist.has(product.id)}
                iaReason={scores.get(product.id)?.reason}
                onToggleWish={() => onToggleWishlist(product.id)}
                onPress={() => onOpenProduct(product)}
                onQuickAdd={() => quickAdd(product)}
              />
            </StaggerReveal>
          ))}
        </View>
        <ShopTrustStrip />
        <ShopOrders {...orders} />
        {productLine !== 'supporter' && (
          <ShopCarpoolServicePanel
            onOpenCarpool={() => openCarpool({ chapter: 'evenements' })}
            onReserveAsPassenger={() => openCarpool({ chapter: 'reserver' })}
          />
        )}
      </PageScroll>
      <ShopCartSheet
        visible={sheet !== undefined}
        initialTab={lastSheet}
        productLine={productLine}
        copy={copy}
        cartProducts={cartProducts}
        cartTotal={cartTotal}
        wishProducts={catalog.filter(({ id }) => wishlist.has(id))}
        paying={paying}
        payCtaLabel={payCtaLabel}
        onClose={() => setSheet(undefined)}
        onOpenProduct={onOpenProduct}
        onSetQty={onSetQty}
        onToggleWishlist={onToggleWishlist}
        onAddToCart={quickAdd}
        onPayOnline={pay}
      />
    </TabScreenShell>
  );
}

/**
 * In both layouts a cell starts narrow enough for the gaps to fit and then grows up to its
 * maximum. Four wide cells start at 88% of the row, two normal ones at 92%. The count badge has a
 * minimum width and side padding, so one digit stays compact and longer numbers widen it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  target: { alignItems: 'center', justifyContent: 'center', width: TOUCH_TARGET, height: TOUCH_TARGET },
  headerButton: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  count: {
    position: 'absolute',
    top: -4,
    right: -4,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: radius.pill,
  },
  countText: { fontSize: 10, fontWeight: '900', lineHeight: 14 },
  sort: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  empty: { alignItems: 'center', gap: spacing.sm, paddingVertical: spacing.xl },
  centred: { textAlign: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  // Two to a row, and a last one alone stays as wide as the others.
  cell: { width: '46%', flexGrow: 1, maxWidth: '49.2%' },
  wideCell: { width: '22%', flexGrow: 1, maxWidth: '24.2%' },
});
