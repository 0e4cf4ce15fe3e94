/** The days of the event forms. `parseFrenchDate` of core/parse reads them back. */
import { addDays, now } from '@/core/time';
import { formatDate } from '@/i18n/format';

export interface TrainingSchedule {
  date: string;
  time: string;
}

/** 05/03/2025 */
export const formatFrenchDate = (date: Date): string => formatDate(date, 'numeric');

/** Tomorrow evening. */
export const defaultTrainingSchedule = (time = now()): TrainingSchedule => ({
  date: formatFrenchDate(addDays(time, 1)),
  time: '18:00',
});
