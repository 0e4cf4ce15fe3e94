/*
 * Serves the local payment page of a checkout, found by the rest of the URL. While the checkout
 * has no outcome, a GET shows the items with two buttons. A POST runs the settlement for the
 * checkout's kind, stores the outcome and redirects to the same URL, whose GET then shows the
 * result and leads back to the application. The stored outcome is what stops later presses from
 * settling again.
 */
import { type Backend, FunctionError } from '../server/index.ts';
import { escapeHtml, layout, type Page, type PageAnswer } from '../server/pages.ts';
import { payCoachSession } from './createCoachSessionCheckoutSession.ts';
import { cancelShopOrder, payShopOrder } from './createShopCheckoutSession.ts';
import { payTournamentEntry } from './createTournamentCheckoutSession.ts';
import { type Checkout, closeCheckout, linkHome, type Outcome, readCheckout } from './shared/checkout.ts';

type Settle = (backend: Backend, checkout: Checkout) => void;
/**
 * A kind without a cancel entry has nothing to undo here: cancelling it only closes the checkout.
 */
const SETTLEMENTS: Record<string, Partial<Record<Outcome, Settle>>> = {
  tournament: { success: payTournamentEntry },
  coach_session: { success: payCoachSession },
  shop: { success: payShopOrder, cancel: cancelShopOrder },
};

/**
 * Takes whole cents, so 101750 is shown as 1 017,50 €.
 */
const amount = (cents: number) => (cents / 100).toLocaleString('fr-FR', { style: 'currency', currency: 'EUR' });

const NO_MONEY = '<p><small>Serveur local : aucune carte n’est demandée et aucun argent ne circule.</small></p>';

function question({ items }: Checkout): string {
  const rows = items.map(({ label, cents }) => `<article>${escapeHtml(label)}\n<b>${amount(cents)}</b></article>`);
  const total = items.reduce((sum, { cents }) => sum + cents, 0);
  return `${rows.join('')}
<article>Total\n<b>${amount(total)}</b></article>
<form method="post">
  <button class="main" name="outcome" value="success">Payer</button>
  <button name="outcome" value="cancel">Annuler</button>
</form>
${NO_MONEY}`;
}

const wayHome = (checkout: Checkout, outcome: Outcome, text: string): string => `<p>${escapeHtml(text)}</p>
<p><a class="button main" id="home" href="${escapeHtml(linkHome(checkout, outcome))}">Revenir à Korvel</a></p>
<p>Sur un ordinateur, vous pouvez fermer cet onglet.</p>
${NO_MONEY}`;

/**
 * Phones follow the return link by themselves. On a computer no application handles it, so the page
 * posts it to the window that opened it.
 */
const LEAVE = `<script>
  const home = document.getElementById('home').href;
  window.opener?.postMessage(home, '*');
  if (/Android|iPhone|iPad/.test(navigator.userAgent)) location.replace(home);
</script>`;

/**
 * Returns a page only when the settlement is refused; undefined tells the caller to redirect to
 * the result.
 */
function decide(backend: Backend, checkout: Checkout, outcome: Outcome): PageAnswer | undefined {
  try {
    // Settling comes before closing: if it throws, closeCheckout is skipped and the checkout stays
    // undecided, so the buyer can try again.
    SETTLEMENTS[checkout.kind]?.[outcome]?.(backend, checkout);
    closeCheckout(backend, checkout.id, outcome);
    return undefined;
  } catch (refused) {
    // Only a FunctionError carries a message meant for the buyer. Other errors go on to the caller
    // instead of appearing as a refused payment.
    if (!(refused instanceof FunctionError)) throw refused;
    return { status: 409, html: layout('Paiement impossible', wayHome(checkout, 'cancel', refused.message)) };
  }
}

/** Shows what is bought until the buyer decides, and from then on what was decided, however often it is loaded or sent. */
export const paymentPage: Page = ({ method, rest, form, backend }) => {
  const checkout = readCheckout(backend, rest);
  if (!checkout) return { status: 404, html: layout('Paiement introuvable', '<p>Ce lien n’est plus valable.</p>') };
  if (method === 'POST') {
    // Any value other than "success", or a missing field, counts as a cancellation, so a malformed
    // form cannot pay.
    const outcome = form.get('outcome') === 'success' ? 'success' : 'cancel';
    // A decided checkout skips decide and goes straight to the redirect, which also keeps a page
    // reload from sending the form again.
    return (checkout.outcome ? undefined : decide(backend, checkout, outcome)) ?? { redirect: `/paiement/${rest}` };
  }
  if (!checkout.outcome) return { html: layout('Votre paiement', question(checkout)) };
  const [title, text] =
    checkout.outcome === 'success'
      ? ['Paiement enregistré', 'Merci ! Votre paiement est enregistré.']
      : ['Paiement annulé', 'Rien n’a été payé.'];
  // LEAVE must follow wayHome, because its script looks up the "home" link as soon as it runs.
  return { html: layout(title, wayHome(checkout, checkout.outcome, text) + LEAVE) };
};
