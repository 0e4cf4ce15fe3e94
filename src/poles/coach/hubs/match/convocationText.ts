import type { TeamEvent } from '@/core/records/teamEvent';
import { formatDate } from '@/i18n/format';
import { resolveLiveState } from '@/services/events/eventRules';

/** What a coach sends to the players outside the application. */
export function convocationText(event: TeamEvent): string {
  const { home_label, opponent_name } = resolveLiveState(event);
  return [
    'Convocation Korvel',
    event.title,
    formatDate(event.starts_at, 'weekdayTime'),
    `${home_label} vs ${opponent_name}`,
    event.city,
  ].join('\n');
}
