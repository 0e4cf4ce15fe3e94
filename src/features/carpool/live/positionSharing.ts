/** Publishes the driver's position while a trip is under way and the application is open. */
import { isRefusal } from '@/core/backend/failures';
import { getErrorCode } from '@/core/errors';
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

const RETRY_MS = 3_000;

/** Two cards may show the same trip: they share one watch. */
const sharings = new Map<string, Sharing>();

function start(tripId: string, driverUid: string, onRefused: (failure: unknown) => void): Sharing {
  const isOn = createStore(false);
  const begin = latest();
  let watch: { remove: () => void } | undefined;
  let waiting: TripFix | undefined;
  let isPublishing = false;

  /** One write at a time, always of the newest fix. A car that stands still gives no other, so a failed one is repeated. */
  async function publish(fix: TripFix): Promise<void> {
    waiting = fix;
    if (isPublishing) return;
    isPublishing = true;
    while (waiting) {
      const sent: TripFix = waiting;
      try {
        await carpoolLiveTripService.publishLocation(tripId, driverUid, sent);
      } catch (failure) {
        // The backend's own failures pass. A refusal, or any other failure, says that the trip has ended, perhaps on
        // another phone.
        if (getErrorCode(failure) && !isRefusal(failure)) {
          await new Promise(resolve => setTimeout(resolve, RETRY_MS));
          continue;
        }
        pause();
      }
      if (waiting === sent) waiting = undefined;
    }
    isPublishing = false;
  }
  function pause(): void {
    waiting = undefined;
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
