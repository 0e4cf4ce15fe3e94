import { useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { byStart } from '@/services/events/comingEvents';

/**
 * The convocations to answer, among which an answered one keeps its place until the page is left: otherwise the next
 * one would slide under the finger. `others` drops those from a list that has them too.
 */
export function useKeptInPlace(pending: readonly TeamEvent[], answered: readonly TeamEvent[]) {
  const isOnScreen = useIsOnScreen();
  const [visit, setVisit] = useState({ isOnScreen, seen: new Set<string>() });
  const before = visit.isOnScreen === isOnScreen ? visit.seen : [];
  const seen = new Set([...before, ...pending.map(({ id }) => id)]);
  if (visit.isOnScreen !== isOnScreen || seen.size !== visit.seen.size) setVisit({ isOnScreen, seen });

  const kept = answered.filter(({ id }) => seen.has(id));
  return {
    toAnswer: [...new Set([...pending, ...kept])].sort(byStart),
    others: (events: readonly TeamEvent[]) => events.filter(event => !kept.includes(event)),
  };
}
