import { useCallback } from 'react';
import { isClubRole } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { showMessage } from '@/platform/dialog';
import { usePresidentShellBridge } from '@/poles/president/PresidentShellBridgeProvider';
import { PRESIDENT_POLE_DENIED_BODY, PRESIDENT_POLE_DENIED_TITLE } from '@/poles/president/presidentAccess';
import { usePresidentAccess } from '@/poles/president/usePresidentAccess';

/** Offered to club accounts, and open to the club's owner. */
export function useOpenPresident(): (() => void) | undefined {
  const workspace = useClubWorkspace();
  const { loading } = workspace;
  const access = usePresidentAccess(workspace, false);
  const enter = usePresidentShellBridge()?.openPresident;
  const open = useCallback(() => {
    // Who has been let in before needn't wait while the club is read again.
    if (loading && access === 'unknown') return;
    if (access === 'refused') void showMessage(PRESIDENT_POLE_DENIED_TITLE, PRESIDENT_POLE_DENIED_BODY);
    // If the club couldn't be read, enter anyway: the president's shell shows the error with a
    // retry.
    else enter?.();
  }, [loading, access, enter]);
  return isClubRole(useSessionProfile()?.role) ? open : undefined;
}
