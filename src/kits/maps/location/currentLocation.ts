/** The device's position. Every failure carries a sentence that screens show as it is. */
import type { GeoPoint } from '@/core/geo';
import { askForLocation, getPosition } from '@/platform/location';

const UNAVAILABLE = "La géolocalisation n'est pas disponible sur cet appareil ou dans cet environnement.";
const REFUSED = 'Autorisez la localisation pour partager votre position.';
const NOT_FOUND = 'Impossible de récupérer votre position. Réessayez dans un moment.';

const MISSING_FACILITY = /is not a function|not available|UnavailabilityError/i;

export async function requestForegroundLocationPermission(): Promise<boolean> {
  const permission = await askForLocation().catch(() => 'unavailable');
  if (permission === 'unavailable') throw new Error(UNAVAILABLE);
  return permission === 'granted';
}

export async function captureCurrentLocation(): Promise<GeoPoint> {
  if (!(await requestForegroundLocationPermission())) throw new Error(REFUSED);
  try {
    const { latitude, longitude } = await getPosition();
    return { latitude, longitude };
  } catch (failure) {
    throw new Error(MISSING_FACILITY.test(String(failure)) ? UNAVAILABLE : NOT_FOUND);
  }
}
