/** How a daily limit is chosen and written. */
import { parseIsoDate } from '@/core/parse';
import type { ParentalSettings } from '@/core/records/user';
import { dayKey, now } from '@/core/time';
import { formatDate } from '@/i18n/format';

/** Monday first. */
export const WEEK_DAYS = ['Lun', 'Mar', 'Mer', 'Jeu', 'Ven', 'Sam', 'Dim'] as const;

export const LIMIT_PRESETS = [30, 60, 90, 120, 180] as const;

/** 45 min, 1h, 1h 30min */
export function formatLimit(minutes: number): string {
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  if (hours === 0) return `${rest} min`;
  return rest === 0 ? `${hours}h` : `${hours}h ${rest}min`;
}

/** 30m, 1h, 1.5h */
export const formatPreset = (minutes: number): string => (minutes < 60 ? `${minutes}m` : `${minutes / 60}h`);

/** "lundi 15 juin", as long as the minor's own choice hasn't begun. */
export function formatBeginning({ earlier_limits }: ParentalSettings, time = now()): string | undefined {
  const day = parseIsoDate(earlier_limits?.until ?? '');
  return day && dayKey(time) < dayKey(day) ? formatDate(day, 'longWeekday') : undefined;
}
