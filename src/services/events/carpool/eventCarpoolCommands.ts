/** The carpool commands of `teamEventsService`. Each checks and writes in one transaction on the fresh event. */

import { arrayUnion, type Transaction } from 'firebase/firestore';
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import { readStanding } from '@/core/accounts/standing';
import { getDb } from '@/core/backend/documents';
import { underSameId } from '@/core/backend/retriedWrites';
import type { CarpoolMessage, CarpoolPassenger, CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { changeOfSlot, noticesOfFreedSeat, ridersIn, tellOfDrivers } from '../../carpool/carNotices';
import {
  assertCarpoolParticipant,
  carpoolAvailableSeats,
  carpoolSlotForDriver,
  findCarpoolBooking,
  isCarpoolDriver,
  isCarpoolPassenger,
  mergeCarpoolTask,
  NOT_A_PARTICIPANT,
  newCarpoolMessageId,
} from '../../carpool/eventCarpoolRules';
import { closeLiveTripsOf, openLiveTrip, setAboard } from '../../carpool/liveTripWrites';
import { assertMayRideWith } from '../../carpool/minorSeatRequests';
import {
  eventTripId,
  followersAmong,
  nextTripStatusOnEnd,
  nextTripStatusOnStart,
  slotTripStatus,
} from '../../carpool/tripRules';
import { assertEventLetsPeopleTalk } from '../../messages/contactCheck';
import { validateMessageBody } from '../../messages/messageRules';
import { carChanged, carToEvent, carWithdrawn, childTakesSeat, seatGivenUp, seatTaken } from '../../notices/whoHears';
import { companyWith, isHost } from '../childSafety';
import { keepsNotesApart, writeDetectionNote } from '../detectionNotes';
import type { TeamEventActor } from '../eventAccess';
import { changeEvent } from '../eventRecords';
import { changeSlots, manageSlots, type Occasion } from './changeSlots';

/**
 * Both the patch type and the runtime filter in detailsOf come from this one list, so a name added
 * here becomes something a driver can edit. Keys such as driver_uid, volunteered, passengers and
 * trip_status stay out because a patch must not overwrite them.
 */
const DETAILS = ['seats', 'vehicle_type', 'meeting_time', 'meeting_place', 'meeting_location', 'notes'] as const;
/** A field set to undefined is cleared. */
export type CarpoolSlotPatch = Pick<CarpoolSlot, (typeof DETAILS)[number]>;
export type CarpoolPickup = Pick<CarpoolPassenger, 'pickup_place' | 'pickup_location'>;

/** They share the event's record, whose size is limited. */
const MAX_MESSAGES = 100;

const NO_RIDE = 'Trajet introuvable.';
const NOT_DRIVING = 'Vous n’êtes pas chauffeur sur cet événement.';

/**
 * Fails with the caller's own wording, since a missing car means something else to a passenger
 * than to its driver. The result goes on to withChange or a filter, which look for this very
 * object in the list.
 */
function slotOf(event: TeamEvent, driverUid: string, whenMissing: string): CarpoolSlot {
  const slot = carpoolSlotForDriver(event, driverUid);
  if (!slot) throw new Error(whenMissing);
  return slot;
}

/**
 * Finds the car by identity, not by driver: a copy of the slot would match nothing and the list
 * would come back unchanged. A field given as undefined still overwrites the old value, which is
 * how a detail gets cleared.
 */
const withChange = (slots: CarpoolSlot[], changed: CarpoolSlot, fields: Partial<CarpoolSlot>): CarpoolSlot[] =>
  slots.map(slot => (slot === changed ? { ...slot, ...fields } : slot));

/** A form may pass more than the details, such as the passengers that it was opened with. */
const detailsOf = (patch: CarpoolSlotPatch): CarpoolSlotPatch =>
  Object.fromEntries(DETAILS.filter(field => field in patch).map(field => [field, patch[field]]));

/**
 * Both keys are present in the result even when empty, so spreading it over a seat replaces an old
 * pickup instead of leaving it. A place of " 12 rue " becomes "12 rue", a blank one becomes
 * undefined, and the point is rebuilt with its two coordinates so that nothing else it carried is
 * stored.
 */
const pickupOf = ({ pickup_place, pickup_location: point }: CarpoolPickup): CarpoolPickup => ({
  pickup_place: pickup_place?.trim() || undefined,
  pickup_location: point && { latitude: point.latitude, longitude: point.longitude },
});

/** Returns the pickup as the seat holds it. A minor's pickup on a detection day is written beside the event. */
async function placePickup(
  tx: Transaction,
  event: TeamEvent,
  uid: string,
  pickup: CarpoolPickup,
): Promise<CarpoolPickup> {
  // When the notes aren't kept apart, the seat itself holds the pickup. Otherwise the note
  // receives it and the seat gets both fields as undefined, which also wipes what the seat may
  // have held.
  if (!(await keepsNotesApart(event, uid))) return pickupOf(pickup);
  writeDetectionNote(tx, event, uid, pickupOf(pickup));
  return pickupOf({});
}

/** Returns the marks that a detection day's car gets with this passenger, or fails when they may not get in. */
async function marksForBoarding(event: TeamEvent, slot: CarpoolSlot, uid: string): Promise<Partial<CarpoolSlot>> {
  // Other kinds of event put no marks on a car; the empty object changes nothing when it is spread
  // into the slot.
  if (event.event_type !== 'detection') return {};
  const [driver, rider] = await Promise.all([readStanding(slot.driver_uid), readStanding(uid)]);
  // The driver counts as well as the rider: for an empty car, companyWith derives the marks from
  // the driver alone. It answers undefined for a refusal, so marks that are both false still let
  // the rider in.
  const marks = companyWith(event, slot, driver, rider);
  if (!marks)
    throw new Error('Lors d’une détection, un mineur ne partage une voiture qu’avec des membres du club organisateur.');
  return marks;
}

async function assertMayWriteInCarpool(event: TeamEvent, uid: string): Promise<void> {
  await assertEventLetsPeopleTalk(event.organizer_uid);
  // The admin claim is looked up last, for a writer on a detection day who is neither the
  // organizer nor of the organizing club.
  if (event.event_type === 'detection' && !isHost(event, await readStanding(uid)) && !(await isSignedInAdmin()))
    throw new Error('Lors d’une détection, seuls les membres du club organisateur écrivent dans ce fil.');
}

/** The driver's own car with other details, of which those aboard hear. */
function withDetails(slots: CarpoolSlot[], own: CarpoolSlot, patch: CarpoolSlotPatch, { event, me, tell }: Occasion) {
  const details = detailsOf(patch);
  // Compares the car before and after the patch. When changeOfSlot finds nothing to report, the
  // details are still written but the riders get no notice.
  const change = changeOfSlot(own, { ...own, ...details });
  if (change) tell(...ridersIn(own).map(rider => carChanged(carToEvent(event), rider, me.display_name, change)));
  return withChange(slots, own, details);
}

/** Families entrust children to a driver. */
async function assertAdultDriver(uid: string): Promise<void> {
  if ((await readStanding(uid)).isMinor) throw new Error('Un mineur ne peut pas proposer de trajet.');
}

/**
 * The volunteered mark decides what can happen to the car later: withdrawCarpoolOffer demands it,
 * and setCarpoolDrivers keeps an undesignated car just when it is set.
 */
const offeredSlot = (driver_uid: string, driver_name: string): CarpoolSlot => ({
  driver_uid,
  driver_name,
  volunteered: true,
  passengers: [],
});

const volunteerAsCarpoolDriver = (eventId: string, driverUid: string, driverName: string): Promise<void> =>
  changeSlots(eventId, async (slots, { event }) => {
    assertCarpoolParticipant(event, driverUid);
    // A driver has one car per event, because the commands look a car up by its driver's uid.
    // Changing an existing one goes through updateCarpoolSlot or proposeOrUpdateCarpoolRide.
    if (isCarpoolDriver(event, driverUid)) throw new Error('Vous proposez déjà un trajet sur cet événement.');
    await assertAdultDriver(driverUid);
    return [...slots, offeredSlot(driverUid, driverName)];
  });

const withdrawCarpoolOffer = (eventId: string, driverUid: string): Promise<void> =>
  changeSlots(eventId, (slots, { event, me, tell }) => {
    const own = slotOf(event, driverUid, 'Aucun trajet à retirer.');
    if (!own.volunteered) throw new Error('Ce trajet a été assigné par le staff. Contactez votre coach.');
    // The notices are built from the car while it is still at hand; its passengers leave the list
    // together with it.
    tell(...ridersIn(own).map(rider => carWithdrawn(carToEvent(event), rider, me.display_name)));
    return slots.filter(slot => slot !== own);
  });

const updateCarpoolSlot = (eventId: string, driverUid: string, patch: CarpoolSlotPatch): Promise<void> =>
  changeSlots(eventId, (slots, occasion) => {
    // Unlike proposeOrUpdateCarpoolRide, this never creates a car: without one it fails.
    const own = slotOf(occasion.event, driverUid, 'Vous n’êtes pas désigné chauffeur sur cet événement.');
    return withDetails(slots, own, patch, occasion);
  });

async function proposeOrUpdateCarpoolRide(
  eventId: string,
  driverUid: string,
  driverName: string,
  patch: CarpoolSlotPatch,
): Promise<void> {
  if (!getDb()) throw new Error('Événement introuvable');
  await changeSlots(eventId, async (slots, occasion) => {
    assertCarpoolParticipant(occasion.event, driverUid);
    const own = carpoolSlotForDriver(occasion.event, driverUid);
    // An existing car, volunteered or designated, just takes the new details. The adult check
    // below concerns a new offer.
    if (own) return withDetails(slots, own, patch, occasion);
    await assertAdultDriver(driverUid);
    // The patch passes through detailsOf before it is spread over the offer, so it can't bring its
    // own passengers or turn off the volunteered mark.
    return [...slots, { ...offeredSlot(driverUid, driverName), ...detailsOf(patch) }];
  });
}

/**
 * Volunteers stay, behind the designated drivers; a driver who was designated before and isn't now goes. Returns whether
 * everybody concerned has been told.
 */
async function setCarpoolDrivers(
  eventId: string,
  drivers: { uid: string; name: string }[],
  actor: TeamEventActor,
): Promise<boolean> {
  // A uid given twice yields one car, at its first position and under its last name.
  const names = new Map(drivers.map(({ uid, name }) => [uid, name]));
  const before = await manageSlots(eventId, actor, (slots, { event }) => {
    // A driver who already has a car keeps its seats, details and passengers, as the old slot is
    // spread first. The fields after it then win, so a volunteer who gets designated can no longer
    // withdraw through withdrawCarpoolOffer.
    const designated = [...names].map(([driver_uid, driver_name]) => ({
      ...carpoolSlotForDriver(event, driver_uid),
      driver_uid,
      driver_name,
      volunteered: false,
    }));
    // With A designated and B and C volunteering, designating B and D gives B, D, C: B moves to
    // the front with the same passengers, D starts without any, C stays behind and A is dropped.
    return [...designated, ...slots.filter(slot => slot.volunteered && !names.has(slot.driver_uid))];
  });
  // Comes after the awaited change, so a refused or failed change tells nobody.
  return tellOfDrivers(before, [...names.keys()]);
}

const requestCarpoolSeat = (
  eventId: string,
  driverUid: string,
  uid: string,
  name: string,
  pickup: CarpoolPickup = {},
): Promise<void> =>
  changeSlots(eventId, async (slots, { event, tx, me, tell }) => {
    assertCarpoolParticipant(event, uid);
    if (driverUid === uid) throw new Error('Vous ne pouvez pas réserver votre propre véhicule.');
    const booking = findCarpoolBooking(event, uid);
    // Asking again for the same car is no error and adds no second seat. The pickup of such a
    // repeat is ignored; updatePassengerPickup changes it.
    if (booking?.driverUid === driverUid) return undefined;
    // One person holds at most one seat per event, which is why leaveCars needs to free just one.
    if (booking) throw new Error('Vous avez déjà réservé une place sur un autre trajet.');
    const slot = slotOf(event, driverUid, NO_RIDE);
    const seats = carpoolAvailableSeats(slot);
    // An unknown number of seats isn't zero: the rider learns that the driver still has to fill it
    // in, not that the car is full.
    if (seats === undefined) throw new Error('Le conducteur n’a pas encore indiqué le nombre de places.');
    if (seats < 1) throw new Error('Plus de place disponible sur ce trajet.');
    const marks = await marksForBoarding(event, slot, uid);
    // A detection day convokes nobody: everybody may sign up.
    const convokingClubId = event.event_type === 'detection' ? undefined : event.club_id;
    // Like the checks above, this may refuse, so it stands before placePickup and setAboard, which
    // write through the transaction. A guardian in the answer means that a further notice goes out
    // for a child's seat.
    const guardian = await assertMayRideWith(me, driverUid, convokingClubId);
    const seat = { uid, name, ...(await placePickup(tx, event, uid, pickup)) };
    setAboard(tx, event, slot, uid, true);
    const car = carToEvent(event);
    tell(seatTaken(car, slot, me.display_name));
    if (guardian) tell(childTakesSeat(car, me, `monte avec ${slot.driver_name}.`));
    // The marks are stored in the same change as the new passenger. An occupied car without marks
    // counts as carrying both a minor and a visitor, so leaving them out would shut out later
    // riders.
    return withChange(slots, slot, { ...marks, passengers: [...(slot.passengers ?? []), seat] });
  });

const updatePassengerPickup = (
  eventId: string,
  driverUid: string,
  passengerUid: string,
  pickup: CarpoolPickup,
): Promise<void> =>
  changeSlots(eventId, async (slots, { event, tx }) => {
    const slot = slotOf(event, driverUid, NO_RIDE);
    // Checked before placePickup, which could otherwise write a note for somebody who has no seat
    // in this car.
    if (!isCarpoolPassenger(slot, passengerUid)) throw new Error('Réservation introuvable.');
    // Contains both pickup fields even when they are undefined, so spreading it over the seat
    // clears an old place or point that the new pickup lacks.
    const placed = await placePickup(tx, event, passengerUid, pickup);
    const moved = (entry: CarpoolPassenger) => (entry.uid === passengerUid ? { ...entry, ...placed } : entry);
    return withChange(slots, slot, { passengers: slot.passengers?.map(moved) });
  });

/**
 * Clears the pickup, including one kept in a note beside the event, then takes the person off the
 * live trip and the list. The car's marks stay as they are: companyWith ignores them once the car
 * is empty.
 */
async function withoutPassenger(slots: CarpoolSlot[], slot: CarpoolSlot, uid: string, { event, tx }: Occasion) {
  await placePickup(tx, event, uid, {});
  setAboard(tx, event, slot, uid, false);
  return withChange(slots, slot, { passengers: slot.passengers?.filter(passenger => passenger.uid !== uid) });
}

/** By the passenger, or by a child's guardian. */
const cancelCarpoolSeat = (eventId: string, driverUid: string, passengerUid: string): Promise<void> =>
  changeSlots(eventId, (slots, occasion) => {
    const { event, me, tell } = occasion;
    const slot = slotOf(event, driverUid, NO_RIDE);
    if (!isCarpoolPassenger(slot, passengerUid)) throw new Error('Vous n’avez pas réservé sur ce trajet.');
    tell(...noticesOfFreedSeat(carToEvent(event), slot, passengerUid, me));
    return withoutPassenger(slots, slot, passengerUid, occasion);
  });

/**
 * Of somebody whom the event lets go, by the person, a guardian or the staff. The access rules want one car at a time, and
 * to hear of it from whoever makes the change.
 */
export async function leaveCars(event: TeamEvent, uid: string, isByStaff: boolean): Promise<void> {
  const car = carToEvent(event);
  // The caller's event merely decides whether a change is worth starting. The callback looks in
  // the slots it is handed, and returns undefined if the seat is gone by then.
  if (findCarpoolBooking(event, uid))
    await changeSlots(event.id, (slots, occasion) => {
      const slot = slots.find(one => isCarpoolPassenger(one, uid));
      const seat = slot?.passengers?.find(passenger => passenger.uid === uid);
      if (!slot || !seat) return undefined;
      occasion.tell(
        ...(isByStaff ? [seatGivenUp(car, slot, seat.name)] : noticesOfFreedSeat(car, slot, uid, occasion.me)),
      );
      return withoutPassenger(slots, slot, uid, occasion);
    });
  // Not an alternative to the block above: the same person may hold a seat in one car and drive
  // another, and each car gets its own change.
  if (isCarpoolDriver(event, uid))
    await changeSlots(event.id, (slots, { me, tell }) => {
      const own = slots.find(({ driver_uid }) => driver_uid === uid);
      // The riders should read the driver's name. When the staff act, the signed-in person is
      // somebody else, so the name comes from the car.
      const name = isByStaff ? own?.driver_name : me.display_name;
      if (own) tell(...ridersIn(own).map(rider => carWithdrawn(car, rider, name ?? '')));
      return own && slots.filter(slot => slot !== own);
    });
}

const startCarpoolTrip = (eventId: string, driverUid: string): Promise<void> =>
  changeSlots(eventId, (slots, { event, tx }) => {
    const own = slotOf(event, driverUid, NOT_DRIVING);
    // The next status is worked out from the stored one, and is written in the same change that
    // opens the live trip, so the two can't drift apart.
    const trip_status = nextTripStatusOnStart(slotTripStatus(own));
    const participantUids = followersAmong(own.passengers);
    // The trip id follows from the event and the driver, so starting again addresses the same
    // trip. Its participants are those whom followersAmong picks from the passengers at this
    // moment.
    openLiveTrip(tx, { tripId: eventTripId(eventId, driverUid), kind: 'event', driverUid, participantUids, eventId });
    return withChange(slots, own, { trip_status });
  });

const endCarpoolTrip = (eventId: string, driverUid: string): Promise<void> =>
  changeSlots(eventId, (slots, { event, tx }) => {
    const own = slotOf(event, driverUid, NOT_DRIVING);
    const trip_status = nextTripStatusOnEnd(slotTripStatus(own));
    closeLiveTripsOf(tx, event, [own]);
    return withChange(slots, own, { trip_status });
  });

async function addCarpoolMessage(eventId: string, authorUid: string, authorName: string, text: string): Promise<void> {
  // Built once, outside the callback, so a repeated attempt carries the same text and the same
  // time.
  const message = { author_uid: authorUid, author_name: authorName, body: text.trim(), created_at: now() };
  const append = (id: string) => async (event: TeamEvent) => {
    const { carpool_messages = [] } = event;
    // Has to come before the other checks: if the first attempt stored the hundredth message, its
    // retry must end quietly here and not be told that the thread is full.
    if (carpool_messages.some(known => known.id === id)) return undefined; // a retry after a lost response
    validateMessageBody(text);
    await assertMayWriteInCarpool(event, authorUid);
    if (carpool_messages.length >= MAX_MESSAGES) throw new Error(`Ce fil est complet (max ${MAX_MESSAGES} messages).`);
    // Adds to the stored list without sending the whole of it back. The id keeps two messages with
    // the same text distinct, where arrayUnion would drop an identical element.
    return { carpool_messages: arrayUnion({ ...message, id } satisfies CarpoolMessage) };
  };
  await underSameId({ ...message, eventId }, newCarpoolMessageId, id =>
    changeEvent(eventId, append(id), NOT_A_PARTICIPANT),
  );
}

/**
 * leaveCars is exported by itself, as it takes an event already read and not an id.
 */
export const eventCarpoolCommands = {
  assertCarpoolParticipant,
  mergeCarpoolTask,
  volunteerAsCarpoolDriver,
  withdrawCarpoolOffer,
  updateCarpoolSlot,
  proposeOrUpdateCarpoolRide,
  setCarpoolDrivers,
  requestCarpoolSeat,
  updatePassengerPickup,
  cancelCarpoolSeat,
  startCarpoolTrip,
  endCarpoolTrip,
  addCarpoolMessage,
};
