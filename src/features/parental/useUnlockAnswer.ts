/*
 * Turns a child's unlock request into the minutes to show and two answers to it. Each answer waits
 * for its command before the notice of success appears.
 */
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { guardianCommands } from '@/services/guardians/guardianCommands';
import { UNLOCK_MINUTES } from '@/services/guardians/guardianSettings';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

/** The guardian's answer to a child's request for more time. Without a pending request, `minutes` is undefined. */
export function useUnlockAnswer({ uid, display_name: name, settings }: LinkedMinor, email: string) {
  const { run, isRowBusy } = useCommand();
  const request = settings.unlock_request;
  // A pending request without a number counts as `UNLOCK_MINUTES`, while a request for 15 gives
  // 15. Any other status gives undefined.
  const minutes = request?.status === 'pending' ? (request.minutes ?? UNLOCK_MINUTES) : undefined;

  const approve = () =>
    run({ row: uid, action: 'approve', fallback: 'Action impossible' }, async () => {
      await guardianCommands.approveUnlock(uid, email);
      showDone('Temps accordé', `+${minutes} min pour ${name} aujourd’hui.`);
    });
  const deny = () =>
    run({ row: uid, action: 'deny', fallback: 'Action impossible' }, async () => {
      await guardianCommands.denyUnlock(uid, email);
      showDone('Demande refusée', `${name} reste sur la limite actuelle.`);
    });
  // Both answers run under the child's uid, so the action name tells which button is at work;
  // undefined when neither is.
  const busyWith = (['approve', 'deny'] as const).find(action => isRowBusy(uid, action));
  return { minutes, approve, deny, busyWith };
}
