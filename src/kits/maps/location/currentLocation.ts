/** The device's position. Every failure carries a sentence that screens show as it is. */
import type { GeoPoint } from '@/core/geo';
import { askForLocation, getPosition, type Position, watchPosition } from '@/platform/location';
import type { TripFix } from '@/services/carpool/carpoolLiveTripService';

/**
 * Also used when the permission request itself fails.
 */
const UNAVAILABLE = "La géolocalisation n'est pas disponible sur cet appareil ou dans cet environnement.";
const REFUSED = 'Autorisez la localisation pour partager votre position.';
const NOT_FOUND = 'Impossible de récupérer votre position. Réessayez dans un moment.';

/**
 * Used as well when a trip's watch can't be started although permission was granted.
 */
const REFUSED_FOR_TRIP = 'Autorisez la localisation pour partager votre position pendant le trajet.';
const NOT_STOPPED = 'Arrêt du suivi GPS impossible.';

/**
 * Passed to `watchPosition` as it is, together with the error handler.
 */
const TRIP_WATCH = { interval: 8_000, distance: 25 };

/**
 * Goes by the text of the failure, ignoring case: "TypeError: x is not a function" counts as
 * missing, a timeout doesn't.
 */
const isMissing = (failure: unknown) => /is not a function|not available|UnavailabilityError/i.test(String(failure));

/**
 * Returns false for a refusal but throws when location is unavailable, so callers need to word
 * only the refusal.
 */
export async function requestForegroundLocationPermission(): Promise<boolean> {
  const permission = await askForLocation().catch(() => 'unavailable');
  if (permission === 'unavailable') throw new Error(UNAVAILABLE);
  return permission === 'granted';
}

export async function captureCurrentLocation(): Promise<GeoPoint> {
  if (!(await requestForegroundLocationPermission())) throw new Error(REFUSED);
  try {
    const { latitude, longitude } = await getPosition();
    // Drops what else the position holds, such as heading and accuracy.
    return { latitude, longitude };
  } catch (failure) {
    throw new Error(isMissing(failure) ? UNAVAILABLE : NOT_FOUND);
  }
}

/** The driver's position during a trip, until `remove` is called, which never throws. */
export async function watchTripLocation(
  onFix: (fix: TripFix) => void,
  onError?: (message: string) => void,
): Promise<{ remove: () => void }> {
  if (!(await requestForegroundLocationPermission())) throw new Error(REFUSED_FOR_TRIP);
  const tell = ({ latitude, longitude, heading, accuracy }: Position) =>
    onFix({ latitude, longitude, heading, accuracy_m: accuracy });
  // Failures before the watch starts reject the promise; later ones reach `onError` and leave the
  // watch running.
  const stop = await watchPosition(tell, { ...TRIP_WATCH, onError: () => onError?.(NOT_FOUND) }).catch(failure => {
    throw new Error(isMissing(failure) ? UNAVAILABLE : REFUSED_FOR_TRIP);
  });
  return {
    remove() {
      try {
        stop();
      } catch {
        // A failed stop is reported, not thrown, so cleanup code can go on.
        onError?.(NOT_STOPPED);
      }
    },
  };
}
