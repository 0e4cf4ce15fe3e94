/*
 * Joins a trip's live record, the sharing of the driver's position and the start and end commands
 * for one card. The trip rules decide whether the record is followed and whether this device
 * shares. The commands leave `tripStatus` alone: they call the parent's callbacks, and the new
 * status has to come back through the props.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import type { CarpoolPassenger, CarpoolTripStatus } from '@/core/records/eventCarpool';
import { showFailure, useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import type { Translate } from '@/i18n/translate';
import { confirm } from '@/platform/dialog';
import { carpoolLiveTripService } from '@/services/carpool/carpoolLiveTripService';
import { canPublishLiveLocation, canViewLiveLocation, isTripActive } from '@/services/carpool/tripRules';
import { sharePosition } from './positionSharing';

export interface LiveTripProps {
  tripId: string;
  viewerUid: string;
  driverUid: string;
  driverName: string;
  passengers?: CarpoolPassenger[];
  tripStatus: CarpoolTripStatus;
  /**
   * A rejection skips `onTripChanged` and surfaces in `run`.
   */
  onStartTrip: () => Promise<unknown>;
  onEndTrip: () => Promise<unknown>;
  /** After a start or an end that was stored. */
  onTripChanged?: () => unknown;
}

/**
 * Without an id there is nothing to unsubscribe from, so undefined is reported at once.
 */
function followTrip({ onChange }: Listener<CarpoolLiveTrip | undefined>, tripId: string | undefined) {
  if (tripId) return carpoolLiveTripService.subscribe(tripId, onChange);
  onChange(undefined);
  return undefined;
}

/** One trip as its driver runs it and its passengers follow it. */
export function useCarpoolLiveTrip({ t, ...trip }: LiveTripProps & { t: Translate }) {
  const { tripId, driverUid, driverName, tripStatus, onStartTrip, onEndTrip, onTripChanged } = trip;
  const canView = canViewLiveLocation(trip);
  const canPublish = canPublishLiveLocation(trip);
  // A viewer with neither right passes no id, and no subscription is opened for them.
  const live = loadedValue(useLive(followTrip, canView || canPublish ? tripId : undefined));
  const [sharing, setSharing] = useState(false);
  const { run, isBusy: busy } = useCommand();

  // An effect event sees the newest `t` without being a dependency, so a change of language
  // doesn't stop and restart the sharing.
  const onRefused = useEffectEvent((failure: unknown) =>
    showFailure(failure, { title: t('carpool.live.permissionTitle'), fallback: t('carpool.live.permissionDenied') }),
  );
  useEffect(() => {
    if (!canPublish) return;
    const stop = sharePosition(tripId, driverUid, { onChange: setSharing, onRefused: failure => onRefused(failure) });
    return () => {
      stop();
      // `stop` unsubscribes before it ends the watch, so the final false never reaches
      // `setSharing`. Without this reset the card would go on saying that it shares.
      setSharing(false);
    };
  }, [canPublish, tripId, driverUid]);

  // The async wrapper turns a synchronous throw into a rejection and lets a missing callback pass.
  const afterwards = () => bestEffort('[carpool] reload', async () => onTripChanged?.());

  const startTrip = () =>
    run(t('carpool.live.startFailed'), async () => {
      const question = {
        title: t('carpool.live.startTitle'),
        message: t('carpool.live.startBody', { name: driverName }),
        cancel: t('common.cancel'),
        confirm: t('carpool.live.startConfirm'),
      };
      // Declining leaves before anything is stored or reloaded.
      if (!(await confirm(question))) return;
      await onStartTrip();
      await afterwards();
    });

  // The service clears the position in the transaction that ends the trip, so a late fix can't be published.
  const endTrip = () =>
    run(t('carpool.live.endFailed'), async () => {
      const question = {
        title: t('carpool.live.endTitle'),
        message: t('carpool.live.endBody'),
        cancel: t('common.cancel'),
        confirm: t('carpool.live.endConfirm'),
        destructive: true,
      };
      if (!(await confirm(question))) return;
      await onEndTrip();
      await afterwards();
    });

  // `active` follows the status in the props and `driverLocation` the live record, so they can
  // disagree for a while.
  return {
    live,
    busy,
    sharing,
    active: isTripActive(tripStatus),
    canView,
    canPublish,
    startTrip,
    endTrip,
    driverLocation: live?.active ? live.location : undefined,
    lastUpdatedAt: live?.updated_at,
  };
}
