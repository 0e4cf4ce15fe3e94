/**
 * How coaches rate players: five marks from 1 to 10, with one decimal.
 *
 * A form may also take a lone overall mark out of 5, which counts double. Nothing in a small mark tells which scale it is
 * on, so the maps that are on the 10-point scale are remembered: none of the functions below doubles them again. A copy
 * of such a map isn't remembered; pass it through `tenPointRatings`.
 */
import { clamp, round } from '../numbers';
import { mapOf, numericOnly } from './read';

export const COACH_RATING_MAX = 10;
const COACH_RATING_MIN = 1;
/** A lone mark up to here is out of 5. */
const FIVE_POINT_MAX = 5;

export const COACH_RATING_FIELDS = [
  { key: 'overall', label: 'Note générale' },
  { key: 'technical', label: 'Technique' },
  { key: 'tactical', label: 'Tactique' },
  { key: 'physical', label: 'Physique' },
  { key: 'mental', label: 'Mental' },
] as const;

export type CoachRatingKey = (typeof COACH_RATING_FIELDS)[number]['key'];
export type CoachRatings = Partial<Record<CoachRatingKey, number>>;

/** As forms and documents give them: a mark may be null. */
export type GivenRatings = Partial<Record<CoachRatingKey, number | null>>;

const onTenPointScale = new WeakSet<GivenRatings>();

const isMark = (value: number | null | undefined): value is number => typeof value === 'number' && !Number.isNaN(value);

export const clampCoachRating = (value: number): number => clamp(round(value, 1), COACH_RATING_MIN, COACH_RATING_MAX);

/** Marks that were given on the 10-point scale, however small and however few. */
export function tenPointRatings(given: GivenRatings): CoachRatings {
  const ratings: CoachRatings = {};
  for (const { key } of COACH_RATING_FIELDS) {
    const mark = given[key];
    if (isMark(mark)) ratings[key] = clampCoachRating(mark);
  }
  onTenPointScale.add(ratings);
  return ratings;
}

/** The map decides whether the overall mark stands alone. */
export function normalizeCoachOverallRating(
  overall: number | null | undefined,
  given: GivenRatings,
): number | undefined {
  if (!isMark(overall)) return undefined;
  const isAlone = !COACH_RATING_FIELDS.some(({ key }) => key !== 'overall' && isMark(given[key]));
  const isOutOfFive = isAlone && overall <= FIVE_POINT_MAX && !onTenPointScale.has(given);
  return clampCoachRating(isOutOfFive ? overall * 2 : overall);
}

export const normalizeCoachRatings = (given: GivenRatings = {}): CoachRatings =>
  tenPointRatings({ ...given, overall: normalizeCoachOverallRating(given.overall, given) });

export const hasAnyCoachRating = (given?: GivenRatings): boolean =>
  COACH_RATING_FIELDS.some(({ key }) => isMark(given?.[key]));

export const formatCoachRating = (value: number): string => `${round(value, 1)}/${COACH_RATING_MAX}`;

export function formatCoachRatingsSummary(given?: GivenRatings): string | null {
  const ratings = normalizeCoachRatings(given);
  const parts = COACH_RATING_FIELDS.flatMap(({ key, label }) => {
    const mark = ratings[key];
    return mark === undefined ? [] : [`${label.toLowerCase()} ${formatCoachRating(mark)}`];
  });
  return parts.join(', ') || null;
}

export function averageCoachRatings(
  records: readonly { ratings?: GivenRatings }[],
  key: CoachRatingKey = 'overall',
): number | null {
  const marks = records.map(({ ratings }) => normalizeCoachRatings(ratings)[key]).filter(isMark);
  return marks.length > 0 ? marks.reduce((sum, mark) => sum + mark, 0) / marks.length : null;
}

/** A stored map names its scale since that can't be told from the marks; older records don't. */
export function storedCoachRatings(ratings: unknown, scale: unknown): CoachRatings {
  const given: GivenRatings = mapOf(ratings, numericOnly);
  return scale === COACH_RATING_MAX ? tenPointRatings(given) : normalizeCoachRatings(given);
}
