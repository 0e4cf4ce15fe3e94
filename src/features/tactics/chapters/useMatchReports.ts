/*
 * Fetches the reports of up to two events in parallel and merges them into a single list. `read`
 * does the fetching and merging, and `useLatest` gets it together with both event ids.
 */
import { unlessRefused } from '@/core/backend/failures';
import type { MatchReportPhase, TacticalMatchReport } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { type Latest, useLatest } from '@/core/useLatest';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';

type Id = string | undefined;

const MOST_SHOWN = 10;

/** Of one event or two together, the newest first. Another club’s reports are refused, and count as none. */
export function useMatchReports(event?: TeamEvent, other?: TeamEvent): Latest<TacticalMatchReport[]> {
  async function read(): Promise<TacticalMatchReport[]> {
    const lists = await Promise.all(
      [event, other].map(each => each && unlessRefused(smartTacticsService.listReports(each))),
    );
    // A missing list counts as empty. The cut comes after the sort, so the ten are the newest of
    // both events together.
    return lists
      .flatMap(list => list ?? [])
      .sort((a, b) => b.created_at.getTime() - a.created_at.getTime())
      .slice(0, MOST_SHOWN);
  }
  return useLatest<[Id, Id], TacticalMatchReport[]>(read, event?.id, other?.id);
}

export const REPORT_PHASES: readonly MatchReportPhase[] = ['pre', 'half', 'post', 'debrief'];
