/*
 * Pins down the numbers behind the ride ranking: travel time, score, order, trip summary and map
 * markers. Rides are built through the same parser as stored events, and their places are set a
 * known distance north of the user. With the clock fixed at `NOW`, each score can be worked out by
 * hand from the weights in `rideRecommendations.ts`.
 */
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { HOUR_MS } from '@/core/time';
import {
  buildCarpoolGeoMarkers,
  buildCarpoolRideRecommendations,
  type CarpoolEventRide,
  estimateTravelMinutes,
  findCarpoolRec,
  formatTravelEta,
  sortCarpoolRides,
  summarizeCarpoolTrip,
} from './rideRecommendations';

/**
 * Months count from 0, so this is 5 March at noon, local time.
 */
const NOW = new Date(2026, 2, 5, 12);
const HERE = { latitude: 45, longitude: 5 };
/** One degree of latitude is 111.2 km. */
const north = (km: number) => ({ latitude: 45 + km / 111.194, longitude: 5 });

/**
 * The event id is `e` for all rides, so the driver alone tells two of them apart. `hours` may be
 * negative for an event that has begun.
 */
function ride(driver_uid: string, hours: number, car: object = {}): CarpoolEventRide {
  const event = teamEventFromFirestore('e', {
    title: 'Derby',
    starts_at: new Date(NOW.getTime() + hours * HOUR_MS),
    carpool_slots: [{ driver_uid, driver_name: driver_uid.toUpperCase(), ...car }],
  });
  const slot = event.carpool_slots?.[0];
  if (!slot) throw new Error('The event lost its car');
  return { event, slot };
}

// At 42 km/h, 10 km take 14.3 minutes, rounded to 14. For 0.1 km the result rounds to 0 and is
// raised to 1.
test.each([
  [undefined, undefined, undefined],
  [0, undefined, undefined],
  [0.1, 1, '~1 min'],
  [10, 14, '~14 min'],
  [42, 60, '~1 h'],
  [50, 71, '~1 h 11 min'],
])('%s km take %s minutes, shown as %s', (km, minutes, label) => {
  expect(estimateTravelMinutes(km)).toBe(minutes);
  expect(formatTravelEta(minutes)).toBe(label);
});

// The first row gives 0.55 × 0.5 + 0.3 × 0.85 + 0.15 = 0.68. The last two are equal because
// nearness has a lower limit of 0.15, reached at 34 km.
test.each([
  ['at an unknown place', 10, {}, 68],
  ['10 km away with one seat', 10, { seats: 1, meeting_location: north(10) }, 76],
  ['next door tomorrow', 24, { seats: 3, meeting_location: HERE }, 96],
  ['next door to an event that has begun', -1, { seats: 3, meeting_location: HERE }, 81],
  ['35 km away', 72, { seats: 3, meeting_location: north(35) }, 34],
  ['300 km away', 72, { seats: 3, meeting_location: north(300) }, 34],
])('a car %s is scored by its way, seats and time', (_, hours, car, score) => {
  const [rec] = buildCarpoolRideRecommendations({ rides: [ride('a', hours, car)], userLocation: HERE }, NOW);
  expect(rec?.iaScore).toBe(score);
});

test('the best car comes first, with its way, and the map shows the cars whose meeting point is known', () => {
  const far = ride('far', 10, { meeting_location: north(30) });
  // Unknown counts as half near, which places this car between 10 km (0.75) and 30 km (0.25).
  const unknown = ride('unknown', 10);
  const near = ride('near', 10, { meeting_location: north(10) });
  const rides = [far, unknown, near];
  const recommendations = buildCarpoolRideRecommendations({ rides, userLocation: HERE }, NOW);
  expect(sortCarpoolRides(rides, recommendations, true)).toEqual([near, unknown, far]);
  // With a recommendation for `near` alone, the other two tie and keep their given order.
  expect(sortCarpoolRides(rides, recommendations.slice(0, 1), true)).toEqual([near, far, unknown]);
  expect(sortCarpoolRides(rides, recommendations, false)).toEqual(rides);

  const rec = findCarpoolRec(recommendations, 'e', 'near');
  const summary = summarizeCarpoolTrip({ userLocation: HERE, slot: near.slot, rec });
  expect(summary).toMatchObject({ etaMinutes: 14, etaLabel: '~14 min', iaScore: rec?.iaScore });
  // Without the user's position there is no distance, hence no travel time to show.
  expect(summarizeCarpoolTrip({ slot: near.slot }).etaLabel).toBeUndefined();

  const markers = buildCarpoolGeoMarkers({ rides, userLocation: HERE });
  expect(markers.map(({ id, title }) => [id, title])).toEqual([
    ['carpool-e-near', 'NEAR'],
    ['carpool-e-far', 'FAR'],
  ]);
});
