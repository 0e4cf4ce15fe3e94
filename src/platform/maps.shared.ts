import type { ReactElement } from 'react';
import type { GeoPoint } from '@/core/geo';
import { clamp } from '@/core/numbers';

/** The middle of what is shown and how many degrees it spans. */
export interface MapRegion extends GeoPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapMarker {
  id: string;
  name: string;
  point: GeoPoint;
  /** Anchored to the point by its bottom edge. */
  pin: ReactElement;
}

export interface MapProps {
  region: MapRegion;
  /** Of those on the same spot, the first lies on top. */
  markers: readonly MapMarker[];
  /** Drawn around its centre, with a radius in metres. */
  circle?: { centre: GeoPoint; radius: number };
  /** The circle's colour, as six hex digits. */
  colour: string;
  onMarkerPress?: (id: string) => void;
}

export interface Size {
  width: number;
  height: number;
}

const METRES_PER_DEGREE = 111_000;

/** Places points on a flat surface that shows the whole region, with the same scale in both directions. */
export function mapScale(region: MapRegion, { width, height }: Size) {
  const narrowing = Math.cos((region.latitude * Math.PI) / 180); // meridians draw closer towards the poles
  const metresPerPoint = Math.max(
    (region.longitudeDelta * narrowing * METRES_PER_DEGREE) / width,
    (region.latitudeDelta * METRES_PER_DEGREE) / height,
  );
  const pointsPerDegree = METRES_PER_DEGREE / metresPerPoint;
  return {
    metresPerPoint,
    place: ({ latitude, longitude }: GeoPoint) => ({
      x: width / 2 + (longitude - region.longitude) * narrowing * pointsPerDegree,
      y: height / 2 - (latitude - region.latitude) * pointsPerDegree,
    }),
  };
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

interface MapTile extends Box {
  /** Its zoom, column and row, as tile servers number them. */
  z: number;
  x: number;
  y: number;
}

const TILE_POINTS = 256;
const DEEPEST_ZOOM = 19;
const METRES_AROUND = 360 * METRES_PER_DEGREE;

/** The pictures of the streets that cover a surface, and where each one lies on it. */
export function mapTiles(region: MapRegion, size: Size): MapTile[] {
  const { metresPerPoint, place } = mapScale(region, size);
  const narrowing = Math.cos((region.latitude * Math.PI) / 180);
  const z = clamp(Math.round(Math.log2((METRES_AROUND * narrowing) / (TILE_POINTS * metresPerPoint))), 0, DEEPEST_ZOOM);
  const across = 2 ** z;
  // Tiles are squares of the Mercator projection.
  const longitudeOf = (column: number) => (column / across) * 360 - 180;
  const latitudeOf = (row: number) => (Math.atan(Math.sinh(Math.PI * (1 - (2 * row) / across))) * 180) / Math.PI;
  const column = ((region.longitude + 180) / 360) * across;
  const row = ((1 - Math.asinh(Math.tan((region.latitude * Math.PI) / 180)) / Math.PI) / 2) * across;
  const tilePoints = (METRES_AROUND * narrowing) / across / metresPerPoint;
  const reach = { x: size.width / 2 / tilePoints, y: size.height / 2 / tilePoints };

  const tiles: MapTile[] = [];
  for (let y = Math.max(0, Math.floor(row - reach.y)); y < Math.min(across, row + reach.y); y += 1)
    for (let x = Math.floor(column - reach.x); x < column + reach.x; x += 1) {
      const start = place({ latitude: latitudeOf(y), longitude: longitudeOf(x) });
      const end = place({ latitude: latitudeOf(y + 1), longitude: longitudeOf(x + 1) });
      const box = { left: start.x, top: start.y, width: end.x - start.x, height: end.y - start.y };
      tiles.push({ z, x: (x + across) % across, y, ...box });
    }
  return tiles;
}

/** The longest round distance (1, 2 or 5 times a power of ten) that fits into this many metres. */
export function roundDistance(most: number): number {
  const power = 10 ** Math.floor(Math.log10(most));
  return ([5, 2, 1].find(digit => digit * power <= most) ?? 1) * power;
}

export const distanceText = (metres: number): string => (metres < 1_000 ? `${metres} m` : `${metres / 1_000} km`);

interface Named {
  id: string;
  name: string;
  x: number;
  y: number;
}

const PIN = { width: 28, height: 36 };
const LABEL = { height: 18, perLetter: 7, widest: 140, margin: 4 };

const overlap = (a: Box, b: Box) =>
  a.left < b.left + b.width && b.left < a.left + a.width && a.top < b.top + b.height && b.top < a.top + a.height;

/** Where the names stand under their points. One that would cover a pin or an earlier name is left out. */
export function placeNames(markers: readonly Named[], surface: Size): (Named & Box)[] {
  const pins = markers.map(({ x, y }) => ({ left: x - PIN.width / 2, top: y - PIN.height, ...PIN }));
  const placed: (Named & Box)[] = [];
  for (const marker of markers) {
    const width = Math.min(marker.name.length * LABEL.perLetter + 8, LABEL.widest);
    const furthest = surface.width - width - LABEL.margin;
    const left = clamp(marker.x - width / 2, LABEL.margin, furthest);
    const box = { left, top: marker.y + LABEL.margin, width, height: LABEL.height };
    if (![...pins, ...placed].some(other => overlap(box, other))) placed.push({ ...marker, ...box });
  }
  return placed;
}
