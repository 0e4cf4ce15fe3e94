/*
 * Gathers a child's seats from two sources, the cars of team events and standalone rides, into one
 * list sorted by departure or event start. Both are turned into the same shape, which carries its
 * own way to give the seat up, so refusing needs no knowledge of the source. A refusal asks first,
 * then cancels, then reloads both sources.
 */
import { bestEffort } from '@/core/bestEffort';
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useNamedDrivers } from '@/features/carpool/useNamedDrivers';
import { confirm } from '@/platform/dialog';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { findCarpoolBooking } from '@/services/carpool/eventCarpoolRules';
import {
  isStandaloneConfirmedPassenger,
  isStandalonePassenger,
  isUpcomingStandaloneOffer,
} from '@/services/carpool/standaloneOfferRules';
import { slotTripStatus, standaloneOfferTripStatus } from '@/services/carpool/tripRules';
import { useLiveTeamEvents } from '@/services/dashboard/useLiveTeamEvents';
import { teamEventsService } from '@/services/events/teamEventsService';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { comingForParent } from '../events/parentEvents';

export interface ChildSeat {
  /**
   * The event's or the ride's id. It also names the row that is busy during a refusal, so it must
   * be unique across the list.
   */
  id: string;
  title: string;
  at: Date;
  driver: string;
  /** When and where the car waits, as the driver has said. */
  meeting: string;
  isConfirmed: boolean;
  /**
   * True for any trip status other than scheduled, so a finished trip counts too.
   */
  hasLeft: boolean;
  /**
   * Already bound to the ids that its own service needs.
   */
  giveUp: () => Promise<void>;
}

/**
 * Either part may be missing: a place alone gives "Gare", and neither gives an empty string.
 */
const meetingOf = ({ meeting_time, meeting_place }: Pick<CarpoolSlot, 'meeting_time' | 'meeting_place'>) =>
  [meeting_time, meeting_place].filter(Boolean).join(' · ');

function seatIn(event: TeamEvent, childUid: string): ChildSeat[] {
  const booking = findCarpoolBooking(event, childUid);
  // An empty list lets flatMap drop the events in which the child has no seat.
  if (!booking) return [];
  const { slot, driverUid } = booking;
  return [
    {
      id: event.id,
      title: event.title,
      at: event.starts_at,
      driver: slot.driver_name,
      meeting: meetingOf(slot),
      isConfirmed: true,
      hasLeft: slotTripStatus(slot) !== 'scheduled',
      // An event can hold several cars, so the driver's uid goes along to say which one.
      giveUp: () => teamEventsService.cancelCarpoolSeat(event.id, driverUid, childUid),
    },
  ];
}

const seatOn = (ride: StandaloneRide, childUid: string): ChildSeat => ({
  id: ride.id,
  title: ride.title,
  at: ride.departs_at,
  driver: ride.driver_name,
  meeting: meetingOf(ride),
  isConfirmed: isStandaloneConfirmedPassenger(ride, childUid),
  hasLeft: standaloneOfferTripStatus(ride) !== 'scheduled',
  giveUp: () => carpoolOffersService.cancelSeat(ride.id, childUid),
});

/** Whose cars a child is about to get into, the soonest first; the guardian can refuse each. */
export function useChildSeats({ uid, display_name: name }: Pick<LinkedMinor, 'uid' | 'display_name'>) {
  const live = useLiveTeamEvents(uid);
  // Must come before the seats are built, since seatIn copies the driver's name out of the slot.
  const events = useNamedDrivers(live.events);
  const rides = useLatest(carpoolOffersService.listForChild, uid);
  const { run, isRowBusy } = useCommand();
  const reload = () => Promise.all([live.refresh(), rides.reload()]);

  // While the rides load this is an empty list, so the event seats can already be shown.
  const asked = (loadedValue(rides) ?? []).filter(
    ride => isStandalonePassenger(ride, uid) && isUpcomingStandaloneOffer(ride),
  );
  // A ride at 9:00 comes before an event at 14:00 on the same day, whichever source it is from.
  // The spread builds a new array, so sorting it alters neither source.
  const seats = [
    ...comingForParent(events).flatMap(event => seatIn(event, uid)),
    ...asked.map(ride => seatOn(ride, uid)),
  ].sort((a, b) => a.at.getTime() - b.at.getTime());

  // The command is tied to the row, so isRefusing reports the one seat being refused and the other
  // cards stay as they are.
  const refuse = ({ id, driver, giveUp }: ChildSeat) =>
    run({ row: id, fallback: 'Refus impossible.' }, async () => {
      const question = {
        title: 'Refuser ce trajet ?',
        message: `${name} n’aura plus de place dans cette voiture. ${driver} et ${name} seront prévenus.`,
        cancel: 'Annuler',
        confirm: 'Refuser',
        destructive: true,
      };
      // Backing out ends the command before anything is cancelled.
      if (!(await confirm(question))) return;
      // Awaited before the reload, which would otherwise risk reading the seat back as still
      // taken. The reload goes through bestEffort because the refusal already stands by then.
      await giveUp();
      await bestEffort('[carpool] reload', reload);
    });
  // One error for both sources: that of the events comes first, and that of the rides shows when
  // the events have none.
  return { seats, refuse, isRefusing: isRowBusy, error: live.error ?? loadError(rides), reload };
}
