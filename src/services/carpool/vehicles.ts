/** How many seats each kind of vehicle offers, for rides to events and standalone ones alike. */
import type { CarpoolVehicleType } from '@/core/records/eventCarpool';

export const CARPOOL_VEHICLE_DEFAULT_SEATS: Record<CarpoolVehicleType, number> = {
  citadine: 3,
  berline: 4,
  break: 4,
  suv: 4,
  monospace: 6,
  utilitaire: 2,
  pickup: 3,
  minibus: 8,
  car: 16,
};

export const CARPOOL_VEHICLE_MAX_SEATS: Record<CarpoolVehicleType, number> = {
  citadine: 3,
  berline: 4,
  break: 4,
  suv: 5,
  monospace: 6,
  utilitaire: 3,
  pickup: 4,
  minibus: 9,
  car: 20,
};

const MAX_SEATS_WITHOUT_VEHICLE = 6;

export const maxSeatsForVehicleType = (type: CarpoolVehicleType): number => CARPOOL_VEHICLE_MAX_SEATS[type];

/** Never fewer than the passengers already aboard. */
export const defaultSeatsForVehicleType = (type: CarpoolVehicleType, taken = 0): number =>
  Math.max(taken, CARPOOL_VEHICLE_DEFAULT_SEATS[type]);

export const seatPickerMaxForVehicleType = (type?: CarpoolVehicleType, taken = 0): number =>
  Math.max(taken, type ? maxSeatsForVehicleType(type) : MAX_SEATS_WITHOUT_VEHICLE);
