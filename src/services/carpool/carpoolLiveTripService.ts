/** Brings a driver's position to the passengers and their guardians while the trip is under way. */
import { onSnapshot, serverTimestamp } from 'firebase/firestore';
import { isDocumentId } from '@/core/backend/documentId';
import { getDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import type { GeoPoint } from '@/core/geo';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import { endOfSharing, liveTrips, openLiveTrip, readLiveTrip, type TripStart } from './liveTripWrites';

export interface TripFix extends GeoPoint {
  heading?: number;
  accuracy_m?: number;
}

const startSharing = (trip: TripStart): Promise<void> => transact(async tx => openLiveTrip(tx, trip));

/**
 * In a transaction, so that a GPS fix still in flight isn't written to a trip that has just ended.
 */
const publishLocation = (tripId: string, driverUid: string, fix: TripFix): Promise<void> =>
  transact(async tx => {
    const trip = await liveTrips.getIn(tx, tripId);
    if (!trip) throw new Error('Partage de position non démarré.');
    if (trip.driver_uid !== driverUid) throw new Error('Seul le conducteur peut publier la position.');
    if (!trip.active) throw new Error('Le trajet n’est plus actif.');
    tx.update(liveTrips.at(tripId), {
      location: { latitude: fix.latitude, longitude: fix.longitude },
      heading: fix.heading ?? null,
      accuracy_m: fix.accuracy_m ?? null,
      updated_at: serverTimestamp(),
    });
  });

const stopSharing = (tripId: string, driverUid: string): Promise<void> =>
  transact(async tx => {
    const trip = await liveTrips.getIn(tx, tripId);
    if (!trip) return;
    if (trip.driver_uid !== driverUid) throw new Error('Seul le conducteur peut arrêter le partage.');
    tx.update(liveTrips.at(tripId), endOfSharing());
  });

/**
 * Reports the trip at each change, or undefined while there is none or once it may no longer be
 * read.
 */
function subscribe(tripId: string, onChange: (trip?: CarpoolLiveTrip) => void): () => void {
  if (!getDb() || !isDocumentId(tripId)) {
    onChange(undefined);
    return () => {};
  }
  return onSnapshot(
    liveTrips.at(tripId),
    snapshot => {
      const data = snapshot.data();
      onChange(data && readLiveTrip(tripId, data));
    },
    () => onChange(undefined),
  );
}

export const carpoolLiveTripService = {
  get: (tripId: string): Promise<CarpoolLiveTrip | undefined> => liveTrips.get(tripId),
  startSharing,
  publishLocation,
  stopSharing,
  subscribe,
};
