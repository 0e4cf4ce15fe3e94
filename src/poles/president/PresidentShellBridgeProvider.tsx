import { createContext, type ReactNode, useContext, useMemo, useState, useSyncExternalStore } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { createStore } from '@/core/store';
import type { ClubNavId } from '@/kits/club/clubNav';

export interface PresidentShellBridge {
  openPresident: () => void;
  /** With `clubNav`, the club's shell opens on that pane. */
  closePresident: (options?: { clubNav?: ClubNavId }) => void;
  pendingClubNav: ClubNavId | undefined;
  /** Returns the pending pane and clears it. */
  consumePendingClubNav: () => ClubNavId | undefined;
}

const BridgeContext = createContext<PresidentShellBridge | undefined>(undefined);

/** How the club's shell and the president's hand over to each other. */
export function PresidentShellBridgeProvider({ children }: { children: ReactNode }) {
  const { setClubShellMode } = useProductLine();
  const [pending] = useState(() => createStore<ClubNavId | undefined>(undefined));
  const pendingClubNav = useSyncExternalStore(pending.subscribe, pending.get);
  const bridge = useMemo<PresidentShellBridge>(() => {
    // The shell changes even when the device can't remember it for the next start.
    const switchTo = (mode: 'club' | 'president') => void setClubShellMode(mode).catch(() => undefined);
    return {
      openPresident: () => switchTo('president'),
      closePresident({ clubNav } = {}) {
        if (clubNav) pending.set(clubNav);
        switchTo('club');
      },
      pendingClubNav,
      consumePendingClubNav() {
        const id = pending.get();
        pending.set(undefined);
        return id;
      },
    };
  }, [setClubShellMode, pending, pendingClubNav]);
  return <BridgeContext.Provider value={bridge}>{children}</BridgeContext.Provider>;
}

export const usePresidentShellBridge = (): PresidentShellBridge | undefined => useContext(BridgeContext);
