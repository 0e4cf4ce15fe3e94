import { createContext, useContext } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { JoueurLevelInfo, JoueurUniverseProgress } from './progressRecord';

export interface JoueurLevelUp {
  from: number;
  to: number;
  /** In milliseconds since the epoch. */
  at: number;
}

/** The awards reject when the device can't store them; the record then stays as it was. */
export interface JoueurProgress {
  /** The player's record has been read. */
  ready: boolean;
  progress: JoueurUniverseProgress;
  level: JoueurLevelInfo;
  /** The game's own rating, from 60 to 99. */
  ovr: number;
  /** The last one that the player hasn't acknowledged. */
  levelUp: JoueurLevelUp | undefined;
  clearLevelUp: () => void;
  refresh: () => Promise<void>;
  /** Grants a quest at most once a day. Resolves to false if it was already claimed. */
  claimDaily: (questId: string, xp: number, stars?: number) => Promise<boolean>;
  /** Grants a challenge once for good. Resolves to false if it was already done. */
  claimChallenge: (challengeId: string, stars?: number) => Promise<boolean>;
  /** Every call adds. */
  grantXp: (xp: number, stars?: number) => Promise<void>;
}

export const JoueurProgressContext = createContext<JoueurProgress | undefined>(undefined);

/** Undefined outside the main layout. Only players have a record; everybody else sees an empty one. */
export const useJoueurProgress = (): JoueurProgress | undefined => useContext(JoueurProgressContext);
export const useJoueurProgressRequired = (): JoueurProgress =>
  useRequiredContext(JoueurProgressContext, 'useJoueurProgressRequired outside JoueurProgressProvider');
