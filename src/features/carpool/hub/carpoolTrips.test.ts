/*
 * Checks which standalone rides count as active for one user, using pairs of rides just inside and
 * just outside each time limit.
 */
import { offerFromFirestore } from '@/core/records/carpoolOffer';
import { HOUR_MS } from '@/core/time';
import { findActiveCarpoolTripsForUser } from './carpoolTrips';

/**
 * A fixed moment is passed in, so the result doesn't depend on when the test runs.
 */
const NOW = new Date(2026, 2, 5, 12);
const inHours = (hours: number) => new Date(NOW.getTime() + hours * HOUR_MS);

test('a trip is live from three hours before its departure to half an hour after, and for six hours under way', () => {
  // `over` is spread last, so a case can replace the driver or the departure.
  const ride = (id: string, hours: number, over = {}) =>
    offerFromFirestore(id, { driver_uid: 'karim', departs_at: inHours(hours), ...over });
  const offers = [
    ride('early', 3),
    ride('too early', 3.01),
    ride('late', -0.5),
    ride('too late', -0.51),
    ride('under way', -6, { trip_status: 'in_progress' }),
    ride('forgotten', -6.01, { trip_status: 'in_progress' }),
    ride('asked', 1, { driver_uid: 'zoe', passengers: [{ uid: 'karim', status: 'pending' }] }),
    ride('aboard', 1, { driver_uid: 'zoe', passengers: [{ uid: 'karim', status: 'confirmed' }] }),
  ];
  // The limits themselves are included: 3 hours passes, while 3.01, 36 seconds more, doesn't. The
  // ride under way comes first although it was listed later, and a pending request doesn't make a
  // passenger.
  const found = findActiveCarpoolTripsForUser('karim', [], offers, NOW);
  expect(found.map(({ tripId }) => tripId.replace('standalone_', ''))).toEqual([
    'under way',
    'early',
    'late',
    'aboard',
  ]);
});
