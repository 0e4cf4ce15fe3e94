import { parseFrenchDate } from '@/core/parse';
import type { FieldProblems } from '@/design/field/useFieldErrors';

export const SESSION_MINUTES = [30, 60, 90] as const;

export interface BookingDraft {
  date: string;
  minutes: number;
}

export const EMPTY_BOOKING: BookingDraft = { date: '', minutes: 60 };

export const bookingProblems = ({ date }: BookingDraft): FieldProblems<'date'> => ({
  date: parseFrenchDate(date) ? undefined : 'Indique une date jj/mm/aaaa.',
});
