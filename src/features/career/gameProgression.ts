import type { JoueurProgress } from '@/kits/player/progress/joueurProgress';
import type { ShownProgression } from './ProgressionBlock';

/** A player's level is that of their game, wherever it is shown. */
export const gameProgression = ({ level, progress }: Pick<JoueurProgress, 'level' | 'progress'>): ShownProgression => ({
  rankLabel: 'XP saison',
  level: level.level,
  streakDays: progress.streakDays,
  xp: progress.xp,
  xpToNext: level.xpForNext - level.xpIntoLevel,
  xpProgress: level.progress01,
});
