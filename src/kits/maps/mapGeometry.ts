/*
 * Works out where a map is centred and how many degrees it spans.
 */
import type { GeoPoint } from '@/core/geo';
import type { MapRegion } from '@/platform/maps.shared';

export const GEO_MAP_HEIGHT = 260;
export const DEFAULT_MAP_CENTER: GeoPoint = { latitude: 48.8566, longitude: 2.3522 };

const KM_PER_DEGREE = 111;
const RADII_ACROSS = 2.6;
const LEAST_SPAN = 0.025;

export const mapCenter = (point?: GeoPoint): GeoPoint => point ?? DEFAULT_MAP_CENTER;

/** The whole circle, with a margin around it. */
export function regionForRadius(center: GeoPoint | undefined, km: number): MapRegion {
  const { latitude, longitude } = mapCenter(center);
  // For 5 km, 5 / 111 × 2.6 gives about 0.117 degrees; 1 km gives 0.023 and is raised to 0.025.
  const latitudeDelta = Math.max((km / KM_PER_DEGREE) * RADII_ACROSS, LEAST_SPAN);
  // The floor keeps the division bounded near the poles.
  const narrowing = Math.max(Math.cos((latitude * Math.PI) / 180), 0.25);
  return { latitude, longitude, latitudeDelta, longitudeDelta: latitudeDelta / narrowing };
}
