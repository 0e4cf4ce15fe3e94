/*
 * Checks the arithmetic behind the drawn map without rendering anything: the scale, the street
 * tiles, the round distances and the choice of names. Most cases lie around one city, whose
 * latitude makes a degree of longitude clearly shorter than one of latitude.
 */
import { distanceText, mapScale, mapTiles, placeNames, roundDistance } from './maps.shared';

const LYON = { latitude: 45.764, longitude: 4.8357 };

describe('mapScale', () => {
  const region = { ...LYON, latitudeDelta: 0.12, longitudeDelta: 0.17 };

  // The height decides the scale on the wide surface (about 51 metres per point against 11), the
  // width on the tall one (about 37 against 19).
  it.each([
    ['wide', { width: 1200, height: 260 }],
    ['tall', { width: 358, height: 700 }],
  ])('shows the whole region on a %s surface, north up, with one scale in every direction', (_, size) => {
    const { metresPerPoint, place } = mapScale(region, size);
    const middle = { x: size.width / 2, y: size.height / 2 };
    expect(place(LYON)).toEqual(middle);

    // Half of each span away from the middle, so this is the region's corner; the 0.01 below
    // leaves room for rounding.
    const northEast = place({ latitude: LYON.latitude + 0.06, longitude: LYON.longitude + 0.085 });
    expect(northEast.x).toBeLessThanOrEqual(size.width + 0.01);
    expect(northEast.y).toBeGreaterThanOrEqual(-0.01);

    // One kilometre towards the north and one towards the east, by the length of a degree at this latitude.
    const north = middle.y - place({ ...LYON, latitude: LYON.latitude + 1 / 111 }).y;
    // 77.43 km is 111 km times the cosine of 45.764°.
    const east = place({ ...LYON, longitude: LYON.longitude + 1 / 77.43 }).x - middle.x;
    expect(north).toBeCloseTo(1_000 / metresPerPoint, 1);
    expect(east).toBeCloseTo(north, 1);
  });
});

// For 4900 the power of ten is 1000: 5000 is too long, so 2000 is taken. For 999 it is 100, and
// 500 fits.
it.each([
  [90, '50 m'],
  [200, '200 m'],
  [999, '500 m'],
  [4_900, '2 km'],
  [12_000, '10 km'],
])('the scale of at most %d metres is %s long', (most, text) => {
  expect(distanceText(roundDistance(most))).toBe(text);
});

describe('mapTiles', () => {
  const size = { width: 358, height: 260 };
  const region = { ...LYON, latitudeDelta: 0.12, longitudeDelta: 0.17 };

  it('has the middle on the tile that a map server has for it', () => {
    // The point (179, 130) is the middle of the 358 by 260 surface.
    const middle = mapTiles(region, size).find(
      ({ left, top, width, height }) => left <= 179 && left + width > 179 && top <= 130 && top + height > 130,
    );
    // The tile of Lyon's centre at this zoom, by the servers' own numbering.
    expect(middle).toMatchObject({ z: 11, x: 1051, y: 730 });
    // Only nearly square, within half a point: the tile's edges follow Mercator but are placed on
    // a flat scale.
    expect(middle?.width).toBeCloseTo(middle?.height ?? 0, 0);
  });

  it.each([
    ['a city', region],
    ['the edge of the world', { latitude: 0, longitude: 179.99, latitudeDelta: 0.1, longitudeDelta: 0.1 }],
  ])('covers the surface without a gap around %s', (_, around) => {
    const tiles = mapTiles(around, size);
    const area = tiles.reduce((sum, { left, top, width, height }) => {
      // The length of the tile's side that lies within the surface, or 0 when it is wholly
      // outside.
      const shown = (from: number, length: number, most: number) =>
        Math.max(0, Math.min(from + length, most) - Math.max(from, 0));
      return sum + shown(left, width, size.width) * shown(top, height, size.height);
    }, 0);
    // Neighbouring tiles share their edges and don't overlap, so a gap would make the sum smaller
    // than the surface.
    expect(area).toBeCloseTo(size.width * size.height, 0);
    // East of 180° the columns begin again at 0, as a server has none numbered 2 ** z or higher.
    for (const { x, z } of tiles) expect(x).toBeLessThan(2 ** z);
  });
});

it('names stay on the map and never cover a pin or one another', () => {
  const surface = { width: 300, height: 200 };
  const placed = placeNames(
    [
      { id: 'edge', name: 'Stade municipal', x: 5, y: 100 },
      { id: 'first', name: 'FC Caluire', x: 150, y: 60 },
      { id: 'same place', name: 'AS Caluire', x: 152, y: 61 },
      { id: 'above a pin', name: 'Vénissieux', x: 250, y: 60 },
      { id: 'below it', name: 'Bron', x: 250, y: 100 },
    ],
    surface,
  );
  // "AS Caluire" would cover the name placed before it. "Vénissieux" would reach from 64 to 82
  // down the map, across the pin of "Bron", which stands from 64 to 100; pins count even when
  // their own name comes later.
  expect(placed.map(({ id }) => id)).toEqual(['edge', 'first', 'below it']);
  // Centred under x = 5, this name of 113 points would begin at -51.5; it is moved to the margin
  // of 4.
  expect(placed[0]?.left).toBeGreaterThanOrEqual(0);
});
