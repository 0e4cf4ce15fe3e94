/** A document of `club_scout_reports/{clubId}/reports`: what somebody of a club saw of a player. */
import type { ClubApplicationStage } from './applicationPipeline';
import {
  anyOf,
  listOf,
  numericOnly,
  optionalText,
  optionalTextList,
  type Stored,
  textList,
  textOnly,
  toDate,
  toNumber,
  toText,
} from './read';

export type ScoutRecommendation = 'sign' | 'trial' | 'monitor' | 'pass' | 'need_more_data';

export interface ScoutAttributeRating {
  id: string;
  rating: number;
  note?: string;
}

export interface ScoutReport {
  id: string;
  player_uid: string;
  author_uid: string;
  club_id?: string;
  match_event_id?: string;
  application_id?: string;
  /**
   * Has no default, so undefined means that the report names no stage.
   */
  pipeline_stage?: ClubApplicationStage;
  title: string;
  observed_at: Date;
  created_at: Date;
  updated_at: Date;
  attributes: ScoutAttributeRating[];
  /**
   * Text that isn't numeric reads as 0 here, so 0 can mean either a real rating or none.
   */
  overall_rating: number;
  recommendation: ScoutRecommendation;
  summary: string;
  strengths: string[];
  weaknesses: string[];
  media_urls?: string[];
  visibility: string;
  opportunity_score_snapshot?: number;
  tags?: string[];
}

/** A rating that was emptied counts as 0; an attribute that never had one is left out. */
function mapAttribute(attribute: Stored): ScoutAttributeRating[] {
  const id = optionalText(attribute.id);
  // The fallback tells null from missing: null gives 0, while a missing rating gives NaN and fails
  // the finite check below. "7.5" is parsed to 7.5, and "good" is dropped like a missing one.
  const rating = toNumber(attribute.rating, attribute.rating === null ? 0 : Number.NaN);
  return id && Number.isFinite(rating) ? [{ id, rating, note: textOnly(attribute.note) }] : [];
}

/**
 * Each attribute comes back as a list of one or none, which flat() joins into a single list in
 * stored order. Title and visibility take their defaults only when missing, so an empty text stays
 * empty. Unlike the overall rating, the opportunity score isn't parsed from text.
 */
export const scoutReportFromFirestore = (id: string, data: Stored): ScoutReport => ({
  id,
  player_uid: toText(data.player_uid),
  author_uid: toText(data.author_uid),
  club_id: optionalText(data.club_id),
  match_event_id: optionalText(data.match_event_id),
  application_id: optionalText(data.application_id),
  pipeline_stage: anyOf<ClubApplicationStage>(data.pipeline_stage),
  title: toText(data.title, 'Rapport de scouting'),
  observed_at: toDate(data.observed_at),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
  attributes: listOf(data.attributes, mapAttribute).flat(),
  overall_rating: toNumber(data.overall_rating) || 0,
  recommendation: anyOf<ScoutRecommendation>(data.recommendation) ?? 'need_more_data',
  summary: toText(data.summary),
  strengths: textList(data.strengths),
  weaknesses: textList(data.weaknesses),
  media_urls: optionalTextList(data.media_urls),
  visibility: textOnly(data.visibility) ?? 'club',
  opportunity_score_snapshot: numericOnly(data.opportunity_score_snapshot),
  tags: optionalTextList(data.tags),
});
