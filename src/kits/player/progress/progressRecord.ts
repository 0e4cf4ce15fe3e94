/** A player's game record, and what is counted from it. It lives on the device only. */
import { numericOnly, textList, textOnly, toMap } from '@/core/records/read';
import { now } from '@/core/time';

export interface JoueurUniverseProgress {
  /** The stars earned in total, which never decrease. */
  stars: number;
  /** The experience points earned in total. */
  xp: number;
  /** Challenges and objectives, which count once for good. */
  completedChallengeIds: readonly string[];
  /** The place in the universe's weekly plan. */
  weekBeatIndex: number;
  /** Consecutive days with play, counting today. */
  streakDays: number;
  /** Game days are UTC days, as in "2026-05-03". */
  lastPlayDate?: string;
  /** The daily quests claimed on `dailyDate`. */
  dailyCompletedIds: readonly string[];
  dailyDate?: string;
  updatedAt: string;
}

export interface JoueurLevelInfo {
  level: number;
  xpIntoLevel: number;
  xpForNext: number;
  /** How much of the level is done, from 0 to below 1. */
  progress01: number;
}

export const JOUEUR_XP_PER_LEVEL = 100;

export const STARTING_PROGRESS: JoueurUniverseProgress = {
  stars: 0,
  xp: 0,
  completedChallengeIds: [],
  weekBeatIndex: 0,
  streakDays: 0,
  dailyCompletedIds: [],
  updatedAt: now().toISOString(),
};

/** A field that is missing or wrongly typed takes its default. Fields of a newer version are kept. */
export function progressFromStored(stored: unknown): JoueurUniverseProgress {
  const fields = toMap(stored);
  const count = (value: unknown) => numericOnly(value) ?? 0;
  return {
    ...fields,
    stars: count(fields.stars),
    xp: count(fields.xp),
    completedChallengeIds: textList(fields.completedChallengeIds),
    weekBeatIndex: count(fields.weekBeatIndex),
    streakDays: count(fields.streakDays),
    lastPlayDate: textOnly(fields.lastPlayDate),
    dailyCompletedIds: textList(fields.dailyCompletedIds),
    dailyDate: textOnly(fields.dailyDate),
    updatedAt: textOnly(fields.updatedAt) ?? STARTING_PROGRESS.updatedAt,
  };
}

export function joueurLevelFromXp(xp: number): JoueurLevelInfo {
  const whole = Math.max(0, Math.trunc(xp));
  const xpIntoLevel = whole % JOUEUR_XP_PER_LEVEL;
  return {
    level: Math.floor(whole / JOUEUR_XP_PER_LEVEL) + 1,
    xpIntoLevel,
    xpForNext: JOUEUR_XP_PER_LEVEL,
    progress01: xpIntoLevel / JOUEUR_XP_PER_LEVEL,
  };
}

/** A rating for the game only, from 60 to 99: it says nothing of how somebody plays. */
export const joueurOvrFromProgress = ({ xp, stars }: Pick<JoueurUniverseProgress, 'xp' | 'stars'>): number =>
  Math.min(99, 58 + 2 * joueurLevelFromXp(xp).level + Math.min(12, stars));
