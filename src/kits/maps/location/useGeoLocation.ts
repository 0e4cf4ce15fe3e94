/*
 * Keeps one position and one error for a screen, starting from the profile and turning to the
 * device when that has none.
 */
import { useCallback, useEffect, useState } from 'react';
import { getErrorMessage } from '@/core/errors';
import { type GeoPoint, knownPosition } from '@/core/geo';
import type { User } from '@/core/records/user';
import { useOnce } from '@/core/useOnce';
import { captureCurrentLocation } from './currentLocation';

/** The profile's position, or else the device's, which is asked for once. Nothing is stored. */
export function useGeoLocation(profile?: Pick<User, 'location'>) {
  const stored = knownPosition(profile?.location);
  const [userLocation, setUserLocation] = useState<GeoPoint | undefined>(stored);
  const [locError, setLocError] = useState<string>();
  // Covers a profile that arrives after the first render. Setting state while rendering ends here,
  // as `userLocation` is then set. A position already held is kept.
  if (stored && !userLocation) {
    setUserLocation(stored);
    setLocError(undefined);
  }

  const [locate, locating] = useOnce(async () => {
    setLocError(undefined);
    try {
      setUserLocation(await captureCurrentLocation());
    } catch (failure) {
      setLocError(getErrorMessage(failure, 'Impossible de récupérer votre position.'));
    }
  });
  const refreshLocation = useCallback(() => void locate(), [locate]);

  // A failed attempt leaves `userLocation` undefined, which alone doesn't rerun this.
  useEffect(() => {
    if (!userLocation) refreshLocation();
  }, [userLocation, refreshLocation]);

  return { userLocation, refreshLocation, locating, locError };
}
