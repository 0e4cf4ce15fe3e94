import { useCallback } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { loadError, loadedValue } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { useReading } from '@/core/useReading';
import { isCalledOff, isShownAsCalledOff } from '../events/comingEvents';
import { eventLists } from '../events/eventLists';
import { NONE } from './none';
import { teamEventsReading } from './teamEventsReading';

interface Update {
  events: TeamEvent[];
  calledOff: TeamEvent[];
  /** The one-off read's error at the time of this update, which makes that error obsolete. */
  pastError?: unknown;
}

function followEvents({ onChange, onFailure }: Listener<Update | undefined>, uid?: string, clubId?: string) {
  if (!uid) return void onChange(undefined);
  return eventLists.followForUser(uid, clubId, {
    onChange: events =>
      onChange({
        events: events.filter(event => !isCalledOff(event)),
        calledOff: events.filter(event => isShownAsCalledOff(event)),
        pastError: teamEventsReading(uid, clubId).get().error,
      }),
    onFailure(failure) {
      console.warn('[useLiveTeamEvents]', failure);
      onFailure(failure);
    },
  });
}

/**
 * The coming events of a user and their club, live. The shared reading runs beside the listener: it
 * reports a missing network, and takes over when the listener is refused.
 */
export function useLiveTeamEvents(uid: string | undefined, clubId?: string) {
  const read = useReading(uid ? teamEventsReading(uid, clubId) : undefined);
  const live = useLive(followEvents, uid, clubId);
  const hasFailed = loadError(live) !== undefined;
  const heard = hasFailed ? undefined : loadedValue(live);

  const refresh = useCallback(() => {
    if (hasFailed) void live.reload();
    return read.refresh();
  }, [hasFailed, live.reload, read.refresh]);

  const known = heard?.events ?? read.value;
  return {
    events: known ?? NONE,
    /** For a list that shows them as "Annulé"; nothing else counts them. */
    calledOff: heard?.calledOff ?? NONE,
    isKnown: known !== undefined,
    /** Until there is a list or a failure. */
    loading: read.loading && !known,
    error: read.error === heard?.pastError ? undefined : read.error,
    /** A command's outcome then arrives without a refresh. */
    isLive: heard !== undefined,
    refresh,
  };
}
