/*
 * Joins the user's position, the friendlies and the events into map markers and sums them up for
 * the chosen radius.
 */
import { useMemo, useState } from 'react';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useGeoLocation } from '@/kits/maps/location/useGeoLocation';
import { buildGeoMarkers, summarizeDensity } from '@/services/brain/geoMarkers';

const FIRST_RADIUS_KM = 5;

/**
 * The open friendlies and the events around the user. Without a position in the profile, it asks
 * for the device's.
 */
export function useMatchGeoMap(
  profile: User | undefined,
  matches: readonly FriendlyMatch[],
  events: readonly TeamEvent[],
) {
  const [radiusKm, setRadiusKm] = useState(FIRST_RADIUS_KM);
  const position = useGeoLocation(profile);
  const { userLocation } = position;
  // The OPEN filter runs inside the memo: outside it, a new array on each render would defeat the
  // cache.
  const allMarkers = useMemo(
    () => buildGeoMarkers({ userLocation, openMatches: matches.filter(({ status }) => status === 'OPEN'), events }),
    [userLocation, matches, events],
  );
  // The radius enters only here, so changing it leaves allMarkers untouched.
  const density = useMemo(() => summarizeDensity(allMarkers, radiusKm), [allMarkers, radiusKm]);
  return { ...position, radiusKm, setRadiusKm, allMarkers, density };
}
