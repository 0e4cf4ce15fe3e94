/** A document of `carpool_offers`, a ride offered without an event, as far as the rules shared by all rides read it. */
import type { GeoPoint } from '../geo';
import type { CarpoolPassenger, CarpoolTripStatus } from './eventCarpool';

export type CarpoolOfferStatus = 'open' | 'closed' | 'in_progress' | 'completed' | 'cancelled';
export type CarpoolOfferPassenger = CarpoolPassenger;

export interface CarpoolOffer {
  driver_uid: string;
  status: CarpoolOfferStatus;
  trip_status?: CarpoolTripStatus;
  seats: number;
  passengers?: CarpoolOfferPassenger[];
  departs_at: Date;
  club_only?: boolean;
  club_id?: string;
  city: string;
  meeting_location?: GeoPoint;
}
