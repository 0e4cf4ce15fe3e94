/*
 * Finds a passenger of a ride and words the distance between two points, such as the meeting point
 * and a pickup.
 */
import { distanceBetween, type GeoPoint } from '@/core/geo';
import type { CarpoolPassenger } from '@/core/records/eventCarpool';
import { formatDistanceKm } from '@/i18n/format';

/**
 * Just the fields needed here, so any record that has them will fit.
 */
interface Ride {
  passengers?: CarpoolPassenger[];
  meeting_location?: GeoPoint;
}

/** Null while either point is unknown. */
export function formatCarpoolDistance(a?: GeoPoint | null, b?: GeoPoint | null): string | null {
  const km = distanceBetween(a, b);
  // Compares with null because 0 km is a real distance and must still be shown.
  return km === null ? null : formatDistanceKm(km);
}

export const passengerPickupForUid = ({ passengers }: Ride, uid: string): CarpoolPassenger | undefined =>
  passengers?.find(passenger => passenger.uid === uid);

/**
 * Gives null for a passenger without a pickup point.
 */
export const pickupDistanceFromMeeting = (
  { meeting_location }: Ride,
  { pickup_location }: Pick<CarpoolPassenger, 'pickup_location'>,
): string | null => formatCarpoolDistance(meeting_location, pickup_location);
