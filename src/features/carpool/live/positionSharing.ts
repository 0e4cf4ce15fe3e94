/** Publishes the driver's position while a trip is under way and the application is open. */
import { latest } from '@/core/latest';
import { createStore, type Store } from '@/core/store';
import { watchTripLocation } from '@/kits/maps/location/currentLocation';
import { isInForeground, onForegroundChange } from '@/platform/foreground';
import { carpoolLiveTripService, type TripFix } from '@/services/carpool/carpoolLiveTripService';

interface Sharing {
  /** Whether the device is watching its position. */
  isOn: Store<boolean>;
  cards: number;
  stop: () => void;
}

/** Two cards may show the same trip: they share one watch. */
const sharings = new Map<string, Sharing>();

function start(tripId: string, driverUid: string, onRefused: (failure: unknown) => void): Sharing {
  const isOn = createStore(false);
  const begin = latest();
  let watch: { remove: () => void } | undefined;
  let isPublishing = false;

  /** A fix that arrives during a write is dropped, and a failed write is repaired by the next fix. */
  async function publish(fix: TripFix): Promise<void> {
    if (isPublishing) return;
    isPublishing = true;
    await carpoolLiveTripService.publishLocation(tripId, driverUid, fix).catch(() => undefined);
    isPublishing = false;
  }
  function pause(): void {
    begin(); // a watch that is still starting is removed when it is there
    watch?.remove();
    watch = undefined;
    isOn.set(false);
  }
  async function resume(): Promise<void> {
    pause();
    const isNewest = begin();
    try {
      const started = await watchTripLocation(fix => void publish(fix));
      if (!isNewest()) return started.remove();
      watch = started;
      isOn.set(true);
    } catch (failure) {
      if (isNewest()) onRefused(failure);
    }
  }
  const unfollow = onForegroundChange(isForeground => (isForeground ? void resume() : pause()));
  if (isInForeground()) void resume();
  return {
    isOn,
    cards: 0,
    stop() {
      unfollow();
      pause();
    },
  };
}

/** Reports whether the position is being shared, until the returned function is called. */
export function sharePosition(
  tripId: string,
  driverUid: string,
  { onChange, onRefused }: { onChange: (isSharing: boolean) => void; onRefused: (failure: unknown) => void },
): () => void {
  const sharing = sharings.get(tripId) ?? start(tripId, driverUid, onRefused);
  sharings.set(tripId, sharing);
  sharing.cards += 1;
  const unsubscribe = sharing.isOn.subscribe(onChange);
  onChange(sharing.isOn.get());
  return () => {
    unsubscribe();
    sharing.cards -= 1;
    if (sharing.cards > 0) return;
    sharings.delete(tripId);
    sharing.stop();
  };
}
