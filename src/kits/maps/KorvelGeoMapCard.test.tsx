/*
 * Checks the map card's rows and counts in two variants, and the region that a radius gives.
 */
import { render, screen } from '@testing-library/react-native';
import { type GeoMarker, type GeoMarkerKind, summarizeDensity } from '@/services/brain/geoMarkers';
import { KorvelGeoMapCard } from './KorvelGeoMapCard';
import { DEFAULT_MAP_CENTER, regionForRadius } from './mapGeometry';

const KINDS: GeoMarkerKind[] = ['match', 'match', 'event', 'user', 'user', 'user', 'field'];
/**
 * All seven share town, distance and subtitle, so a single text finds every row, and the place
 * keeps the ids of one kind apart.
 */
const markers = KINDS.map(
  (kind, place): GeoMarker => ({
    id: `${kind}-${place}`,
    entityId: `${place}`,
    kind,
    title: kind,
    subtitle: 'U13',
    city: 'Bron',
    location: DEFAULT_MAP_CENTER,
    distanceKm: 5,
    tab: 'matchs',
  }),
);

it.each([
  ['nearby', 'Bron · 5.0 km', 4, /2 matchs1 événementRayon/],
  ['network', 'Bron · 5.0 km · U13', 6, /3 profils2 matchs1 événement1 terrainRayon/],
] as const)('the %s card counts what lies on its circle too, and lists the first', (variant, row, rows, counts) => {
  const handlers = { onRadiusChange: jest.fn(), onRefreshLocation: jest.fn(), onMarkerPress: jest.fn() };
  // The radius equals each marker's distance, so a count that left out the edge would find none.
  const density = summarizeDensity(markers, 5);
  render(<KorvelGeoMapCard {...handlers} variant={variant} markers={markers} density={density} radiusKm={5} />);
  expect(screen.getAllByText(row)).toHaveLength(rows);
  expect(
    screen
      .getAllByText(/^\d+ \p{L}{3,}$|^Rayon/u)
      .map(({ children }) => children.join(''))
      .join(''),
  ).toMatch(counts);
});

// The span for 1 km isn't a tenth of that for 10: 0.0234 would miss 0.025 by more than the
// tolerance of 0.0005, so a small radius gets a relatively wider view.
it.each([
  [1, 0.025, 0.038],
  [10, 0.2342, 0.356],
])('a radius of %d km spans %d by %d degrees around the default centre', (km, high, wide) => {
  expect(regionForRadius(undefined, km)).toEqual({
    ...DEFAULT_MAP_CENTER,
    latitudeDelta: expect.closeTo(high, 3),
    longitudeDelta: expect.closeTo(wide, 3),
  });
});
