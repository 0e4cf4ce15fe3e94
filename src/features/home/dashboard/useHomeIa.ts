/*
 * Gathers what the home's cards read, so that they share one result. The radius, the position and
 * the wearable's metrics feed useKorvelBrain, while the dashboard is read from the profile alone.
 * A card that calls setRadiusKm makes the hook run again with the new radius.
 */
import { useState } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { hasWearableData } from '@/core/userState/wearable';
import { useWearableHealth } from '@/features/health/wearable/useWearableHealth';
import { useGeoLocation } from '@/kits/maps/location/useGeoLocation';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { useDashboardData } from '@/services/dashboard/useDashboardData';

const FIRST_RADIUS_KM = 5;

/** All that the cards of the home share: one reading, one position, one wearable, one recommendation. */
export function useHomeIa(profile: User, productLine: ProductLine) {
  const [radiusKm, setRadiusKm] = useState(FIRST_RADIUS_KM);
  const place = useGeoLocation(profile);
  const wearable = useWearableHealth();
  const { connected, metrics } = wearable;
  // Metrics count only when a wearable is connected and has data. Otherwise the brain gets
  // undefined, though the cards still receive the whole wearable.
  const brain = useKorvelBrain(profile, productLine, {
    radiusKm,
    userLocation: place.userLocation,
    wearable: connected && hasWearableData(metrics) ? metrics : undefined,
  });
  const { dashboard, isKnown, error, refresh } = useDashboardData(profile);
  return { profile, brain, dashboard, isKnown, error, refresh, wearable, place, radiusKm, setRadiusKm };
}

export type HomeIa = ReturnType<typeof useHomeIa>;
