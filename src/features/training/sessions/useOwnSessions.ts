/*
 * Joins a player's bookings from the server with the payments this device remembers, and offers to
 * pay for a session or leave it. Both commands go through one `useCommand`, keyed by booking id
 * and action, so that a row can tell which of its buttons is at work. A payment is remembered
 * before the list is reloaded, because the server may still answer `accepted`.
 */
import { useSyncExternalStore } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { isFunctionsUnavailable } from '@/core/errors';
import type { CoachSessionBooking } from '@/core/records/coachingSession';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { formatDayOrHour } from '@/i18n/format';
import { confirm, showMessage } from '@/platform/dialog';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { startCoachSessionPayment } from '@/services/coaching/coachSessionPayment';
import { isProposal } from '@/services/coaching/sessionStatus';
import { paidNow, readPaid, rememberPaid } from './paidSessions';

const UNAVAILABLE = 'Paiement indisponible pour le moment. Réessaie plus tard ou contacte le support.';

const pay = (bookingId: string) =>
  startCoachSessionPayment(bookingId).catch(failure => {
    // Only the unavailable case gets a text of its own, with the first error kept as `cause`;
    // others pass on unchanged to `run`.
    throw isFunctionsUnavailable(failure) ? new Error(UNAVAILABLE, { cause: failure }) : failure;
  });

function askToLeave(booking: CoachSessionBooking): Promise<boolean> {
  const { coach_name, starts_at, duration_min } = booking;
  const verb = leaveLabelOf(booking);
  return confirm({
    title: `${verb} la séance`,
    message: `${duration_min} min le ${formatDayOrHour(starts_at)}. ${coach_name} en sera prévenu.`,
    cancel: 'Revenir',
    confirm: verb,
    destructive: true,
  });
}

export type OwnSessions = ReturnType<typeof useOwnSessions>;

/** What a player says no to: a coach's proposal, or a session of their own. */
export const leaveLabelOf = (booking: CoachSessionBooking): string => (isProposal(booking) ? 'Refuser' : 'Annuler');

/** A player's own bookings, their payment, and the way out of them. */
export function useOwnSessions(uid: string | undefined) {
  const sessions = useLatest(coachingSessionsService.listForPlayer, uid ?? '');
  const { run, isRowBusy } = useCommand();
  const remembered = useLatest(readPaid, uid ?? '');
  // Two sources are needed: `paidNow` renders this hook again the moment a payment is noted, while
  // the stored list brings back those from before a restart. An id found in both does no harm,
  // since only membership counts.
  const paid = [...useSyncExternalStore(paidNow.subscribe, paidNow.get), ...(loadedValue(remembered) ?? [])];

  const payBooking = (bookingId: string) =>
    run({ row: bookingId, action: 'pay', title: 'Paiement', fallback: 'Paiement impossible.' }, async () => {
      const { status } = await pay(bookingId);
      if (status === 'success' && uid) await bestEffort('[sessions] rememberPaid', () => rememberPaid(uid, bookingId));
      void sessions.reload();
      if (status === 'success') void showMessage('Paiement', 'Séance payée. Le coach est notifié.');
      if (status === 'cancel') void showMessage('Paiement', 'Paiement annulé.');
    });

  const leave = (booking: CoachSessionBooking) =>
    run({ row: booking.id, action: 'leave', fallback: 'Annulation impossible.' }, async () => {
      // Saying no ends here, before anything is written or reloaded.
      if (!(await askToLeave(booking))) return;
      try {
        await coachingSessionsService.setStatus(booking, isProposal(booking) ? 'declined' : 'cancelled');
      } finally {
        await sessions.reload(); // also when the coach has changed it meanwhile
      }
    });

  // Only `accepted` is overlaid, so another status from the server wins. A remembered booking that
  // still reads `accepted` becomes `paid`, and the card then offers neither button.
  const asPaid = (booking: CoachSessionBooking): CoachSessionBooking =>
    booking.status === 'accepted' && paid.includes(booking.id) ? { ...booking, status: 'paid' } : booking;
  return {
    bookings: (loadedValue(sessions) ?? []).map(asPaid),
    error: loadError(sessions),
    reload: sessions.reload,
    payBooking,
    leave,
    isRowBusy,
  };
}
