/*
 * Checks the distance formula on two cities, on equal points and from pole to pole, and that a
 * missing point gives null.
 */
import { distanceBetween, distanceKm } from './geo';

const lyon = { latitude: 45.764, longitude: 4.8357 };
const paris = { latitude: 48.8566, longitude: 2.3522 };

test('the distance between two places', () => {
  expect(distanceKm(lyon, paris)).toBeCloseTo(391.5, 0);
  expect(distanceKm(lyon, lyon)).toBe(0);
  expect(distanceKm({ latitude: 90, longitude: 0 }, { latitude: -90, longitude: 0 })).toBeCloseTo(20_015, 0);
});

test('a place on the zero meridian of the equator is a place, an unknown one is none', () => {
  // One degree of arc is 12,742 × π / 360, about 111.2 km.
  expect(distanceBetween({ latitude: 0, longitude: 0 }, { latitude: 0, longitude: 1 })).toBeCloseTo(111.2, 1);
  expect(distanceBetween(lyon, undefined)).toBeNull();
});
