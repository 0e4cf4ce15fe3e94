/** The cart and the wishlist, which the device keeps for whoever uses it. */
import { useMemo, useSyncExternalStore } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { sum } from '@/core/numbers';
import { textList } from '@/core/records/read';
import { createStore } from '@/core/store';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import {
  addToCart,
  cartFrom,
  clearBought,
  type ListChange,
  type ShopArticle,
  type ShopCartLine,
  type ShopLists,
  setQty,
  toggleWish,
} from './cartLines';

const CART_KEY = 'korvel_shop_cart_v1';
const WISH_KEY = 'korvel_shop_wish_v1';

interface Kept extends ShopLists {
  /** The device's lists have been read. */
  ready: boolean;
}

/** Tests start one afresh, as after a restart. */
export function createShopCart() {
  // Starts empty and not ready, so that the screen can draw before the device answers.
  const kept = createStore<Kept>({ cart: [], wishlist: [], ready: false });
  /** Made before the device had answered. */
  let early: ListChange[] = [];
  let isOpen = false;

  const write = ({ cart, wishlist }: ShopLists) =>
    bestEffort('[shop] keeping the cart', () =>
      setStored({ [CART_KEY]: JSON.stringify(cart), [WISH_KEY]: JSON.stringify(wishlist) }),
    );

  async function read(): Promise<void> {
    const [cart, wishlist] = await Promise.all([getStoredJson(CART_KEY), getStoredJson(WISH_KEY)]);
    const stored: ShopLists = { cart: cartFrom(cart), wishlist: [...new Set(textList(wishlist))] };
    // Replays the early changes, in their order, on what the device had. With two of an article
    // stored and one added early, the cart ends at 3, where saving the early list alone would have
    // lost the two.
    const lists = early.reduce((before, change) => change(before), stored);
    kept.set({ ...lists, ready: true });
    if (early.length > 0) void write(lists);
    // Nothing is awaited between the replay and this line, and ready is already set, so no change
    // can slip in and be dropped.
    early = [];
  }

  // Each change shows at once. Until the lists are ready it is also queued for the replay rather
  // than saved, since saving would overwrite lists not yet read.
  function change(made: ListChange): void {
    const { ready, ...lists } = kept.get();
    const next = made(lists);
    kept.set({ ...next, ready });
    if (ready) void write(next);
    else early.push(made);
  }

  return {
    get: kept.get,
    subscribe(listener: () => void): () => void {
      // The first subscriber starts the reading. The flag is never lowered, so later subscribers
      // don't read again over newer changes.
      if (!isOpen) void read();
      isOpen = true;
      return kept.subscribe(listener);
    },
    commands: {
      addToCart: (article: ShopArticle) => change(addToCart(article)),
      setQty: (article: ShopArticle, qty: number) => change(setQty(article, qty)),
      toggleWishlist: (productId: string) => change(toggleWish(productId)),
      /** Once these lines are paid for. */
      clearCart: (bought: readonly ShopCartLine[]) => change(clearBought(bought)),
    },
  };
}

/**
 * One holder for the whole application: each component that uses the hook without an argument sees
 * the same lists.
 */
const deviceCart = createShopCart();

export function useShopCart(holder = deviceCart) {
  const { cart, wishlist, ready } = useSyncExternalStore(holder.subscribe, holder.get);
  const wished = useMemo(() => new Set(wishlist), [wishlist]);
  // Counts pieces, not lines: two M and one L make 3.
  return { ready, cart, cartCount: sum(cart.map(({ qty }) => qty)), wishlist: wished, ...holder.commands };
}
