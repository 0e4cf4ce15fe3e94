/*
 * Takes a cart through a card payment. pay has the server create the order, opens its page and
 * waits, and payOn turns the return address, or failing that the order's status, into an outcome.
 * A success reaches celebrate, which hands the lines to onPaid; an undecided one leaves a listener
 * on the order that may celebrate later. Failures go through explained before useCommand's run
 * gets them.
 */
import { getErrorMessage } from '@/core/errors';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { userStateStore } from '@/core/userState/userStateStore';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { openBrowserSession } from '@/platform/browserSession';
import { showMessage } from '@/platform/dialog';
import { recordV3UserAction } from '@/services/brain/recordUserAction';
import type { ShopCartLine } from '../cart/cartLines';
import { parseShopCheckoutReturn, SHOP_LINK, startShopCheckout } from './shopCheckout';
import { shopOrdersService } from './shopOrdersService';

const FALLBACK = 'Paiement impossible';
const NOT_SET_UP = 'Le paiement en ligne est indisponible pour le moment. Vous pouvez précommander par email.';

/**
 * Adds the advice to pre-order by mail only when the text names Stripe or failed-precondition. Any
 * other failure is handed back as the same object.
 */
function explained(failure: unknown): unknown {
  const text = getErrorMessage(failure, FALLBACK);
  return /Stripe|failed-precondition/.test(text) ? new Error(`${text}\n\n${NOT_SET_UP}`) : failure;
}

const UNKNOWN =
  'Impossible de vérifier votre paiement. Avant de payer à nouveau, regardez « Mes commandes » dans la boutique.';

/** Somebody who closes the page after paying has paid all the same. Rejects when the server can't be asked. */
async function payOn(url: string, orderId: string): Promise<'success' | 'cancel' | 'undecided' | undefined> {
  const address = await openBrowserSession(url, SHOP_LINK);
  if (address !== undefined) return parseShopCheckoutReturn(address)?.status;
  // No address means that the page was closed without leading back, which says nothing about the
  // payment, so the order's status decides. If even that can't be read, the buyer is told to look
  // at the orders before paying again.
  const status = await shopOrdersService.statusOf(orderId).catch(() => {
    throw new Error(UNKNOWN);
  });
  if (status === 'paid') return 'success';
  // Any other status, or an order that isn't found, stays undecided rather than counting as
  // cancelled.
  return status === 'cancelled' ? 'cancel' : 'undecided';
}

interface Options {
  profile: User | undefined;
  productLine: ProductLine;
  /** These lines are paid for. */
  onPaid: (lines: readonly ShopCartLine[]) => void;
  /** An order was created, paid or not. */
  onOrdered: () => void;
}

/** The card payment of a cart, which keeps it unless it is paid. */
export function useShopPayment({ profile, productLine, onPaid, onOrdered }: Options) {
  const { requireAuth } = useRequireAuth();
  const { run, isBusy: paying } = useCommand();

  function celebrate(lines: readonly ShopCartLine[], orderId: string): void {
    // These are the lines as they were when pay was called, not the cart of this moment.
    // clearBought subtracts them: 3 held less 2 paid leaves 1.
    onPaid(lines);
    // Until the stored progression is known, adding to it would start it again.
    if (profile && userStateStore.get()) recordV3UserAction(profile, 'open_mercato');
    void showMessage(
      'Merci !',
      orderId
        ? `Commande ${orderId.slice(0, 8)}… confirmée. Vous recevrez un email de confirmation.`
        : 'Votre paiement a été enregistré. Vous recevrez une confirmation par email.',
    );
  }

  async function pay(lines: readonly ShopCartLine[]): Promise<void> {
    // The empty cart is tested first, so nobody is asked to sign in with nothing to pay for.
    if (lines.length === 0 || !requireAuth('Connectez-vous pour payer en ligne.')) return;
    await run({ title: 'Paiement Shop', fallback: FALLBACK }, async () => {
      try {
        const { url, orderId } = await startShopCheckout(lines, productLine);
        // The order exists from here on, so onOrdered runs even if payOn rejects. It doesn't when
        // startShopCheckout fails, as this line is then never reached.
        const outcome = await payOn(url, orderId).finally(onOrdered);
        if (outcome === 'success') celebrate(lines, orderId);
        else if (outcome === 'cancel')
          void showMessage('Paiement annulé', 'Votre panier est conservé. Vous pouvez réessayer quand vous voulez.');
        else if (outcome === 'undecided') {
          // The payment service reports a payment some moments after it.
          shopOrdersService.whenPaid(orderId, () => {
            // Can run long after pay has ended. onOrdered is called a second time because the
            // first reload may have shown the order still unpaid.
            celebrate(lines, orderId);
            onOrdered();
          });
          void showMessage(
            'Paiement non confirmé',
            'Si vous avez payé, votre commande sera confirmée ici dans un instant. Sinon, votre panier est conservé.',
          );
        }
      } catch (failure) {
        // Thrown on rather than swallowed, so that run sees the command fail.
        throw explained(failure);
      }
    });
  }
  return { pay, paying };
}
