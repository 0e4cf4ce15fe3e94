/** Who has yet to answer, over a list of events. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { getPendingInviteeUids } from './eventRules';

/** An answer is still of use while the event is under way. */
const STILL_ASKED_MS = 2 * HOUR_MS;

export interface ConvocationsSummary {
  totalPendingCount: number;
  eventsWithPending: { event: TeamEvent; pendingUids: string[]; pendingCount: number }[];
}

export function getPendingConvocationsSummary(events: TeamEvent[], time = now()): ConvocationsSummary {
  const eventsWithPending = events
    .filter(({ starts_at }) => starts_at.getTime() >= time.getTime() - STILL_ASKED_MS)
    .flatMap(event => {
      const pendingUids = getPendingInviteeUids(event);
      return pendingUids.length > 0 ? [{ event, pendingUids, pendingCount: pendingUids.length }] : [];
    });
  const totalPendingCount = eventsWithPending.reduce((total, { pendingCount }) => total + pendingCount, 0);
  return { totalPendingCount, eventsWithPending };
}
