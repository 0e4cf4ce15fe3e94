import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { confirm } from '@/platform/dialog';
import { inferMatchStatus } from '@/services/events/eventRules';

/** Asks before the first tap that starts a match long before its kick-off: it is often meant for another match. */
export async function mayStart(event: TeamEvent): Promise<boolean> {
  const isEarly = event.starts_at.getTime() - now().getTime() > HOUR_MS;
  if (!isEarly || inferMatchStatus(event) !== 'scheduled' || event.live_actions?.length) return true;
  return confirm({
    title: 'Commencer ce match ?',
    message: `« ${event.title} » est prévu ${formatDate(event.starts_at, 'weekdayTime')}.`,
    confirm: 'Commencer maintenant',
  });
}
