import type { IconName } from '@/design/iconNames';

export interface ProgressionBadge {
  id: string;
  label: string;
  description: string;
  icon: IconName;
  unlocked: boolean;
}

/** A person's experience points, with the level, the rank and the badges that go with them. */
export interface Progression {
  xp: number;
  level: number;
  xpToNext: number;
  /** How much of the current level is done, from 0 to 1. */
  xpProgress: number;
  streakDays: number;
  badges: readonly ProgressionBadge[];
  rankLabel: string;
}

/** What a screen passes with an action while the store holds nothing. */
export const STARTING_PROGRESSION: Progression = {
  xp: 0,
  level: 1,
  xpToNext: 200,
  xpProgress: 0,
  streakDays: 1,
  badges: [],
  rankLabel: 'Rookie',
};
