import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { CoachNavId } from './coachNav';

export interface CoachShellNav {
  requestNav: (navId: CoachNavId) => void;
  openHelp: () => void;
  /** Asks before it signs out. */
  signOut: () => void;
}

const CoachShellNavContext = createContext<CoachShellNav | undefined>(undefined);

export function CoachShellNavProvider({ requestNav, openHelp, signOut, children }: PropsWithChildren<CoachShellNav>) {
  const nav = useMemo(() => ({ requestNav, openHelp, signOut }), [requestNav, openHelp, signOut]);
  return <CoachShellNavContext value={nav}>{children}</CoachShellNavContext>;
}

/** Undefined outside the coach's shell. */
export const useCoachShellNav = (): CoachShellNav | undefined => useContext(CoachShellNavContext);
