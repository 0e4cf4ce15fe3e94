/** How dates, numbers and amounts are written for people; the platform knows the words of each language. */
import type { GeoPoint } from '@/core/geo';
import { round } from '@/core/numbers';
import { now } from '@/core/time';

const SHAPES = {
  /** 14/03/2026 */
  numeric: { day: '2-digit', month: '2-digit', year: 'numeric' },
  /** 08:30 */
  time: { hour: '2-digit', minute: '2-digit' },
  /** 14 mars */
  day: { day: 'numeric', month: 'short' },
  /** 14 mars, 08:30 */
  dayTime: { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' },
  /** 14 mars 2026, the month shortened where it is long */
  dayYear: { day: 'numeric', month: 'short', year: 'numeric' },
  /** sam. 14 mars */
  weekday: { weekday: 'short', day: 'numeric', month: 'short' },
  /** sam. 14 mars, 08:30 */
  weekdayTime: { weekday: 'short', day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' },
  /** 14 mars 2026 */
  long: { day: 'numeric', month: 'long', year: 'numeric' },
  /** samedi 14 mars */
  longWeekday: { weekday: 'long', day: 'numeric', month: 'long' },
  /** samedi 14 mars à 08:30 */
  longWeekdayTime: { weekday: 'long', day: 'numeric', month: 'long', hour: '2-digit', minute: '2-digit' },
  /** mars 2026 */
  month: { month: 'long', year: 'numeric' },
  /** sam. */
  weekdayName: { weekday: 'short' },
  /** janv. */
  monthName: { month: 'short' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;
export type DateShape = keyof typeof SHAPES;

const FRENCH = 'fr-FR';

let readersLanguage = FRENCH;

/** The language in which dates are shown from now on. English is British, or 18:05 would be "06:05 PM". */
export function showDatesIn(locale: string): void {
  readersLanguage = locale === 'en' ? 'en-GB' : locale;
}

/** Formatters are slow to make and quick to use, and a list writes the same shape in every row. */
const dates = new Map<string, Intl.DateTimeFormat>();
const numbers = new Map<string, Intl.NumberFormat>();

function kept<Format>(formats: Map<string, Format>, name: string, make: () => Format): Format {
  const format = formats.get(name) ?? make();
  formats.set(name, format);
  return format;
}

/** Forms read these back, so they look the same in every language. */
const isTyped = (shape: DateShape): boolean => shape === 'numeric' || shape === 'time';

/**
 * In the reader's language, unless one is given. An invalid date gives an empty text; the platform's formatter would
 * throw and crash the screen.
 */
export const formatDate = (date: Date, shape: DateShape, locale = isTyped(shape) ? FRENCH : readersLanguage): string =>
  Number.isNaN(date.getTime())
    ? ''
    : kept(dates, `${locale} ${shape}`, () => new Intl.DateTimeFormat(locale, SHAPES[shape])).format(date);

/** In a text that others will read, such as a notice, an export or a shared call-up. Those are French. */
export const formatDateForOthers = (date: Date, shape: DateShape): string => formatDate(date, shape, FRENCH);

/** 14/03/2026 à 18:00, or 14/03/2026 where midnight stands for a day without an hour. */
export const formatDayOrHour = (date: Date): string =>
  [formatDate(date, 'numeric'), ...(date.getHours() + date.getMinutes() > 0 ? [formatDate(date, 'time')] : [])].join(
    ' à ',
  );

/** The first formatter loads the language's tables, which stalls a slow phone: better before a list needs them. */
export function prepareFormats(): void {
  formatDate(now(), 'weekdayTime');
  formatNumber(0);
}

/** The age of something past: Il y a 5 min, Il y a 3 h, Il y a 2 j. */
export function formatTimeAgo(date: Date, time = now()): string {
  const minutes = Math.floor((time.getTime() - date.getTime()) / 60_000);
  if (Number.isNaN(minutes)) return '';
  if (minutes < 60) return `Il y a ${Math.max(1, minutes)} min`;
  const hours = Math.floor(minutes / 60);
  return hours < 24 ? `Il y a ${hours} h` : `Il y a ${Math.floor(hours / 24)} j`;
}

/** 1 250,5: with as many decimals as the number needs, within these limits. The average of nothing is a dash. */
export function formatNumber(value: number, mostDecimals = 2, leastDecimals = 0): string {
  if (!Number.isFinite(value)) return '—';
  const limits = { minimumFractionDigits: leastDecimals, maximumFractionDigits: mostDecimals };
  const format = kept(numbers, `${leastDecimals} ${mostDecimals}`, () => new Intl.NumberFormat(FRENCH, limits));
  return format.format(round(value, mostDecimals));
}

/** 80 €, 20,50 €, 2 500 €, never broken over two lines. */
export function formatEuros(euros: number): string {
  const amount = round(euros, 2);
  return `${formatNumber(amount, 2, Number.isInteger(amount) ? 0 : 2)}\u00A0€`;
}

/** < 100 m, 450 m, 3.0 km */
export function formatDistanceKm(km: number): string {
  if (km < 0.1) return '< 100 m';
  return km < 1 ? `${round(km * 1_000)} m` : `${round(km, 1).toFixed(1)} km`;
}

/** 45.76404°, 4.83566° */
export const formatCoordinates = ({ latitude, longitude }: GeoPoint): string =>
  `${latitude.toFixed(5)}°, ${longitude.toFixed(5)}°`;

/**
 * In French the plural starts at two: 0 match, 1 match, 1,5 match, 2 matchs. Where several words agree, each is marked:
 * "joueur(s) convoqué(s)".
 */
export function plural(count: number, one: string, several?: string): string {
  if (several !== undefined) return count >= 2 ? several : one;
  return (one.includes('(s)') ? one : `${one}(s)`).replaceAll('(s)', count >= 2 ? 's' : '');
}

/** 0 joueur, 1 joueur, 1 234 joueurs */
export const formatCount = (count: number, one: string, several?: string): string =>
  `${formatNumber(count)} ${plural(count, one, several)}`;
