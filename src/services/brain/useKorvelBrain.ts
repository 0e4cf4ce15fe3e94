import { useMemo } from 'react';
import { type GeoPoint, knownPosition } from '@/core/geo';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { useUserStateStore } from '@/core/userState/useUserStateStore';
import type { WearableMetrics } from '@/core/userState/wearable';
import { useDashboardData } from '../dashboard/useDashboardData';
import { useUnreadMessageCount } from '../messages/useUnreadMessageCount';
import { type Brain, neutralBrain } from './brainOutput';
import { sharedBrain } from './sharedBrain';

const RADIUS_KM = 5;

export interface BrainOptions {
  /** How far to look for matches: 5 km by default. */
  radiusKm?: number;
  /** The profile's position by default. */
  userLocation?: GeoPoint;
  /** The latest reading of a connected wearable. */
  wearable?: WearableMetrics | null;
}

export interface BrainOutput extends Brain {
  /** Until the person's records have been read for the first time, or that has failed. */
  loading: boolean;
}

/**
 * What the application recommends to a person, computed on the device from their records. Any number of screens may
 * hold it: they share one reading and one computation.
 */
export function useKorvelBrain(
  profile: User | undefined,
  productLine: ProductLine,
  { radiusKm = RADIUS_KM, userLocation = profile?.location, wearable }: BrainOptions = {},
): BrainOutput {
  const { dashboard, isWaiting: loading } = useDashboardData(profile);
  const { count: unreadMessages } = useUnreadMessageCount();
  const stored = useUserStateStore()?.progression;
  return useMemo(() => {
    if (!profile) return { loading, ...neutralBrain(radiusKm) };
    const place = knownPosition(userLocation);
    const input = { profile, dashboard, productLine, unreadMessages, radiusKm, userLocation: place, wearable, stored };
    return { loading, ...sharedBrain(input) };
  }, [profile, dashboard, loading, productLine, unreadMessages, radiusKm, userLocation, wearable, stored]);
}
