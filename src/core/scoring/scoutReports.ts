/** The vocabulary of a club's structured evaluation of a player, and the rules that lead to its recommendation. */
import { clamp, round } from '../numbers';
import type { ScoutAttributeRating, ScoutRecommendation, ScoutReport } from '../records/scoutReport';
import { now } from '../time';
import type { OpportunityBand } from './opportunityScore';

/**
 * The keys are the attribute ids: both the id type and the default list are derived from this
 * object, so a key added here also appears in each draft that starts from the default attributes,
 * in the order written here.
 */
export const SCOUT_REPORT_ATTRIBUTE_LABELS = {
  technique: 'Technique',
  tactique: 'Tactique',
  physique: 'Physique',
  mental: 'Mental',
  potentiel: 'Potentiel',
  attitude: 'Attitude',
};
export type ScoutAttributeId = keyof typeof SCOUT_REPORT_ATTRIBUTE_LABELS;
export const DEFAULT_SCOUT_ATTRIBUTES = Object.keys(SCOUT_REPORT_ATTRIBUTE_LABELS) as readonly ScoutAttributeId[];

export const SCOUT_REPORT_RECOMMENDATION_LABELS: Record<ScoutRecommendation, string> = {
  sign: 'Signer',
  trial: 'Essai',
  monitor: 'Surveiller',
  pass: 'Passer',
  need_more_data: 'Besoin de données',
};

export const scoutRecommendationLabel = (recommendation: ScoutRecommendation): string =>
  SCOUT_REPORT_RECOMMENDATION_LABELS[recommendation];

/**
 * The ends bound both the clamping and the completeness check, so a clamped rating passes that
 * check. The middle is the starting value of a fresh attribute.
 */
const [LOWEST, MIDDLE, HIGHEST] = [1, 3, 5];

/** Anything but a number counts as the lowest rating. */
export const clampScoutRating = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? clamp(round(value), LOWEST, HIGHEST) : LOWEST;

/** To one decimal; 0 without any attribute. */
export function averageAttributeRating(attributes: readonly Pick<ScoutAttributeRating, 'rating'>[]): number {
  // Each rating is clamped before it is added, so one stray value cannot pull the mean off the
  // scale: 9 and NaN count as 5 and 1, which gives 3.
  const sum = attributes.reduce((total, { rating }) => total + clampScoutRating(rating), 0);
  // Without this case an empty list would divide 0 by 0 and store NaN as the overall rating.
  return attributes.length === 0 ? 0 : round(sum / attributes.length, 1);
}

export const emptyScoutAttributes = (ids: readonly string[] = DEFAULT_SCOUT_ATTRIBUTES): ScoutAttributeRating[] =>
  ids.map(id => ({ id, rating: MIDDLE }));

const RECOMMENDED: Record<OpportunityBand, ScoutRecommendation> = {
  excellent: 'sign',
  strong: 'trial',
  fair: 'monitor',
  low: 'need_more_data',
};

/**
 * The fallback covers a band that reaches this at run time without being in the table.
 */
export const recommendFromOpportunityBand = (band: OpportunityBand): ScoutRecommendation =>
  RECOMMENDED[band] ?? 'need_more_data';

/**
 * The bounds are inclusive and tested from the top down. Six untouched attributes average 3 and
 * give 'monitor', and an empty list averages 0 and gives 'pass'. 'need_more_data' comes from a
 * band, not from here.
 */
function recommendFromRating(overall: number): ScoutRecommendation {
  if (overall >= 4.2) return 'sign';
  if (overall >= 3.5) return 'trial';
  return overall >= 2.8 ? 'monitor' : 'pass';
}

export interface ScoutReportDraftInput {
  title: string;
  playerUid?: string;
  authorUid?: string;
  clubId?: string;
  attributes?: ScoutAttributeRating[];
  recommendation?: ScoutRecommendation;
  opportunityBand?: OpportunityBand;
  summary?: string;
  strengths?: string[];
  weaknesses?: string[];
  mediaUrls?: string[];
  opportunityScore?: number;
}

/** A new report, without the id that the database gives it. */
export function buildScoutReportDraft(input: ScoutReportDraftInput): Omit<ScoutReport, 'id'> {
  // The default applies only when attributes are absent. An empty array is kept as it is and rates
  // 0.
  const { attributes = emptyScoutAttributes(), opportunityBand } = input;
  const overall_rating = averageAttributeRating(attributes);
  // A known band outranks the ratings, and an explicit recommendation in the input outranks both.
  const suggested = opportunityBand
    ? recommendFromOpportunityBand(opportunityBand)
    : recommendFromRating(overall_rating);
  // One reading of the clock serves all three dates, so a new report has equal observation,
  // creation and update times.
  const time = now();
  return {
    player_uid: input.playerUid ?? '',
    author_uid: input.authorUid ?? '',
    club_id: input.clubId,
    title: input.title.trim() || 'Rapport de scouting',
    observed_at: time,
    created_at: time,
    updated_at: time,
    attributes,
    overall_rating,
    recommendation: input.recommendation ?? suggested,
    summary: input.summary?.trim() ?? '',
    strengths: input.strengths ?? [],
    weaknesses: input.weaknesses ?? [],
    media_urls: input.mediaUrls,
    visibility: 'club',
    opportunity_score_snapshot: input.opportunityScore,
  };
}

/**
 * Counted in characters after trimming, so padding with spaces doesn't help.
 */
const MIN_SUMMARY = 20;
const MIN_ATTRIBUTES = 4;

type Checked = Partial<Pick<ScoutReport, 'summary' | 'attributes' | 'recommendation'>>;

/** Whether the report says enough to be saved. */
export const isScoutReportComplete = ({ summary = '', attributes = [], recommendation }: Checked): boolean =>
  summary.trim().length >= MIN_SUMMARY &&
  attributes.length >= MIN_ATTRIBUTES &&
  attributes.every(({ rating }) => rating >= LOWEST && rating <= HIGHEST) &&
  Boolean(recommendation);
