/** Which of the clubs that a search has read could be played. */
import { distanceBetween, type GeoPoint, knownPosition } from '@/core/geo';
import type { Club } from '@/core/records/club';

const MOST_RESULTS = 20;

export interface OpponentWishes {
  ownClubId: string | undefined;
  category: string;
  /** In kilometres, as typed. What is no number above 0 sets no limit. */
  maxDistance: string;
  from: GeoPoint | undefined;
}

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
  const maxKm = Number.parseFloat(wishes.maxDistance.replace(',', '.'));
  return (from && Number.isFinite(maxKm) && maxKm > 0 ? within(fitting, from, maxKm) : fitting).slice(0, MOST_RESULTS);
}
