/** The cart and the wishlist as plain lists, and what changes them. */
import { sum } from '@/core/numbers';
import { listOf } from '@/core/records/read';

/** An article in one of its sizes, if it comes in sizes. */
export interface ShopArticle {
  productId: string;
  size?: string;
}

export interface ShopCartLine extends ShopArticle {
  qty: number;
}

export const isSameArticle = (a: ShopArticle, b: ShopArticle): boolean =>
  a.productId === b.productId && a.size === b.size;

export interface ShopLists {
  /** One line for each article and size, in the order in which they were first added. */
  cart: readonly ShopCartLine[];
  wishlist: readonly string[];
}

export type ListChange = (lists: ShopLists) => ShopLists;

const isQuantity = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) > 0;

/** One line for each article and size. */
const joined = (lines: readonly ShopCartLine[]): ShopCartLine[] =>
  lines
    .filter((line, place) => lines.findIndex(other => isSameArticle(other, line)) === place)
    .map(line => ({ ...line, qty: sum(lines.filter(other => isSameArticle(other, line)).map(({ qty }) => qty)) }));

/** What the device kept may be damaged, or from another version: only whole lines count. */
export function cartFrom(stored: unknown): ShopCartLine[] {
  return joined(
    listOf(stored, ({ productId, size, qty }) => {
      if (typeof productId !== 'string' || !productId || !isQuantity(qty)) return undefined;
      return { productId, ...(typeof size === 'string' && size && { size }), qty };
    }).filter(line => line !== undefined),
  );
}

/** Whoever chooses the size of an article that waits without one gets that one. */
export const addToCart =
  (article: ShopArticle): ListChange =>
  ({ cart, ...lists }) => {
    const isWaiting = (line: ShopCartLine) =>
      article.size !== undefined && isSameArticle(line, { ...article, size: undefined });
    return {
      ...lists,
      cart: joined(
        cart.some(isWaiting)
          ? cart.map(line => (isWaiting(line) ? { ...line, ...article } : line))
          : [...cart, { ...article, qty: 1 }],
      ),
    };
  };

/** None removes the line. */
export const setQty =
  (article: ShopArticle, qty: number): ListChange =>
  ({ cart, ...lists }) => ({
    ...lists,
    cart: cart.flatMap(line => (isSameArticle(line, article) ? (qty > 0 ? { ...line, qty } : []) : line)),
  });

/** Takes out what was paid for, and leaves what was added to the cart since. */
export const clearBought =
  (bought: readonly ShopCartLine[]): ListChange =>
  lists =>
    bought.reduce((left, article) => {
      const held = left.cart.find(line => isSameArticle(line, article))?.qty ?? 0;
      return setQty(article, held - article.qty)(left);
    }, lists);

export const toggleWish =
  (productId: string): ListChange =>
  ({ wishlist, ...lists }) => ({
    ...lists,
    wishlist: wishlist.includes(productId) ? wishlist.filter(id => id !== productId) : [...wishlist, productId],
  });
