/*
 * Combines two live sources, the guardian's notices by address and the events of their children by
 * uid, into the list of unread invitations. Marking as read goes by address, so it isn't limited
 * to one notice.
 */
import type { GuardianNotification } from '@/core/records/guardianNotification';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { type EventsOfChildren, followEventsOfChildren, invitationsOf } from '@/services/guardians/childInvitations';
import {
  markGuardianNotificationsRead,
  subscribeGuardianNotifications,
} from '@/services/guardians/guardianNotifications';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

const followNotices = ({ onChange }: Listener<GuardianNotification[]>, email: string) =>
  subscribeGuardianNotifications(email, onChange);

/**
 * One instance for the whole module, so the fallback keeps the same identity between renders.
 */
const NO_EVENTS: EventsOfChildren = new Map();

/** The invitations of a guardian's children that still wait for an answer and aren't marked as read. */
export function useGuardianNotices(email: string, children: readonly Pick<LinkedMinor, 'uid'>[]) {
  const notices = loadedValue(useLive(followNotices, email)) ?? [];
  // The uids are spread into separate strings, since the mapped array is a new object on every
  // render.
  const events = loadedValue(useLive(followEventsOfChildren, ...children.map(({ uid }) => uid))) ?? NO_EVENTS;
  const { run, isBusy } = useCommand();
  return {
    unread: invitationsOf(events, notices),
    /** Somebody else's notice, or none, can't be marked. */
    canMark: notices.some(({ read_at }) => !read_at),
    markRead: () => run('Action impossible.', () => markGuardianNotificationsRead(email)),
    isMarking: isBusy,
  };
}
