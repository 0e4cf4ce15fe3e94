import { useCallback, useEffect, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useReading } from '@/core/useReading';
import { eventLists } from '../events/eventLists';
import { teamEventsReading } from './calendarReadings';
import { NONE } from './none';

interface Heard {
  key: string;
  /** Nothing once the listener has failed. */
  events?: TeamEvent[];
  /** The failure of a read before this list, which has proved it past. */
  pastError?: unknown;
}

/**
 * The coming events of a person and their club, as they change. A listener can't tell that the network is missing, so
 * a plain read goes with it, which also stands in for a listener that is refused.
 */
export function useLiveTeamEvents(uid: string | undefined, clubId?: string) {
  const reading = uid ? teamEventsReading(uid, clubId) : undefined;
  const read = useReading(reading);
  const key = reading?.key;
  const [lastHeard, hear] = useState<Heard>();
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt listens anew
  useEffect(() => {
    if (!uid || !key) return;
    return eventLists.followForUser(uid, clubId, {
      onChange: events => hear({ key, events, pastError: teamEventsReading(uid, clubId).get().error }),
      onFailure(failure) {
        console.warn('[useLiveTeamEvents]', failure);
        hear({ key });
      },
    });
  }, [uid, clubId, key, attempt]);

  const heard = lastHeard?.key === key ? lastHeard : undefined;
  const isDeaf = heard !== undefined && !heard.events;
  const refresh = useCallback(() => {
    if (isDeaf) setAttempt(before => before + 1);
    return read.refresh();
  }, [isDeaf, read.refresh]);

  const known = heard?.events ?? read.value;
  return {
    events: known ?? NONE,
    isKnown: known !== undefined,
    /** Until there is a list or a failure. */
    loading: read.loading && !known,
    error: read.error === heard?.pastError ? undefined : read.error,
    /** A command's outcome then arrives without a refresh. */
    isLive: heard?.events !== undefined,
    refresh,
  };
}
