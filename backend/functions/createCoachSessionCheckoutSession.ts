/*
 * Takes the payment for an accepted coach session in two steps. The callable checks the booking
 * and opens a checkout that carries its id; payCoachSession takes such a checkout, marks the
 * booking as paid and notifies the coach. Both go through payable, so a booking that was settled
 * or withdrawn in the meantime is refused at the second step too.
 */
import type { Backend, ServerFunction } from '../server/index.ts';
import { type Checkout, openCheckout } from './shared/checkout.ts';
import { frenchDay } from './shared/days.ts';
import { Input } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { date, number, text } from './shared/stored.ts';

/** As "2026-03-14", which sorts like the days. */
const dayKey = (value: Date) => value.toLocaleDateString('sv-SE', { timeZone: 'Europe/Paris' });

/** A booking that the coach has accepted and nobody has paid. */
function payable({ records }: Backend, bookingId = '') {
  const booking = records.get(`coach_session_bookings/${bookingId}`);
  if (!booking) throw missing('Réservation introuvable.');
  // Comes before the next test, which a settled booking would fail as well, but with a misleading
  // message.
  if (booking.status === 'paid' || booking.status === 'completed') throw refusal('Cette séance est déjà réglée.');
  if (booking.status !== 'accepted') throw refusal('Cette séance n’est pas confirmée par l’entraîneur.');
  return booking;
}

export const createCoachSessionCheckoutSession: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const bookingId = new Input(data).id('bookingId');
  const booking = payable(context.backend, bookingId);
  if (booking.player_uid !== uid) throw missing('Réservation introuvable.');
  const starts = date(booking.starts_at);
  // Compares days in Paris, not instants, so a session can still be paid later on its own day: on
  // 14 March one from that morning passes, one from 13 March doesn't. Without a date the check is
  // skipped.
  if (starts && dayKey(starts) < dayKey(context.backend.now()))
    throw refusal('Cette séance est passée. Voyez son règlement avec l’entraîneur.');
  const label = `Séance de ${number(booking.duration_min)} min avec ${text(booking.coach_name)}, le ${frenchDay(starts)}`;
  // Euros become whole cents, so 17.5 gives 1750. Rounding is needed because 19.99 * 100 comes out
  // just below 1999.
  const { url, id } = openCheckout(context, {
    kind: 'coach_session',
    ids: { bookingId },
    items: [{ label, cents: Math.round(number(booking.price_eur) * 100) }],
    home: 'korvel://coach-session',
  });
  return { url, sessionId: id };
};

export function payCoachSession(backend: Backend, { ids: { bookingId = '' } }: Checkout): void {
  const booking = payable(backend, bookingId);
  backend.records.update(`coach_session_bookings/${bookingId}`, { status: 'paid', updated_at: backend.now() });
  notify(backend, [text(booking.coach_uid)], {
    title: 'Séance payée',
    body: `${text(booking.player_name)} a réglé sa séance du ${frenchDay(date(booking.starts_at))}.`,
    club_id: text(booking.club_id),
    player_uid: text(booking.player_uid),
    data: { type: 'coach_session_request', bookingId },
  });
}
