/**
 * Seats, dates, filters and order of the rides that are offered without an event. No screen uses
 * `findStandaloneBooking`, `appendPassenger` and `haversineKm` yet.
 */
import { distanceBetween, distanceKm, type GeoPoint } from '@/core/geo';
import type { CarpoolOffer, CarpoolOfferPassenger } from '@/core/records/carpoolOffer';
import { HOUR_MS, now } from '@/core/time';
import { isPassengerConfirmed, isPassengerPending } from './tripRules';

/** A ride may leave late, and takes its time. */
const GRACE_MS = 6 * HOUR_MS;
const UNKNOWN_DISTANCE_KM = 9999;

const entriesOf = ({ passengers = [] }: CarpoolOffer, uid: string) => passengers.filter(entry => entry.uid === uid);

export const standalonePassengerCount = ({ passengers = [] }: CarpoolOffer): number =>
  passengers.filter(isPassengerConfirmed).length;

export const standalonePendingCount = ({ passengers = [] }: CarpoolOffer): number =>
  passengers.filter(isPassengerPending).length;

export const standaloneAvailableSeats = (offer: CarpoolOffer): number =>
  Math.max(0, offer.seats - standalonePassengerCount(offer));

export const isStandaloneConfirmedPassenger = (offer: CarpoolOffer, uid: string): boolean =>
  entriesOf(offer, uid).some(isPassengerConfirmed);

/** Aboard, or waiting for the driver's answer. */
export const isStandalonePassenger = (offer: CarpoolOffer, uid: string): boolean =>
  isStandaloneConfirmedPassenger(offer, uid) || entriesOf(offer, uid).some(isPassengerPending);

export const findStandaloneBooking = <Offer extends CarpoolOffer>(offers: Offer[], uid: string): Offer | undefined =>
  offers.find(offer => offer.status === 'open' && isStandalonePassenger(offer, uid));

/** Somebody who asks again keeps their place in the list. */
export function appendPassenger(
  passengers: CarpoolOfferPassenger[] | undefined,
  passenger: CarpoolOfferPassenger,
): CarpoolOfferPassenger[] {
  const entries = passengers ?? [];
  if (!entries.some(({ uid }) => uid === passenger.uid)) return [...entries, passenger];
  return entries.map(entry => (entry.uid === passenger.uid ? { ...entry, ...passenger } : entry));
}

const isLongGone = ({ departs_at }: CarpoolOffer, time: Date, graceMs = GRACE_MS) =>
  departs_at.getTime() < time.getTime() - graceMs;
const isOver = ({ status }: CarpoolOffer) => status === 'completed' || status === 'cancelled';

export const isUpcomingStandaloneOffer = (offer: CarpoolOffer, graceMs = GRACE_MS, time = now()): boolean =>
  (!isOver(offer) || offer.trip_status === 'in_progress') && !isLongGone(offer, time, graceMs);

export const isPastStandaloneOffer = (offer: CarpoolOffer, time = now()): boolean =>
  isOver(offer) || isLongGone(offer, time);

/** Its driver has never said that it is over. */
export const isForgotten = (offer: CarpoolOffer, time = now()): boolean => !isOver(offer) && isLongGone(offer, time);

/** Families judge a driver by this number, so only a trip that was started and ended with somebody aboard counts. */
export const driverCompletedTripsCount = (offers: CarpoolOffer[], driverUid: string): number =>
  offers.filter(
    offer => offer.driver_uid === driverUid && offer.trip_status === 'completed' && standalonePassengerCount(offer) > 0,
  ).length;

/** Somebody can still ask for a seat. */
export const takesRequests = (offer: CarpoolOffer, time = now()): boolean =>
  offer.status === 'open' &&
  offer.trip_status === undefined &&
  offer.departs_at > time &&
  standaloneAvailableSeats(offer) > 0;

export interface StandaloneOfferFilter {
  city?: string;
  viewerClubId?: string;
  clubOnly?: boolean;
  clubId?: string;
  dateFrom?: Date;
  dateTo?: Date;
}

export function filterStandaloneOffers<Offer extends CarpoolOffer>(
  offers: Offer[],
  { city = '', viewerClubId, clubOnly, clubId, dateFrom, dateTo }: StandaloneOfferFilter,
): Offer[] {
  const wantedCity = city.trim().toLowerCase();
  return offers
    .filter(offer => (offer.club_only ? viewerClubId && offer.club_id === viewerClubId : !clubOnly))
    .filter(offer => (!clubId || offer.club_id === clubId) && offer.city.toLowerCase().includes(wantedCity))
    .filter(({ departs_at }) => (!dateFrom || departs_at >= dateFrom) && (!dateTo || departs_at <= dateTo));
}

export const haversineKm = distanceKm;

/** The nearest first, and among equals the one that leaves first. */
export function sortStandaloneByProximity<Offer extends CarpoolOffer>(offers: Offer[], origin?: GeoPoint): Offer[] {
  const way = (offer: Offer) => distanceBetween(origin, offer.meeting_location) ?? UNKNOWN_DISTANCE_KM;
  return [...offers].sort((a, b) => way(a) - way(b) || a.departs_at.getTime() - b.departs_at.getTime());
}
