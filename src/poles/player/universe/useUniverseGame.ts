import { useEffect, useEffectEvent } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { JOUEUR_XP_PER_LEVEL, joueurLevelFromXp, STARTING_PROGRESS } from '@/kits/player/progress/progressRecord';
import { isObjectiveOpen, type JoueurQuest } from '@/kits/player/progress/quests';
import { useScorePop } from '@/kits/player/scene/useScorePop';

/** The player's game in a universe: the record, its awards, and the text that pops up for each. */
export function useUniverseGame(loginPop: string) {
  const game = useJoueurProgress();
  const { popText, showPop } = useScorePop();
  const progress = game?.progress ?? STARTING_PROGRESS;
  const ovr = game?.ovr ?? 60;

  /** An award that the device can't store is not announced. */
  const award = (work: () => Promise<boolean | undefined>, text: string) =>
    bestEffort('[universe] award', async () => {
      if (await work()) showPop(text);
    });

  const claimDaily = ({ id, xp, stars }: Pick<JoueurQuest, 'id' | 'xp' | 'stars'>, text = `+${xp} XP`) =>
    award(async () => game?.claimDaily(id, xp, stars), text);

  /** Its stars bring ten points each, and the rest is granted on top. */
  const claimObjective = ({ id, xp, stars }: JoueurQuest) =>
    award(async () => {
      if (!isObjectiveOpen(id, { streakDays: progress.streakDays, ovr })) return false;
      if (!(await game?.claimChallenge(id, stars))) return false;
      const rest = xp - 10 * stars;
      if (rest > 0) await game?.grantXp(rest);
      return true;
    }, `+${xp} XP`);

  const claimChallenge = (id: string, stars: number) =>
    award(async () => game?.claimChallenge(id, stars), `+${stars} ★`);

  const ready = game?.ready === true;
  const greet = useEffectEvent(() => {
    if (!progress.dailyCompletedIds.includes('daily-login'))
      void claimDaily({ id: 'daily-login', xp: 15, stars: 1 }, loginPop);
  });
  useEffect(() => {
    if (ready) greet();
  }, [ready]);

  return {
    progress,
    ovr,
    level: game?.level ?? { ...joueurLevelFromXp(0), xpForNext: JOUEUR_XP_PER_LEVEL },
    refresh: game?.refresh,
    popText,
    showPop,
    claimDaily,
    claimObjective,
    claimChallenge,
  };
}
