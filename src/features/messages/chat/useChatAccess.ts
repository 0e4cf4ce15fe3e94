/*
 * Works out whether the signed-in user may write in a thread, and hands back a reason, a loading
 * flag or a retry for the screen to show. Both the group hook and the pair hook run at every
 * render, because React needs the same hooks in the same order, and the thread id then picks which
 * answer counts. Each combines the thread given by the caller with one read of its own through
 * useLatest. An answer with neither a reason nor isLoading puts nothing in the way of writing.
 */
import { isStaffVerificationPending } from '@/core/accounts/verification';
import { isRefusal } from '@/core/backend/failures';
import { getErrorMessage } from '@/core/errors';
import type { User } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { type Latest, loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useTranslation } from '@/i18n/LocaleProvider';
import { assertGroupOpen, assertPairOpen } from '@/services/messages/closedThreads';
import { readRecipient } from '@/services/messages/contactCheck';
import { permissionToWrite } from '@/services/messages/messagingPermission';
import { getOtherParticipantId, isTeamThread } from '@/services/messages/threadIds';
import type { StoredThread } from '@/services/messages/threadRecords';

export interface ChatAccess {
  /** Why nothing can be written here. */
  reason?: string;
  /** Nothing can be sent yet, and it isn't known why it couldn't. */
  isLoading?: boolean;
  /** When the reason is a failed read. */
  retry?: () => void;
  /** The other person, whatever their name was when the conversation began. */
  recipient?: UserCard;
}

const NOT_A_MEMBER = 'Vous ne participez pas à cette conversation.';

/**
 * A team thread has no other person, so this resolves to undefined without reading anything.
 */
const loadRecipient = async (otherUid: string | undefined, uid: string) =>
  otherUid ? readRecipient(otherUid, uid) : undefined;

/** The organizer decides whether a group is open, so nothing needs to be read again for each message. */
async function checkGroup(organizerUid: string | undefined, staffOnly: boolean, uid: string): Promise<void> {
  // Without an organizer the check passes at once, which is what happens while the group hasn't
  // loaded or when the thread is a missing one.
  if (organizerUid) await assertGroupOpen({ participant_ids: [organizerUid], staff_only: staffOnly }, uid);
}

/**
 * Turns a check that throws into the text to show, and gives undefined when it passes.
 */
const messageOf = (check: () => void): string | undefined => {
  try {
    check();
  } catch (closed) {
    return getErrorMessage(closed);
  }
};

type Thread = Latest<StoredThread | undefined>;

function useGroupAccess(thread: Thread, uid: string): ChatAccess {
  const group = loadedValue(thread);
  const check = useLatest(checkGroup, group?.participant_ids[0], group?.staff_only ?? false, uid);
  // The thread comes first, since a check made without a group says nothing about it. A thread
  // that loaded as undefined doesn't wait for the check.
  if (thread.status === 'loading' || (group && check.status === 'loading')) return { isLoading: true };
  // A refused read is told as not being a member and offers no retry, while other failures keep
  // their own message and can be tried again.
  if (thread.status === 'failed')
    return isRefusal(thread.error)
      ? { reason: NOT_A_MEMBER }
      : { reason: getErrorMessage(thread.error), retry: thread.reload };
  if (!group) return { reason: 'Ce groupe s’ouvrira quand un premier joueur aura répondu présent.' };
  if (!group.participant_ids.includes(uid)) return { reason: NOT_A_MEMBER };
  return check.status === 'failed' ? { reason: getErrorMessage(check.error), retry: check.reload } : {};
}

function usePairAccess(thread: Thread, otherUid: string | undefined, uid: string, user?: User): ChatAccess {
  const { t } = useTranslation();
  const loading = useLatest(loadRecipient, otherUid, uid);
  const pair = loadedValue(thread);
  const recipient = loadedValue(loading);
  if (pair && !pair.participant_ids.includes(uid)) return { reason: NOT_A_MEMBER };
  if (!user) return {};
  // A recipient without a card was read but has no one to show, whereas an undefined recipient
  // hasn't been read yet or couldn't be.
  if (!otherUid || (recipient && !recipient.card)) return { reason: t('chat.recipientNotFound') };
  if (!recipient)
    return loading.status === 'failed'
      ? { reason: getErrorMessage(loadError(loading)), retry: loading.reload }
      : { isLoading: true };
  if (isStaffVerificationPending(user)) return { reason: t('messages.verifyDiploma') };
  const permission = permissionToWrite(user, recipient);
  // A first message has no stored pair, so only the permission counts then. An empty permission
  // message falls back to the general text.
  const reason = permission.allowed
    ? pair && messageOf(() => assertPairOpen(pair))
    : permission.message || t('chat.blocked');
  return { reason, recipient: recipient.card };
}

/** Whether the signed-in user may write in this conversation now, and if not, why. */
export function useChatAccess(threadId: string, thread: Thread, uid: string, user?: User): ChatAccess {
  const isTeam = isTeamThread(threadId);
  const group = useGroupAccess(thread, uid);
  const pair = usePairAccess(thread, isTeam ? undefined : getOtherParticipantId(threadId, uid), uid, user);
  return isTeam ? group : pair;
}
