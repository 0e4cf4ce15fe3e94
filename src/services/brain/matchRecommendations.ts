/** Which open friendlies suit a person, and what speaks against playing one. */
import { distanceBetween, type GeoPoint, knownPosition } from '@/core/geo';
import { clamp, round } from '@/core/numbers';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { HealthSnapshot } from '@/core/userState/health';

const MAX_RECOMMENDATIONS = 8;
const MAX_DISTANCE_KM = 25;
const MIN_LEVEL_SCORE = 40;

export interface MatchRecommendation {
  /** The friendly's id. */
  id: string;
  /** Null while one of the two places is unknown. */
  distanceKm: number | null;
  /** Both from 0 to 100. */
  iaLevelScore: number;
  iaScore: number;
}

export interface MatchJoinCheck {
  allowed: boolean;
  reasons: string[];
}

/** A fraction as a score from 0 to 100. */
export const rankScore = (fraction: number): number => round(clamp(100 * fraction, 0, 100));

export function levelScoreOf(userLevel?: string, matchLevel?: string): number {
  if (!userLevel || !matchLevel) return 50;
  const [own, other] = [userLevel.toLowerCase(), matchLevel.toLowerCase()];
  if (own === other) return 100;
  return own.includes(other) || other.includes(own) ? 75 : 40;
}

export const distanceToMatch = (userLocation?: GeoPoint, matchLocation?: GeoPoint): number | null =>
  distanceBetween(knownPosition(userLocation), knownPosition(matchLocation));

interface RecommendationInput {
  openMatches: readonly FriendlyMatch[];
  userLocation?: GeoPoint;
  userLevel?: string;
  health: HealthSnapshot;
  radiusKm?: number;
}

/** The best first. */
export function buildMatchRecommendations(input: RecommendationInput): MatchRecommendation[] {
  const { openMatches, userLocation, userLevel, health, radiusKm = 10 } = input;
  return openMatches
    .map(({ id, level, level_type, location }) => {
      const iaLevelScore = levelScoreOf(userLevel, level);
      const distanceKm = distanceToMatch(userLocation, location);
      const nearness = distanceKm === null ? 0.5 : Math.max(0, 1 - distanceKm / (2 * radiusKm));
      const isBearable = health.allowIntenseMatch || level_type === 'loisir';
      const iaScore = rankScore(0.5 * (iaLevelScore / 100) + 0.3 * nearness + (isBearable ? 0.2 : 0));
      return { id, distanceKm, iaLevelScore, iaScore };
    })
    .sort((a, b) => b.iaScore - a.iaScore)
    .slice(0, MAX_RECOMMENDATIONS);
}

interface JoinInput {
  health: HealthSnapshot;
  distanceKm?: number | null;
  levelScore: number;
}

export function validateMatchJoin({ health, distanceKm, levelScore }: JoinInput): MatchJoinCheck {
  const reasons: string[] = [];
  if (health.state === 'OVERLOADED' || health.state === 'INJURY_RISK') reasons.push(health.coachMessage);
  // Somebody in recovery has neither played nor planned anything: they should start gently, but carry no load.
  if (!health.allowIntenseMatch && health.state !== 'RECOVERY')
    reasons.push('Charge trop élevée pour un match intense.');
  if ((distanceKm ?? 0) > MAX_DISTANCE_KM) reasons.push('Match trop éloigné pour votre journée.');
  if (levelScore < MIN_LEVEL_SCORE) reasons.push('Niveau peu compatible avec votre profil.');
  return { allowed: reasons.length === 0, reasons };
}
