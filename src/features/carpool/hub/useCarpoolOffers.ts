import type { StandaloneRide } from '@/core/records/carpoolOffer';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { carpoolOffersService } from '@/services/carpool/carpoolOffersService';
import { pickups, type RidePickup } from '@/services/carpool/ridePickups';

const NONE: StandaloneRide[] = [];

/** The key is the ride's id and the passenger's. */
async function load(uid: string | undefined, clubId: string | undefined) {
  if (!uid) return { offers: NONE, waiting: new Map<string, RidePickup>() };
  const [offers, found] = await Promise.all([
    carpoolOffersService.listForUser(uid, clubId),
    pickups.listForDriver(uid),
  ]);
  return {
    offers,
    waiting: new Map<string, RidePickup>(found.map(pickup => [`${pickup.offer_id} ${pickup.passenger_uid}`, pickup])),
  };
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
