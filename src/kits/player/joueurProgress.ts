import { createContext, useContext } from 'react';

export interface JoueurProgress {
  /** The player's record has been read. */
  ready: boolean;
  /** Grants a quest at most once a day. Resolves to false if it was already claimed. */
  claimDaily: (questId: string, xp: number, stars?: number) => Promise<boolean>;
}

export const JoueurProgressContext = createContext<JoueurProgress | undefined>(undefined);

/** Undefined for everybody but players, so callers award nothing then. */
export const useJoueurProgress = (): JoueurProgress | undefined => useContext(JoueurProgressContext);
