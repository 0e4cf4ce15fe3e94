/** Parsers for what people type into fields. Invalid or ambiguous text returns undefined. */

/** Midnight of a local day that exists: 31 February doesn't. */
export function calendarDay(year: number, month: number, day: number): Date | undefined {
  const date = new Date(year, month - 1, day);
  const isReal = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day;
  return isReal ? date : undefined;
}

/** 5/3/2026 or 05-03-2026: day, month, year. */
export function parseFrenchDate(text: string): Date | undefined {
  const [, day, month, year] = /^(\d{1,2})[/-](\d{1,2})[/-](\d{4})$/.exec(text.trim()) ?? [];
  return calendarDay(Number(year), Number(month), Number(day));
}

/** 2026-03-05, as day keys and birth dates are stored. */
export function parseIsoDate(text: string): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text.trim()) ?? [];
  return calendarDay(Number(year), Number(month), Number(day));
}

/** The error message for a text that `parseDay` refuses. */
export const INVALID_DATE = 'Date invalide. Utilisez le format JJ/MM/AAAA.';

/** The forms ask for 5/3/2026, and also read 2026-03-05, which people copy from elsewhere. */
export const parseDay = (text: string): Date | undefined => parseFrenchDate(text) ?? parseIsoDate(text);

export interface TimeOfDay {
  hours: number;
  minutes: number;
}

/** The error message for a text that `parseTime` refuses. */
export const INVALID_TIME = 'Heure invalide. Indiquez une heure entre 00:00 et 23:59.';

/** 14:30, 14h30, 14 h 30, 14h or 14; 9:5 is five past nine. */
export function parseTime(text: string): TimeOfDay | undefined {
  const found = /^(\d{1,2})(?:\s*[:h]\s*(\d{1,2})?)?$/i.exec(text.trim());
  if (!found) return undefined;
  const hours = Number(found[1]);
  const minutes = Number(found[2] ?? 0);
  return hours < 24 && minutes < 60 ? { hours, minutes } : undefined;
}

/** A whole number from 0 to 99 999, in digits only. */
export const parseCount = (text: string): number | undefined =>
  /^\d{1,5}$/.test(text.trim()) ? Number(text) : undefined;

/**
 * 12,50 or 12.5 or 1 250 €. Three digits after the point are refused: 1.250 could mean 1.25 or
 * 1250. So are ten millions and more: a key that was held down, or a phone number.
 */
export function parseAmount(text: string): number | undefined {
  const plain = text.trim().replace(/\s*€$/, '');
  if (!/^(\d+|\d{1,3}(\s\d{3})+)([.,]\d{0,2})?$/.test(plain)) return undefined;
  const amount = Number(plain.replace(/\s/g, '').replace(',', '.'));
  return amount < 10_000_000 ? amount : undefined;
}

/** The error message for a text that `isPhoneNumber` refuses. */
export const INVALID_PHONE = 'Numéro invalide. Exemple : 06 12 34 56 78';

/** 06 12 34 56 78, 06.12.34.56.78 or +33 (0)6 12 34 56 78. One that begins with a single 0 has ten digits. */
export function isPhoneNumber(text: string): boolean {
  const digits = text.replace(/\D/g, '');
  if (!/^\+?[\d\s().-]+$/.test(text.trim())) return false;
  return /^0[1-9]/.test(digits) ? digits.length === 10 : digits.length >= 6 && digits.length <= 15;
}
