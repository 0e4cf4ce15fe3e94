/*
 * Checks the match map together with its hook: Panel feeds useMatchGeoMap into MatchGeoMapPanel,
 * and the tests read the list of places it renders. They cover the radius and the order by
 * distance, the source of the user's position, and coordinates that stand for none. The device is
 * a shared fake that tests change before rendering or pressing, and resetDevice runs after each
 * test.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { button, press } from '@tests/session';
import type { GeoPoint } from '@/core/geo';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { userFromFirestore } from '@/core/records/user';
import { resetDevice } from '@/platform/fakes';
import { fakeLocation } from '@/platform/location.fake';
import { MatchGeoMapPanel } from './MatchGeoMapPanel';
import { useMatchGeoMap } from './useMatchGeoMap';

const HOME = { latitude: 45, longitude: 5 };
const NOWHERE = { latitude: 0, longitude: 0 };
/**
 * One degree of latitude is about 111.19 km, so kmNorth(3) adds roughly 0.027 degrees and the
 * expected distances can be read off the argument.
 */
const kmNorth = (km: number) => ({ ...HOME, latitude: HOME.latitude + km / 111.19 });

const friendly = (name: string, location?: GeoPoint, status = 'OPEN') =>
  friendlyMatchFromFirestore(name, { requester_club_name: name, city: 'Bron', location, status });
/**
 * An event has its place on the map through the meeting point of a carpool slot; without one, as
 * for 'Séance', it gets no row.
 */
const event = (title: string, meeting_location?: GeoPoint) =>
  teamEventFromFirestore(title, { title, city: 'Lyon', carpool_slots: [{ driver_uid: 'karim', meeting_location }] });

/**
 * Each entry tests one rule. Seen from HOME, 'Lointain' needs the 10 km radius, 'Invitation' is
 * near but not OPEN, and the next two have no usable position. 'Équateur' matters only in the last
 * test.
 */
const matches = [
  friendly('Lointain', kmNorth(7)),
  friendly('Voisin', kmNorth(3)),
  friendly('Invitation', kmNorth(1), 'INVITED'),
  friendly('Sans position'),
  friendly('Sans adresse', NOWHERE),
  friendly('Équateur', { latitude: 0, longitude: 0.019 }),
];
const events = [event('Déplacement', kmNorth(0.45)), event('Séance')];
const onMarkerPress = jest.fn();

function Panel({ location }: { location?: GeoPoint }) {
  const map = useMatchGeoMap(userFromFirestore('lea', { location }), matches, events);
  return (
    <MatchGeoMapPanel
      {...map}
      markers={map.allMarkers}
      onRadiusChange={map.setRadiusKm}
      onRefreshLocation={map.refreshLocation}
      onMarkerPress={onMarkerPress}
    />
  );
}

/**
 * A row's text is made of several children, so they are joined before comparing. queryAll gives an
 * empty list instead of throwing when nothing is near.
 */
const rows = () => screen.queryAllByText(/^(Bron|Lyon) · /).map(({ children }) => children.join(''));

afterEach(resetDevice);

it('shows open friendlies and meeting points within the radius, nearest first, without asking the device', async () => {
  // With the device refusing, any request to it would bring up "Réessayer", whose absence is
  // checked below.
  fakeLocation.permission = 'refused';
  render(<Panel location={HOME} />);
  await screen.findByText('Rayon 5 km');
  expect(rows()).toEqual(['Lyon · 450 m', 'Bron · 3.0 km']);
  expect(screen.queryByText('Réessayer')).toBeNull();

  fireEvent.press(screen.getByRole('radio', { name: '10 km' }));
  expect(rows()).toEqual(['Lyon · 450 m', 'Bron · 3.0 km', 'Bron · 7.0 km']);
  expect(screen.getByText('2 matchs')).toBeTruthy();
  expect(screen.getByText('1 événement')).toBeTruthy();

  // The first press goes through a marker on the map and the second through a row of the list;
  // both have to reach the same callback, in this order.
  fireEvent.press(within(screen.getByLabelText('Carte')).getByText('Lointain'));
  fireEvent.press(button(/450 m/));
  expect(onMarkerPress.mock.calls).toMatchObject([
    [{ kind: 'match', entityId: 'Lointain' }],
    [{ kind: 'event', entityId: 'Déplacement' }],
  ]);
});

it.each([
  [{ permission: 'refused' }, 'Autorisez la localisation pour partager votre position.'],
  [
    { permission: 'unavailable' },
    "La géolocalisation n'est pas disponible sur cet appareil ou dans cet environnement.",
  ],
  [{ position: undefined }, 'Impossible de récupérer votre position. Réessayez dans un moment.'],
])('without a position of its own and with a device of %j, says why and tries again', async (device, reason) => {
  Object.assign(fakeLocation, device);
  render(<Panel />);
  await screen.findByText(reason);
  expect(screen.getByText(/^Rien à proximité/)).toBeTruthy();

  // The device now answers with HOME, from where 'Voisin' is the only open friendly within the
  // first 5 km.
  Object.assign(fakeLocation, { permission: 'granted', position: HOME });
  await press('Réessayer la géolocalisation');
  await screen.findByText('1 match');
  expect(screen.queryByText(reason)).toBeNull();
});

it('takes a position that the profile brings later, and keeps it until "Vous" finds another', async () => {
  fakeLocation.permission = 'refused';
  render(<Panel />);
  await screen.findByText('Réessayer');
  // The first position from the profile is taken, the second is not: seen from 100 km north, no
  // row would be left within 5 km, yet two remain.
  screen.rerender(<Panel location={HOME} />);
  screen.rerender(<Panel location={kmNorth(100)} />);
  expect(rows()).toHaveLength(2);

  // This is exactly where 'Lointain' lies, so its distance drops to 0 and shows as "< 100 m".
  Object.assign(fakeLocation, { permission: 'granted', position: kmNorth(7) });
  await press('Vous');
  await screen.findByText('Bron · < 100 m');
});

it('takes latitude and longitude 0 for no position, of a person and of a match', async () => {
  // 'Équateur' is 0.018 degrees from here, or 2.0 km; measured from 0, 0 it would be 2.1. 'Sans
  // adresse' would be about 0.1 km away if its zeros counted as a place, so the single row checks
  // both halves of the rule.
  fakeLocation.position = { latitude: 0, longitude: 0.001 };
  render(<Panel location={NOWHERE} />);
  await screen.findByText('Bron · 2.0 km');
  expect(rows()).toHaveLength(1);
});
