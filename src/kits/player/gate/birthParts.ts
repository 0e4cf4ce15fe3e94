import { toBirthDateIso } from '../identity/joueurBirthAge';

export interface BirthParts {
  day: string;
  month: string;
  year: string;
}

/** "2010-05-03", or undefined unless the three texts are a date of the calendar. */
export function birthPartsToIso(day: string, month: string, year: string): string | undefined {
  const numbers = [year, month, day].map(text => Number.parseInt(text, 10));
  const [fullYear = Number.NaN, ofYear = Number.NaN, ofMonth = Number.NaN] = numbers;
  return numbers.some(Number.isNaN) ? undefined : toBirthDateIso(fullYear, ofYear, ofMonth);
}
