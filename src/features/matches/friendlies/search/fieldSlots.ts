import type { GeoPoint } from '@/core/geo';

export interface FieldSlotSuggestion {
  id: string;
  name: string;
  city: string;
  surface: string;
  distanceKm?: number;
  nextSlotLabel: string;
}

export interface FieldSlotQuery {
  userLocation?: GeoPoint;
  city?: string;
  limit: number;
}

export const PITCH_BOOKING_AVAILABLE = false;

/** Free pitches near the user. No booking service is connected, so there are none. */
export const suggestFieldSlots = (_query: FieldSlotQuery): FieldSlotSuggestion[] => [];
