import type { JoueurProgress } from '@/kits/player/progress/joueurProgress';
import { joueurLevelFromXp, joueurOvrFromProgress, STARTING_PROGRESS } from '@/kits/player/progress/progressRecord';

/** A player's game progress, for `JoueurProgressContext`. Its commands grant everything and store nothing. */
export function progressWith({ progress, ...over }: Partial<JoueurProgress> = {}): JoueurProgress {
  const held = { ...STARTING_PROGRESS, ...progress };
  return {
    ready: true,
    progress: held,
    level: joueurLevelFromXp(held.xp),
    ovr: joueurOvrFromProgress(held),
    levelUp: undefined,
    clearLevelUp: () => {},
    refresh: async () => {},
    claimDaily: async () => true,
    claimChallenge: async () => true,
    grantXp: async () => {},
    ...over,
  };
}

/** The profile of a player who has said who they are, and so passes the gate. */
export const KNOWN_PLAYER = { gender: 'men', birth_date: '2000-03-14', age: 26 };
