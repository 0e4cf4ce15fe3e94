/*
 * Takes the shop from a stored cart to a paid order, with a fake browser as the payment page and a
 * fake device store for the cart. The first test seeds that store and stops at the request to sign
 * in. The second goes on with the same cart through four payments: cancelled, impossible to
 * verify, unconfirmed and paid. Their order matters, because each of the first three must leave
 * the cart intact for the next.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { TabNavigationProvider } from '@/navigation/tabNavigation';
import { useTabState } from '@/navigation/useTabState';
import { fakeBrowser } from '@/platform/browserSession.fake';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { ShopScreen } from './ShopScreen';

const kit = startKit();

const TABS = ['home', 'shop'] as const;

// The device's cart is read once, so both tests start with it.
const CART = [
  { productId: 'tripod-pro', qty: 1 },
  { productId: 'tee-classic', size: 'M', qty: 2 },
];
/**
 * Gives the screen the tab navigation it is rendered under, with real tab state instead of a fake.
 */
function Shop() {
  const { navigation } = useTabState({ visibleTabs: TABS, barTabs: TABS });
  return (
    <TabNavigationProvider value={navigation}>
      <ShopScreen />
    </TabNavigationProvider>
  );
}

/**
 * Reads the cart from the store, not from the screen. A missing entry counts as an empty cart.
 */
const keptCart = () => JSON.parse(fakeDeviceStore.texts.get('korvel_shop_cart_v1') ?? '[]');

test('a visitor keeps the cart and is asked to sign in before paying', async () => {
  fakeDeviceStore.texts.set('korvel_shop_cart_v1', JSON.stringify(CART));
  await showInSession(<Shop />);
  await press(/^Panier/);
  await press('Se connecter pour payer');
  await told('Connexion requise', 'Connectez-vous pour payer en ligne.');
  // The visitor must be stopped before a payment page opens.
  expect(fakeBrowser.opened).toEqual([]);
});

test('a supporter pays for what the cart shows, also when they close the page after paying', async () => {
  const { uid } = await kit.signIn('supporter', { product_line: 'supporter' });
  await showInSession(<Shop />);
  // The button adds up both quantities, 1 + 2, while the opened cart counts 1.
  await press('Panier, 3');
  await screen.findByText('Panier · 1');

  fakeBrowser.returns = 'korvel://shop?status=cancel';
  await press('Payer par carte');
  await told('Paiement annulé', 'Votre panier est conservé. Vous pouvez réessayer quand vous voulez.');
  await screen.findByText('Panier · 1');

  // Cuts the connection while the payment page is open, so the app returns without an address and
  // can't look the payment up.
  fakeBrowser.returns = async () => {
    await kit.goOffline();
    return undefined;
  };
  await press('Payer par carte');
  await told(
    'Paiement Shop',
    'Impossible de vérifier votre paiement. Avant de payer à nouveau, regardez « Mes commandes » dans la boutique.',
  );
  // The next attempt needs the backend again, and the cart must have survived the failed check.
  await kit.goOnline();
  await screen.findByText('Panier · 1');

  // The page closes without an address and the order is still unpaid, but this time the app can
  // look it up.
  fakeBrowser.returns = undefined;
  await press('Payer par carte');
  await told(
    'Paiement non confirmé',
    'Si vous avez payé, votre commande sera confirmée ici dans un instant. Sinon, votre panier est conservé.',
  );

  fakeBrowser.returns = async () => {
    // Marks the orders as paid while the page is open, and then returns no address. The app has to
    // learn of the payment from the order itself.
    for (const { id } of kit.backend.records.list('shop_orders'))
      kit.backend.records.update(`shop_orders/${id}`, { status: 'paid' });
    return undefined;
  };
  await press('Payer par carte');
  // Only the paid line leaves the stored cart. The tripod stays stored, although the cart on
  // screen reads as empty.
  await waitFor(() => expect(keptCart()).toEqual([CART[0]]));
  await screen.findByText('Votre panier est vide.');
  // Each of the four attempts made its own order, the cancelled one included, and all have the
  // same buyer and total.
  expect(kit.storedIn('shop_orders').map(order => [order.buyer_uid, order.total_eur])).toEqual([
    [uid, 59.8],
    [uid, 59.8],
    [uid, 59.8],
    [uid, 59.8],
  ]);
});
