/** Which open friendlies suit a person, and what speaks against playing one. */
import { distanceBetween, type GeoPoint, knownPosition } from '@/core/geo';
import type { FriendlyMatch, FriendlyMatchLevelType } from '@/core/records/friendlyMatch';
import { type HealthSnapshot, isAlarming } from '@/core/userState/health';
import type { MainTabKey } from '@/navigation/mainTabs';
import { fitOf, rankScore } from './ranking';

/**
 * Applied after sorting, so it drops the lowest scores and not simply the last matches read.
 */
const MAX_RECOMMENDATIONS = 8;
/**
 * Serves the check on joining only. The recommendations lower the score of a distant match but do
 * not filter it out.
 */
const MAX_DISTANCE_KM = 25;
const MIN_LEVEL_SCORE = 40;

export interface MatchRecommendation {
  /** The friendly's id. */
  id: string;
  entityId: string;
  title: string;
  /** Its level, which may be empty. */
  subtitle: string;
  city: string;
  level: string;
  location?: GeoPoint;
  startsAt: Date;
  /** Null while one of the two places is unknown. */
  distanceKm: number | null;
  format: string;
  /** Both from 0 to 100. */
  iaScore: number;
  iaLevelScore: number;
  /** The person's load allows this match. */
  healthCompatible: boolean;
  tab: MainTabKey;
}

/**
 * `reasons` is empty exactly when `allowed` is true.
 */
export interface MatchJoinCheck {
  allowed: boolean;
  reasons: string[];
}

/**
 * The full record over the level types makes a new type fail to compile until it has a format.
 */
const FORMATS: Record<FriendlyMatchLevelType, string> = { loisir: '5v5', competition: '11v11', mixte: '7v7' };

const LEVEL_FIT = { unknown: 0.5, equal: 1, within: 0.75, other: 0.4 };

/**
 * Gives the same number as `iaLevelScore` for the same two texts, on the scale that
 * `validateMatchJoin` expects. "U15" against "u15 régional" gives 75, and a missing level 50.
 */
export const levelScoreOf = (userLevel?: string, matchLevel?: string): number =>
  rankScore(fitOf(userLevel, matchLevel, LEVEL_FIT));

export const distanceToMatch = (userLocation?: GeoPoint, matchLocation?: GeoPoint): number | null =>
  distanceBetween(knownPosition(userLocation), knownPosition(matchLocation));

interface RecommendationInput {
  openMatches: readonly FriendlyMatch[];
  userLocation?: GeoPoint;
  userLevel?: string;
  health: HealthSnapshot;
  /**
   * Scales the nearness and sets no limit: a match outside the radius is still listed.
   */
  radiusKm?: number;
}

/** The best first. */
export function buildMatchRecommendations(input: RecommendationInput): MatchRecommendation[] {
  const { openMatches, userLocation, userLevel, health, radiusKm = 10 } = input;

  function recommend(match: FriendlyMatch): MatchRecommendation {
    const { id, city, level, level_type, location } = match;
    const levelFit = fitOf(userLevel, level, LEVEL_FIT);
    const distanceKm = distanceToMatch(userLocation, location);
    // Falls in a straight line from 1 on the spot to 0 at twice the radius. With a radius of 10
    // km, a match 5 km away gets 0.75 and one at 20 km or more gets 0. An unknown distance counts
    // as half, so it neither wins nor loses outright.
    const nearness = distanceKm === null ? 0.5 : Math.max(0, 1 - distanceKm / (2 * radiusKm));
    const healthCompatible = health.allowIntenseMatch || level_type === 'loisir';
    // The weights 0.5, 0.3 and 0.2 add up to 1, so a perfect match scores 100. An equal level at 2
    // km with a radius of 5 km and a fit player gives 0.5 + 0.24 + 0.2, a score of 94.
    return {
      id,
      entityId: id,
      title: `${match.requester_club_name} vs ${match.opponent_club_name || '?'}`,
      subtitle: level_type === 'loisir' ? 'Match loisir' : level,
      city,
      level,
      location,
      startsAt: match.date,
      distanceKm,
      format: FORMATS[level_type],
      iaScore: rankScore(0.5 * levelFit + 0.3 * nearness + (healthCompatible ? 0.2 : 0)),
      iaLevelScore: rankScore(levelFit),
      healthCompatible,
      tab: 'matchs',
    };
  }

  // `map` makes a new array, so sorting leaves the caller's list alone. Equal scores keep the
  // order of `openMatches`.
  return openMatches
    .map(recommend)
    .sort((a, b) => b.iaScore - a.iaScore)
    .slice(0, MAX_RECOMMENDATIONS);
}

interface JoinInput {
  health: HealthSnapshot;
  distanceKm?: number | null;
  levelScore: number;
}

/**
 * Goes through all the checks without stopping at the first failure, so that the person sees every
 * reason at once.
 */
export function validateMatchJoin({ health, distanceKm, levelScore }: JoinInput): MatchJoinCheck {
  const reasons: string[] = [];
  if (isAlarming(health.state)) reasons.push(health.coachMessage);
  // Somebody in recovery has neither played nor planned anything: they should start gently, but carry no load.
  if (!health.allowIntenseMatch && health.state !== 'RECOVERY')
    reasons.push('Charge trop élevée pour un match intense.');
  // An unknown distance counts as 0 and so never speaks against a match. The limits themselves
  // still pass: exactly 25 km, or a level score of exactly 40.
  if ((distanceKm ?? 0) > MAX_DISTANCE_KM) reasons.push('Match trop éloigné pour votre journée.');
  if (levelScore < MIN_LEVEL_SCORE) reasons.push('Niveau peu compatible avec votre profil.');
  return { allowed: reasons.length === 0, reasons };
}
