/*
 * Turns the carpool actions on one event into commands that a panel can call, each ending in a
 * call to the events service. The changes share one path: `change` runs the service call inside
 * `run`, then asks for a reload, then shows a notice if there is one. Booking a seat and moving a
 * pickup also share one edited form, which is settled only after the service has accepted it.
 * Withdrawing an offer asks for agreement first, and so does dropping drivers who have passengers.
 * Starting and ending a trip bypass that path.
 */
import { isMinorUser } from '@/core/accounts/minors';
import { bestEffort } from '@/core/bestEffort';
import type { GeoPoint } from '@/core/geo';
import { showDone } from '@/core/passingNotice';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { confirm, showMessage } from '@/platform/dialog';
import { carpoolPassengerCount, carpoolSlotForDriver, findCarpoolBooking } from '@/services/carpool/eventCarpoolRules';
import type { CarpoolPickup, CarpoolSlotPatch } from '@/services/events/carpool/eventCarpoolCommands';
import { teamEventsService } from '@/services/events/teamEventsService';
import { useEdits } from '../useEdits';
import { withdrawalText } from '../withdrawalText';

interface Options {
  event: TeamEvent;
  profile: User;
  /**
   * It may return a promise: `change` waits for it before showing the notice.
   */
  onUpdated?: () => unknown;
}

export interface PickupForm {
  place: string;
  point?: GeoPoint;
}

/**
 * Spaces alone don't count as a place, so " " without a point gives undefined, which callers take
 * as "nothing entered". " Gare " becomes "Gare", and a point alone is enough, with the place left
 * undefined.
 */
const pickupOf = ({ place, point }: PickupForm): CarpoolPickup | undefined =>
  place.trim() || point ? { pickup_place: place.trim() || undefined, pickup_location: point } : undefined;

export type EventCarpool = ReturnType<typeof useEventCarpool>;

/** The commands of an event's carpool panel, one at a time. */
export function useEventCarpool({ event, profile, onUpdated }: Options) {
  const { uid, display_name: name } = profile;
  const { t } = useTranslation();
  const { run, isBusy } = useCommand();
  const own = carpoolSlotForDriver(event, uid);
  // A slot without seats, or with 0, isn't a published ride yet. The first save that gives seats
  // is therefore announced as published and later ones as updated.
  const hasRide = Boolean(own?.seats);

  const booking = findCarpoolBooking(event, uid);
  const seat = booking?.slot.passengers?.find(passenger => passenger.uid === uid);
  // The form starts from the pickup saved with the user's own seat, or blank if there is no
  // booking.
  const pickup = useEdits<PickupForm>({ place: seat?.pickup_place ?? '', point: seat?.pickup_location });

  /** Runs a change. What follows it can't make it look failed, or people would do it twice. */
  const change = (fallback: string, work: () => Promise<unknown>, told?: () => [string, string]) =>
    run(fallback, async () => {
      // A rejection here leaves the function at once, so neither the reload nor the success notice
      // follows a failed change.
      await work();
      await bestEffort('[carpool] reload', async () => onUpdated?.());
      // The text is built only now, after the work, because `saveDrivers` learns what to say from
      // the service's answer.
      if (told) showDone(...told());
    });

  const volunteerAsDriver = () =>
    change(
      'Proposition impossible.',
      () => teamEventsService.volunteerAsCarpoolDriver(event.id, uid, name),
      () => ['Trajet proposé', 'Indiquez vos places et le point de rendez-vous pour que l’équipe puisse réserver.'],
    );

  async function withdrawOffer(): Promise<void> {
    // The question names how many passengers would lose their seat, 0 if the user has no slot.
    // Nothing is sent unless the answer is yes.
    const agreed = await confirm({
      title: t('carpool.propose.remove.title'),
      message: withdrawalText(t('carpool.propose.remove.body'), own ? carpoolPassengerCount(own) : 0, t),
      cancel: t('common.cancel'),
      confirm: t('carpool.propose.remove.cta'),
      destructive: true,
    });
    if (agreed)
      await change(t('carpool.propose.remove.failed'), () => teamEventsService.withdrawCarpoolOffer(event.id, uid));
  }

  const saveMySlot = (patch: CarpoolSlotPatch, onSaved: () => void) =>
    change(
      'Mise à jour impossible.',
      async () => {
        await teamEventsService.proposeOrUpdateCarpoolRide(event.id, uid, name, patch);
        // Called as part of the work, so it comes before the reload and is skipped if the service
        // rejects.
        onSaved();
      },
      () => [t(hasRide ? 'carpool.propose.updated' : 'carpool.propose.published'), t('carpool.propose.publishedBody')],
    );

  /** `placeByDefault` is for somebody who books without saying where to be picked up. */
  async function bookSeat(driverUid: string, placeByDefault = ''): Promise<void> {
    // What was typed wins over the default. A blank form with the default "Gare" books "Gare"; if
    // both are blank, a message is shown and no request is made.
    const wanted = pickupOf(pickup.values) ?? pickupOf({ place: placeByDefault });
    if (!wanted)
      return showMessage(
        'Point de prise en charge',
        'Indiquez où vous souhaitez être récupéré(e). Adresse ou position GPS.',
      );
    await change(
      'Réservation impossible.',
      async () => {
        await teamEventsService.requestCarpoolSeat(event.id, driverUid, uid, name, wanted);
        // Reached only once the seat is granted, so a failed booking doesn't settle what the user
        // typed.
        pickup.settle();
        korvelHaptics.carpoolBook();
      },
      () => [
        'Place réservée',
        isMinorUser(profile) ? 'Le conducteur et votre tuteur sont prévenus.' : 'Le conducteur est notifié.',
      ],
    );
  }

  async function updatePickup(driverUid: string): Promise<void> {
    // There is no default here, unlike in `bookSeat`: a blank form stops the update, so a saved
    // pickup can't be overwritten with nothing.
    const wanted = pickupOf(pickup.values);
    if (!wanted) return showMessage('Prise en charge', 'Indiquez votre adresse ou position GPS.');
    await change(
      'Mise à jour impossible.',
      async () => {
        await teamEventsService.updatePassengerPickup(event.id, driverUid, uid, wanted);
        pickup.settle();
      },
      () => ['Enregistré', 'Le conducteur voit votre point de prise en charge.'],
    );
  }

  const cancelBooking = (driverUid: string) =>
    change('Annulation impossible.', () => teamEventsService.cancelCarpoolSeat(event.id, driverUid, uid));

  /** Whoever loses the car of a driver who isn't chosen any more will hear of it. */
  async function saveDrivers(drivers: { uid: string; name: string }[], onSaved: () => void): Promise<void> {
    const isChosen = (slot: CarpoolSlot) => drivers.some(driver => driver.uid === slot.driver_uid);
    // Volunteers are never counted as dropped, even when they aren't in the list. With an assigned
    // driver A and a volunteer B, saving an empty list drops A alone.
    const dropped = (event.carpool_slots ?? []).filter(slot => !slot.volunteered && !isChosen(slot));
    const passengers = dropped.reduce((sum, slot) => sum + carpoolPassengerCount(slot), 0);
    const question = {
      title: dropped.length === 1 ? `Retirer la voiture de ${dropped[0]?.driver_name} ?` : 'Retirer ces voitures ?',
      message: withdrawalText('Les réservations seront annulées.', passengers, t),
      cancel: t('common.cancel'),
      confirm: 'Retirer',
      destructive: true,
    };
    // Cars without passengers are dropped without a question. Refusing returns before the service
    // call, so `onSaved` isn't called either.
    if (passengers > 0 && !(await confirm(question))) return;
    // Set inside the work and read by the notice afterwards. It has to live outside both functions
    // for the answer to get from one to the other.
    let areTold = false;
    await change(
      'Assignation impossible.',
      async () => {
        areTold = await teamEventsService.setCarpoolDrivers(event.id, drivers, { user: profile });
        onSaved();
      },
      () => [
        'Chauffeurs désignés',
        !areTold
          ? 'Certaines personnes n’ont pas pu être notifiées : prévenez-les.'
          : drivers.length > 0
            ? 'Les conducteurs recevront une notification push.'
            : 'Aucun chauffeur assigné.',
      ],
    );
  }

  // No notice is passed, so a posted message is followed only by the reload.
  const postMessage = (text: string, onPosted: () => void) =>
    change('Envoi impossible.', async () => {
      await teamEventsService.addCarpoolMessage(event.id, uid, name, text);
      onPosted();
    });

  return {
    isBusy,
    booking,
    pickup,
    volunteerAsDriver,
    withdrawOffer,
    saveMySlot,
    bookSeat,
    updatePickup,
    cancelBooking,
    saveDrivers,
    postMessage,
    // These two return the service's promise directly: no busy state, reload or notice comes from
    // here, and a rejection reaches the caller.
    startTrip: () => teamEventsService.startCarpoolTrip(event.id, uid),
    endTrip: () => teamEventsService.endCarpoolTrip(event.id, uid),
  };
}
