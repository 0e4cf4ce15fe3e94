/*
 * Lets a club pay its entry to a tournament. The registrations are an array inside the tournament
 * document, so unpaid returns the whole array along with the one that was asked for, and
 * payTournamentEntry writes the whole array back. The callable and the payment step both go
 * through unpaid, which refuses an entry that is missing or already settled.
 */
import type { Backend, ServerFunction } from '../server/index.ts';
import { type Checkout, openCheckout } from './shared/checkout.ts';
import { Input } from './shared/input.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { list, number, record, text } from './shared/stored.ts';

/** The registration that still has to be paid. */
function unpaid({ records }: Backend, tournamentId = '', registrationId = '') {
  const tournament = records.get(`tournaments/${tournamentId}`);
  const registrations = list(tournament?.registrations).map(record);
  const registration = registrations.find(({ id }) => id === registrationId);
  if (!tournament || !registration) throw missing('Inscription introuvable.');
  if (registration.paid === true) throw refusal('Cette inscription est déjà réglée.');
  return { tournament, registrations, registration };
}

/** Any member of the registered club may pay. */
export const createTournamentCheckoutSession: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { backend } = context;
  const input = new Input(data);
  const ids = { tournamentId: input.id('tournamentId'), registrationId: input.id('registrationId') };
  const { tournament, registration } = unpaid(backend, ids.tournamentId, ids.registrationId);
  const clubId = record(backend.records.get(`users/${uid}`)?.profile).club_id;
  // The captain passes without a club. Anybody else needs the registration's club; without the
  // !clubId test, two missing club ids would count as equal.
  if (registration.captain_uid !== uid && (!clubId || registration.club_id !== clubId))
    throw refusal('Seul le club inscrit peut régler cette inscription.');
  const cents = number(tournament.entry_fee_cents);
  if (cents <= 0) throw refusal('Ce tournoi est gratuit.');
  const label = `Inscription de ${text(registration.club_name)} au tournoi « ${text(tournament.title)} »`;
  const { url } = openCheckout(context, {
    kind: 'tournament',
    ids,
    items: [{ label, cents }],
    home: 'korvel://tournament',
  });
  return { url };
};

export function payTournamentEntry(backend: Backend, { id, ids }: Checkout): void {
  // Checked again, because the entry may have been paid through another checkout since this one
  // was opened. In that case unpaid throws and nothing is written.
  const { registrations, registration } = unpaid(backend, ids.tournamentId, ids.registrationId);
  // A copy, in which paid: true follows the spread and so replaces the stored value. The original
  // stays as it was, and the map below finds its place in the array by identity.
  const paid = { ...registration, paid: true, paid_at: backend.now(), stripe_checkout_session_id: id };
  // Nothing else runs between the reading above and this write, so no other registration is lost.
  backend.records.update(`tournaments/${ids.tournamentId}`, {
    registrations: registrations.map(other => (other === registration ? paid : other)),
    updated_at: backend.now(),
  });
}
