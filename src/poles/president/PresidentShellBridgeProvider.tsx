import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { useProductLine } from '@/core/session/useProductLine';

export interface PresidentShellBridge {
  openPresident: () => void;
  closePresident: () => void;
}

const BridgeContext = createContext<PresidentShellBridge | undefined>(undefined);

/** How the club's shell and the president's hand over to each other. */
export function PresidentShellBridgeProvider({ children }: { children: ReactNode }) {
  const { setClubShellMode } = useProductLine();
  const bridge = useMemo<PresidentShellBridge>(() => {
    // The shell changes even when the device can't remember it for the next start.
    const switchTo = (mode: 'club' | 'president') => () => void setClubShellMode(mode).catch(() => undefined);
    return { openPresident: switchTo('president'), closePresident: switchTo('club') };
  }, [setClubShellMode]);
  return <BridgeContext.Provider value={bridge}>{children}</BridgeContext.Provider>;
}

export const usePresidentShellBridge = (): PresidentShellBridge | undefined => useContext(BridgeContext);
