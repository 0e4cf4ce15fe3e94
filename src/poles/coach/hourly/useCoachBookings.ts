/*
 * Loads a coach's bookings, splits them into requests and confirmed sessions, and changes their
 * status through dialogs. A press leads to answer or follow, and a choice there to
 * setBookingStatus, which stores it and lays it over the loaded list without another read.
 * Requests become accepted or declined, accepted sessions paid or cancelled, and paid ones
 * completed. Declined, cancelled and completed bookings leave both lists.
 */
import { useState } from 'react';
import type { CoachSessionBooking, CoachSessionStatus } from '@/core/records/coachingSession';
import { useCommand } from '@/core/useCommand';
import { loadedValue, useLatest } from '@/core/useLatest';
import { formatDate, formatDayOrHour, formatEuros } from '@/i18n/format';
import { choose, confirm } from '@/platform/dialog';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { isSessionPast, sessionStatusLabel } from '@/services/coaching/sessionStatus';

interface Change {
  /** The status that the list was loaded with. */
  from: CoachSessionStatus;
  to: CoachSessionStatus;
}

const factsOf = ({ player_name, starts_at, duration_min, price_eur }: CoachSessionBooking): string[] => [
  player_name,
  `${formatDate(starts_at, 'weekdayName')} ${formatDayOrHour(starts_at)}`,
  `${duration_min} min · ${formatEuros(price_eur)}`,
];

/** The sessions that wait for the coach, and what can be done with each. */
export function useCoachBookings(coachUid: string) {
  const source = useLatest(coachingSessionsService.listForCoach, coachUid);
  const { run } = useCommand();
  const stored = loadedValue(source);
  // What the coach has changed is shown at once, until a reload brings a newer status.
  const [changes, setChanges] = useState<Readonly<Record<string, Change>>>({});
  // A change counts while the loaded status is still the one it started from. After accepting,
  // requested shows as accepted; once a reload brings paid, "from" no longer matches and the
  // loaded status wins.
  const bookings = stored?.map(booking => {
    const change = changes[booking.id];
    return change?.from === booking.status ? { ...booking, status: change.to } : booking;
  });

  // Without a choice in the dialog there is no status, and nothing runs.
  const setBookingStatus = (booking: CoachSessionBooking, to: CoachSessionStatus | undefined) =>
    to &&
    run({ row: booking.id, fallback: 'Mise à jour impossible.' }, async () => {
      try {
        await coachingSessionsService.setStatus(booking, to);
      } catch (failure) {
        void source.reload(); // the player may have paid since the list was read
        // Thrown on so that the command reports the failure; the reload isn't waited for.
        throw failure;
      }
      // Taken from the loaded list, since the booking passed in may already carry a change. If a
      // request is accepted and then marked paid without a reload, the entry must go from
      // requested to paid: one from accepted would match nothing.
      const from = stored?.find(({ id }) => id === booking.id)?.status;
      if (from) setChanges(before => ({ ...before, [booking.id]: { from, to } }));
    });

  async function answer(booking: CoachSessionBooking): Promise<void> {
    const status = await choose<CoachSessionStatus>({
      title: 'Demande de séance',
      message: factsOf(booking).join('\n'),
      cancel: 'Fermer',
      choices: [
        { label: 'Refuser', answer: 'declined', destructive: true },
        { label: 'Accepter', answer: 'accepted' },
      ],
    });
    await setBookingStatus(booking, status);
  }

  async function follow(booking: CoachSessionBooking): Promise<void> {
    const question = {
      title: 'Créneau',
      message: [...factsOf(booking), `Statut : ${sessionStatusLabel(booking.status)}`].join('\n'),
      cancel: 'Fermer',
    };
    // A paid session can be completed here but no longer called off.
    if (booking.status === 'paid') {
      if (await confirm({ ...question, confirm: 'Marquer terminé' })) await setBookingStatus(booking, 'completed');
      return;
    }
    const status = await choose<CoachSessionStatus>({
      ...question,
      choices: [
        { label: 'Annuler', answer: 'cancelled', destructive: true },
        { label: 'Payé hors app', answer: 'paid' },
      ],
    });
    await setBookingStatus(booking, status);
  }

  return {
    source,
    reload: source.reload,
    /** Nobody can accept a day that has passed. */
    requested: bookings?.filter(booking => booking.status === 'requested' && !isSessionPast(booking)),
    confirmed: bookings?.filter(({ status }) => status === 'accepted' || status === 'paid'),
    answer,
    follow,
  };
}
