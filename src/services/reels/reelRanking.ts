/** How useful a reel is to a viewer, from what its tags mention. */
import type { HealthState } from '@/core/userState/health';
import type { ReelPole, ReelSeed } from './reelSeeds';

export interface ReelViewer {
  pole: ReelPole;
  healthState: HealthState;
  position?: string;
  clubId?: string;
  city?: string;
  level?: string;
}

/**
 * What a reel gets when nothing fits. The steps below only add, so no score falls under it.
 */
const BASE = 0.45;

/**
 * Words must be in lower case, since they are looked up in lowered text.
 */
const POLE_WORDS: Record<ReelPole, readonly string[]> = {
  foot: ['skills', 'football', 'ucl', 'match'],
  mercato: ['mercato', 'transfert', 'club', 'carrière'],
  sante: ['santé', 'récup', 'prévention', 'kiné', 'blessure'],
};

/** The first row that the viewer's position contains decides. */
const POSITION_WORDS: readonly { positions: readonly string[]; words: readonly string[] }[] = [
  { positions: ['gardien', 'goalkeeper'], words: ['recovery', 'prévention', 'kiné', 'warmup'] },
  { positions: ['défenseur', 'defender'], words: ['tactics', 'tactique', 'analyse', 'coaching'] },
  { positions: ['milieu', 'midfielder'], words: ['tactics', 'skills', 'collectif', 'formation'] },
  { positions: ['attaquant', 'forward', 'striker'], words: ['skills', 'motivation', 'viral', 'footwork'] },
];

const RECOVERY_WORDS = ['récup', 'prévention', 'santé', 'mobilité', 'étirement'];

/**
 * RECOVERY is in neither group, so that state moves no score.
 */
const isTired = (state: HealthState) => state === 'FATIGUED' || state === 'OVERLOADED' || state === 'INJURY_RISK';
const isFit = (state: HealthState) => state === 'OPTIMAL' || state === 'ACTIVE';

/** Between 0.45 and 1. */
export function seedUsefulness(seed: ReelSeed, viewer: ReelViewer): number {
  const { pole, healthState, clubId } = viewer;
  const text = seed.tags.join(' ').toLowerCase();
  // Looks inside words: "#matchday" mentions "match". A word counts once, however many tags hold
  // it.
  const mentions = (word: string) => text.includes(word);
  // A blank city or level must be turned away first, because any text includes the empty string.
  const mentionsOwn = (own = '') => own.trim() !== '' && mentions(own.trim().toLowerCase());

  // Without its spaces, "Milieu offensif" becomes "milieuoffensif" and still contains "milieu". An
  // empty position contains no key, so it earns nothing.
  const position = (viewer.position ?? '').toLowerCase().replace(/\s/g, '');
  const ofPosition = POSITION_WORDS.find(({ positions }) => positions.some(key => position.includes(key)));

  let score = BASE + 0.12 * POLE_WORDS[pole].filter(mentions).length;
  if (mentionsOwn(viewer.city)) score += 0.22;
  if (mentionsOwn(viewer.level)) score += 0.18;
  if (ofPosition?.words.some(mentions)) score += 0.18;
  // With any club, a viewer gets this for all Korvel reels; a reel from elsewhere must belong to
  // that same club.
  if (clubId && (seed.source === 'korvel' || seed.clubId === clubId)) score += 0.2;
  // "#récup" for a tired viewer in "sante": 0.45 + 0.12 as a pole word + 0.25 as a recovery word +
  // 0.15 for the pole = 0.97.
  if (isTired(healthState)) {
    if (RECOVERY_WORDS.some(mentions)) score += 0.25;
    if (pole === 'sante') score += 0.15;
  } else if (isFit(healthState) && pole === 'foot') score += 0.1;
  return Math.min(1, score);
}

/** Those that reach the threshold, the most useful first. */
export function rankReelSeeds(seeds: readonly ReelSeed[], viewer: ReelViewer, usefulnessMin: number): ReelSeed[] {
  // The sort is stable, so equal scores, among them those capped at 1, keep their incoming order.
  // `map` has made a new array by then, and the caller's list isn't reordered.
  return seeds
    .map(seed => ({ seed, score: seedUsefulness(seed, viewer) }))
    .filter(({ score }) => score >= usefulnessMin)
    .sort((a, b) => b.score - a.score)
    .map(({ seed }) => seed);
}
