import { useMemo } from 'react';
import { useAppTheme } from '@/core/session/useProductLine';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { type JoueurSession, useJoueurSession } from '@/design/joueurSession';
import type { MainTabKey } from '@/navigation/mainTabs';
import { getMobileRailLayout } from '@/navigation/railLayout';
import { useTabNavigation } from '@/navigation/tabNavigation';

export interface SecondaryTabBack {
  showBack: boolean;
  onBack: () => void;
  returnTab: MainTabKey | undefined;
}

/** A player of the players' pole whose age question is known to be answered. */
export const isJoueurReady = (session: JoueurSession | undefined): boolean =>
  session?.isJoueurPlayer === true && session.ready && !session.needsGate;

/**
 * The back button of a player's tab that isn't on the bar: it returns to the tab that opened it.
 */
export function useJoueurSecondaryTabBack(): SecondaryTabBack {
  const session = useJoueurSession();
  const { productLine } = useAppTheme();
  const role = useSessionProfile()?.role;
  const { activeTab, returnTab, goBackTab } = useTabNavigation();
  const isSecondary = useMemo(() => {
    const { flat = [] } = getMobileRailLayout(productLine, role);
    return flat.length > 0 && !flat.includes(activeTab);
  }, [productLine, role, activeTab]);
  return { showBack: isJoueurReady(session) && isSecondary && returnTab !== undefined, onBack: goBackTab, returnTab };
}
