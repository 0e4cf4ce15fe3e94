import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { CoachNavId } from './coachNav';

export interface CoachShellNav {
  requestNav: (navId: CoachNavId) => void;
  /** Both open over the present pane, and lead back to it. */
  openEvent: (eventId: string, hubChapter?: string) => void;
  /** Without a type, the form begins with its choice. */
  createEvent: (type?: 'friendly') => void;
  openHelp: () => void;
  /** Asks before it signs out. */
  signOut: () => void;
}

const CoachShellNavContext = createContext<CoachShellNav | undefined>(undefined);

export function CoachShellNavProvider({ children, ...commands }: PropsWithChildren<CoachShellNav>) {
  const { requestNav, openEvent, createEvent, openHelp, signOut } = commands;
  const nav = useMemo(
    () => ({ requestNav, openEvent, createEvent, openHelp, signOut }),
    [requestNav, openEvent, createEvent, openHelp, signOut],
  );
  return <CoachShellNavContext value={nav}>{children}</CoachShellNavContext>;
}

/** Undefined outside the coach's shell. */
export const useCoachShellNav = (): CoachShellNav | undefined => useContext(CoachShellNavContext);
