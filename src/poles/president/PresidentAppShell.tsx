/*
 * Decides whether an account may see the president's space, and runs that space once it may.
 * `PresidentAppShell` reads the workspace and the access, then shows either `Frame` or `Closed`,
 * both inside the president's theme. `Frame` owns the active section and the command palette, and
 * shares its commands with the panes through `PresidentShellNavProvider`. Every way back to the
 * club goes through the same `leave`, which asks the bridge to change shells.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelGradient } from '@/design/KorvelGradient';
import { MessageScreen } from '@/design/MessageScreen';
import { useSignOut } from '@/features/account/useSignOut';
import type { ClubNavId } from '@/kits/club/clubNav';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentLoading } from '@/kits/president/components/PresidentLoading';
import { PresidentThemeProvider } from '@/kits/president/look/PresidentThemeProvider';
import { PRESIDENT_TOKENS, presidentChrome } from '@/kits/president/look/presidentTokens';
import { PoleShellLayout } from '@/kits/shell/PoleShellLayout';
import { useDestination } from '@/kits/shell/useDestination';
import { useShortcuts } from '@/motion/useShortcuts';
import { PresidentCommandPalette } from './chrome/PresidentCommandPalette';
import { PresidentSidebar } from './chrome/PresidentSidebar';
import { PresidentTabBar } from './chrome/PresidentTabBar';
import { usePresidentShellBridge } from './PresidentShellBridgeProvider';
import { PresidentShellNavProvider } from './PresidentShellNavProvider';
import { PRESIDENT_POLE_DENIED_BODY, PRESIDENT_POLE_DENIED_TITLE } from './presidentAccess';
import { PRESIDENT_MENU_DEST_IDS, PRESIDENT_PRIMARY_NAV_IDS } from './presidentNav';
import { prefetchPresidentPanes, renderPresidentPane } from './renderPresidentPane';
import { usePresidentAccess } from './usePresidentAccess';

const BACK = 'Retour au Pôle Club';
const NAV_ORDER = [...PRESIDENT_PRIMARY_NAV_IDS, ...PRESIDENT_MENU_DEST_IDS];

interface Exit {
  /** Leaves for the club's shell, and there for this pane. */
  leave: (clubNav?: ClubNavId) => void;
}

/** What fills the window while the club isn't known, or isn't this account's. */
function Closed({ workspace, isRefused, leave }: Exit & { workspace: ClubWorkspace; isRefused: boolean }) {
  // A refusal is tested first, so a refused account reads the denial even if its workspace also
  // failed to load. After that, anything that hasn't failed counts as still loading, and only a
  // failure offers a retry.
  if (isRefused)
    return (
      <MessageScreen icon="lock" title={PRESIDENT_POLE_DENIED_TITLE} message={PRESIDENT_POLE_DENIED_BODY}>
        <KorvelButton label={BACK} onPress={() => leave()} />
      </MessageScreen>
    );
  if (!workspace.failed) return <PresidentLoading />;
  return (
    <MessageScreen
      icon="warning"
      title="Club indisponible"
      message="Votre club n’a pas pu être chargé. Vérifiez votre connexion, puis réessayez."
    >
      <KorvelButton label="Réessayer" onPress={workspace.refresh} />
      <KorvelButton variant="secondary" label={BACK} onPress={() => leave()} />
    </MessageScreen>
  );
}

/** One section at a time, with a sidebar beside it or tabs below it. It starts at the cockpit each time. */
function Frame({ clubName, leave }: Exit & { clubName: string }) {
  // This state lives in `Frame`, so it's lost whenever the shell falls back to `Closed` or is
  // left.
  const { activeId, direction, select } = useDestination(NAV_ORDER, 'cockpit');
  const [isPaletteOpen, setPaletteOpen] = useState(false);
  const openPalette = useCallback(() => setPaletteOpen(true), []);
  // Takes only the command key with a lower-case "k" and returns true for it. Any other key, or a
  // plain "k" typed into a field, returns false and leaves the palette alone.
  useShortcuts(({ key, command }) => {
    if (!command || key !== 'k') return false;
    openPalette();
    return true;
  });
  // Drops any argument. `leave` takes an optional pane, and a press handler that passed its event
  // along would otherwise have it taken for a pane id. `openClubDeepLink` gets `leave` itself,
  // because there the pane is wanted.
  const exitToClub = useCallback(() => leave(), [leave]);
  const signOut = useSignOut();
  // `void` discards the result so that the effect returns undefined; React would take a returned
  // value for a cleanup function. The empty list ties the prefetch to mounting, not to each change
  // of section.
  useEffect(() => void prefetchPresidentPanes(), []);
  // Keeps the same element until the section changes, so opening or closing the palette redraws
  // the frame without rendering the pane again from here.
  const pane = useMemo(() => renderPresidentPane(activeId), [activeId]);
  return (
    <PresidentShellNavProvider
      requestNav={select}
      openClubDeepLink={leave}
      openCommandPalette={openPalette}
      exitToClub={exitToClub}
      signOut={signOut}
    >
      <PoleShellLayout
        activeId={activeId}
        direction={direction}
        wideBreakpoint={presidentChrome.wideBreakpoint}
        contentMaxWidth={presidentChrome.contentMaxWidth}
        background={PRESIDENT_TOKENS.bg}
        backdrop={<KorvelGradient colors={BACKDROP} end={BACKDROP_END} style={styles.backdrop} />}
        sidebar={fold => (
          <PresidentSidebar
            {...fold}
            activeId={activeId}
            clubName={clubName}
            onSelect={select}
            onExitClub={exitToClub}
            onSignOut={signOut}
            onOpenCommand={openPalette}
          />
        )}
        tabBar={<PresidentTabBar activeId={activeId} onSelect={select} />}
      >
        {pane}
      </PoleShellLayout>
      <PresidentCommandPalette visible={isPaletteOpen} onClose={() => setPaletteOpen(false)} onSelect={select} />
    </PresidentShellNavProvider>
  );
}

/** The executive view of a club, for its owner. */
export function PresidentAppShell({ adminPreviewBypass = false }: { adminPreviewBypass?: boolean }) {
  const workspace = useClubWorkspace();
  const access = usePresidentAccess(workspace, adminPreviewBypass);
  const close = usePresidentShellBridge()?.closePresident;
  // Without a bridge provider above, `close` is undefined and leaving does nothing. With one, a
  // call without a pane passes `clubNav: undefined`, and the bridge then changes shells without
  // setting a pending pane.
  const leave = useCallback((clubNav?: ClubNavId) => close?.({ clubNav }), [close]);
  // Both conditions are needed: access can be allowed before the workspace is read, and `Closed`
  // then shows the loading or failure screen, not the denial. The name falls back to "Club" only
  // when it's null or undefined; an empty one is kept.
  return (
    <PresidentThemeProvider>
      {access === 'allowed' && workspace.isRead ? (
        <Frame clubName={workspace.club?.name ?? 'Club'} leave={leave} />
      ) : (
        <Closed workspace={workspace} isRefused={access === 'refused'} leave={leave} />
      )}
    </PresidentThemeProvider>
  );
}

/**
 * Built once, outside the components, so each render passes the same array. Standing below `Frame`
 * is fine because it's read only at render time, after the module has been evaluated.
 */
const BACKDROP = [PRESIDENT_TOKENS.champagneSoft, PRESIDENT_TOKENS.bgElevated, PRESIDENT_TOKENS.bg];
const BACKDROP_END = { x: 0.4, y: 1 };

const styles = StyleSheet.create({ backdrop: { flex: 1 } });
