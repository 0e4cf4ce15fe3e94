/** A document of `carpool_trip_live`: where a driver is while the trip is under way. */
import type { GeoPoint } from '../geo';
import { numericOnly, optionalDate, optionalText, type Stored, strictFlag, textList, toGeoPoint, toText } from './read';

export type CarpoolTripKind = 'event' | 'standalone';

export interface CarpoolLiveTrip {
  trip_id: string;
  kind: CarpoolTripKind;
  offer_id?: string;
  event_id?: string;
  driver_uid: string;
  /** The driver first, then the confirmed passengers. */
  participant_uids: string[];
  active: boolean;
  /** Undefined before the first fix and after the end. */
  location?: GeoPoint;
  heading?: number;
  accuracy_m?: number;
  started_at?: Date;
  ended_at?: Date;
  updated_at?: Date;
}

export const carpoolLiveTripFromFirestore = (id: string, data: Stored): CarpoolLiveTrip => ({
  trip_id: id,
  kind: data.kind === 'event' ? 'event' : 'standalone',
  offer_id: optionalText(data.offer_id),
  event_id: optionalText(data.event_id),
  driver_uid: toText(data.driver_uid),
  participant_uids: textList(data.participant_uids).filter(Boolean),
  active: strictFlag(data.active),
  location: toGeoPoint(data.location),
  heading: numericOnly(data.heading),
  accuracy_m: numericOnly(data.accuracy_m),
  started_at: optionalDate(data.started_at),
  ended_at: optionalDate(data.ended_at),
  updated_at: optionalDate(data.updated_at),
});
