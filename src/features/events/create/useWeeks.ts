/*
 * Keeps the switch and the typed number of weeks, and derives the error and the dates from them.
 */
import { useState } from 'react';
import { parseCount } from '@/core/parse';
import { useFieldErrors } from '@/design/field/useFieldErrors';
import { MAX_WEEKS, weeklyDates } from '@/services/events/weeklyDates';

const USUAL_WEEKS = '4';

/** Whether a new event comes back each week, for how many weeks, and on which dates. */
export function useWeeks(first: Date | undefined) {
  const [isOn, setOn] = useState(false);
  const [text, setText] = useState(USUAL_WEEKS);
  // Unreadable text counts as 0, which is below 2 and so gives the error and no dates. While the
  // switch is off, no number is an error.
  const count = parseCount(text) ?? 0;
  const isPossible = count >= 2 && count <= MAX_WEEKS;
  const errors = useFieldErrors({ weeks: isOn && !isPossible ? `Indiquez de 2 à ${MAX_WEEKS} semaines.` : undefined });
  return {
    isOn,
    setOn,
    text,
    setText,
    count,
    dates: isOn && isPossible && first ? weeklyDates(first, count) : [],
    errors: errors.at('weeks'),
    check: errors.check,
  };
}

export type Weeks = ReturnType<typeof useWeeks>;
