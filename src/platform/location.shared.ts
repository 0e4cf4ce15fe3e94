import type { GeoPoint } from '@/core/geo';

export interface Position extends GeoPoint {
  /** Degrees from north, while the device moves. */
  heading?: number;
  /** How far off the position may be, in metres. */
  accuracy?: number;
}

export interface Watch {
  /** The shortest time between two positions, in milliseconds. */
  interval: number;
  /** The minimum distance between two positions, in metres. */
  distance: number;
  /** Called when the device stops reporting its position. */
  onError?: () => void;
}

interface Coordinates extends GeoPoint {
  heading: number | null;
  accuracy: number | null;
}

/** Devices report an unknown heading as null, -1 or NaN. */
export const positionOf = ({ latitude, longitude, heading, accuracy }: Coordinates): Position => ({
  latitude,
  longitude,
  heading: heading !== null && heading >= 0 ? heading : undefined,
  accuracy: accuracy ?? undefined,
});
