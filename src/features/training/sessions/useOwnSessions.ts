import { useState } from 'react';
import { isFunctionsUnavailable } from '@/core/errors';
import type { CoachSessionBooking } from '@/core/records/coachingSession';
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

export type OwnSessions = ReturnType<typeof useOwnSessions>;

/** A player's own bookings, and their payment. */
export function useOwnSessions(uid: string | undefined) {
  const sessions = useLatest(coachingSessionsService.listForPlayer, uid ?? '');
  const { run, isRowBusy } = useCommand();
  // The server may record a payment a moment after the page has reported it. It must not be asked for again.
  const [paidIds, setPaidIds] = useState<readonly string[]>([]);

  const payBooking = (bookingId: string) =>
    run({ row: bookingId, title: 'Paiement', fallback: 'Paiement impossible.' }, async () => {
      const { status } = await pay(bookingId);
      if (status === 'success') setPaidIds(ids => [...ids, bookingId]);
      void sessions.reload();
      if (status === 'success') void showMessage('Paiement', 'Séance payée. Le coach est notifié.');
      if (status === 'cancel') void showMessage('Paiement', 'Paiement annulé.');
    });

  const asPaid = (booking: CoachSessionBooking): CoachSessionBooking =>
    booking.status === 'accepted' && paidIds.includes(booking.id) ? { ...booking, status: 'paid' } : booking;
  return {
    bookings: (loadedValue(sessions) ?? []).map(asPaid),
    error: loadError(sessions),
    reload: sessions.reload,
    payBooking,
    isPaying: isRowBusy,
  };
}
