/*
 * Plays the device's location for tests, from state that they set on one shared object. The
 * permission and single positions are read from it at each call, while a move is stored first and
 * then sent to the running watches.
 */
import { fakeEvent } from './fakeEvent';
import type { Position, Watch } from './location.shared';
import type { Permission } from './permission';

const moves = fakeEvent<Position>();

class FakeLocation {
  permission: Permission = 'granted';
  /** Absent when the device finds no position. */
  position: Position | undefined = { latitude: 45.764, longitude: 4.8357 };
  /** What the running watches asked for. */
  watches: Watch[] = [];

  move(position: Position): void {
    this.position = position;
    moves.send(position);
  }

  reset(): void {
    // Copies the fields of a new instance, with a new list of watches, into the same object, so
    // that modules which imported it see the reset.
    Object.assign(this, new FakeLocation());
    moves.reset();
  }
}

export const fakeLocation = new FakeLocation();

export const askForLocation = async (): Promise<Permission> => fakeLocation.permission;

export async function getPosition(): Promise<Position> {
  if (!fakeLocation.position) throw new Error('No position');
  return fakeLocation.position;
}

export async function watchPosition(tell: (position: Position) => void, watch: Watch): Promise<() => void> {
  // The whole object is kept, so a test can check its interval and distance or call its `onError`.
  fakeLocation.watches.push(watch);
  const stop = moves.listen(tell);
  return () => {
    stop();
    // Compared by identity: another watch with equal values stays.
    fakeLocation.watches = fakeLocation.watches.filter(running => running !== watch);
  };
}
