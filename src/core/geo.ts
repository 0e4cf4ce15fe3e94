/** A position in degrees. */
export interface GeoPoint {
  latitude: number;
  longitude: number;
}

/**
 * Undefined for a missing or invalid point, and for 0, 0, which is stored for a club without a
 * position.
 */
export function knownPosition(point?: GeoPoint): GeoPoint | undefined {
  if (!point || (point.latitude === 0 && point.longitude === 0)) return undefined;
  return Number.isFinite(point.latitude) && Number.isFinite(point.longitude) ? point : undefined;
}

const EARTH_DIAMETER_KM = 12_742;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** The great-circle distance. */
export function distanceKm(a: GeoPoint, b: GeoPoint): number {
  const halfSine = (from: number, to: number) => Math.sin(toRadians(to - from) / 2);
  const h =
    halfSine(a.latitude, b.latitude) ** 2 +
    Math.cos(toRadians(a.latitude)) * Math.cos(toRadians(b.latitude)) * halfSine(a.longitude, b.longitude) ** 2;
  return EARTH_DIAMETER_KM * Math.asin(Math.min(1, Math.sqrt(h)));
}

/** The distance, or null as long as one of the places is unknown. */
export const distanceBetween = (a?: GeoPoint | null, b?: GeoPoint | null): number | null =>
  a && b ? distanceKm(a, b) : null;

/** Of these agents, those whose position is known and at most so far away. */
export const agentsWithinRadius = <Agent extends { location?: GeoPoint }>(
  origin: GeoPoint,
  agents: readonly Agent[],
  radiusKm: number,
): Agent[] =>
  agents.filter(({ location }) => {
    const place = knownPosition(location);
    return place !== undefined && distanceKm(origin, place) <= radiusKm;
  });
