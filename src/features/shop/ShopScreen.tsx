/*
 * Holds the state of the shop and passes it down as props: the opened product, the cart and
 * wishlist from useShopCart, the buyer's orders, and the card payment from useShopPayment. The
 * product line picks the texts and goes with each payment and pre-order. Opening a product pushes
 * its detail over the home in the ScreenStack, and closing it clears the state. A payment comes
 * back by two callbacks: paid lines leave the cart, and a created order reloads the list.
 */
import { useMemo, useState } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { sum } from '@/core/numbers';
import type { ShopOrder } from '@/core/records/shopOrder';
import { useAuth } from '@/core/session/useAuth';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useThemedScreen } from '@/design/useThemedScreen';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { confirm } from '@/platform/dialog';
import { useShopCart } from './cart/useShopCart';
import { formatShopPrice, type ShopProduct } from './catalog/products';
import { getShopCopy } from './catalog/shopCopy';
import { preorderArticle } from './checkout/preorderMails';
import { shopOrdersService } from './checkout/shopOrdersService';
import { useShopPayment } from './checkout/useShopPayment';
import { ShopProductDetailScreen } from './detail/ShopProductDetailScreen';
import { ShopHomeScreen } from './home/ShopHomeScreen';

/**
 * One shared array, so that "no orders" is the same reference at each render.
 */
const NO_ORDERS: ShopOrder[] = [];
const listOrders = async (uid?: string) => (uid ? shopOrdersService.listForBuyer(uid) : NO_ORDERS);

/** The shop: a tab, and a pane of the club. Visitors may fill a cart and pre-order by mail. */
export function ShopScreen() {
  const { profile } = useAuth();
  const { productLine } = useThemedScreen();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  const copy = useMemo(() => getShopCopy(productLine), [productLine]);
  const { cart, cartCount, wishlist, addToCart, setQty, toggleWishlist, clearCart } = useShopCart();
  const orders = useLatest(listOrders, profile?.uid);
  const [opened, setOpened] = useState<ShopProduct>();
  const close = () => setOpened(undefined);
  const { pay, paying } = useShopPayment({
    profile,
    productLine,
    onPaid: clearCart,
    // May run twice for one purchase: once the payment page is done with, and again if the payment
    // is confirmed later.
    onOrdered: () => void orders.reload(),
  });

  // Only a signed-in player is turned away, and only once the flags have loaded. It has to stay
  // below the hooks, which React needs in the same order at each render.
  if (profile?.role === 'player' && !loading && !isEnabled('shop'))
    return <JoueurUnavailableScreen {...disabledCopy('shop')} icon="bag" />;

  // One product may take several lines, one for each size. With nothing opened, no line matches
  // and the list is empty.
  const ofOpened = cart.filter(({ productId }) => productId === opened?.id);

  async function preorder(product: ShopProduct, size: string | undefined): Promise<void> {
    const price = `${formatShopPrice(product.priceEur)}${size ? ` · Taille ${size}` : ''}`;
    const agreed = await confirm({
      title: product.name,
      message: `${price}\n\n${copy.preorderNote}`,
      confirm: 'Précommander par email',
    });
    if (!agreed) return;
    // The quantity is that of the cart line in the same size, or else 1: with two M in the cart,
    // ordering M asks for 2 and ordering L for 1. The cart itself is left as it is.
    await preorderArticle(
      copy,
      { product, size, qty: ofOpened.find(line => line.size === size)?.qty ?? 1 },
      productLine,
    );
  }

  // The key gives each product its own instance, so nothing held inside the detail screen carries
  // over when a related product is opened.
  const detail = opened && (
    <ShopProductDetailScreen
      key={opened.id}
      product={opened}
      productLine={productLine}
      preorderNote={copy.preorderNote}
      wished={wishlist.has(opened.id)}
      inCart={sum(ofOpened.map(({ qty }) => qty))}
      onBack={close}
      onOrder={size => void preorder(opened, size)}
      onAddToCart={size => addToCart({ productId: opened.id, size })}
      onToggleWishlist={() => toggleWishlist(opened.id)}
      onOpenRelated={setOpened}
    />
  );
  return (
    <ScreenStack pushed={detail} onBack={close}>
      <ShopHomeScreen
        productLine={productLine}
        copy={copy}
        profile={profile}
        cart={cart}
        cartCount={cartCount}
        wishlist={wishlist}
        paying={paying}
        payCtaLabel={profile ? 'Payer par carte' : 'Se connecter pour payer'}
        orders={{ orders: loadedValue(orders) ?? NO_ORDERS, error: loadError(orders), onRetry: orders.reload }}
        onOpenProduct={setOpened}
        onToggleWishlist={toggleWishlist}
        onAddToCart={addToCart}
        onSetQty={setQty}
        onPayOnline={lines => void pay(lines)}
      />
    </ScreenStack>
  );
}
