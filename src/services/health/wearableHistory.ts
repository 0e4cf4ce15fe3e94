/** One day of a player's wearable readings. */
export interface WearableHistoryEntry {
  /** The local day, as in 2026-03-05. */
  date: string;
  steps: number | null;
  sleepHours: number | null;
  restingHr: number | null;
  activeCalories: number | null;
  distanceKm: number | null;
}
