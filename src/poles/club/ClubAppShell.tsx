/*
 * Puts together the shell of a club account: sidebar, header, tab bar, the active pane and the
 * sheets above it. The outer component holds the selected team and hands it to the theme, and the
 * inner one reads the themed colours and does the rest. Navigation from the bars, the header, the
 * sheets and the links goes through one `requestNav`, which clears selections that don't belong to
 * the destination before it switches. The same function reaches the panes through the nav
 * provider.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelGradient } from '@/design/KorvelGradient';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { type ClubShellNav, ClubShellNavProvider } from '@/kits/club/ClubShellNavProvider';
import { ClubPageChrome } from '@/kits/club/chrome/ClubPageChrome';
import { ClubTabHeader } from '@/kits/club/chrome/ClubTabHeader';
import {
  CLUB_MENU_DEST_IDS,
  CLUB_PRIMARY_NAV_IDS,
  CLUB_TAB_RULE,
  type ClubNavId,
  findClubNavItem,
  resolveClubMenuItems,
  resolveClubNavFolders,
  resolveClubPrimaryNav,
} from '@/kits/club/clubNav';
import { ClubThemeProvider } from '@/kits/club/look/ClubThemeProvider';
import { clubChrome } from '@/kits/club/look/clubDesignSystem';
import { useClubTokens } from '@/kits/club/look/useClubTheme';
import { PoleShellLayout } from '@/kits/shell/PoleShellLayout';
import { type ShellTabProps, useTabbedDestination } from '@/kits/shell/useDestination';
import { ClubSidebar } from './chrome/ClubSidebar';
import { ClubTabBar } from './chrome/ClubTabBar';
import { prefetchClubPanes, renderClubPane } from './renderClubPane';
import { useClubLinks } from './useClubLinks';
import { useClubSheets } from './useClubSheets';
import { useOpenPresident } from './useOpenPresident';

/**
 * Primary destinations come before those of the menu; `useTabbedDestination` gets this one
 * sequence for both kinds.
 */
const NAV_ORDER = [...CLUB_PRIMARY_NAV_IDS, ...CLUB_MENU_DEST_IDS];

/** The lists of destinations, without those of disabled features. */
function useClubCatalog() {
  const { isEnabled } = usePlatformFeatureFlags();
  // The lists keep their identity until the flags change. The pane below is memoised on
  // `menuItems`, so new arrays at each render would rebuild it each time.
  return useMemo(() => {
    const context = { isFeatureEnabled: isEnabled };
    return {
      folders: resolveClubNavFolders(context),
      primaryItems: resolveClubPrimaryNav(context),
      menuItems: resolveClubMenuItems(context),
    };
  }, [isEnabled]);
}

type TeamSelection = Pick<ClubShellNav, 'selectedTeamId' | 'setSelectedTeamId'>;

/**
 * Separate from `ClubAppShell` because `useClubTokens` has to run below the theme provider, while
 * the team that the provider needs has to be held above it. That is why the selection comes in as
 * props.
 */
function ThemedShell({ selectedTeamId, setSelectedTeamId, ...tabs }: ShellTabProps & TeamSelection) {
  const tokens = useClubTokens();
  // `||` rather than `??`, so that an empty name also becomes "Club".
  const clubName = useSessionProfile()?.display_name || 'Club';
  const { folders, primaryItems, menuItems } = useClubCatalog();
  const { activeId, direction, select } = useTabbedDestination(NAV_ORDER, CLUB_TAB_RULE, tabs);
  const [selectedPlayerUid, setSelectedPlayerUid] = useState<string>();

  // A selection outlives only a move to its own destination. With a team and a player selected,
  // going to "players" drops the team and keeps the player, and going to "notifications" drops
  // both. Dropping the team also takes the theme back to having no active team.
  const requestNav = useCallback(
    (id: ClubNavId) => {
      if (id !== 'teams') setSelectedTeamId(undefined);
      if (id !== 'players') setSelectedPlayerUid(undefined);
      select(id);
    },
    [select, setSelectedTeamId],
  );
  const { openCreate, openHelp, sheets } = useClubSheets(requestNav);
  const openPresident = useOpenPresident();
  const signOut = useConfirmedSignOut('Voulez-vous quitter votre session club ?');
  useClubLinks(activeId, requestNav);
  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function. The empty list runs it once, after the first render has been committed.
  useEffect(() => void prefetchClubPanes(), []);

  // The same element is handed on while the destination stays, so a change of the shell's own
  // state, such as an opened sheet, doesn't by itself render the pane again.
  const pane = useMemo(() => renderClubPane(activeId, menuItems), [activeId, menuItems]);
  return (
    <ClubShellNavProvider
      {...{ requestNav, openCreate, openHelp, openPresident, signOut }}
      {...{ selectedTeamId, setSelectedTeamId, selectedPlayerUid, setSelectedPlayerUid }}
    >
      <PoleShellLayout
        activeId={activeId}
        direction={direction}
        wideBreakpoint={clubChrome.wideBreakpoint}
        contentMaxWidth={clubChrome.contentMaxWidth}
        background={tokens.bg}
        backdrop={
          <KorvelGradient
            colors={[tokens.bgWash, tokens.bgWashMid, 'transparent']}
            end={WASH_END}
            style={styles.wash}
          />
        }
        sidebar={fold => (
          <ClubSidebar
            {...fold}
            {...{ activeId, clubName, folders }}
            onSelect={requestNav}
            onOpenHelp={openHelp}
            onSignOut={signOut}
          />
        )}
        header={
          <ClubPageChrome
            // Also names the pane of a disabled feature, which no list offers.
            title={findClubNavItem(activeId)?.label ?? 'Club'}
            clubName={clubName}
            onNotifications={() => requestNav('notifications')}
            onSearch={() => requestNav('plus')}
            onProfile={() => requestNav('club')}
            onOpenCopilot={openHelp}
          />
        }
        tabHeader={ClubTabHeader}
        tabBar={<ClubTabBar items={primaryItems} activeId={activeId} onSelect={requestNav} />}
      >
        {pane}
      </PoleShellLayout>
      {sheets}
    </ClubShellNavProvider>
  );
}

/** The frame in which a club account works. Its colours follow the team that is selected. */
export function ClubAppShell(tabs: ShellTabProps) {
  // Undefined while no team is selected, which is also what `requestNav` sets on leaving the
  // teams.
  const [selectedTeamId, setSelectedTeamId] = useState<string>();
  return (
    <ClubThemeProvider activeTeamId={selectedTeamId}>
      <ThemedShell {...tabs} selectedTeamId={selectedTeamId} setSelectedTeamId={setSelectedTeamId} />
    </ClubThemeProvider>
  );
}

/**
 * Declared below the components that use it, which works because they read it only when they
 * render, after the module has run.
 */
const WASH_END = { x: 0.3, y: 0.5 };

const styles = StyleSheet.create({ wash: { flex: 1 } });
