/** The card payment, on a page of the server that leads back to the application. */
import { callFunction } from '@/core/backend/functions';
import type { ProductLine } from '@/core/lines/productLines';
import { toMap, toText } from '@/core/records/read';
import type { ShopCartLine } from '../cart/cartLines';

export const SHOP_LINK = 'korvel://shop';

export interface ShopCheckoutReturn {
  status: 'success' | 'cancel';
  orderId?: string;
}

/** The server prices the lines and creates the order. */
export async function startShopCheckout(lines: readonly ShopCartLine[], productLine: ProductLine) {
  const session = toMap(await callFunction('createShopCheckoutSession', { lines, productLine }));
  return { url: toText(session.url), orderId: toText(session.orderId) };
}

/** Undefined for any other address. */
export function parseShopCheckoutReturn(url: string): ShopCheckoutReturn | undefined {
  if (!url.startsWith(SHOP_LINK)) return undefined;
  const parameters = new URLSearchParams(url.split('?')[1]);
  const status = parameters.get('status');
  if (status !== 'success' && status !== 'cancel') return undefined;
  return { status, orderId: parameters.get('orderId') ?? undefined };
}
