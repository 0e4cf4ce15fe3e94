/*
 * Narrows and orders the offers already read, without another request. The level chosen from the
 * list here is not part of these filters.
 */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import { FRIENDLY_LEVEL_TYPES } from '../friendlyLabels';

export const ANY_LEVEL = 'Tous';
export const FRIENDLY_SEARCH_LEVELS = [ANY_LEVEL, ...Object.values(FRIENDLY_LEVEL_TYPES)];

export type OfferSort = 'date' | 'city' | 'club';

export interface OfferFilters {
  search: string;
  city: string;
  opponentKnownOnly: boolean;
  sort: OfferSort;
}

export const NO_FILTERS: OfferFilters = { search: '', city: '', opponentKnownOnly: false, sort: 'date' };

/**
 * French collation sorts accented letters with their base letter, so Écully comes between Bron and
 * Feyzin instead of after them.
 */
const ORDERS: Record<OfferSort, (a: FriendlyMatch, b: FriendlyMatch) => number> = {
  date: (a, b) => a.date.getTime() - b.date.getTime(),
  city: (a, b) => a.city.localeCompare(b.city, 'fr'),
  club: (a, b) => a.requester_club_name.localeCompare(b.requester_club_name, 'fr'),
};

/**
 * Ignores case and outer blanks but not accents. A blank field lets each offer through, because
 * any text contains an empty one.
 */
const anyHolds = (typed: string, ...texts: string[]) =>
  texts.some(text => text.toLowerCase().includes(typed.trim().toLowerCase()));

/**
 * Both texts and the switch must agree. Sorting in place is fine here, since filter has already
 * made a new array.
 */
export const visibleOffers = (offers: readonly FriendlyMatch[], filters: OfferFilters): FriendlyMatch[] =>
  offers
    .filter(
      ({ requester_club_name, opponent_club_name = '', city, level }) =>
        anyHolds(filters.search, requester_club_name, city, opponent_club_name, level) &&
        anyHolds(filters.city, city) &&
        (!filters.opponentKnownOnly || opponent_club_name.trim() !== ''),
    )
    .sort(ORDERS[filters.sort]);
