/*
 * Builds the plain text of a convocation in a fixed order, from the heading to the city, each part
 * starting a new line. Missing parts are filtered out before joining, so they leave no blank line.
 */
import { matchFactsOf, storedOpponentOf } from '@/core/records/matchFacts';
import type { TeamEvent } from '@/core/records/teamEvent';
import { formatDateForOthers } from '@/i18n/format';
import { resolveLiveState } from '@/services/events/eventRules';

/** What a coach sends to the players outside the application. */
export function convocationText(event: TeamEvent): string {
  const { title, starts_at, city } = event;
  const opponent = storedOpponentOf(event);
  const teams = opponent && `${resolveLiveState(event).home_label} vs ${opponent}`;
  return [
    'Convocation Korvel',
    title,
    formatDateForOthers(starts_at, 'weekdayTime'),
    teams,
    matchFactsOf({ ...event, title: teams ?? title }),
    city,
  ]
    .filter(Boolean)
    .join('\n');
}
