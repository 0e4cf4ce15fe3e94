/*
 * Keeps a coach's hourly offer together with the text in its rate field. The last offer written
 * here goes before the loaded one, and typed text goes before the offer's rate. Both save methods
 * check the rate first and then store the whole offer, which updates the screen without a new
 * read. The proposal borrows the same check and store.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { formatEuros } from '@/i18n/format';
import { coachingSessionsService } from '@/services/coaching/coachingSessionsService';
import { offerOf, parseRate, rateProblems, USUAL_RATE } from './hourlyOffer';

/** The coach's stored offer, and the rate in its field. */
export function useHourlyOffer(coach: User) {
  const stored = useLatest(coachingSessionsService.getHourlyProfile, coach.uid);
  const [written, setWritten] = useState<CoachHourlyProfile>();
  // Undefined lets the field follow the offer. An emptied field is an empty text, which ?? keeps,
  // so the usual rate doesn't jump back in.
  const [typedRate, setTypedRate] = useState<string>();
  const { run, isBusy } = useCommand();

  const offer = written ?? loadedValue(stored) ?? undefined;
  // A stored 25.5 is shown as "25,5".
  const rateText = typedRate ?? (offer ? String(offer.hourly_rate_eur).replace('.', ',') : USUAL_RATE);
  const errors = useFieldErrors(rateProblems(rateText));
  /** Undefined when the field doesn't hold a rate, and then says why. */
  const checkedRate = () => (errors.check() ? parseRate(rateText) : undefined);

  async function store(rate: number, available: boolean): Promise<CoachHourlyProfile> {
    const next = offerOf(coach, rate, available);
    await coachingSessionsService.upsertHourlyProfile(next);
    // Set after the service has accepted the offer, so a failed save leaves the previous one in
    // place.
    setWritten(next);
    // rateText is the text from when the save began. If "25" was saved and "28" typed meanwhile,
    // "28" stays; otherwise the field goes back to following the offer.
    setTypedRate(typed => (typed === rateText ? undefined : typed)); // not what was typed since
    return next;
  }

  const saveRate = () => {
    const rate = checkedRate();
    if (rate === undefined) return;
    void run('Enregistrement impossible.', async () => {
      // A first rate opens the slots, while a later one leaves them as they were.
      const { available } = await store(rate, offer?.available ?? true);
      const reach = available ? 'visible pour les joueurs' : 'visible dès que vous ouvrez vos créneaux';
      showDone('Tarif enregistré', `${formatEuros(rate)}/h — ${reach}.`);
    });
  };

  const saveAvailability = () => {
    // Closing needs a valid rate too, because rate and availability are written together.
    const rate = checkedRate();
    if (rate === undefined) return;
    // A coach without an offer counts as closed, so the first press opens.
    const opens = !offer?.available;
    void run('Enregistrement impossible.', async () => {
      await store(rate, opens);
      if (opens)
        showDone(
          'Créneaux ouverts',
          `Les joueurs vous trouvent à ${formatEuros(rate)}/h parmi les coachs de leur page d’entraînement.`,
        );
      else showDone('Créneaux fermés', 'Vous n’apparaissez plus dans la liste des coachs à l’heure.');
    });
  };

  return {
    offer,
    /** Nothing may be written over an offer that couldn't be read. */
    isRead: stored.status === 'ready',
    error: loadError(stored),
    reload: stored.reload,
    rateText,
    setRateText: setTypedRate,
    rateErrors: errors.at('rate'),
    checkedRate,
    store,
    saveRate,
    saveAvailability,
    isBusy,
  };
}

export type HourlyOffer = ReturnType<typeof useHourlyOffer>;
