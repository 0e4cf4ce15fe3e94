/**
 * Rides that somebody offers without an event. Each command checks and writes in one transaction on the fresh ride, so a
 * seat is never given twice.
 */
import {
  collection,
  type DocumentData,
  limit,
  orderBy,
  query,
  serverTimestamp,
  type Transaction,
  where,
} from 'firebase/firestore';
import { isMinorUser } from '@/core/accounts/minors';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { readStanding } from '@/core/accounts/standing';
import { usersService } from '@/core/accounts/usersService';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { GeoPoint } from '@/core/geo';
import { offerFromFirestore, type StandaloneRide } from '@/core/records/carpoolOffer';
import { listOf, type Stored } from '@/core/records/read';
import type { User } from '@/core/records/user';
import { now, startOfHour } from '@/core/time';
import type { Listener } from '@/core/useLive';
import { tellWithin } from '../notices/tell';
import { carChanged, carOfRide, carWithdrawn, childTakesSeat, seatAnswered, seatRequested } from '../notices/whoHears';
import { changeOf, noticesOfFreedSeat, ridersIn } from './carNotices';
import { formatFrenchDepartureDate, formatFrenchDepartureTime } from './departure';
import { endOfSharing, liveTrips, openLiveTrip } from './liveTripWrites';
import { isRideForMinor } from './minorCarpoolRules';
import { assertMayRideWith, tellGuardianOfRequest } from './minorSeatRequests';
import { readSelf } from './readSelf';
import { pickups, type RidePickup } from './ridePickups';
import {
  isForgotten,
  isPastStandaloneOffer,
  isStandaloneConfirmedPassenger,
  isStandalonePassenger,
  isUpcomingStandaloneOffer,
  standaloneAvailableSeats,
  standalonePassengerCount,
  takesRequests,
} from './standaloneOfferRules';
import {
  confirmedPassengerUids,
  followersAmong,
  isTripActive,
  nextTripStatusOnEnd,
  nextTripStatusOnStart,
  standaloneOfferTripStatus,
  standaloneTripId,
} from './tripRules';

/** A field without a value is emptied. */
export interface StandaloneRideDraft
  extends Pick<
    StandaloneRide,
    | 'title'
    | 'departs_at'
    | 'seats'
    | 'destination_label'
    | 'meeting_time'
    | 'meeting_place'
    | 'meeting_location'
    | 'vehicle_type'
    | 'notes'
    | 'club_only'
  > {}

const OFFERS = 'carpool_offers';
const offers = new RecordSet(OFFERS, offerFromFirestore);

/**
 * MAX_OPEN limits each query for open rides and again the merged list; MAX_OWN applies separately
 * to the rides somebody drives and to those they ride in.
 */
const MAX_OPEN = 40;
const MAX_OWN = 30;

const NO_RIDE = 'Trajet introuvable.';
const FOR_DRIVER = 'Action réservée au conducteur.';
const UNDER_WAY = 'Ce trajet est déjà en cours.';
const FULL = 'Plus de place disponible sur ce trajet.';

/**
 * Throws at the first problem, with a message meant for the user. A fraction or NaN fails as a
 * number of seats, and either a place in words or a point on the map is enough. The departure is
 * checked apart from this, because an update may keep one that has passed.
 */
function assertSoundDraft({ title, seats, meeting_place, meeting_location }: StandaloneRideDraft): void {
  if (!title.trim()) throw new Error('Indiquez un titre pour votre trajet.');
  if (!Number.isInteger(seats) || seats < 1) throw new Error('Indiquez au moins une place disponible.');
  if (!meeting_place?.trim() && !meeting_location) throw new Error('Indiquez un point de rendez-vous.');
}

/**
 * A departure at this very moment is already too late.
 */
function assertToCome(departure: Date): void {
  if (departure <= now()) throw new Error('Le départ doit être à venir.');
}

/**
 * Copies the two coordinates and nothing else that the object may carry.
 */
const pointOf = (point?: GeoPoint) => point && { latitude: point.latitude, longitude: point.longitude };

/**
 * Used by create and update alike, so each of these fields is written every time. One that is
 * missing or blank becomes null, since an update would leave an unnamed field as it was. club_only
 * is always stored as true or false: listOpen asks for rides where it equals false, and a ride
 * without the field wouldn't match.
 */
const fieldsOf = (draft: StandaloneRideDraft) => ({
  title: draft.title.trim(),
  destination_label: draft.destination_label?.trim() || null,
  departs_at: draft.departs_at,
  meeting_time: draft.meeting_time?.trim() || null,
  meeting_place: draft.meeting_place?.trim() || null,
  meeting_location: pointOf(draft.meeting_location) ?? null,
  seats: draft.seats,
  vehicle_type: draft.vehicle_type ?? null,
  notes: draft.notes?.trim() || null,
  club_only: draft.club_only === true,
  updated_at: serverTimestamp(),
});

/** Returns the new ride's id. */
async function create(
  driverUid: string,
  driverName: string,
  draft: StandaloneRideDraft & { city?: string; club_id?: string },
): Promise<string> {
  assertSoundDraft(draft);
  assertToCome(draft.departs_at);
  // Comes last because it has to read the account, which a faulty draft can be spared.
  if ((await readStanding(driverUid)).isMinor) throw new Error('Un mineur ne peut pas proposer de trajet.');
  // A ride starts open and empty. passenger_uids repeats the uids from passengers, because a query
  // can search a plain list of uids but not one field inside a list of objects; whatever changes
  // one list must change the other.
  const { id } = await offers.add({
    driver_uid: driverUid,
    driver_name: driverName,
    club_id: draft.club_id || null,
    city: draft.city ?? '',
    destination_location: null,
    ...fieldsOf(draft),
    passengers: [],
    passenger_uids: [],
    status: 'open',
    created_at: serverTimestamp(),
  });
  return id;
}

/**
 * The same ride twice: ride is parsed and serves for decisions, entries is raw and serves for
 * writing the passengers back.
 */
interface FreshRide {
  ride: StandaloneRide;
  /** As they are stored: the access rules compare them with what is written back. */
  entries: Stored[];
  /** Who runs the command. */
  me: User;
}

/** Returns the fields to write, or undefined to change nothing. */
type Change = (fresh: FreshRide, tx: Transaction) => DocumentData | undefined | Promise<DocumentData | undefined>;

/**
 * Runs a change on the ride as it is now and writes the fields it returns, with a fresh
 * updated_at. Firestore may run the whole function again when the ride has changed meanwhile, so a
 * change must not leave effects outside the transaction that a second run can't undo. When it
 * returns undefined the ride isn't written; a ride that doesn't exist throws.
 */
const changeRide = (id: string, change: Change): Promise<void> =>
  transact(async tx => {
    const data = (await tx.get(offers.at(id))).data();
    if (!data) throw new Error(NO_RIDE);
    const [ride, entries] = [offerFromFirestore(id, data), listOf(data.passengers, entry => entry)];
    const fields = await change({ ride, entries, me: await readSelf() }, tx);
    if (fields) tx.update(offers.at(id), { ...fields, updated_at: serverTimestamp() });
  });

function assertDriver(ride: StandaloneRide, uid: string, refusal = FOR_DRIVER): void {
  if (ride.driver_uid !== uid) throw new Error(refusal);
}

/** A ride is full or open again with each change of its seats. */
const statusFor = ({ status }: StandaloneRide, confirmed: number, seats: number) =>
  status === 'open' || status === 'closed' ? { status: confirmed >= seats ? 'closed' : 'open' } : {};

/**
 * Date and time together, such as 14/03/2099 09:45, since a ride may leave on another day.
 */
const departureOf = ({ departs_at }: StandaloneRideDraft) =>
  `${formatFrenchDepartureDate(departs_at)} ${formatFrenchDepartureTime(departs_at)}`;

/** Everybody who has or wants a seat hears of another time, place or number of seats. */
const update = (id: string, driverUid: string, draft: StandaloneRideDraft): Promise<void> =>
  changeRide(id, ({ ride, me }, tx) => {
    assertDriver(ride, driverUid, 'Modification non autorisée.');
    assertSoundDraft(draft);
    // Compared in milliseconds, as two Date objects for the same moment are not equal to each
    // other.
    const isMoved = draft.departs_at.getTime() !== ride.departs_at.getTime();
    // A past ride can still have its other fields changed, but moving it would bring an old trip
    // and its passengers back to life.
    if (isMoved && isPastStandaloneOffer(ride)) throw new Error('Ce trajet est terminé. Proposez-en un autre.');
    if (isMoved) assertToCome(draft.departs_at);
    // Trimmed as fieldsOf does it, so that a trailing space isn't announced to the passengers as
    // another place.
    const meeting_place = draft.meeting_place?.trim() || undefined;
    const change = changeOf(ride, { ...draft, meeting_place }, isMoved, departureOf(draft));
    if (change)
      tellWithin(tx, ...ridersIn(ride).map(rider => carChanged(carOfRide(ride), rider, me.display_name, change)));
    // Counted against the new number of seats: with one confirmed passenger, going from 1 seat to
    // 3 opens the ride. With two confirmed, going down to 1 closes it, and nobody is removed.
    return { ...fieldsOf(draft), ...statusFor(ride, standalonePassengerCount(ride), draft.seats) };
  });

/** Its pickups and its live position go with it, and its passengers hear of it. */
const remove = (id: string, driverUid: string): Promise<void> =>
  transact(async tx => {
    const ride = await offers.getIn(tx, id);
    // Deleting a ride that has already gone is no error, unlike the commands that go through
    // changeRide.
    if (!ride) return;
    assertDriver(ride, driverUid, 'Suppression non autorisée.');
    const { display_name } = await readSelf();
    // Nobody needs to hear that a ride from the past has been cleared away.
    if (isUpcomingStandaloneOffer(ride))
      tellWithin(tx, ...ridersIn(ride).map(rider => carWithdrawn(carOfRide(ride), rider, display_name)));
    // Updating a record that doesn't exist would fail the whole transaction, and a ride that was
    // never started has no live trip.
    if (isTripActive(standaloneOfferTripStatus(ride))) tx.update(liveTrips.at(standaloneTripId(id)), endOfSharing());
    // Goes through everybody on the list, whatever their status; deleting a pickup that has
    // already gone does no harm.
    for (const { uid } of ride.passengers) tx.delete(pickups.at(id, uid));
    tx.delete(offers.at(id));
  });

async function requestSeat(id: string, uid: string, name: string, pickup: RidePickup = {}): Promise<void> {
  // Carries the outcome out of the transaction, for the message to the guardian after it.
  let asked: { ride: StandaloneRide; guardian?: string } | undefined;
  await changeRide(id, async ({ ride, entries, me }, tx) => {
    // Cleared at the start of each run. Otherwise a second run that ends early would keep the
    // first run's value, and the guardian would hear of a request that wasn't stored.
    asked = undefined;
    if (ride.driver_uid === uid) throw new Error('Vous ne pouvez pas réserver votre propre véhicule.');
    // A request that still stands isn't repeated, so the driver gets no second notice.
    if (isStandalonePassenger(ride, uid)) return undefined;
    // Throws when a child may not ride with this driver, and gives the guardian to inform if there
    // is one.
    const guardian = await assertMayRideWith(me, ride.driver_uid);
    // The particular reasons come before the general one, so that the user learns whether the ride
    // has left or is full.
    if (isTripActive(standaloneOfferTripStatus(ride))) throw new Error(UNDER_WAY);
    if (standaloneAvailableSeats(ride) === 0) throw new Error(FULL);
    if (!takesRequests(ride)) throw new Error('Ce trajet n’est plus disponible.');
    asked = { ride, guardian };
    // In the same transaction as the seat, so neither the address nor the request is stored
    // without the other.
    pickups.write(tx, { offerId: id, driverUid: ride.driver_uid, passengerUid: uid }, pickup);
    const car = carOfRide(ride);
    tellWithin(tx, seatRequested(car, ride, me.display_name));
    if (guardian) tellWithin(tx, childTakesSeat(car, me, `demande une place à ${ride.driver_name}.`));
    // An earlier entry of this person that no longer counts is dropped before the new one is added
    // at the end, so the uid occurs once in both lists.
    const others = entries.filter(entry => entry.uid !== uid);
    return {
      passengers: [...others, { uid, name, status: 'pending' }],
      passenger_uids: [...others.map(entry => entry.uid), uid],
    };
  });
  // Waits until the transaction is through: a request that failed is not reported, and a rerun
  // doesn't report it twice.
  if (asked?.guardian) await tellGuardianOfRequest(asked.guardian, uid, asked.ride);
}

/** With a refusal, the driver no longer knows where the passenger lives. */
const respondToSeat = (id: string, driverUid: string, passengerUid: string, accept: boolean): Promise<void> =>
  changeRide(id, ({ ride, entries, me }, tx) => {
    assertDriver(ride, driverUid);
    // Gives -1 for somebody who isn't on the list; no passenger is found there, and the next check
    // but one throws.
    const seat = ride.passengers.findIndex(({ uid }) => uid === passengerUid);
    const status = accept ? 'confirmed' : 'rejected';
    if (!ride.passengers[seat]) throw new Error('Cette demande a été retirée.');
    // An entry without a status counts as confirmed. Giving the same answer again changes nothing
    // and sends nothing.
    if ((ride.passengers[seat].status ?? 'confirmed') === status) return undefined;
    // Once the trip has begun or ended, the status is neither open nor closed, and the answers are
    // final.
    if (ride.status !== 'open' && ride.status !== 'closed') throw new Error(UNDER_WAY);
    if (accept && standaloneAvailableSeats(ride) === 0) throw new Error(FULL);
    // The rules refuse a rejection that leaves the address in place, so both have to be in one
    // commit.
    if (!accept) pickups.remove(tx, id, passengerUid);
    tellWithin(tx, seatAnswered(carOfRide(ride), { uid: passengerUid, seat }, me.display_name, accept));
    const passengers = entries.map(entry => (entry.uid === passengerUid ? { ...entry, status } : entry));
    // Counted again with the new answer, because ride still holds the old one. With 2 seats and
    // one confirmed, accepting another gives 2 of 2 and closes the ride; refusing somebody who was
    // confirmed opens it again.
    const confirmed = confirmedPassengerUids(
      ride.passengers.map(passenger => (passenger.uid === passengerUid ? { ...passenger, status } : passenger)),
    );
    return { passengers, ...statusFor(ride, confirmed.length, ride.seats) };
  });

/** By the passenger, or by a child's guardian. Who gives up a seat stops seeing the car. */
const cancelSeat = (id: string, uid: string): Promise<void> =>
  changeRide(id, ({ ride, entries, me }, tx) => {
    // Looks at the raw entries, so somebody who was refused can still take their name off the
    // list. Without an entry there is nothing to do.
    if (!entries.some(entry => entry.uid === uid)) return undefined;
    const others = entries.filter(entry => entry.uid !== uid);
    // The confirmed passengers who stay. Their number decides whether the ride opens again, and
    // their uids who may go on following the trip.
    const aboard = confirmedPassengerUids(ride.passengers).filter(other => other !== uid);
    pickups.remove(tx, id, uid);
    // Somebody who no longer counted as a passenger frees no seat, so the driver isn't told.
    if (isStandalonePassenger(ride, uid)) tellWithin(tx, ...noticesOfFreedSeat(carOfRide(ride), ride, uid, me));
    // Being on this list is what lets a passenger read the driver's position, so it is rewritten
    // without them while the trip is running.
    if (isTripActive(standaloneOfferTripStatus(ride)) && isStandaloneConfirmedPassenger(ride, uid))
      tx.update(liveTrips.at(standaloneTripId(id)), { participant_uids: [ride.driver_uid, ...aboard] });
    return {
      passengers: others,
      passenger_uids: others.map(entry => entry.uid),
      ...statusFor(ride, aboard.length, ride.seats),
    };
  });

const startTrip = (id: string, driverUid: string): Promise<void> =>
  changeRide(id, ({ ride }, tx) => {
    assertDriver(ride, driverUid);
    const trip_status = nextTripStatusOnStart(standaloneOfferTripStatus(ride));
    const participantUids = followersAmong(ride.passengers);
    // In the same transaction as the new status: ending the trip, leaving it or deleting the ride
    // updates this record and would fail if it weren't there.
    openLiveTrip(tx, { tripId: standaloneTripId(id), kind: 'standalone', driverUid, participantUids, offerId: id });
    // Both fields get the same value, because the open list and the answers to requests go by
    // status.
    return { status: trip_status, trip_status };
  });

const endTrip = (id: string, driverUid: string): Promise<void> =>
  changeRide(id, ({ ride }, tx) => {
    assertDriver(ride, driverUid);
    const trip_status = nextTripStatusOnEnd(standaloneOfferTripStatus(ride));
    tx.update(liveTrips.at(standaloneTripId(id)), endOfSharing());
    // The trip is over, so the driver has no more use for the addresses, including those of people
    // who were still waiting for an answer.
    for (const { uid } of ride.passengers) pickups.remove(tx, id, uid);
    return { status: trip_status, trip_status };
  });

const byDeparture = (a: StandaloneRide, b: StandaloneRide) => a.departs_at.getTime() - b.departs_at.getTime();

/**
 * The open rides that are still to come, the soonest first. Those of a club are listed to its people only, and those of
 * strangers to adults only.
 */
async function listOpen(max = MAX_OPEN, clubId?: string): Promise<StandaloneRide[]> {
  const db = getDb();
  const readerUid = signedInAccount()?.uid;
  if (!db || !readerUid) return [];
  const reader = await usersService.getById(readerUid);
  const isShown = (ride: StandaloneRide) => !reader || !isMinorUser(reader) || isRideForMinor(reader, ride);
  // Taken once, so that both queries and the filter judge by the same moment.
  const since = now();
  // The indexed query starts at the full hour, and keep then drops what has already left: at 14:40
  // it also finds a ride of 14:20, which isn't shown. The simpler query has no limit on time,
  // order or number, so keep, order and max state these again.
  const read = (audience: ReturnType<typeof where>) =>
    readList({
      indexed: query(
        collection(db, OFFERS),
        where('status', '==', 'open'),
        audience,
        where('departs_at', '>', startOfHour(since)),
        orderBy('departs_at'),
        limit(max),
      ),
      simpler: query(collection(db, OFFERS), where('status', '==', 'open'), audience),
      read: offerFromFirestore,
      keep: ({ departs_at }) => departs_at > since,
      order: byDeparture,
      max,
    });
  // A club's ride that is open to everybody is found by both queries, which is why the lists go
  // through distinct below.
  const lists = await Promise.all([
    read(where('club_only', '==', false)),
    clubId ? read(where('club_id', '==', clubId)) : [],
  ]);
  // The filter for minors comes before the cut, so hidden rides don't use up places in the list.
  // Sorting is needed again because two sorted lists put end to end aren't sorted.
  return distinct(lists.flat()).filter(isShown).sort(byDeparture).slice(0, max);
}

/**
 * Keeps one ride for each id, at the place where it first occurred.
 */
const distinct = (rides: StandaloneRide[]) => [...new Map(rides.map(ride => [ride.id, ride])).values()];

/**
 * Sorted from the latest departure back, so the limit cuts off the oldest rides.
 */
function listOwn(belongs: ReturnType<typeof where>, max: number): Promise<StandaloneRide[]> {
  const db = getDb();
  if (!db) return Promise.resolve([]);
  const own = query(collection(db, OFFERS), belongs);
  return readList({
    indexed: query(own, orderBy('departs_at', 'desc'), limit(max)),
    simpler: own,
    read: offerFromFirestore,
    order: (a, b) => byDeparture(b, a),
    max,
  });
}

/** The latest departure first. */
const listByDriver = (uid: string): Promise<StandaloneRide[]> => listOwn(where('driver_uid', '==', uid), MAX_OWN);

/** The rides that this person drives or has asked for a seat in, and all that are open. */
async function listForUser(uid: string, clubId?: string): Promise<StandaloneRide[]> {
  const lists = await Promise.all([
    listByDriver(uid),
    listOwn(where('passenger_uids', 'array-contains', uid), MAX_OWN),
    listOpen(MAX_OPEN, clubId),
  ]);
  // Not sorted as a whole: the rides driven come first, then those asked for, then the open ones.
  // A ride found in several lists appears once, at its earliest place.
  return distinct(lists.flat());
}

/** For a guardian: the rides in which the child has a seat, or has asked for one. */
async function listForChild(childUid: string): Promise<StandaloneRide[]> {
  const readerUid = signedInAccount()?.uid;
  // Awaited before the query, which is made on the child's uid and not the reader's own, so that
  // the child is already named when the rules judge it.
  if (readerUid) await nameChildToRules(readerUid, childUid);
  return listOwn(where('passenger_uids', 'array-contains', childUid), MAX_OWN);
}

/** For a driver who has forgotten to end the trip: nobody needs to know any more where the passengers live. */
const closeForgotten = (id: string): Promise<void> =>
  changeRide(id, ({ ride }, tx) => {
    // Checked again on the fresh ride, since the list that led here may be out of date and the
    // driver may have moved the departure since.
    if (!isForgotten(ride)) return undefined;
    for (const { uid } of ride.passengers) pickups.remove(tx, id, uid);
    return { status: 'completed' };
  });

/** Where the passengers of this driver wait, in these rides; the keys are the ids of the ride and the passenger. */
async function listWaiting(driverUid: string, rides: readonly StandaloneRide[]): Promise<Map<string, RidePickup>> {
  const own = rides.filter(ride => ride.driver_uid === driverUid && ride.passengers.length > 0);
  // Not awaited: clearing up must neither delay the list nor make it fail. The rides concerned
  // have departed, so the list doesn't need the result.
  for (const { id } of own.filter(ride => isForgotten(ride)))
    void bestEffort('[carpool] forgotten ride', () => closeForgotten(id));
  const current = own.filter(ride => isUpcomingStandaloneOffer(ride));
  // One query for each ride, naming both the ride and the driver, because the rules refuse a query
  // over the driver's pickups as a whole.
  const found = await Promise.all(current.map(({ id }) => pickups.listOfRide(id, driverUid)));
  // The two ids are joined by a space, so a caller looks up a passenger with the ride's id, a
  // space and the passenger's uid.
  return new Map(found.flat().map(pickup => [`${pickup.offer_id} ${pickup.passenger_uid}`, pickup]));
}

export const carpoolOffersService = {
  getById: (id: string): Promise<StandaloneRide | undefined> => offers.get(id),
  follow: ({ onChange, onFailure }: Listener<StandaloneRide | undefined>, id: string) =>
    offers.followOne(id, onChange, onFailure),
  listOpen,
  listForUser,
  listForChild,
  listWaiting,
  listByDriver,
  create,
  update,
  delete: remove,
  requestSeat,
  respondToSeat,
  cancelSeat,
  startTrip,
  endTrip,
};
