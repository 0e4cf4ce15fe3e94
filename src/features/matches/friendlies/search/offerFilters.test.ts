/*
 * Checks which offers the filters let through and in what order, by running three sample offers
 * through visibleOffers.
 */
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { NO_FILTERS, type OfferFilters, visibleOffers } from './offerFilters';

/**
 * The club's name doubles as the id, so the expected lists can be read as names. Months count from
 * 0, so 2 is March.
 */
const offer = (requester_club_name: string, city: string, day: number, more = {}) =>
  friendlyMatchFromFirestore(requester_club_name, { requester_club_name, city, date: new Date(2026, 2, day), ...more });

/**
 * Two offers share the 10th and keep this order when sorted by date. The blank opponent of Foudre
 * must count as unknown.
 */
const OFFERS = [
  offer('Zénith', 'Écully', 20, { level: 'Compétition', level_type: 'competition' }),
  offer('Étoile', 'Feyzin', 10, { opponent_club_name: 'Bron FC' }),
  offer('Foudre', 'Bron', 10, { opponent_club_name: ' ' }),
];

it.each<[Partial<OfferFilters>, string[]]>([
  [{}, ['Étoile', 'Foudre', 'Zénith']],
  [{ sort: 'city' }, ['Foudre', 'Zénith', 'Étoile']],
  [{ sort: 'club' }, ['Étoile', 'Foudre', 'Zénith']],
  [{ search: ' COMPÉ ' }, ['Zénith']],
  [{ search: 'loisir' }, []],
  [{ search: 'foud' }, ['Foudre']],
  [{ search: 'bron' }, ['Étoile', 'Foudre']],
  [{ search: 'bron', city: ' FEY' }, ['Étoile']],
  [{ opponentKnownOnly: true }, ['Étoile']],
])('%j shows %j', (filters, ids) => {
  expect(visibleOffers(OFFERS, { ...NO_FILTERS, ...filters }).map(({ id }) => id)).toEqual(ids);
});
