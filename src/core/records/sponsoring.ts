/**
 * What sponsors offer and what clubs raise money for: `sponsor_offers`, `club_funding_goals`, `sponsor_contributions`,
 * `sponsor_profile_views`.
 */
import {
  anyOf,
  numericOnly,
  optionalNumber,
  optionalText,
  type Stored,
  textList,
  textOnly,
  timestampOnly,
  toDate,
  toNumber,
  toText,
  trueUnlessFalse,
} from './read';

export type SponsorOfferType = 'equipment' | 'visibility' | 'money';

export interface SponsorOffer {
  id: string;
  sponsor_uid?: string;
  company_name: string;
  logo_url: string;
  offer_type: SponsorOfferType;
  description: string;
  /**
   * Free text, not an amount to calculate with; a stored number 500 becomes "500".
   */
  value: string;
  city: string;
  target_categories: string[];
  /**
   * An offer without this field counts as active; only a stored false switches it off.
   */
  active: boolean;
  created_at: Date;
  sponsor_target?: string;
  /**
   * Null unless a number is stored, so "30" as text gives null too. The same holds for
   * amount_cents.
   */
  duration_days: number | null;
  amount_cents: number | null;
  desired_visibility?: string;
  /** The backend keeps the three counters. */
  views_count?: number;
  clicks_count?: number;
  leads_count?: number;
}

export interface FundingGoal {
  id: string;
  club_id: string;
  title: string;
  target_amount_eur: number;
  /**
   * In euros, unlike an offer's amount_cents. Missing reads as 0, and numeric text is parsed.
   */
  raised_amount_eur: number;
  description: string;
  /** Its club has closed it: nobody gives to it any more. */
  closed_at?: Date;
}

export interface SponsorContribution {
  id: string;
  goal_id: string;
  /** As it was at the time. */
  goal_title: string;
  amount_eur: number;
  at: Date;
}

/**
 * The counters stay undefined until they are stored, which keeps "not counted yet" apart from 0.
 */
export const sponsorOfferFromFirestore = (id: string, data: Stored): SponsorOffer => ({
  id,
  sponsor_uid: optionalText(data.sponsor_uid),
  company_name: toText(data.company_name),
  logo_url: toText(data.logo_url),
  offer_type: anyOf<SponsorOfferType>(data.offer_type) ?? 'equipment',
  description: toText(data.description),
  value: toText(data.value),
  city: toText(data.city),
  target_categories: textList(data.target_categories),
  active: trueUnlessFalse(data.active),
  created_at: toDate(data.created_at),
  sponsor_target: textOnly(data.sponsor_target),
  duration_days: numericOnly(data.duration_days) ?? null,
  amount_cents: numericOnly(data.amount_cents) ?? null,
  desired_visibility: optionalText(data.desired_visibility),
  views_count: optionalNumber(data.views_count),
  clicks_count: optionalNumber(data.clicks_count),
  leads_count: optionalNumber(data.leads_count),
});

/**
 * Only a server timestamp closes a goal: a date kept as text or milliseconds leaves closed_at
 * undefined.
 */
export const fundingGoalFromFirestore = (id: string, data: Stored): FundingGoal => ({
  id,
  club_id: toText(data.club_id),
  title: toText(data.title),
  target_amount_eur: toNumber(data.target_amount_eur),
  raised_amount_eur: toNumber(data.raised_amount_eur),
  description: toText(data.description),
  closed_at: timestampOnly(data.closed_at),
});

/**
 * The time comes from the field created_at. Without a server timestamp there, the contribution is
 * dated with the current time.
 */
export const contributionFromFirestore = (id: string, data: Stored): SponsorContribution => ({
  id,
  goal_id: toText(data.goal_id),
  goal_title: toText(data.goal_title),
  amount_eur: toNumber(data.amount_eur),
  at: toDate(timestampOnly(data.created_at)),
});

/** Who opened a sponsor's page, as a key that is the same for all of one viewer's visits. */
export function profileViewerFromFirestore(id: string, data: Stored): string {
  // The account comes first, then the anonymous id; an empty text counts as missing. The prefixes
  // keep the kinds apart, so "uid:a1" and "anon:a1" are two viewers. With neither id, the
  // document's own id is the key, so each such visit counts as a separate viewer.
  const uid = textOnly(data.viewer_uid);
  const anonymousId = textOnly(data.viewer_anonymous_id);
  if (uid) return `uid:${uid}`;
  return anonymousId ? `anon:${anonymousId}` : `doc:${id}`;
}
