/*
 * Assembles the coach's app: theme, status bar inset, navigation, and the layout with its tab bar,
 * sidebar and overlay. useCoachCatalog settles which items this coach gets, and useCoachNavigation
 * says which pane is active and what lies above it. The active id picks the pane, while an opened
 * event or the creation form goes into the layout's overlay. The bar, the sidebar and the panes
 * all change pane through the same select, the panes reaching it through the nav provider.
 */
import { type PropsWithChildren, useContext, useEffect, useMemo } from 'react';
import { type Edge, SafeAreaView } from 'react-native-safe-area-context';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { canAccessSmartTactics } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { BelowStatusBar } from '@/design/statusBarInset';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useConfirmedSignOut } from '@/features/account/useSignOut';
import { openHelpChatbot } from '@/features/assistants/assistantOpeners';
import { CreateTeamEventScreen } from '@/features/events/eventScreens';
import { CoachShellNavProvider } from '@/kits/coach/CoachShellNavProvider';
import { CoachPageFrame } from '@/kits/coach/chrome/CoachPageFrame';
import { CoachTabHeader } from '@/kits/coach/chrome/CoachTabHeader';
import { findInCoachNavCatalog } from '@/kits/coach/coachNav';
import { coachChrome } from '@/kits/coach/components/coachLayout';
import { CoachThemeProvider } from '@/kits/coach/look/CoachThemeProvider';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { itemsOf } from '@/kits/shell/navCatalog';
import { PoleShellLayout } from '@/kits/shell/PoleShellLayout';
import type { ShellTabProps } from '@/kits/shell/useDestination';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useTabCommands } from '@/navigation/tabNavigation';
import {
  resolveCoachMenuItems,
  resolveCoachNavCatalog,
  resolveCoachNavFolders,
  resolveCoachSidebarFolders,
} from './coachNavAccess';
import { FIRST_HUB_CHAPTER } from './hubs/eventHubNavigation';
import { MatchAreaContext } from './portal/matches/matchAreaContext';
import { CoachLockedPane } from './shell/CoachLockedPane';
import { CoachSidebar } from './shell/CoachSidebar';
import { CoachTabBar } from './shell/CoachTabBar';
import { prefetchCoachPanes, renderCoachPane } from './shell/renderCoachPane';
import { useCoachNavigation } from './shell/useCoachNavigation';

/**
 * Behind a dynamic import, so the hub's code isn't part of this module's own load.
 */
const { CoachEventHubRouter } = lazyScreens(() => import('./hubs/CoachEventHubRouter'));

/** The catalog as this coach gets it. */
function useCoachCatalog() {
  // Reduced to a boolean before the memo, so a profile that changes without altering this right
  // leaves the lists below untouched.
  const canSmartTactics = canAccessSmartTactics(useSessionProfile());
  const canVideo = usePlatformFeatureFlags().isEnabled('coach_video');
  // The four lists come from one access object, so an item can't be locked in the menu and open in
  // the sidebar. They keep their identity until one of the two rights changes.
  return useMemo(() => {
    const access = { canSmartTactics, canVideo };
    return {
      catalog: resolveCoachNavCatalog(access),
      sidebarFolders: resolveCoachSidebarFolders(access),
      barItems: itemsOf(resolveCoachNavFolders(access)),
      menuItems: resolveCoachMenuItems(access),
    };
  }, [canSmartTactics, canVideo]);
}

function CoachAppShellInner(tabs: ShellTabProps) {
  const profile = useSessionProfile();
  const { bg, isLight } = useCoachTokens();
  const { openCarpool } = useTabCommands();
  const { catalog, sidebarFolders, barItems, menuItems } = useCoachCatalog();
  const { activeId, direction, select, overlay, openEvent, creating, createEvent, closeOverlay, matchArea } =
    useCoachNavigation(tabs);
  const signOut = useConfirmedSignOut('Quitter la session coach ?');
  // Runs once, after the first render. The void makes the effect return undefined, as React would
  // take any other result for a cleanup function.
  useEffect(() => void prefetchCoachPanes(), []);

  // Looked up in the resolved catalog, as only that one carries locks. A locked item shows its
  // reason in place of its pane, even when a link led there; an id that isn't found goes on to
  // renderCoachPane.
  const item = findInCoachNavCatalog(catalog, activeId);
  const pane = item?.locked ? (
    <CoachPageFrame>
      <CoachLockedPane item={item} />
    </CoachPageFrame>
  ) : (
    <CoachPageFrame identity={getCoachPageIdentity(activeId)}>
      {renderCoachPane(activeId, profile, menuItems)}
    </CoachPageFrame>
  );

  // Undefined chapters fall back on the first one. The chapter is part of the key because a new
  // initialChapter alone wouldn't restart a hub that is already mounted under the same key.
  const eventHub = overlay && (
    <CoachEventHubRouter
      // A link to another event, or to another chapter, starts afresh.
      key={`${overlay.eventId} ${overlay.hubChapter}`}
      eventId={overlay.eventId}
      initialChapter={overlay.hubChapter ?? FIRST_HUB_CHAPTER}
      onBack={closeOverlay}
      onOpenCarpool={() => {
        // The hub is closed before the tab changes. The event id is still at hand afterwards,
        // since this closure keeps the overlay of the render that made it.
        closeOverlay();
        openCarpool({ chapter: 'reserver', eventId: overlay.eventId });
      }}
    />
  );

  // A type given by the caller is passed on as already chosen; without one the form gets no
  // choice. Once the event is created, its id goes to openEvent, so the coach moves on to the new
  // event.
  const eventForm = creating && (
    <CreateTeamEventScreen
      chosen={creating.type && { type: creating.type }}
      onBack={closeOverlay}
      onCreated={id => openEvent(id)}
    />
  );

  // Should both overlays exist, the form wins over the hub, and closeOverlay serves either. The
  // provider encloses the layout, so overlay and sidebar can navigate too, whereas the match area
  // reaches the pane alone.
  return (
    <CoachShellNavProvider
      requestNav={select}
      openEvent={openEvent}
      createEvent={createEvent}
      openHelp={openHelpChatbot}
      signOut={signOut}
    >
      <PoleShellLayout
        activeId={activeId}
        direction={direction}
        wideBreakpoint={coachChrome.wideBreakpoint}
        background={bg}
        statusBar={isLight ? 'dark' : 'light'}
        overlay={{ screen: eventForm || eventHub, onClose: closeOverlay }}
        tabHeader={CoachTabHeader}
        tabBar={<CoachTabBar items={barItems} activeId={activeId} onSelect={select} />}
        sidebar={fold => (
          <CoachSidebar
            {...fold}
            activeId={activeId}
            coachName={profile?.display_name || 'Coach'}
            folders={sidebarFolders}
            onSelect={select}
            onOpenHelp={openHelpChatbot}
            onSignOut={signOut}
          />
        )}
      >
        <MatchAreaContext value={matchArea}>{pane}</MatchAreaContext>
      </PoleShellLayout>
    </CoachShellNavProvider>
  );
}

/** The tab bar handles the bottom inset itself. */
const EDGES: readonly Edge[] = ['top', 'left', 'right'];

/**
 * Paints the status bar's inset in the coach's look, unless a banner above the shell already covers
 * it.
 */
function Insets({ children }: PropsWithChildren) {
  // Below a banner the edges are empty, which drops the side insets as well as the top one. The
  // context is then set to true for the children, so that anything inside that reads it won't add
  // the inset again.
  return (
    <SafeAreaView edges={useContext(BelowStatusBar) ? [] : EDGES} style={useThemedScreen().rootStyle}>
      <BelowStatusBar value>{children}</BelowStatusBar>
    </SafeAreaView>
  );
}

/**
 * The theme provider has to be outermost: the shell reads the coach's tokens, and the insets are
 * painted from the theme around them.
 */
export const CoachAppShell = (tabs: ShellTabProps) => (
  <CoachThemeProvider>
    <Insets>
      <CoachAppShellInner {...tabs} />
    </Insets>
  </CoachThemeProvider>
);
