/** Where the passengers of standalone rides wait. Every member may list the rides, so each pickup has its own document. */
import { serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import type { CarpoolPassenger } from '@/core/records/eventCarpool';
import { optionalText, toGeoPoint, toText } from '@/core/records/read';

export type RidePickup = Pick<CarpoolPassenger, 'pickup_place' | 'pickup_location'>;

interface Seat {
  offerId: string;
  driverUid: string;
  passengerUid: string;
}

const records = new RecordSet('carpool_pickups', (_id, data) => ({
  offer_id: toText(data.offer_id),
  passenger_uid: toText(data.passenger_uid),
  pickup_place: optionalText(data.pickup_place),
  pickup_location: toGeoPoint(data.pickup_location),
}));

const at = (offerId: string, passengerUid: string) => records.at(`${offerId}_${passengerUid}`);

export const pickups = {
  at,

  write(tx: Transaction, { offerId, driverUid, passengerUid }: Seat, { pickup_place, pickup_location }: RidePickup) {
    tx.set(at(offerId, passengerUid), {
      offer_id: offerId,
      driver_uid: driverUid,
      passenger_uid: passengerUid,
      pickup_place: pickup_place?.trim() || null,
      pickup_location: pickup_location
        ? { latitude: pickup_location.latitude, longitude: pickup_location.longitude }
        : null,
      updated_at: serverTimestamp(),
    });
  },

  remove: (tx: Transaction, offerId: string, passengerUid: string) => tx.delete(at(offerId, passengerUid)),

  /** For its driver: the access rules look at the one ride that the query names. */
  listOfRide: (offerId: string, driverUid: string) =>
    records.find(where('offer_id', '==', offerId), where('driver_uid', '==', driverUid)),
};
