import { formatDate } from '@/i18n/format';

/** sam. 14 mars · 15:00 */
export const eventWhenLabel = (date: Date): string => `${formatDate(date, 'weekday')} · ${formatDate(date, 'time')}`;
