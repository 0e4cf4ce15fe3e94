/** Filters the clubs that a search has read down to possible opponents. */

import { distanceBetween, type GeoPoint, knownPosition } from '@/core/geo';
import { parseAmount } from '@/core/parse';
import type { Club } from '@/core/records/club';

const MOST_RESULTS = 20;

export interface OpponentWishes {
  ownClubId: string | undefined;
  category: string;
  /** In kilometres, as typed. */
  maxDistance: string;
  from: GeoPoint | undefined;
}

/** An empty field is 0, which sets no limit. Undefined for an invalid distance. */
export const readMaxKm = (text: string): number | undefined => parseAmount(text.replace(/km\s*$/i, '').trim() || '0');

function within(clubs: Club[], from: GeoPoint, maxKm: number): Club[] {
  return clubs
    .map(club => ({ club, km: distanceBetween(from, knownPosition(club.location)) ?? Number.POSITIVE_INFINITY }))
    .filter(({ km }) => km <= maxKm)
    .sort((a, b) => a.km - b.km)
    .map(({ club }) => club);
}

export function chooseOpponents(clubs: readonly Club[], wishes: OpponentWishes): Club[] {
  const category = wishes.category.toLowerCase();
  const fitting = clubs.filter(
    ({ id, categories }) =>
      id !== wishes.ownClubId &&
      (categories.length === 0 || categories.some(each => each.toLowerCase().includes(category))),
  );
  const from = knownPosition(wishes.from);
  const maxKm = readMaxKm(wishes.maxDistance);
  return (from && maxKm ? within(fitting, from, maxKm) : fitting).slice(0, MOST_RESULTS);
}
