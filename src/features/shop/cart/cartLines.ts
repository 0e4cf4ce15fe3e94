/** The cart and the wishlist as plain lists, and what changes them. */
import { toMap } from '@/core/records/read';

export interface ShopCartLine {
  productId: string;
  qty: number;
}

export interface ShopLists {
  /** One line for each article, in the order in which they were first added. */
  cart: readonly ShopCartLine[];
  wishlist: readonly string[];
}

export type ListChange = (lists: ShopLists) => ShopLists;

const isQuantity = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) > 0;

/** What the device kept may be damaged, or from another version: only whole lines count. */
export function cartFrom(stored: unknown): ShopCartLine[] {
  const cart = new Map<string, number>();
  for (const line of Array.isArray(stored) ? stored : []) {
    const { productId, qty } = toMap(line);
    if (typeof productId === 'string' && productId && isQuantity(qty))
      cart.set(productId, (cart.get(productId) ?? 0) + qty);
  }
  return [...cart].map(([productId, qty]) => ({ productId, qty }));
}

export const addToCart =
  (productId: string, qty: number): ListChange =>
  ({ cart, ...lists }) => ({
    ...lists,
    cart: cart.some(line => line.productId === productId)
      ? cart.map(line => (line.productId === productId ? { ...line, qty: line.qty + qty } : line))
      : [...cart, { productId, qty }],
  });

/** None removes the line. */
export const setQty =
  (productId: string, qty: number): ListChange =>
  ({ cart, ...lists }) => ({
    ...lists,
    cart: cart.flatMap(line => (line.productId === productId ? (qty > 0 ? { ...line, qty } : []) : line)),
  });

/** Takes out what was paid for, and leaves what was added to the cart since. */
export const clearBought =
  (bought: readonly ShopCartLine[]): ListChange =>
  lists =>
    bought.reduce((left, { productId, qty }) => {
      const held = left.cart.find(line => line.productId === productId)?.qty ?? 0;
      return setQty(productId, held - qty)(left);
    }, lists);

export const toggleWish =
  (productId: string): ListChange =>
  ({ wishlist, ...lists }) => ({
    ...lists,
    wishlist: wishlist.includes(productId) ? wishlist.filter(id => id !== productId) : [...wishlist, productId],
  });
