import { useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { addDays, now } from '@/core/time';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { eventLists } from '@/services/events/eventLists';
import { matchesToReport } from './managementRules';

const REPORTED_FOR_DAYS = 30;
const MOST_EVENTS = 40;
const MOST_MATCHES = 8;

/** The hub's own list begins yesterday, and a report is often written days after the match. */
const readBegun = (uid: string) => eventLists.listBegunSince(uid, addDays(now(), -REPORTED_FOR_DAYS), MOST_EVENTS);

/** The matches that the user may report on, and the chosen one. */
export function useMatchToReport({ uid, role }: User, events: readonly TeamEvent[]) {
  const { coachTeams } = useCoachTheme();
  const begun = useLatest(readBegun, uid);
  const [chosenId, choose] = useState<string>();
  const coach = role === 'coach' ? { uid, teamIds: coachTeams.map(({ id }) => id) } : undefined;
  const matches = matchesToReport([...events, ...(loadedValue(begun) ?? [])], coach).slice(0, MOST_MATCHES);
  return {
    matches,
    match: matches.find(({ id }) => id === chosenId) ?? matches[0],
    choose,
    error: loadError(begun),
    reload: begun.reload,
  };
}
