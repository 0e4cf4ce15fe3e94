/**
 * How well a player fits what a recruiter looks for: a post, or without one the recruiter's own profile. Screens call it
 * for every player of a list, so it reads nothing but its arguments.
 */
import { formatCount } from '@/i18n/format';
import { getProfileCompletion } from '../accounts/profileCompletion';
import { distanceBetween, type GeoPoint, knownPosition } from '../geo';
import { clamp, round } from '../numbers';
import type { RecruitmentPost } from '../records/recruitment';
import type { PlayerAvailability } from '../records/userProfile';
import { areRelated, countFilled, normalize } from './comparedText';
import { resolvePlayerLevel } from './playerLevel';
import type { ScoredPlayer } from './scoredPlayer';
import { hasJoueurVerifieBadge } from './verifiedPlayer';

export type OpportunityBand = 'excellent' | 'strong' | 'fair' | 'low';

/** In the order of the reasons. They add up to 1. */
const WEIGHTS = {
  position: 0.26,
  level: 0.16,
  geo: 0.14,
  availability: 0.12,
  trust: 0.12,
  activity: 0.1,
  pulse: 0.1,
};
type FitKey = keyof typeof WEIGHTS;
/**
 * The keys come in the order they are written above. That order decides which reasons survive the
 * cut, so moving a weight changes what recruiters read, not the score.
 */
const FIT_KEYS = Object.keys(WEIGHTS) as FitKey[];

export interface OpportunityScore {
  /** From 8 to 99. */
  score: number;
  band: OpportunityBand;
  label: string;
  reasons: string[];
  /** Each from 0 to 100. */
  breakdown: Record<FitKey, number>;
  /** The share of the inputs that were known, from 0 to 1. */
  confidence: number;
}

export interface OpportunityInput {
  player: ScoredPlayer;
  post?: Pick<RecruitmentPost, 'location'> & Partial<Pick<RecruitmentPost, 'position' | 'level' | 'city'>>;
  /** From 0 to 100. */
  pulseScore?: number;
  /** The recruiter. */
  viewer?: ScoredPlayer;
}

/**
 * One criterion's score from 0 to 100, before weighting. Without a reason it still counts in the
 * sum but says nothing to the recruiter.
 */
interface Fit {
  score: number;
  reason?: string;
}

/**
 * The weighted sum is held between these two limits, so no match reads as impossible or as
 * certain.
 */
const LOWEST = 8;
const HIGHEST = 99;
const MAX_REASONS = 4;
const ACADEMY_BONUS = 4;

const BAND_LABELS: Record<OpportunityBand, string> = {
  excellent: 'Compatibilité excellente',
  strong: 'Forte compatibilité',
  fair: 'Compatibilité moyenne',
  low: 'Faible compatibilité',
};

/**
 * Lower bounds are inclusive. It takes the final score, bonus included, so an academy player at 62
 * gains 4 and moves from fair to strong.
 */
function bandFor(score: number): OpportunityBand {
  if (score >= 80) return 'excellent';
  if (score >= 65) return 'strong';
  return score >= 45 ? 'fair' : 'low';
}

const labelFor = (band: OpportunityBand): string => BAND_LABELS[band];

/**
 * An unknown position scores 35, more than the 18 of a known mismatch: missing information costs
 * less than a wrong position. The exact match has to be tested first, because equal texts are also
 * related ones.
 */
function positionFit(own?: string, wanted?: string): Fit {
  if (!own || !wanted) return { score: 35 };
  if (normalize(own) === normalize(wanted)) return { score: 100, reason: `Poste ${own}` };
  return areRelated(own, wanted) ? { score: 72, reason: `Poste proche (${own})` } : { score: 18 };
}

/**
 * Same steps as for the position, with milder values: 40 when unknown, 70 when one text contains
 * the other, 28 for a mismatch.
 */
function levelFit(own?: string, wanted?: string): Fit {
  if (!own || !wanted) return { score: 40 };
  if (normalize(own) === normalize(wanted)) return { score: 100, reason: `Niveau ${own}` };
  return areRelated(own, wanted) ? { score: 70, reason: 'Niveau proche' } : { score: 28 };
}

interface Place {
  city?: string;
  location?: GeoPoint;
}

/** The cities only count while one of the two positions is unknown. */
function geoFit(own: Place, wanted: Place): Fit {
  // Null stands for an unknown distance, and only then are the cities compared. A distance of 0 is
  // a real one and scores 100, which is why the check is for null and not for a falsy value.
  const km = distanceBetween(knownPosition(own.location), knownPosition(wanted.location));
  if (km === null)
    return areRelated(own.city, wanted.city) ? { score: 88, reason: `Ville ${own.city}` } : { score: 42 };
  // Falls by one point for each 10 km: 120 km gives 28. From 280 km on it stays at 12, and a
  // distance beyond 80 gives no reason.
  if (km > 80) return { score: Math.max(12, 40 - km / 10) };
  // The limits are tested on the exact distance but shown rounded, so 40.3 km scores 52 and still
  // reads 40 km.
  return { score: km <= 15 ? 100 : km <= 40 ? 78 : 52, reason: `${round(km)} km` };
}

const AVAILABILITY_FITS: Partial<Record<PlayerAvailability, Fit>> = {
  available: { score: 100, reason: 'Disponible' },
  negotiating: { score: 58, reason: 'En discussion' },
  unavailable: { score: 18, reason: 'Sous contrat' },
};
/**
 * A missing availability, or one without an entry in the table, scores 50: below a player in
 * talks, above one under contract.
 */
const availabilityFit = (availability?: PlayerAvailability): Fit =>
  (availability && AVAILABILITY_FITS[availability]) || { score: 50 };

/**
 * The badge gives 75 instead of 40, the account's own verified flag adds 10, and a complete
 * profile up to 15. With the badge, no flag and a profile at 60% that is 75 + 9 = 84. Only one
 * reason is given, and the badge goes before the profile.
 */
function trustFit(player: ScoredPlayer): Fit {
  const { percent } = getProfileCompletion(player);
  const hasBadge = hasJoueurVerifieBadge(player);
  const score = (hasBadge ? 75 : 40) + (player.is_verified ? 10 : 0) + round(percent * 0.15);
  const reason = hasBadge ? 'Joueur vérifié' : percent >= 70 ? `Profil ${percent}%` : undefined;
  return { score: Math.min(100, score), reason };
}

/**
 * Matches bring 2 points each up to 40, goals and assists together 2 each up to 20, on a base of
 * 30. So 6 matches, 2 goals and 1 assist give 30 + 12 + 6 = 48. Without a match, goals and assists
 * are ignored and a video decides between 55 and 28.
 */
function activityFit({ profile }: ScoredPlayer): Fit {
  const { matches, goals, assists } = profile.season_stats ?? { matches: 0, goals: 0, assists: 0 };
  if (matches > 0)
    return {
      score: Math.min(90, 30 + Math.min(40, 2 * matches) + Math.min(20, 2 * (goals + assists))),
      reason: `${formatCount(matches, 'match')} · ${goals}B ${assists}P`,
    };
  return countFilled(profile.highlight_video_urls) > 0 ? { score: 55, reason: 'Highlight vidéo' } : { score: 28 };
}

/**
 * A Pulse of 0 is a known value and scores 0, whereas a missing one or NaN gets the neutral 45. A
 * plain truthiness test would mix the two up.
 */
const isScore = (pulse?: number): pulse is number => pulse !== undefined && !Number.isNaN(pulse);

function pulseFit(pulse?: number): Fit {
  if (!isScore(pulse)) return { score: 45 };
  const score = clamp(pulse, 0, 100);
  return { score, reason: score >= 70 ? `Pulse ${round(score)}` : undefined };
}

/**
 * Asks seven yes-or-no questions and returns the share answered yes. Zero matches count as
 * unknown, but a Pulse of 0 counts as known. It never changes the score; it tells how much the
 * score rests on.
 */
function confidenceOf({ player, post, pulseScore }: OpportunityInput): number {
  const { position, level, availability, season_stats } = player.profile;
  const known = [
    position,
    level || player.player_level,
    player.city || player.location,
    availability,
    season_stats?.matches,
    isScore(pulseScore),
    post,
  ];
  return round(known.filter(Boolean).length / known.length, 2);
}

/**
 * Settles what is wanted, rates the seven criteria separately, then weighs them into one score.
 * The band, the label and the reasons are all derived from those same results, so they can't
 * disagree with the score.
 */
export function computeOpportunityScore(input: OpportunityInput): OpportunityScore {
  const { player, post, pulseScore, viewer } = input;
  // A post that leaves a field empty asks for nothing there; only an absent field is taken from the recruiter.
  const wanted = {
    position: post?.position ?? viewer?.profile.position,
    level: post?.level ?? viewer?.profile.level,
    city: post?.city ?? viewer?.city,
    location: post?.location ?? viewer?.location,
  };
  const fits: Record<FitKey, Fit> = {
    position: positionFit(player.profile.position, wanted.position),
    level: levelFit(player.profile.level, wanted.level),
    geo: geoFit(player, wanted),
    availability: availabilityFit(player.profile.availability),
    trust: trustFit(player),
    activity: activityFit(player),
    pulse: pulseFit(pulseScore),
  };
  // As the weights add up to 1 and each fit lies between 0 and 100, the sum does too. Changing one
  // weight means balancing another.
  const sum = FIT_KEYS.reduce((total, key) => total + WEIGHTS[key] * fits[key].score, 0);
  // A promising academy player has few matches to show.
  const isUnseenTalent = resolvePlayerLevel(player) === 'academy' && fits.pulse.score >= 60 && fits.activity.score < 50;
  // The bonus comes after the rounding, so it is worth exactly 4 points, and the outer limit is
  // needed again because of it: 97 + 4 would pass 99.
  const score = Math.min(HIGHEST, round(clamp(sum, LOWEST, HIGHEST)) + (isUnseenTalent ? ACADEMY_BONUS : 0));
  const band = bandFor(score);
  return {
    score,
    band,
    label: labelFor(band),
    reasons: FIT_KEYS.flatMap(key => fits[key].reason ?? []).slice(0, MAX_REASONS),
    breakdown: {
      position: fits.position.score,
      level: fits.level.score,
      geo: fits.geo.score,
      availability: fits.availability.score,
      trust: fits.trust.score,
      activity: fits.activity.score,
      pulse: fits.pulse.score,
    },
    confidence: confidenceOf(input),
  };
}

export interface RankedPlayer {
  player: ScoredPlayer;
  opportunity: OpportunityScore;
}

/**
 * The same post, Pulse and recruiter apply to the whole list, so a Pulse given here counts for
 * each player alike.
 */
interface RankingOptions extends Omit<OpportunityInput, 'player'> {
  minScore?: number;
  max?: number;
}

/** The players among these users, the best first. */
export function rankByOpportunityScore(
  users: readonly ScoredPlayer[],
  { minScore = 40, max = 12, ...looked }: RankingOptions = {},
): RankedPlayer[] {
  // The cut comes after the sort, so it drops the weakest. Sorting is stable, which keeps equal
  // players in the order given, and it works on the new array made by the filters, leaving the
  // caller's list untouched.
  return users
    .filter(({ role }) => role === 'player')
    .map(player => ({ player, opportunity: computeOpportunityScore({ player, ...looked }) }))
    .filter(({ opportunity }) => opportunity.score >= minScore)
    .sort((a, b) => b.opportunity.score - a.opportunity.score)
    .slice(0, max);
}
