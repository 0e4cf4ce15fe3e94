import { createContext, type ReactNode, useContext } from 'react';
import type { User } from '@/core/records/user';

export interface JoueurProgress {
  /** The player's record has been read. */
  ready: boolean;
  /** Grants a quest once a day, and says whether that was now. */
  claimDaily: (questId: string, xp: number, stars?: number) => Promise<boolean>;
}

export const JoueurProgressContext = createContext<JoueurProgress | undefined>(undefined);

/** Whoever awards something does nothing without it. */
export const useJoueurProgress = (): JoueurProgress | undefined => useContext(JoueurProgressContext);

/** The holder of a player's experience and levels. It holds nothing yet. */
export const JoueurProgressProvider = ({ children }: { profile: User | undefined; children: ReactNode }) => children;
