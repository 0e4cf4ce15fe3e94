/** How far a car's meeting point is, and which cars to an event suit the user best. */
import { distanceBetween, type GeoPoint } from '@/core/geo';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import type { GeoMarker } from '@/services/brain/geoMarkers';
import { rankScore } from '@/services/brain/ranking';

/**
 * One car to one event. An event with three cars gives three of these, all with the same `event`.
 */
export interface CarpoolEventRide {
  event: TeamEvent;
  slot: CarpoolSlot;
}

export interface CarpoolRideRecommendation {
  eventId: string;
  driverUid: string;
  /** From 0 to 100. */
  iaScore: number;
  /**
   * Missing when the user's position or the meeting point is unknown.
   */
  distanceKm?: number;
}

export interface CarpoolTripSummary {
  distanceKm?: number;
  etaMinutes?: number;
  etaLabel?: string;
  iaScore?: number;
}

interface Surroundings {
  rides: readonly CarpoolEventRide[];
  userLocation?: GeoPoint;
}

export const DEFAULT_URBAN_SPEED_KMH = 42;
/**
 * The distance at which nearness would fall to 0, were it not held at 0.15.
 */
const FAR_KM = 40;
const SOON_HOURS = 48;

/**
 * An unknown distance and a distance of 0 both give undefined, so no time is shown at the meeting
 * point itself. Any other way takes at least 1 minute.
 */
export function estimateTravelMinutes(distanceKm?: number, speedKmh = DEFAULT_URBAN_SPEED_KMH): number | undefined {
  if (!distanceKm || distanceKm <= 0) return undefined;
  return Math.max(1, Math.round((distanceKm / speedKmh) * 60));
}

/**
 * Expects whole minutes: 71 splits into 1 and 11 and gives `~1 h 11 min`, while 60 leaves no rest
 * and gives `~1 h`.
 */
export function formatTravelEta(minutes?: number): string | undefined {
  if (minutes === undefined) return undefined;
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  if (hours === 0) return `~${minutes} min`;
  return rest > 0 ? `~${hours} h ${rest} min` : `~${hours} h`;
}

/** An event has at most one car of each driver. */
export const carpoolRideKey = (eventId: string, driverUid: string) => `${eventId}:${driverUid}`;

/** Best first, by the way to the meeting point, the car's seats, and how soon the event is. */
export function buildCarpoolRideRecommendations(
  { rides, userLocation }: Surroundings,
  time = now(),
): CarpoolRideRecommendation[] {
  return rides
    .map(({ event, slot }) => {
      const distanceKm = distanceBetween(userLocation, slot.meeting_location) ?? undefined;
      // Falls in a straight line: 10 km give 0.75 and 20 km give 0.5, the same as an unknown
      // place. From 34 km on it stays at 0.15, so farther cars differ by seats and time alone.
      const near = distanceKm === undefined ? 0.5 : Math.max(0.15, 1 - distanceKm / FAR_KM);
      // A car that doesn't state its seats is taken to have 3, which puts it in the best group.
      const { seats = 3 } = slot;
      const room = seats >= 2 ? 0.85 : seats >= 1 ? 0.65 : 0.4;
      const hours = (event.starts_at.getTime() - time.getTime()) / HOUR_MS;
      // An event that has begun has negative hours and gets no bonus, just like one more than 48
      // hours away.
      const soon = hours >= 0 && hours <= SOON_HOURS ? 0.15 : 0;
      // The parts add up to at most 0.55 + 0.255 + 0.15 = 0.955, so a car next door with enough
      // seats reaches 96, not 100.
      const iaScore = rankScore(0.55 * near + 0.3 * room + soon);
      return { eventId: event.id, driverUid: slot.driver_uid, iaScore, distanceKm };
    })
    .sort((a, b) => b.iaScore - a.iaScore);
}

/** In the order of the recommendations, then those without one. */
export function sortCarpoolRides(
  rides: readonly CarpoolEventRide[],
  recommendations: readonly CarpoolRideRecommendation[],
  enabled: boolean,
): readonly CarpoolEventRide[] {
  // Hands back the given array itself, not a copy, which is why the result is read-only.
  if (!enabled || recommendations.length === 0) return rides;
  // Looks up places by key, because rides and recommendations are separate arrays in different
  // orders.
  const places = new Map(
    recommendations.map(({ eventId, driverUid }, place) => [carpoolRideKey(eventId, driverUid), place]),
  );
  // A ride without a recommendation gets the place after the last one. Such rides tie, and the
  // stable sort keeps them as they came.
  const placeOf = ({ event, slot }: CarpoolEventRide) =>
    places.get(carpoolRideKey(event.id, slot.driver_uid)) ?? recommendations.length;
  // Sorts a copy, since the caller's array must stay untouched.
  return [...rides].sort((a, b) => placeOf(a) - placeOf(b));
}

export const findCarpoolRec = (
  recommendations: readonly CarpoolRideRecommendation[],
  eventId: string,
  driverUid: string,
): CarpoolRideRecommendation | undefined =>
  recommendations.find(rec => rec.eventId === eventId && rec.driverUid === driverUid);

interface Trip {
  userLocation?: GeoPoint;
  slot: CarpoolSlot;
  rec?: CarpoolRideRecommendation;
}

/** The way from the user to the car. */
export function summarizeCarpoolTrip({ userLocation, slot, rec }: Trip): CarpoolTripSummary {
  // Measured afresh from the slot, so that distance and travel time are there even without `rec`;
  // that one adds just the score.
  const distanceKm = distanceBetween(userLocation, slot.meeting_location) ?? undefined;
  const etaMinutes = estimateTravelMinutes(distanceKm);
  return { distanceKm, etaMinutes, etaLabel: formatTravelEta(etaMinutes), iaScore: rec?.iaScore };
}

/** The known meeting points, nearest first. */
export function buildCarpoolGeoMarkers({ rides, userLocation }: Surroundings): GeoMarker[] {
  return rides
    .flatMap(({ event, slot }): GeoMarker[] => {
      // A car without a meeting point has nowhere to go on the map, and the empty array makes
      // `flatMap` drop it.
      const location = slot.meeting_location;
      if (!location) return [];
      return [
        {
          id: `carpool-${event.id}-${slot.driver_uid}`,
          kind: 'event',
          title: slot.driver_name,
          subtitle: event.title,
          city: event.city,
          location,
          distanceKm: distanceBetween(userLocation, location) ?? 0,
          tab: 'covoiturage',
          entityId: event.id,
        },
      ];
    })
    .sort((a, b) => a.distanceKm - b.distanceKm);
}
