/** A store, outside React, for one user's game record. */
import { bestEffort } from '@/core/bestEffort';
import { createStore, keptIfSame, patchStore } from '@/core/store';
import { now } from '@/core/time';
import type { JoueurProgress } from '@/kits/player/progress/joueurProgress';
import { STARTING_PROGRESS } from '@/kits/player/progress/progressRecord';
import type { JoueurAwardResult } from '@/kits/player/progress/progressStore';
import { joueurGameReward } from '@/motion/joueurGameHaptics';

type State = Pick<JoueurProgress, 'ready' | 'progress' | 'levelUp'>;

// Imported lazily: everybody's layout holds this store, and only players use the record.
const records = () => import('@/kits/player/progress/progressStore');
const sounds = () => import('@/kits/player/progress/joueurSounds');

/** Only a player's record is read; an award counts for anybody who is signed in. */
export function createProgressHolder(uid: string | undefined, isPlayer: boolean) {
  const playerUid = isPlayer ? uid : undefined;
  const state = createStore<State>({ ready: !playerUid, progress: STARTING_PROGRESS, levelUp: undefined });

  /** Resolves to whether it was awarded now. */
  async function show(result: JoueurAwardResult, reward: 'xp' | 'star'): Promise<boolean> {
    const { progress, leveledUp, previousLevel, nextLevel, alreadyDone } = result;
    patchStore(state, { progress });
    if (alreadyDone) return false;
    if (leveledUp) patchStore(state, { levelUp: { from: previousLevel, to: nextLevel, at: now().getTime() } });
    joueurGameReward(leveledUp ? 'levelup' : reward);
    void bestEffort('[joueurProgress] sound', async () =>
      (await sounds()).playJoueurSfx(leveledUp ? 'levelup' : reward),
    );
    return true;
  }

  return {
    state,
    clearLevelUp: () => patchStore(state, { levelUp: undefined }),

    /** Opening the application counts as a day of play. After a failure, the screens keep what they show. */
    async refresh(): Promise<void> {
      if (!playerUid) return;
      void bestEffort('[joueurProgress] sounds', async () => (await sounds()).hydrateJoueurSfxMute());
      await bestEffort('[joueurProgress]', async () => {
        const read = await (await records()).touchJoueurPlayDay(playerUid);
        patchStore(state, { progress: keptIfSame(state.get().progress, read), ready: true });
      });
    },

    async claimDaily(questId: string, xp: number, stars = 0): Promise<boolean> {
      if (!uid) return false;
      return show(await (await records()).claimJoueurDailyQuest(uid, questId, xp, stars), stars > 0 ? 'star' : 'xp');
    },

    async claimChallenge(challengeId: string, stars = 1): Promise<boolean> {
      if (!uid || state.get().progress.completedChallengeIds.includes(challengeId)) return false;
      return show(await (await records()).completeJoueurChallenge(uid, challengeId, stars), 'star');
    },

    async grantXp(xp: number, stars = 0): Promise<void> {
      if (uid) await show(await (await records()).awardJoueurXp(uid, xp, { starsGain: stars }), 'xp');
    },
  };
}
