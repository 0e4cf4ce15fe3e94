/*
 * Turns a filled-in booking form into a request to a coach. `request` runs inside `useCommand`,
 * whose busy flag comes out as `isSending`. A demo coach leads to an explanation alone; for a real
 * one the request goes out first, and only then do `onDone` and the notice follow.
 */
import { round } from '@/core/numbers';
import { parseFrenchDate } from '@/core/parse';
import { showDone } from '@/core/passingNotice';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { formatEuros } from '@/i18n/format';
import { showMessage } from '@/platform/dialog';
import { sessionPrice } from '@/services/coaching/coachingPrice';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import type { BookingDraft } from './bookingDraft';
import { isDemoCoach } from './demoCoaches';

interface Booker {
  profile: User | null | undefined;
  coach: CoachHourlyProfile;
  /** After the coach has been asked, or would have been. */
  onDone: () => void;
}

/**
 * The price is the hourly rate times the share of an hour: 28 € an hour for 30 minutes gives 28 ×
 * 30 / 60 = 14 €.
 */
const explainDemo = (coach: CoachHourlyProfile, minutes: number) =>
  showMessage(
    'Demande démo',
    `Séance ${minutes} min avec ${coach.display_name} à ~${formatEuros(round((coach.hourly_rate_eur * minutes) / 60))}.\nLes vrais coachs apparaissent dès qu’ils ouvrent leurs créneaux. En attendant, la bibliothèque d’exercices est disponible.`,
  );

/** `request` expects a date that can be read. */
export function useBooking({ profile, coach, onDone }: Booker) {
  const { run, isBusy } = useCommand();

  const request = ({ date, minutes }: BookingDraft) =>
    run('Réservation impossible.', async () => {
      if (!profile) return;
      if (isDemoCoach(coach)) {
        // Not awaited, so that `onDone` runs at once, while the message may still be open.
        void explainDemo(coach, minutes);
        return onDone();
      }
      const starts_at = parseFrenchDate(date);
      // An unreadable date ends the request without a word, which is why the form has to check it
      // beforehand.
      if (!starts_at) return;
      await coachingSessionsService.requestSession({
        coach,
        player_uid: profile.uid,
        player_name: profile.display_name,
        starts_at,
        duration_min: minutes,
        location_label: coach.city,
      });
      // Reached only once the request has gone through; a failure leaves `onDone` uncalled.
      onDone();
      const price = formatEuros(sessionPrice(coach.hourly_rate_eur, minutes));
      showDone(
        'Demande envoyée',
        `Séance ${minutes} min avec ${coach.display_name} · ${price}.\nLe coach doit accepter. Tu pourras ensuite payer par carte.`,
      );
    });

  return { request, isSending: isBusy };
}
