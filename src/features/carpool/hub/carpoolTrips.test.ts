import { offerFromFirestore } from '@/core/records/carpoolOffer';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { HOUR_MS } from '@/core/time';
import { findActiveCarpoolTripsForUser, scoreOfRide, travelLabel } from './carpoolTrips';

const NOW = new Date(2026, 2, 5, 12);
const inHours = (hours: number) => new Date(NOW.getTime() + hours * HOUR_MS);

test('a trip is live from three hours before its departure to half an hour after, and as long as it is under way', () => {
  const ride = (id: string, hours: number, over = {}) =>
    offerFromFirestore(id, { driver_uid: 'karim', departs_at: inHours(hours), ...over });
  const offers = [
    ride('early', 3),
    ride('too early', 3.01),
    ride('late', -0.5),
    ride('too late', -0.51),
    ride('yesterday', -24, { trip_status: 'in_progress' }),
    ride('asked', 1, { driver_uid: 'zoe', passengers: [{ uid: 'karim', status: 'pending' }] }),
    ride('aboard', 1, { driver_uid: 'zoe', passengers: [{ uid: 'karim', status: 'confirmed' }] }),
  ];
  const found = findActiveCarpoolTripsForUser('karim', [], offers, NOW);
  expect(found.map(({ tripId }) => tripId.replace('standalone_', ''))).toEqual([
    'yesterday',
    'early',
    'late',
    'aboard',
  ]);
});

test.each([
  [0, undefined],
  [null, undefined],
  [0.1, '~1 min'],
  [10, '~14 min'],
  [42, '~1 h'],
  [50, '~1 h 11 min'],
])('%s km take %s', (km, label) => {
  expect(travelLabel(km)).toBe(label);
});

test.each([
  [undefined, undefined, 10, 68],
  [0.0899, 1, 10, 76],
  [0, 3, 24, 96],
  [0, 3, -1, 81],
])('a car %s degrees away with %s seats in %i hours scores %i', (latitude, seats, hours, score) => {
  const meeting_location = latitude === undefined ? undefined : { latitude: 45 + latitude, longitude: 5 };
  const event = teamEventFromFirestore('e', {
    starts_at: inHours(hours),
    carpool_slots: [{ driver_uid: 'a', seats, meeting_location }],
  });
  const slots = event.carpool_slots ?? [];
  expect(slots.map(slot => scoreOfRide({ event, slot }, { latitude: 45, longitude: 5 }, NOW))).toEqual([score]);
});
