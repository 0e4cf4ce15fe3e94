/*
 * These tests run the carpool rules on plain records built in memory, without a backend. They
 * cover seat limits, the summary and driver balance of a team event, standalone offers, the state
 * of a trip, and reading a typed departure back. Small builders make a valid slot or offer, and
 * each case overrides just what it is about. Many expectations are uids or positions in an input
 * list, so a failure shows which record was wrongly kept, dropped or moved.
 */
import type { CarpoolOffer } from '@/core/records/carpoolOffer';
import type { CarpoolSlot } from '@/core/records/eventCarpool';
import { formatFrenchDepartureDate, formatFrenchDepartureTime, parseFrenchDeparture } from './departure';
import { aggregateCarpoolBalance, carpoolEventSummaryForUser, matchesCarpoolScopeFilter } from './eventCarpoolRules';
import {
  appendPassenger,
  driverCompletedTripsCount,
  filterStandaloneOffers,
  findStandaloneBooking,
  isPastStandaloneOffer,
  isUpcomingStandaloneOffer,
  type StandaloneOfferFilter,
  sortStandaloneByProximity,
  standaloneAvailableSeats,
} from './standaloneOfferRules';
import { buildTripParticipantUids, canViewLiveLocation, standaloneOfferTripStatus } from './tripRules';
import { defaultSeatsForVehicleType, seatPickerMaxForVehicleType } from './vehicles';

/**
 * Without `seats` the car's size stays unknown, which the rules treat differently from 0. Each uid
 * doubles as the name, so an expected order of names can be read straight from the calls.
 */
const slot = (driver: string, seats?: number, ...aboard: string[]): CarpoolSlot => ({
  driver_uid: driver,
  driver_name: driver,
  volunteered: true,
  seats,
  passengers: aboard.map(uid => ({ uid, name: uid })),
});

test('the seat field never offers fewer seats than are taken', () => {
  expect([defaultSeatsForVehicleType('suv'), defaultSeatsForVehicleType('utilitaire', 3)]).toEqual([4, 3]);
  // The second value is the number of seats already taken: a citadine with 4 aboard must still be
  // able to show 4.
  const bounds = [[], ['suv'], ['citadine', 4]] as const;
  expect(bounds.map(([type, taken]) => seatPickerMaxForVehicleType(type, taken))).toEqual([6, 5, 4]);
});

// In the overfull case, car a has 1 seat and 2 passengers. It counts as 0 free rather than -1, so
// the total is 0 + 3 = 3. In the last case car b adds nothing to `seatTotal`, but makes
// `availableTotal` unknown.
test.each([
  ['no car', [], { driverCount: 0, seatTotal: 0, availableTotal: 0, isDriver: false }],
  [
    'an overfull car, which takes no seats from the others',
    [slot('a', 1, 'me', 'b'), slot('me', 3)],
    { driverCount: 2, seatTotal: 4, availableTotal: 3, isDriver: true, myBookingDriverUid: 'a' },
  ],
  ['a car of unknown size', [slot('a', 4), slot('b')], { driverCount: 2, seatTotal: 4, isDriver: false }],
])('the summary of an event with %s', (_, carpool_slots, summary) => {
  // `toEqual` treats a key holding undefined like a missing one, which is why rows can leave out
  // `availableTotal` or `myBookingDriverUid`.
  expect(carpoolEventSummaryForUser({ carpool_slots }, 'me')).toEqual(summary);
});

test('the balance ranks drivers by trips, then by name, with their latest date', () => {
  // April comes first in the input, so Zoé's later March trip must not overwrite her latest date.
  // Élise and Fred tie at one trip, and a plain comparison of character codes would put É after F.
  const [march, april] = [new Date(2026, 2, 1), new Date(2026, 3, 1)];
  const balance = aggregateCarpoolBalance([
    { starts_at: april, carpool_slots: [slot('Zoé'), slot('Fred')] },
    { starts_at: march, carpool_slots: [slot('Zoé'), slot('Élise')] },
  ]);
  expect(balance.map(({ name, trips, last_trip_at }) => [name, trips, last_trip_at])).toEqual([
    ['Zoé', 2, april],
    ['Élise', 1, march],
    ['Fred', 1, april],
  ]);
});

test.each([
  ['tournament', ['all', 'match']],
  ['training', ['all', 'training']],
  ['meeting', ['all', 'event']],
  ['competition', ['all']],
] as const)('an event of type %s lies in %j', (event_type, scopes) => {
  const all = ['all', 'match', 'training', 'event'] as const;
  expect(all.filter(scope => matchesCarpoolScopeFilter({ event_type }, scope))).toEqual(scopes);
});

/**
 * A fixed clock, handed to the rules that accept one, keeps their results independent of the day
 * the tests run.
 */
const NOW = new Date(2026, 2, 5, 12);
/**
 * Negative hours give a departure before `NOW`. `over` is spread last, so even an explicit
 * undefined replaces a default.
 */
const offer = (hours: number, over: Partial<CarpoolOffer> = {}): CarpoolOffer => ({
  driver_uid: 'driver',
  status: 'open',
  seats: 3,
  city: 'Lyon 7e',
  departs_at: new Date(NOW.getTime() + hours * 3_600_000),
  ...over,
});
/**
 * Apart from `old`, which has no status and must count as confirmed, each uid is its own status.
 */
const passengers = [
  { uid: 'old', name: '' },
  ...(['confirmed', 'pending', 'rejected', 'cancelled'] as const).map(status => ({ uid: status, name: '', status })),
];

// Of 3 seats, `old` and `confirmed` take one each, which leaves 1.
test('confirmed passengers take a seat and see the car; a pending one only holds a request', () => {
  const ride = offer(1, { passengers });
  const whom = (holds: (uid: string) => unknown) => passengers.map(({ uid }) => uid).filter(holds);
  const trip = { driverUid: 'driver', passengers };
  expect(standaloneAvailableSeats(ride)).toBe(1);
  expect(whom(uid => findStandaloneBooking([ride], uid))).toEqual(['old', 'confirmed', 'pending']);
  expect(whom(viewerUid => canViewLiveLocation({ ...trip, viewerUid, tripStatus: 'in_progress' }))).toEqual([
    'old',
    'confirmed',
  ]);
  expect(whom(viewerUid => canViewLiveLocation({ ...trip, viewerUid, tripStatus: 'completed' }))).toEqual([]);
  // The driver is also in the passenger list here, and must come out once, at the front.
  expect(buildTripParticipantUids('confirmed', passengers)).toEqual(['confirmed', 'old']);
});

test('somebody who asks again has one entry', () => {
  // The pickup place is missing from the second request, so it must survive from the first entry
  // while the status changes.
  const before = [{ uid: 'a', name: 'A', pickup_place: 'Gare', status: 'rejected' as const }];
  expect(appendPassenger(before, { uid: 'a', name: 'A', status: 'pending' })).toEqual([
    { ...before[0], status: 'pending' },
  ]);
  expect(appendPassenger(before, { uid: 'b', name: 'B' })).toHaveLength(2);
});

test('a driver’s trips are those that they started and ended with somebody aboard', () => {
  const passengers = [{ uid: 'tom', name: 'Tom', status: 'confirmed' as const }];
  // Only the first trip counts. The others have nobody aboard, haven't ended, carry `completed` as
  // the offer's status but not as `trip_status`, or belong to another driver.
  const trips = [
    offer(-9, { trip_status: 'completed', passengers }),
    offer(-9, { trip_status: 'completed', passengers: [] }),
    offer(-9, { trip_status: 'in_progress', passengers }),
    offer(-9, { status: 'completed', passengers }),
    offer(-9, { trip_status: 'completed', passengers, driver_uid: 'another' }),
  ];
  expect(driverCompletedTripsCount(trips, 'driver')).toBe(1);
});

test.each([
  // hours to the departure, status, upcoming, past, trips that took place, trip status
  [-5, 'open', true, false, 0, 'scheduled'],
  [-7, 'open', false, true, 0, 'scheduled'],
  [-1, 'in_progress', true, false, 0, 'in_progress'],
  [-1, 'completed', false, true, 0, 'completed'],
  [-7, 'cancelled', false, true, 0, 'completed'],
] as const)('an offer at %i hours that is %s', (hours, status, ...expected) => {
  // No `trip_status` is set, so the trip's state has to come from the offer's own status. An open
  // offer is still upcoming 5 hours after departure, and past after 7.
  const ride = offer(hours, { status });
  expect([
    isUpcomingStandaloneOffer(ride, undefined, NOW),
    isPastStandaloneOffer(ride, NOW),
    driverCompletedTripsCount([ride], 'driver'),
    standaloneOfferTripStatus(ride),
  ]).toEqual(expected);
});

const offers = [offer(1), offer(2, { club_only: true, club_id: 'ol' }), offer(3, { city: 'Bron', club_id: 'ol' })];
// The numbers are positions in `offers`. The city matches in part, ignoring case and outer spaces.
// Equal date bounds keep the offer leaving at that very instant, but not those an hour before or
// after.
test.each<[StandaloneOfferFilter, number[]]>([
  [{}, [0, 2]],
  [{ viewerClubId: 'another' }, [0, 2]],
  [{ viewerClubId: 'ol', clubOnly: true }, [1]],
  [{ viewerClubId: 'ol', clubId: 'ol' }, [1, 2]],
  [{ city: ' LYON ' }, [0]],
  [{ viewerClubId: 'ol', dateFrom: offers[1]?.departs_at, dateTo: offers[1]?.departs_at }, [1]],
])('the filter %j keeps %j', (filter, kept) => {
  // A club-only offer without a club must stay hidden from a viewer without one, although both ids
  // are undefined and so equal.
  const ofNoClub = offer(4, { club_only: true, city: 'Lyon', club_id: undefined });
  const all = filter.clubOnly ? offers : [...offers, ofNoClub];
  expect(filterStandaloneOffers(all, filter).map(found => all.indexOf(found))).toEqual(kept);
});

test('offers are sorted by distance where there is an origin, those without a position last', () => {
  const at = (latitude: number) => ({ meeting_location: { latitude, longitude: 4 } });
  // The last two share a place, so the earlier departure, at position 3, goes first. Position 0
  // leaves soonest but has no location, and therefore comes last once there is an origin.
  const rides = [offer(1), offer(2, at(48)), offer(4, at(45)), offer(3, at(45))];
  const order = (sorted: CarpoolOffer[]) => sorted.map(ride => rides.indexOf(ride));
  expect(order(sortStandaloneByProximity(rides, at(45).meeting_location))).toEqual([3, 2, 1, 0]);
  expect(order(sortStandaloneByProximity(rides))).toEqual([0, 1, 3, 2]);
});

// An hour of `0` is midnight and not a missing hour, seconds are dropped, and `8h30` fails because
// nothing splits it at a colon.
test.each([
  ['5/3/2026', '', '05/03/2026 12:00'],
  [' 05/03/2026 ', '8', '05/03/2026 08:00'],
  ['05/03/2026', ' 0 : 5 :59', '05/03/2026 00:05'],
  ['05/03/2026', '8h30', undefined],
  ['05/03/2026', '24:00', undefined],
  ['05/03/2026', '10:75', undefined],
  ['31/02/2026', '10:00', undefined],
  ['05-03-2026', '10:00', undefined],
  ['05/03/26', '10:00', undefined],
])('the departure "%s" at "%s" is %s', (date, time, expected) => {
  const departure = parseFrenchDeparture(date, time);
  const shown = departure && `${formatFrenchDepartureDate(departure)} ${formatFrenchDepartureTime(departure)}`;
  expect(shown).toBe(expected);
});
