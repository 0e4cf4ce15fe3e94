/**
 * Markers near the user: open friendlies where they are played, and events where their cars leave.
 */
import { distanceKm, type GeoPoint, knownPosition } from '@/core/geo';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { MainTabKey } from '@/navigation/mainTabs';

export type GeoMarkerKind = 'match' | 'event' | 'user' | 'field';

export interface GeoMarker {
  id: string;
  kind: GeoMarkerKind;
  title: string;
  subtitle: string;
  city: string;
  location: GeoPoint;
  distanceKm: number;
  tab: MainTabKey;
  /** The match's or the event's own id. */
  entityId: string;
}

export interface GeoDensity {
  usersNearby: number;
  matchesNearby: number;
  fieldsNearby: number;
  eventsNearby: number;
  radiusKm: number;
}

interface Surroundings {
  userLocation: GeoPoint | undefined;
  openMatches: readonly FriendlyMatch[];
  events: readonly TeamEvent[];
}

/** Nearest first, at any distance. Empty while the user's position is unknown. */
export function buildGeoMarkers({ userLocation, openMatches, events }: Surroundings): GeoMarker[] {
  // Returns a list of one or none, so that `flatMap` leaves out whatever has no known place. The
  // kind in the marker's id keeps a match and an event with equal ids apart.
  function mark(kind: GeoMarkerKind, { id, city }: FriendlyMatch | TeamEvent, title: string, place?: GeoPoint) {
    const location = knownPosition(place);
    if (!userLocation || !location) return [];
    const marker: GeoMarker = {
      id: `${kind}-${id}`,
      kind,
      title,
      subtitle: city,
      city,
      location,
      distanceKm: distanceKm(userLocation, location),
      tab: 'matchs',
      entityId: id,
    };
    return [marker];
  }
  // An event stands at the meeting place of its first carpool slot only. Without slots, or with no
  // known position in the first, it gets no marker, even if a later slot has one. Sorting works on
  // the new list and leaves the inputs as they were.
  return [
    ...openMatches.flatMap(match => mark('match', match, match.requester_club_name, match.location)),
    ...events.flatMap(event => mark('event', event, event.title, event.carpool_slots?.[0]?.meeting_location)),
  ].sort((a, b) => a.distanceKm - b.distanceKm);
}

/**
 * The limit is included: with a radius of 10, a marker at exactly 10 km stays. The order is kept.
 */
export const filterByRadius = (markers: readonly GeoMarker[], radiusKm: number): GeoMarker[] =>
  markers.filter(marker => marker.distanceKm <= radiusKm);

/**
 * Filters by itself, so pass the full list: one already cut to a smaller radius would count too
 * few. Matches at 3, 8 and 12 km with a radius of 10 give `matchesNearby` 2.
 */
export function summarizeDensity(markers: readonly GeoMarker[], radiusKm: number): GeoDensity {
  const nearby = filterByRadius(markers, radiusKm);
  const count = (kind: GeoMarkerKind) => nearby.filter(marker => marker.kind === kind).length;
  return {
    usersNearby: count('user'),
    matchesNearby: count('match'),
    fieldsNearby: count('field'),
    eventsNearby: count('event'),
    radiusKm,
  };
}
