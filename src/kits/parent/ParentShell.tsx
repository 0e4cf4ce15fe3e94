/** What the parent's pages read from their shell, and ask of it. */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import type { LinkedChild } from '@/services/guardians/linkedChildren';
import type { ParentNavId } from './parentNav';

export interface ParentShellValue {
  children: readonly LinkedChild[];
  /** Undefined while the list is empty. */
  selected?: LinkedChild;
  setSelectedUid: (uid: string) => void;
  /** Lists the children again. Never rejects: `failure` says why it failed. */
  reload: () => Promise<void>;
  /** Until there is a list or a failure. */
  loading: boolean;
  /** Why the list, or a child of it, is missing. */
  failure?: unknown;
  /** The confirmed address of the session, which makes this account a guardian. Empty without one. */
  guardianEmail: string;
  activeTab: ParentNavId;
  setActiveTab: (id: ParentNavId) => void;
  /** Opens an event's page over the shell's. */
  openEvent: (eventId: string) => void;
}

export const ParentShellContext = createContext<ParentShellValue | undefined>(undefined);

export const useParentShell = (): ParentShellValue =>
  useRequiredContext(ParentShellContext, 'useParentShell hors ParentAppShell');

export interface ParentShellNav {
  requestNav: (id: ParentNavId) => void;
}

const ParentShellNavContext = createContext<ParentShellNav | undefined>(undefined);

export function ParentShellNavProvider({ requestNav, children }: PropsWithChildren<ParentShellNav>) {
  const nav = useMemo(() => ({ requestNav }), [requestNav]);
  return <ParentShellNavContext value={nav}>{children}</ParentShellNavContext>;
}

/** For a page that only navigates. Undefined outside the parent's shell. */
export const useParentShellNav = (): ParentShellNav | undefined => useContext(ParentShellNavContext);
