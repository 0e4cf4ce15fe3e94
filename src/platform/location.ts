import { type Position, positionOf, type Watch } from './location.shared';
import { type Permission, permissionOf } from './permission';

export type { Position } from './location.shared';

const load = () => import('expo-location');

/** Asks for the position while the application is open, never in the background. */
export const askForLocation = async (): Promise<Permission> =>
  permissionOf(await (await load()).requestForegroundPermissionsAsync());

/** One position, precise to about a hundred metres. Fails when the device finds none. */
export async function getPosition(): Promise<Position> {
  const { Accuracy, getCurrentPositionAsync } = await load();
  return positionOf((await getCurrentPositionAsync({ accuracy: Accuracy.Balanced })).coords);
}

/** Reports each new position until the returned function is called. */
export async function watchPosition(tell: (position: Position) => void, watch: Watch): Promise<() => void> {
  const { Accuracy, watchPositionAsync } = await load();
  const positions = await watchPositionAsync(
    { accuracy: Accuracy.Balanced, timeInterval: watch.interval, distanceInterval: watch.distance },
    ({ coords }) => tell(positionOf(coords)),
    watch.onError,
  );
  return () => positions.remove();
}
