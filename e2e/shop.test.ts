/*
 * Follows one cart from a visitor's first click to a paid order. The same page is used throughout,
 * and each step needs what the last one left: the cart has to outlive the sign-in and then a
 * cancelled payment, before the second payment empties the way to the order.
 */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { button, openTab, passWelcome, sendSignIn, shownText } from './steps';

const application = serveApplication();

/** The payment page opens in a window of its own, which closes by itself. */
async function payWith(page: Page, choice: 'Payer' | 'Annuler'): Promise<void> {
  // The wait for the window starts together with the click; begun afterwards, it could miss a
  // window that opened at once.
  const [payment] = await Promise.all([page.waitForEvent('popup'), button(page, 'Payer par carte').click()]);
  await payment.getByRole('button', { name: choice, exact: true }).click();
}

journey('a visitor fills a cart, signs in, cancels a payment, then pays and finds the order', async () => {
  const page = await application.open();
  await openTab(page, 'shop');
  await page.getByRole('button', { name: 'Ajouter au panier : T-shirt Korvel Joueur' }).click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  // Pressed twice for the same size, which gives the "Panier, 2" expected below.
  await button(page, /^Ajouter au panier/).click();
  await button(page, /^Ajouter au panier/).click();
  await button(page, 'Retour').click();
  await button(page, 'Panier, 2').click();
  await button(page, 'Se connecter pour payer').click();
  await button(page, 'Se connecter').click();
  await sendSignIn(page, 'joueur@korvel.test');
  await passWelcome(page);
  await openTab(page, 'plus');
  await button(page, /Équipement Korvel/).click();

  // Still two after the sign-in: the visitor's cart has passed to the account.
  await button(page, 'Panier, 2').click();
  await payWith(page, 'Annuler');
  await shownText(page, 'Paiement annulé').waitFor();
  await button(page, 'OK').click();
  // The total is still shown after the cancellation, so the next payment starts from the same
  // cart.
  await shownText(page, '59,80 €').waitFor();

  await payWith(page, 'Payer');
  await shownText(page, /^Commande .+ confirmée/).waitFor();
  await button(page, 'OK').click();
  await button(page, 'Parcourir la boutique').click();
  await shownText(page, /· Payé$/).waitFor();
});
