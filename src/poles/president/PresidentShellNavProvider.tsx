/*
 * Carries the shell's commands down to its sections through a React context, so that a pane can
 * change section, open the palette, leave or sign out without receiving handlers as props.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { ClubNavId } from '@/kits/club/clubNav';
import type { PresidentNavId } from './presidentNav';

/** What a section may ask of the president's shell. */
export interface PresidentShellNav {
  requestNav: (navId: PresidentNavId) => void;
  /** Leaves for a pane of the club's shell. */
  openClubDeepLink: (clubNav: ClubNavId) => void;
  openCommandPalette: () => void;
  exitToClub: () => void;
  signOut: () => void;
}

const PresidentShellNavContext = createContext<PresidentShellNav | undefined>(undefined);

export function PresidentShellNavProvider({ children, ...commands }: PropsWithChildren<PresidentShellNav>) {
  // `commands` is a new object on each render, so it can't be a memo dependency itself. Listing
  // the functions one by one keeps the context value stable, as long as the shell passes stable
  // functions.
  const { requestNav, openClubDeepLink, openCommandPalette, exitToClub, signOut } = commands;
  const nav = useMemo(
    () => ({ requestNav, openClubDeepLink, openCommandPalette, exitToClub, signOut }),
    [requestNav, openClubDeepLink, openCommandPalette, exitToClub, signOut],
  );
  return <PresidentShellNavContext value={nav}>{children}</PresidentShellNavContext>;
}

/** Undefined outside the president's shell. */
export const usePresidentShellNav = (): PresidentShellNav | undefined => useContext(PresidentShellNavContext);
