import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import type { ClubCreateActionId, ClubNavId } from './clubNav';

/** What a pane may ask of the club's shell. */
export interface ClubShellNav {
  requestNav: (navId: ClubNavId) => void;
  /** Without `actionId`, opens the sheet that lists all actions. */
  openCreate: (actionId?: ClubCreateActionId) => void;
  openHelp: () => void;
  /** Only club accounts have it. */
  openPresident?: () => void;
  /** Asks before it signs out. */
  signOut: () => void;
  selectedTeamId: string | undefined;
  setSelectedTeamId: (id: string | undefined) => void;
  selectedPlayerUid: string | undefined;
  setSelectedPlayerUid: (uid: string | undefined) => void;
}

const ClubShellNavContext = createContext<ClubShellNav | undefined>(undefined);

export function ClubShellNavProvider({ children, ...fields }: PropsWithChildren<ClubShellNav>) {
  const { requestNav, openCreate, openHelp, openPresident, signOut } = fields;
  const { selectedTeamId, setSelectedTeamId, selectedPlayerUid, setSelectedPlayerUid } = fields;
  const commands = useMemo(
    () => ({ requestNav, openCreate, openHelp, openPresident, signOut, setSelectedTeamId, setSelectedPlayerUid }),
    [requestNav, openCreate, openHelp, openPresident, signOut, setSelectedTeamId, setSelectedPlayerUid],
  );
  const nav = useMemo(
    () => ({ ...commands, selectedTeamId, selectedPlayerUid }),
    [commands, selectedTeamId, selectedPlayerUid],
  );
  return <ClubShellNavContext value={nav}>{children}</ClubShellNavContext>;
}

/** Undefined outside the club's shell. */
export const useClubShellNav = (): ClubShellNav | undefined => useContext(ClubShellNavContext);
