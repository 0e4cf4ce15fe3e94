/*
 * Turns a cart into a pending order and a checkout for it. The order is stored first because its
 * id travels in the checkout, and payShopOrder and cancelShopOrder find the order through that id.
 * Amounts are reckoned in whole cents and become euros only in the stored order.
 */
import type { Backend, ServerFunction } from '../server/index.ts';
import { type Checkout, openCheckout } from './shared/checkout.ts';
import { Input, keysOf } from './shared/input.ts';
import { sendLetter } from './shared/letter.ts';
import { signedIn } from './shared/rights.ts';
import { text } from './shared/stored.ts';

/** The shop's prices as the seller holds them: a buyer's device names articles and quantities, never amounts. */
const ARTICLES = {
  'tripod-pro': { label: 'Trépied Korvel', cents: 3490 },
  'tripod-flex': { label: 'Mini-trépied flexible', cents: 1990 },
  'tee-classic': { label: 'T-shirt Korvel', cents: 2990 },
  'tee-training': { label: 'T-shirt training', cents: 3490 },
  'jersey-home': { label: 'Maillot domicile', cents: 5990 },
  'jersey-away': { label: 'Maillot extérieur', cents: 5990 },
};

export const createShopCheckoutSession: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const input = new Input(data);
  // An article has to be one of the keys of ARTICLES, so the price lookup can't miss, and a
  // quantity below 1 is refused.
  const lines = input.list('lines', 50).map(line => {
    const productId = line.choice('productId', keysOf(ARTICLES));
    const size = line.optionalText('size', 20);
    const { label, cents } = ARTICLES[productId];
    return {
      productId,
      size,
      qty: line.whole('qty', 1, 9999),
      label: size ? `${label}, taille ${size}` : label,
      cents,
    };
  });
  // Three classic T-shirts make 3 * 2990 = 8970 cents, stored as 89.7 euros.
  const total = lines.reduce((sum, { qty, cents }) => sum + qty * cents, 0);
  const orderId = records.add('shop_orders', {
    buyer_uid: uid,
    product_line: input.optionalText('productLine', 50) ?? '',
    lines: lines.map(({ productId, size = null, qty, cents }) => ({
      product_id: productId,
      size,
      qty,
      price_eur: cents / 100,
    })),
    total_eur: total / 100,
    status: 'pending',
    created_at: now(),
  });
  // Each item has its quantity multiplied in, such as "3 × T-shirt Korvel" at 8970 cents, so the
  // items add up to the order's total.
  const { url } = openCheckout(context, {
    kind: 'shop',
    ids: { orderId },
    items: lines.map(({ label, qty, cents }) => ({ label: `${qty} × ${label}`, cents: qty * cents })),
    home: 'korvel://shop',
  });
  return { url, orderId };
};

/**
 * Payment and cancellation differ in the status alone; the ordered lines and prices stay as they
 * were stored.
 */
const closeOrder = ({ records, now }: Backend, orderId: string, status: 'paid' | 'cancelled') =>
  records.update(`shop_orders/${orderId}`, { status, updated_at: now() });

export function payShopOrder(backend: Backend, { ids: { orderId = '' }, items }: Checkout): void {
  closeOrder(backend, orderId, 'paid');
  // The address is found by way of the order's buyer_uid and that user's profile. The labels in
  // the letter come from the checkout and already name quantity and size.
  const buyer = backend.records.get(`users/${text(backend.records.get(`shop_orders/${orderId}`)?.buyer_uid)}`);
  sendLetter(backend, {
    to: text(buyer?.email),
    name: text(buyer?.display_name),
    subject: `Commande ${orderId.slice(0, 8)} confirmée`,
    text: `Votre commande est enregistrée :\n${items.map(({ label }) => `• ${label}`).join('\n')}`,
  });
}

export const cancelShopOrder = (backend: Backend, { ids: { orderId = '' } }: Checkout): void =>
  closeOrder(backend, orderId, 'cancelled');
