/*
 * Loads the rides for a user and club, then the waiting passengers that belong to them, and
 * exposes both with their loading state, error and a way to reload. Until a value is there,
 * callers get an empty list of rides and no `waiting`.
 */
import type { StandaloneRide } from '@/core/records/carpoolOffer';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';

/**
 * One shared array, so that the empty list keeps its identity between renders.
 */
const NONE: StandaloneRide[] = [];

async function load(uid: string | undefined, clubId: string | undefined) {
  if (!uid) return { offers: NONE, waiting: undefined };
  const offers = await carpoolOffersService.listForUser(uid, clubId);
  // Needs the rides just loaded, so the two calls can't run side by side.
  return { offers, waiting: await carpoolOffersService.listWaiting(uid, offers) };
}

/** The rides that the user may see, and where the passengers of their own rides wait. */
export function useCarpoolOffers(uid?: string, clubId?: string) {
  const rides = useLatest(load, uid, clubId);
  return {
    offers: loadedValue(rides)?.offers ?? NONE,
    waiting: loadedValue(rides)?.waiting,
    loading: rides.status === 'loading',
    error: loadError(rides),
    refresh: rides.reload,
  };
}
