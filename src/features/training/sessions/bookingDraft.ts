/*
 * Holds the choices of a booking form and checks its date, which must be readable and not yet
 * past.
 */
import { parseFrenchDate } from '@/core/parse';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { isSessionPast, PAST_SESSION } from '@/services/coaching/sessionStatus';

export const SESSION_MINUTES = [30, 60, 90] as const;

export interface BookingDraft {
  date: string;
  minutes: number;
}

export const EMPTY_BOOKING: BookingDraft = { date: '', minutes: 60 };

export function bookingProblems({ date }: BookingDraft): FieldProblems<'date'> {
  const starts_at = parseFrenchDate(date);
  if (!starts_at) return { date: 'Indique une date jj/mm/aaaa.' };
  // The key stays even for a good date, with `undefined` as its value, so callers must test the
  // value.
  return { date: isSessionPast({ starts_at }) ? PAST_SESSION : undefined };
}
