/** Finds players who make progress but are still little seen. The competitions have a radar of their own. */
import { formatCount } from '@/i18n/format';
import { getProfileCompletion } from '../accounts/profileCompletion';
import { clamp, round } from '../numbers';
import type { PlayerLevel } from '../records/user';
import type { PlayerAvailability } from '../records/userProfile';
import { countFilled, isSameText } from './comparedText';
import { resolvePlayerLevel } from './playerLevel';
import type { ScoredPlayer } from './scoredPlayer';
import { hasJoueurVerifieBadge } from './verifiedPlayer';

export type TalentRadarTier = 'hot' | 'rising' | 'watch' | 'quiet';

/** Each from 0 to 100. */
export interface TalentRadarSignals {
  pulseMomentum: number;
  underTheRadar: number;
  localActivity: number;
  trustGrowth: number;
  availabilityWindow: number;
}

export interface TalentRadarEntry {
  playerUid: string;
  playerName: string;
  score: number;
  tier: TalentRadarTier;
  headline: string;
  signals: TalentRadarSignals;
  reasons: string[];
}

/** Scores by a player's id. */
export type ScoreByUid = Readonly<Partial<Record<string, number>>>;

export interface TalentRadarInput {
  players: readonly ScoredPlayer[];
  /** From 0 to 100. */
  pulseByUid?: ScoreByUid;
  /** The recent change of that score, in points. */
  pulseDeltaByUid?: ScoreByUid;
  viewerCity?: string;
  max?: number;
  minScore?: number;
}

/**
 * Further reasons are dropped, the later signals losing theirs first.
 */
const MAX_REASONS = 4;
/**
 * A floor below which no entry is made, even if the caller asks for a lower minimum.
 */
const LEAST_SCORE = 40;

const TIERS: Record<TalentRadarTier, { headline: string; label: string }> = {
  hot: { headline: 'Profil en accélération', label: 'Priorité radar' },
  rising: { headline: 'Signal de progression détecté', label: 'En hausse' },
  watch: { headline: 'À suivre sur le radar', label: 'Surveillance' },
  quiet: { headline: 'Signal faible', label: 'Faible signal' },
};
const ACADEMY_HEADLINE = 'Talent centre — trajectoire forte';

/**
 * The fallback serves a tier that isn't in the table at run time, which then reads as the quiet
 * one.
 */
export const talentRadarTierLabel = (tier: TalentRadarTier): string => (TIERS[tier] ?? TIERS.quiet).label;

/**
 * Lower bounds are inclusive. 'quiet' covers scores from the floor of 40 up to 47, which appear
 * only if the caller lowers the default minimum of 48.
 */
function tierOf(score: number): TalentRadarTier {
  if (score >= 78) return 'hot';
  if (score >= 62) return 'rising';
  return score >= 48 ? 'watch' : 'quiet';
}

/** One signal, and what it adds to the reasons. */
type Signal = [value: number, ...reasons: (string | false)[]];

const withinScale = (value: number) => clamp(value, 0, 100);

/**
 * An unknown Pulse gives 35 and an unknown change adds a flat 10. With a Pulse of 60 and a change
 * of 10, the base is 42 + 8 = 50, and the rise of at least 8 adds 18, which makes 68 with the
 * reasons 'Pulse 60' and '+10 Pulse'.
 */
function pulseMomentum(pulse?: number, delta?: number): Signal {
  const base = pulse === undefined ? 35 : withinScale(0.7 * pulse + (delta === undefined ? 10 : 0.8 * delta));
  const isRising = delta !== undefined && delta >= 8;
  return [
    base + (isRising ? 18 : 0),
    pulse !== undefined && pulse >= 55 && `Pulse ${round(pulse)}`,
    isRising && `+${round(delta)} Pulse`,
  ];
}

function underTheRadar(player: ScoredPlayer, level: PlayerLevel): Signal {
  const { percent } = getProfileCompletion(player);
  const videos = countFilled(player.profile.highlight_video_urls);
  // The less complete the profile, the higher the value: one at 40 percent without videos gets 70
  // + 12 = 82, one at 80 percent with a video gets 42.
  const value = (percent < 55 ? 70 : percent < 75 ? 60 : 42) + (videos === 0 ? 12 : 0);
  // All three conditions must hold before the value drops. Such a profile starts from 42 and ends
  // at 17.
  const isWellKnown = level === 'professional' && percent >= 85 && videos >= 2;
  return [isWellKnown ? Math.max(15, value - 25) : value, percent < 55 && 'Encore peu visible'];
}

function localActivity({ city, profile }: ScoredPlayer, viewerCity?: string): Signal {
  const { matches, goals, assists } = profile.season_stats ?? { matches: 0, goals: 0, assists: 0 };
  // Ten matches, 4 goals and 2 assists give 30 + 30 + 24 = 84. The bonus for nearness comes after
  // this clamp, so the signal can pass 100 until `scoreOne` clamps it again.
  const base = matches > 0 ? withinScale(30 + 3 * matches + 4 * (goals + assists)) : 25;
  const isNear = isSameText(viewerCity, city);
  return [
    base + (isNear ? 15 : 0),
    matches > 0 && `${formatCount(matches, 'match')} saison`,
    isNear && `Proche (${city})`,
  ];
}

/**
 * Added to 65 with the badge or 30 without it, so an academy player with the badge reaches 83 and
 * a professional without it stays at 30.
 */
const TRUST_BY_LEVEL: Record<PlayerLevel, number> = { academy: 18, amateur: 10, professional: 0 };

function trustGrowth(player: ScoredPlayer, level: PlayerLevel): Signal {
  const hasBadge = hasJoueurVerifieBadge(player);
  return [
    (hasBadge ? 65 : 30) + TRUST_BY_LEVEL[level],
    hasBadge && 'Joueur vérifié',
    level === 'academy' && 'Centre / aspirant',
  ];
}

const WINDOWS: Partial<Record<PlayerAvailability, number>> = { available: 95, negotiating: 60, unavailable: 20 };

/**
 * Both an absent availability and one without an entry in the table get the middle value of 45.
 */
const availabilityWindow = (availability?: PlayerAvailability): Signal => [
  (availability && WINDOWS[availability]) ?? 45,
  availability === 'available' && 'Disponible',
];

function scoreOne(player: ScoredPlayer, input: TalentRadarInput): TalentRadarEntry | undefined {
  const { uid, display_name } = player;
  const level = resolvePlayerLevel(player);
  // The order of these keys is the order of the reasons, because the values are read back in
  // insertion order and cut to the first four. Moving a line can change which reasons are shown.
  const found: Record<keyof TalentRadarSignals, Signal> = {
    pulseMomentum: pulseMomentum(input.pulseByUid?.[uid], input.pulseDeltaByUid?.[uid]),
    underTheRadar: underTheRadar(player, level),
    localActivity: localActivity(player, input.viewerCity),
    trustGrowth: trustGrowth(player, level),
    availabilityWindow: availabilityWindow(player.profile.availability),
  };
  const signals: TalentRadarSignals = {
    pulseMomentum: withinScale(found.pulseMomentum[0]),
    underTheRadar: withinScale(found.underTheRadar[0]),
    localActivity: withinScale(found.localActivity[0]),
    trustGrowth: withinScale(found.trustGrowth[0]),
    availabilityWindow: withinScale(found.availabilityWindow[0]),
  };
  // The weights add up to 1, so signals from 0 to 100 give a sum on the same scale. Signals of 68,
  // 82, 84, 83 and 95 give about 80, which is 'hot'.
  const sum =
    0.28 * signals.pulseMomentum +
    0.22 * signals.underTheRadar +
    0.22 * signals.localActivity +
    0.16 * signals.trustGrowth +
    0.12 * signals.availabilityWindow;
  const score = round(withinScale(sum));
  // The undefined result becomes an empty list in `buildTalentRadar`, which removes the player.
  if (score < LEAST_SCORE) return undefined;
  const tier = tierOf(score);
  return {
    playerUid: uid,
    playerName: display_name,
    score,
    tier,
    headline: tier === 'hot' && level === 'academy' ? ACADEMY_HEADLINE : TIERS[tier].headline,
    signals,
    reasons: Object.values(found)
      .flatMap(([, ...reasons]) => reasons.filter(reason => reason !== false))
      .slice(0, MAX_REASONS),
  };
}

/** The best first. Users who aren't players are left out. */
export function buildTalentRadar(input: TalentRadarInput): TalentRadarEntry[] {
  // The minimum is applied before the cut, so a short list means that few players reached it.
  // Filtering has already made a new array by the time of the sort, which leaves the caller's
  // players in their order.
  const { players, max = 15, minScore = 48 } = input;
  return players
    .filter(({ role }) => role === 'player')
    .flatMap(player => scoreOne(player, input) ?? [])
    .filter(({ score }) => score >= minScore)
    .sort((a, b) => b.score - a.score)
    .slice(0, max);
}
