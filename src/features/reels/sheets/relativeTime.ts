import { DAY_MS, HOUR_MS, MINUTE_MS, now } from '@/core/time';
import type { Translate } from '@/i18n/translate';

/** How long ago a comment was written, in its largest whole unit. */
export function relativeTime(at: string, t: Translate): string {
  const elapsed = Math.max(0, now().getTime() - Date.parse(at)) || 0;
  if (elapsed < MINUTE_MS) return t('reels.comments.now');
  if (elapsed < HOUR_MS) return `${Math.floor(elapsed / MINUTE_MS)} min`;
  if (elapsed < DAY_MS) return `${Math.floor(elapsed / HOUR_MS)} h`;
  return `${Math.floor(elapsed / DAY_MS)} j`;
}
