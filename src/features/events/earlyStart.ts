import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { confirm } from '@/platform/dialog';
import { inferMatchStatus } from '@/services/events/eventRules';

/** Those that the user has agreed to start: the event itself says so a moment later. */
const started = new Set<string>();

/** Asks before the first tap that starts a match long before its kick-off: it is often meant for another match. */
export async function mayStart(event: TeamEvent): Promise<boolean> {
  const isEarly = event.starts_at.getTime() - now().getTime() > HOUR_MS;
  if (!isEarly || inferMatchStatus(event) !== 'scheduled' || started.has(event.id)) return true;
  const agrees = await confirm({
    title: 'Commencer ce match ?',
    message: `« ${event.title} » est prévu ${formatDate(event.starts_at, 'weekdayTime')}.`,
    confirm: 'Commencer maintenant',
  });
  if (agrees) started.add(event.id);
  return agrees;
}
