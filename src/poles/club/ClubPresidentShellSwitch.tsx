/*
 * Chooses between the club's shell and the president's, and animates the change. The president's
 * shell is wanted by the stored mode or by an administrator's preview, and is shown unless access
 * is refused. A refusal shows the club's shell, explains why and stores the club mode again. While
 * the president's shell is open outside a preview, a small component without output watches for
 * links and closes it when one leads elsewhere.
 */
import { useEffect, useState } from 'react';
import { useProductLine } from '@/core/session/useProductLine';
import { PaneBoundary } from '@/design/PaneBoundary';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import type { ShellTabProps } from '@/kits/shell/useDestination';
import { PoleShellTransition } from '@/motion/PoleShellTransition';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { MainTabKey } from '@/navigation/mainTabs';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { coversShell } from '@/navigation/tabState';
import { showMessage } from '@/platform/dialog';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';
import { PRESIDENT_POLE_DENIED_BODY, PRESIDENT_POLE_DENIED_TITLE } from '@/poles/president/presidentAccess';
import { usePresidentAccess } from '@/poles/president/usePresidentAccess';
import { ClubAppShell } from './ClubAppShell';

/**
 * Loaded on demand, so club accounts that don't open the president's shell don't load its code
 * with this module.
 */
const { PresidentAppShell } = lazyScreens(() => import('@/poles/president/PresidentAppShell'));

interface Props extends ShellTabProps {
  /** An administrator is previewing the president's pole. */
  adminPreviewBypass?: boolean;
}

/** What a notice opens lies in the club's shell, so the president's gives way to it. */
function GiveWayToLinks({ activeTab, leave }: { activeTab: MainTabKey; leave: () => void }) {
  const { pendingDashboardView: view } = usePendingLinks();
  // State without a setter keeps the tab of the first render. Opening the shell therefore doesn't
  // count as a link, but a later change from "home" to "messages" does.
  const [tabBefore] = useState(activeTab);
  // A pending view that covers the shell is left out, because it can open without closing the
  // president's.
  const isLinked = activeTab !== tabBefore || (view !== undefined && !coversShell(view));
  useEffect(() => {
    if (isLinked) leave();
  }, [isLinked, leave]);
  return null;
}

/** A club account works in the club's shell; only the club's owner gets into the president's. */
export function ClubPresidentShellSwitch({ activeTab, onTabChange, adminPreviewBypass = false }: Props) {
  const { clubShellMode, setClubShellMode } = useProductLine();
  const access = usePresidentAccess(useClubWorkspace(), adminPreviewBypass);
  const bridge = usePresidentShellBridge();
  const isWanted = clubShellMode === 'president' || adminPreviewBypass;
  // Refusal counts only when the president's shell is wanted, so an account that stays in the
  // club's shell sees no message.
  const isRefused = isWanted && access === 'refused';
  const showsPresident = isWanted && !isRefused;

  // The effect depends on the refusal and not on the render, so the message appears once for each
  // time that access becomes refused.
  useEffect(() => {
    if (!isRefused) return;
    void showMessage(PRESIDENT_POLE_DENIED_TITLE, PRESIDENT_POLE_DENIED_BODY);
    setClubShellMode('club').catch(() => undefined); // if the device keeps the old mode, the next start refuses again
  }, [isRefused, setClubShellMode]);

  return (
    <PoleShellTransition shellKey={showsPresident ? 'president' : 'club'}>
      {showsPresident ? (
        <PaneBoundary onBack={adminPreviewBypass ? undefined : bridge?.closePresident}>
          {bridge && !adminPreviewBypass && <GiveWayToLinks activeTab={activeTab} leave={bridge.closePresident} />}
          <PresidentAppShell adminPreviewBypass={adminPreviewBypass} />
        </PaneBoundary>
      ) : (
        <ClubAppShell activeTab={activeTab} onTabChange={onTabChange} />
      )}
    </PoleShellTransition>
  );
}
