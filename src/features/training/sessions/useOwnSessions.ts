import { useSyncExternalStore } from 'react';
import { isFunctionsUnavailable } from '@/core/errors';
import type { CoachSessionBooking } from '@/core/records/coachingSession';
import { createStore } from '@/core/store';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { showMessage } from '@/platform/dialog';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { startCoachSessionPayment } from '@/services/coaching/coachSessionPayment';

const UNAVAILABLE = 'Paiement indisponible (Stripe / Functions). Réessaie plus tard ou contacte le support.';

const pay = (bookingId: string) =>
  startCoachSessionPayment(bookingId).catch(failure => {
    throw isFunctionsUnavailable(failure) ? new Error(UNAVAILABLE, { cause: failure }) : failure;
  });

/**
 * The server may record a payment a while after the page has reported it. Until then it must not be asked for again, also
 * when the hub was closed meanwhile.
 */
const paidIds = createStore<readonly string[]>([]);

export type OwnSessions = ReturnType<typeof useOwnSessions>;

/** A player's own bookings, and their payment. */
export function useOwnSessions(uid: string | undefined) {
  const sessions = useLatest(coachingSessionsService.listForPlayer, uid ?? '');
  const { run, isRowBusy } = useCommand();
  const paid = useSyncExternalStore(paidIds.subscribe, paidIds.get);

  const payBooking = (bookingId: string) =>
    run({ row: bookingId, title: 'Paiement', fallback: 'Paiement impossible.' }, async () => {
      const { status } = await pay(bookingId);
      if (status === 'success') paidIds.set([...paidIds.get(), bookingId]);
      void sessions.reload();
      if (status === 'success') void showMessage('Paiement', 'Séance payée. Le coach est notifié.');
      if (status === 'cancel') void showMessage('Paiement', 'Paiement annulé.');
    });

  const asPaid = (booking: CoachSessionBooking): CoachSessionBooking =>
    booking.status === 'accepted' && paid.includes(booking.id) ? { ...booking, status: 'paid' } : booking;
  return {
    bookings: (loadedValue(sessions) ?? []).map(asPaid),
    error: loadError(sessions),
    reload: sessions.reload,
    payBooking,
    isPaying: isRowBusy,
  };
}
