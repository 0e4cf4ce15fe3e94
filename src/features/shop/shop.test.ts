/*
 * Tries the shop from catalog to paid order: wording and sorting per product line, recommendation
 * scores, the stored cart, checkout links and the access rules on orders. The stored-cart test
 * runs on a fake device store, while order tests sign people in through the shared kit and read
 * the records of its backend. Expected values are written out, so a change to the catalog's names
 * or order can break them.
 */
import { startKit } from '@tests/kit';
import { isAllowed } from '@tests/refusals';
import { at, list } from '@tests/rules';
import { until } from '@tests/until';
import { updateDoc, where } from 'firebase/firestore';
import type { ProductLine } from '@/core/lines/productLines';
import type { HealthState } from '@/core/userState/health';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { addToCart, cartFrom, type ShopLists } from './cart/cartLines';
import { createShopCart } from './cart/useShopCart';
import {
  formatShopPrice,
  getRelatedProducts,
  getShopCatalog,
  getShopSpotlight,
  sortShopProducts,
} from './catalog/products';
import { getShopCategoryLabel } from './catalog/shopCopy';
import { parseShopCheckoutReturn, startShopCheckout } from './checkout/shopCheckout';
import { shopOrdersService } from './checkout/shopOrdersService';
import { buildShopProductRecommendations } from './recommendations';

const kit = startKit();

const idsOf = (products: { id: string }[]) => products.map(({ id }) => id).join(' ');

test('each line sees the articles in its own words', () => {
  const named = (line: ProductLine) => getShopCatalog(line).map(({ name }) => name);
  expect(named('pro_player')).toContain('T-shirt Korvel Coach');
  // Only the last two are compared here, so the articles before them may change; the supporter
  // list below must match in full, order included.
  expect(named('sante').slice(-2)).toEqual(['Polo cabinet Santé', 'Veste softshell cabinet']);
  expect(named('supporter')).toEqual([
    'T-shirt Korvel Supporter',
    'T-shirt tribune Supporter',
    'Maillot domicile Supporter',
    'Maillot extérieur Supporter',
  ]);
  expect(getShopSpotlight(getShopCatalog('supporter'))?.id).toBe('tee-training');
  expect(getShopCategoryLabel('equipment', 'supporter')).toBe('Équipement');
});

test('articles are sorted and associated, and equal prices keep their order', () => {
  const catalog = getShopCatalog('amateur');
  expect(idsOf(sortShopProducts(catalog, 'price-desc'))).toMatch(/^jersey-home jersey-away tripod-pro/);
  expect(idsOf(getRelatedProducts(catalog, 'tee-classic'))).toBe('tee-training tripod-flex tripod-pro');
  expect([89.7, 0, 1234.5].map(formatShopPrice)).toEqual(['89,70\u00A0€', '0,00\u00A0€', '1234,50\u00A0€']);
});

// Traced through the weights: a tired person without a position gets 0.35 + 0.22 + 0.1 = 0.67 for
// jersey-home. On 'sante', tripod-flex gets 0.35 + 0.22 + 0.08 + 0.12 = 0.77. In the first row
// 'RECOVERY' does not count as tired, so two badged articles tie at 0.35 + 0.1, and catalog order
// decides.
test.each<[ProductLine, string | undefined, HealthState, string]>([
  ['amateur', undefined, 'RECOVERY', 'tripod-pro 45 Coup de cœur, tee-training 45 Coup de cœur'],
  ['amateur', undefined, 'FATIGUED', 'jersey-home 67 Adapté récupération, tripod-pro 53 Coup de cœur'],
  [
    'amateur',
    'Défenseur central',
    'INJURY_RISK',
    'jersey-home 92 Adapté récupération, jersey-away 60 Pour votre poste',
  ],
  ['sante', undefined, 'OVERLOADED', 'tripod-flex 77 Adapté récupération, tripod-pro 65 Coup de cœur'],
])('on the line %s, %s and %s find first: %s %s', (productLine, position, healthState, expected) => {
  const products = getShopCatalog(productLine);
  const [first, second] = buildShopProductRecommendations({ position, products, healthState, productLine });
  const said = [first, second].map(fit => `${fit?.productId} ${fit?.iaScore} ${fit?.reason}`);
  expect(said.join(', ')).toBe(expected);
});

test('the cart keeps what was added before the device answered, and drops damaged lines', async () => {
  // A key that was never written reads as null instead of making JSON.parse throw.
  const stored = (key: string) => JSON.parse(fakeDeviceStore.texts.get(key) ?? 'null');
  // Only the first entry is valid: the others have a negative quantity or are no cart line at all.
  const damaged = [{ productId: 'tee-classic', qty: 2 }, { productId: 'tripod-pro', qty: -1 }, 'x', null];
  fakeDeviceStore.texts.set('korvel_shop_cart_v1', JSON.stringify(damaged));
  const cart = createShopCart();
  cart.subscribe(() => {});
  // Added before ready is true, so this unit must be merged with the stored 2, which gives 3.
  cart.commands.addToCart({ productId: 'tee-classic' });
  await until(() => expect(cart.get().ready).toBe(true));
  expect(cart.get().cart).toEqual([{ productId: 'tee-classic', qty: 3 }]);

  cart.commands.toggleWishlist('tripod-pro');
  cart.commands.addToCart({ productId: 'jersey-home', size: 'M' });
  cart.commands.setQty({ productId: 'unknown' }, 4);
  // Clearing takes away the listed quantity, not the whole cart: 3 - 2 leaves 1, and the jersey is
  // untouched.
  cart.commands.clearCart([{ productId: 'tee-classic', qty: 2 }]);
  const left = [
    { productId: 'tee-classic', qty: 1 },
    { productId: 'jersey-home', size: 'M', qty: 1 },
  ];
  await until(() => expect(stored('korvel_shop_cart_v1')).toEqual(left));
  expect(stored('korvel_shop_wish_v1')).toEqual(['tripod-pro']);
});

test('a size that is chosen later takes the line that waits for one', () => {
  const stored = [{ productId: 'tee-classic', qty: 2 }];
  const add = (size: string) => addToCart({ productId: 'tee-classic', size });
  const first: ShopLists = { cart: cartFrom(stored), wishlist: [] };
  // The first 'M' gives its size to the waiting line of 2 without adding a unit, 'L' opens a line
  // of 1, and the second 'M' raises the first line to 3.
  const lists = ['M', 'L', 'M'].reduce((before, size) => add(size)(before), first);
  expect(lists.cart).toEqual([
    { productId: 'tee-classic', size: 'M', qty: 3 },
    { productId: 'tee-classic', size: 'L', qty: 1 },
  ]);
});

test('an order that is paid after its page was closed is still confirmed, once', async () => {
  await kit.signIn('player');
  const { orderId } = await startShopCheckout([{ productId: 'tee-classic', size: 'M', qty: 1 }], 'amateur');
  expect(kit.backend.records.get(`shop_orders/${orderId}`)).toMatchObject({ lines: [{ size: 'M' }] });
  const onPaid = jest.fn();
  // Registered while the order is pending, so the callback has to wait for the change of the
  // record below.
  shopOrdersService.whenPaid(orderId, onPaid);
  expect(await shopOrdersService.statusOf(orderId)).toBe('pending');
  expect(onPaid).not.toHaveBeenCalled();
  kit.backend.records.update(`shop_orders/${orderId}`, { status: 'paid' });
  await until(() => expect(onPaid).toHaveBeenCalledTimes(1));
});

// Only 'cancel' and 'success' on the app's own shop link count; another status, no status or
// another site gives undefined.
test.each([
  ['korvel://shop?status=cancel', { status: 'cancel' }],
  ['korvel://shop?status=success&orderId=a1', { status: 'success', orderId: 'a1' }],
  ['korvel://shop?status=pending', undefined],
  ['korvel://shop', undefined],
  ['https://elsewhere.fr/?status=success', undefined],
])('the link %s says %o', (url, expected) => {
  expect(parseShopCheckoutReturn(url)).toEqual(expected);
});

test('the server asks for the prices of the catalog, and only the buyer sees the order', async () => {
  const { uid } = await kit.signIn('player');
  for (const { id, priceEur } of getShopCatalog('amateur')) {
    const { orderId } = await startShopCheckout([{ productId: id, qty: 3 }], 'amateur');
    // Three units are rounded to cents as one sum: a price of 19.99 would give 5997 cents, so
    // 59.97.
    expect(kit.backend.records.get(`shop_orders/${orderId}`)).toMatchObject({
      total_eur: Math.round(300 * priceEur) / 100,
    });
  }
  const [order] = await shopOrdersService.listForBuyer(uid);
  // The buyer tries to mark their own order as paid; the rules must refuse even the person who may
  // read it.
  const forge = () => updateDoc(at(`shop_orders/${order?.id}`), { status: 'paid' });
  expect(await isAllowed(forge())).toBe(false);
  await kit.signIn('coach');
  // The filter asks for the first person's orders while the coach is signed in, so the query
  // itself must be refused.
  expect(await isAllowed(list('shop_orders', where('buyer_uid', '==', uid)))).toBe(false);
});
