import type { GuardianNotification } from '@/core/records/guardianNotification';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';

const followNotices = ({ onChange }: Listener<GuardianNotification[]>, email: string) =>
  parentalGuardianService.subscribeGuardianNotifications(email, onChange);

/** The unread notices about the invitations of a guardian's children, the newest first. */
export function useGuardianNotices(email: string) {
  const notices = loadedValue(useLive(followNotices, email)) ?? [];
  const { run, isBusy } = useCommand();
  return {
    unread: notices.filter(({ read_at }) => !read_at),
    markRead: () => run('Action impossible.', () => parentalGuardianService.markGuardianNotificationsRead(email)),
    isMarking: isBusy,
  };
}
