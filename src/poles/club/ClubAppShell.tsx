import { useCallback, useState } from 'react';
import { isClubRole } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { LazyMatchsScreen } from '@/features/matches/LazyMatchsScreen';
import { PoleTabs } from '@/features/panes/PolePanes';
import type { ShellTabProps } from '@/features/panes/ShellFrame';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';
import { ClubShellNavProvider } from './ClubShellNavProvider';
import { ClubTabPane } from './ClubTabPane';
import { CLUB_CREATE_PANES, type ClubCreateActionId, type ClubNavId, tabFromClubNav } from './clubNav';
import { ClubThemeProvider } from './look/ClubThemeProvider';

/** The club's help opens nothing yet. */
const openHelp = () => undefined;

export function ClubAppShell({ activeTab, onTabChange }: ShellTabProps) {
  const [selectedTeamId, setSelectedTeamId] = useState<string>();
  const [selectedPlayerUid, setSelectedPlayerUid] = useState<string>();
  const isClubAccount = isClubRole(useSessionProfile()?.role);
  const bridge = usePresidentShellBridge();
  const signOut = useConfirmedSignOut('Voulez-vous quitter votre session club ?');
  const requestNav = useCallback((id: ClubNavId) => onTabChange(tabFromClubNav(id)), [onTabChange]);
  // It leads to the action's pane, and opens no form yet.
  const openCreate = useCallback(
    (action?: ClubCreateActionId) => action && requestNav(CLUB_CREATE_PANES[action]),
    [requestNav],
  );
  return (
    <ClubThemeProvider activeTeamId={selectedTeamId}>
      <ClubShellNavProvider
        {...{ requestNav, openCreate, openHelp, signOut }}
        {...{ selectedTeamId, setSelectedTeamId, selectedPlayerUid, setSelectedPlayerUid }}
        openPresident={isClubAccount ? bridge?.openPresident : undefined}
      >
        <PoleTabs
          activeTab={activeTab}
          onTabChange={onTabChange}
          screenOf={tab => (tab === 'matchs' ? <LazyMatchsScreen /> : <ClubTabPane tab={tab} />)}
        />
      </ClubShellNavProvider>
    </ClubThemeProvider>
  );
}
