import { distanceKm } from '@/core/geo';
import { type Position, positionOf, type Watch } from './location.shared';
import type { Permission } from './permission';

const OPTIONS: PositionOptions = { timeout: 20_000, maximumAge: 10_000 };

/**
 * A browser prompts only when a position is requested, so this requests one if the permission isn't
 * known yet.
 */
export async function askForLocation(): Promise<Permission> {
  if (!('geolocation' in navigator) || !isSecureContext) return 'unavailable';
  return new Promise(resolve =>
    navigator.geolocation.getCurrentPosition(
      () => resolve('granted'),
      failure => resolve(failure.code === failure.PERMISSION_DENIED ? 'refused' : 'granted'),
      OPTIONS,
    ),
  );
}

export const getPosition = (): Promise<Position> =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(positionOf(coords)),
      failure => reject(new Error(failure.message)),
      OPTIONS,
    ),
  );

/**
 * Browsers have no interval or distance option, so positions that come too soon or too close are
 * dropped here.
 */
export async function watchPosition(tell: (position: Position) => void, watch: Watch): Promise<() => void> {
  let last: GeolocationPosition | undefined;
  const isTooSoon = ({ coords, timestamp }: GeolocationPosition) =>
    last !== undefined &&
    (timestamp - last.timestamp < watch.interval || distanceKm(last.coords, coords) * 1_000 < watch.distance);
  let isOver = false;
  const report = (position: GeolocationPosition) => {
    if (isOver || isTooSoon(position)) return;
    last = position;
    tell(positionOf(position.coords));
  };
  const id = navigator.geolocation.watchPosition(report, () => watch.onError?.(), OPTIONS);
  // A browser may tell a new watch nothing until the device moves.
  navigator.geolocation.getCurrentPosition(report, () => undefined, OPTIONS);
  return () => {
    isOver = true;
    navigator.geolocation.clearWatch(id);
  };
}
