/** Experience points, and the level, rank and badges that follow from them. */
import type { IconName } from '@/design/iconNames';
import { round } from '../numbers';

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

const LEVEL_XP = 200;
const RANK_LABELS = ['Rookie', 'Amateur', 'Confirmé', 'Korvel', 'Elite'];

type Earned = Pick<Progression, 'xp' | 'streakDays'>;

const BADGES: readonly (Omit<ProgressionBadge, 'unlocked'> & { isEarned: (earned: Earned) => boolean })[] = [
  {
    id: 'first_steps',
    label: 'Premiers pas',
    description: 'Première connexion',
    icon: 'football',
    isEarned: ({ xp }) => xp > 0,
  },
  {
    id: 'streak_7',
    label: 'Régularité',
    description: '7 jours actifs',
    icon: 'flame',
    isEarned: ({ streakDays }) => streakDays >= 7,
  },
  {
    id: 'elite_pulse',
    label: 'Visibilité Elite',
    description: 'Score Visibilité élevé',
    icon: 'trophy',
    isEarned: ({ xp }) => xp >= 600,
  },
];

function progressionOf(earned: Earned): Progression {
  const { xp } = earned;
  const level = Math.max(1, Math.floor(xp / LEVEL_XP) + 1);
  const xpInLevel = xp - LEVEL_XP * (level - 1);
  return {
    ...earned,
    level,
    xpToNext: LEVEL_XP - xpInLevel,
    xpProgress: xpInLevel / LEVEL_XP,
    badges: BADGES.map(({ isEarned, ...badge }) => ({ ...badge, unlocked: isEarned(earned) })),
    rankLabel: RANK_LABELS[Math.min(level, RANK_LABELS.length) - 1] ?? 'Rookie',
  };
}

/** Before the first point. Screens pass it with an action while the store holds nothing. */
export const STARTING_PROGRESSION: Progression = progressionOf({ xp: 0, streakDays: 1 });

/** `globalScore` is the person's visibility, from 0 to 100. */
export const computeProgression = ({ globalScore, streakDays }: { globalScore: number; streakDays: number }) =>
  progressionOf({ xp: round(12 * globalScore + 8 * streakDays), streakDays });

/** These badges, with those that the others show as earned. */
const withEarned = (badges: readonly ProgressionBadge[], others: readonly ProgressionBadge[]): ProgressionBadge[] =>
  badges.map(badge =>
    badge.unlocked ? badge : (others.find(({ id, unlocked }) => unlocked && id === badge.id) ?? badge),
  );

/** Level, rank and badges follow the points. A badge that was earned stays. */
export function addXp({ xp, streakDays, badges }: Progression, gained: number): Progression {
  const grown = progressionOf({ xp: xp + gained, streakDays });
  return { ...grown, badges: withEarned(grown.badges, badges) };
}

/** The one with more points. */
export function mergeProgression(computed: Progression, stored?: Progression): Progression {
  if (!stored || stored.xp <= computed.xp) return computed;
  return {
    ...stored,
    streakDays: Math.max(computed.streakDays, stored.streakDays),
    badges: withEarned(stored.badges, computed.badges),
  };
}
