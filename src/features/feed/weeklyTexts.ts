import { DAY_MS, HOUR_MS, MINUTE_MS, now } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { type Translate, trUnchecked } from '@/i18n/translate';

/** The role as it is stored, where the catalog has no text for it. */
export const weeklyQuestionRoleLabel = (role: string | undefined, t: Translate): string =>
  role ? trUnchecked(t, `role.${role}`, role) : '';

/** The age of an answer: à l’instant, il y a 5 min, il y a 3 h, il y a 2 j, and after a week its date. */
export function formatRelativeTime(date: Date, t: Translate, time = now()): string {
  const elapsed = time.getTime() - date.getTime();
  if (elapsed < MINUTE_MS) return t('time.relative.justNow');
  if (elapsed < HOUR_MS) return t('time.relative.minutes', { n: Math.floor(elapsed / MINUTE_MS) });
  if (elapsed < DAY_MS) return t('time.relative.hours', { n: Math.floor(elapsed / HOUR_MS) });
  if (elapsed < 7 * DAY_MS) return t('time.relative.days', { n: Math.floor(elapsed / DAY_MS) });
  return formatDate(date, 'day');
}
