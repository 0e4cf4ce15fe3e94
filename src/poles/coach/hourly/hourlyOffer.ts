/** What a coach offers by the hour, made of the coach's own profile. */

import { parseAmount } from '@/core/parse';
import type { CoachHourlyProfile } from '@/core/records/coachingSession';
import type { User } from '@/core/records/user';
import { addDays, atTime, now } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { DEFAULT_COACHING_COMMISSION } from '@/services/coaching/coachingPrice';

/**
 * Text, as it fills the field of a coach without an offer. It has to lie within the bounds, or
 * saving it untouched would be refused.
 */
export const USUAL_RATE = '30';
/**
 * The length that useProposal starts with, 60, must be among these, or no chip would be chosen at
 * first.
 */
export const PROPOSAL_MINUTES = [30, 60, 90] as const;

const { hourly_rate_min_eur: LOWEST, hourly_rate_max_eur: HIGHEST } = DEFAULT_COACHING_COMMISSION;

/** Undefined for a text that is no rate, or one outside the bounds. */
export function parseRate(text: string): number | undefined {
  const rate = parseAmount(text);
  // Both bounds count as valid. With 20 and 60, "25,5" gives 25.5 and "60,5" gives undefined.
  return rate !== undefined && rate >= LOWEST && rate <= HIGHEST ? rate : undefined;
}

/**
 * Asks parseRate itself, so a text without a problem is one that can be saved.
 */
export const rateProblems = (text: string): FieldProblems<'rate'> => ({
  rate: parseRate(text) === undefined ? `Indiquez un tarif entre ${LOWEST} et ${HIGHEST} €/h.` : undefined,
});

export function offerOf(coach: User, hourly_rate_eur: number, available: boolean): CoachHourlyProfile {
  const { bio, specialties = [], category, club_id } = coach.profile;
  // A blank city becomes "France", as || also catches the empty text left by trim.
  return {
    coach_uid: coach.uid,
    display_name: coach.display_name,
    photo_url: coach.avatar_url,
    bio,
    specialties,
    age_categories: category ? [category] : [],
    positions_coached: [],
    city: coach.city?.trim() || 'France',
    hourly_rate_eur,
    club_id,
    sessions_completed: 0,
    available,
  };
}

/** Tomorrow at 18:00. */
export const proposedStart = (): Date => atTime(addDays(now(), 1), 18);
