/** The recruiter's filters over players. A field that isn't set, an empty text or list, and false don't filter. */
import { getProfileCompletion } from '../accounts/profileCompletion';
import { distanceBetween, type GeoPoint, knownPosition } from '../geo';
import type { PlayerAvailability, StrongFoot } from '../records/userProfile';
import { countFilled, normalize } from './comparedText';
import { computeOpportunityScore } from './opportunityScore';
import { playerLevelMatchesFilter, resolvePlayerLevel } from './playerLevel';
import type { ScoredPlayer } from './scoredPlayer';
import type { ScoreByUid } from './talentRadar';
import { hasJoueurVerifieBadge } from './verifiedPlayer';

/**
 * A player must pass all the filters that are set. For the numeric bounds, 0 counts as set: a
 * `min_age` of 0 still leaves out players whose age is unknown.
 */
export interface AdvancedPlayerFilters {
  position?: string;
  category?: string;
  level?: string;
  city?: string;
  /** An id of `RECRUITER_PLAYER_LEVEL_FILTERS`. */
  player_level?: string;
  /**
   * Alternatives: a player passes with one of them, but one who has stated no availability fails
   * as soon as the list has an entry.
   */
  availability?: PlayerAvailability[];
  verified_only?: boolean;
  /** In percent. */
  min_profile_completion?: number;
  has_highlights?: boolean;
  strong_foot?: StrongFoot;
  min_age?: number;
  max_age?: number;
  min_pulse?: number;
  /**
   * Not a filter itself: it supplies the scores for `min_pulse` and for the opportunity score. If
   * `min_pulse` is set, a player missing from it is left out.
   */
  pulseByUid?: ScoreByUid;
  /** Only filters together with `origin`. */
  max_distance_km?: number;
  origin?: GeoPoint;
  /** Only filters together with `viewer`. */
  min_opportunity_score?: number;
  viewer?: ScoredPlayer;
}

/**
 * Finds the sought text anywhere inside the field, with both sides normalized alike, so "U1" also
 * finds "U15". An empty field fails once something is sought.
 */
const holds = (text: string | undefined, sought: string | undefined) =>
  !sought || (Boolean(text) && normalize(text).includes(normalize(sought)));

/** An unknown value reaches no bound. */
const reaches = (value: number | undefined, least: number | undefined) =>
  least === undefined || (value !== undefined && value >= least);
/**
 * The bound is inclusive: 25 passes a maximum of 25. The `typeof` test turns away unknown values,
 * null above all, which JavaScript would compare as 0 and so let through.
 */
const staysWithin = (value: number | null | undefined, most: number | undefined) =>
  most === undefined || (typeof value === 'number' && value <= most);

/** The cheap tests come first: the score is computed only for a player who passes all others. */
export function playerMatchesAdvancedFilters(user: ScoredPlayer, filters: AdvancedPlayerFilters): boolean {
  const { profile, uid, city, role } = user;
  // The empty default lets the lookups by uid give undefined when no scores were passed, instead
  // of throwing.
  const { availability, origin, viewer, min_opportunity_score, pulseByUid = {} } = filters;
  // The chain stops at the first test that fails. With bounds of 16 and 18, a player of 17 passes
  // both age tests, and one without an age fails at the first. Likewise, an unknown distance fails
  // once both an origin and a maximum are set.
  return (
    role === 'player' &&
    holds(profile.position, filters.position) &&
    holds(profile.category, filters.category) &&
    holds(profile.level, filters.level) &&
    holds(city, filters.city) &&
    (!filters.player_level || playerLevelMatchesFilter(resolvePlayerLevel(user), filters.player_level)) &&
    (!availability?.length || (profile.availability !== undefined && availability.includes(profile.availability))) &&
    (!filters.verified_only || hasJoueurVerifieBadge(user)) &&
    (filters.min_profile_completion === undefined ||
      getProfileCompletion(user).percent >= filters.min_profile_completion) &&
    (!filters.has_highlights || countFilled(profile.highlight_video_urls) > 0) &&
    (!filters.strong_foot || profile.strong_foot === filters.strong_foot) &&
    reaches(profile.age, filters.min_age) &&
    staysWithin(profile.age, filters.max_age) &&
    reaches(pulseByUid[uid], filters.min_pulse) &&
    (!origin || staysWithin(distanceBetween(knownPosition(user.location), origin), filters.max_distance_km)) &&
    (!viewer ||
      min_opportunity_score === undefined ||
      computeOpportunityScore({ player: user, viewer, pulseScore: pulseByUid[uid] }).score >= min_opportunity_score)
  );
}

/**
 * Keeps the order of `users` and returns a new array, leaving the given one unchanged.
 */
export const filterPlayersAdvanced = (users: readonly ScoredPlayer[], filters: AdvancedPlayerFilters): ScoredPlayer[] =>
  users.filter(user => playerMatchesAdvancedFilters(user, filters));

/** The age range counts once. */
export function countActiveAdvancedFilters(filters: AdvancedPlayerFilters): number {
  // Numeric bounds are compared with undefined because a 0 would otherwise not count. A position,
  // ages from 16 to 18 and a `min_pulse` of 0 make 3. The level "all" stands for no choice and
  // adds nothing.
  const active = [
    filters.position,
    filters.category,
    filters.level,
    filters.city,
    filters.player_level && filters.player_level !== 'all',
    filters.availability?.length,
    filters.verified_only,
    filters.min_profile_completion !== undefined,
    filters.min_pulse !== undefined,
    filters.max_distance_km !== undefined,
    filters.min_opportunity_score !== undefined,
    filters.has_highlights,
    filters.strong_foot,
    filters.min_age !== undefined || filters.max_age !== undefined,
  ];
  // Drops empty texts, false, undefined and a list length of 0. Two chosen availabilities are one
  // truthy length, so they count once.
  return active.filter(Boolean).length;
}
