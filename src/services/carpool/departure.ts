/** The departure of a ride, as its form shows it and reads it back. */
import { parseFrenchDate, parseTime } from '@/core/parse';
import { atTime } from '@/core/time';
import { formatDate } from '@/i18n/format';

/**
 * 05/03/2026 and 8:30, or noon without a time. A day or a time that doesn't exist gives undefined.
 */
export function parseFrenchDeparture(dateText: string, timeText: string): Date | undefined {
  const day = dateText.includes('-') ? undefined : parseFrenchDate(dateText);
  const [hours, minutes] = timeText.split(':').map(part => part.trim());
  const time = parseTime(`${hours || 12}:${minutes || 0}`);
  return day && time && atTime(day, time.hours, time.minutes);
}

export const formatFrenchDepartureDate = (date: Date): string => formatDate(date, 'numeric');
export const formatFrenchDepartureTime = (date: Date): string => formatDate(date, 'time');
