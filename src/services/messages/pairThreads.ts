/** Conversations between two people: opening one, and settling the request that some begin with. */
import { serverTimestamp } from 'firebase/firestore';
import { documentAt } from '@/core/backend/documentAt';
import { requireDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import type { MessageRequestStatus } from '@/core/records/messaging';
import type { UserRole } from '@/core/roles';
import { proveContact } from './contactCheck';
import {
  type MessageRequest,
  type MessageRequestAction,
  type MessageRequestSide,
  requiresMessageRequest,
  resolveMessageRequest,
} from './messageRules';
import { requestIdFor, threadIdFor } from './threadIds';
import { requireThread, type StoredThread, threads } from './threadRecords';

const requestAt = (id: string) => documentAt(requireDb(), 'message_requests', id);

/**
 * "cancelled" has no entry, so a cancelled request leaves the thread's preview as it was.
 */
const PREVIEWS: Partial<Record<MessageRequestStatus, string>> = {
  accepted: 'Demande acceptée',
  refused: 'Demande refusée',
};

/** A is the signed-in person. */
export async function getOrCreateThread(
  uidA: string,
  nameA: string,
  uidB: string,
  nameB: string,
  roles: { currentRole?: UserRole; otherRole?: UserRole } = {},
): Promise<string> {
  const id = threadIdFor(uidA, uidB);
  const place = threads.at(id);
  if (uidA === uidB) throw new Error('Impossible de vous contacter vous-même.');
  const needsRequest = requiresMessageRequest(roles.currentRole, roles.otherRole);
  // Written at every opening, whether the thread is new or not. The contact is proved before the
  // transaction starts, so a rerun of the transaction does not repeat that lookup.
  const opening = {
    ...(await proveContact(uidA, uidB)),
    participant_names: { [uidA]: nameA, [uidB]: nameB },
    updated_at: serverTimestamp(),
  };

  await transact(async tx => {
    const thread = await threads.getIn(tx, id);
    if (thread) {
      // An existing thread gets a kind only if it has none and the pair needs a request; otherwise
      // `kind` is false and spreads to nothing. The request's status is not touched, so reopening
      // cannot revive a refused or cancelled request.
      const kind = needsRequest && !thread.hasKind && { thread_kind: 'message_request' };
      tx.set(place, { ...opening, ...kind }, { merge: true });
      return;
    }
    const fields = { ...opening, participant_ids: [uidA, uidB] };
    if (!needsRequest) {
      tx.set(place, { ...fields, thread_kind: 'standard', last_message: '', unread_by: [] });
      return;
    }
    const request: MessageRequest = {
      thread_id: id,
      requester_uid: uidA,
      recipient_uid: uidB,
      pair_kind: 'player_agent',
      status: 'pending',
    };
    // The thread carries the status and both sides of the request, which lets
    // `resolveThreadRequest` decide from the thread alone.
    tx.set(place, {
      ...fields,
      thread_kind: 'message_request',
      last_message: 'Demande de message',
      unread_by: [uidB],
      request_status: request.status,
      request_id: requestIdFor(id),
      request_requester_uid: uidA,
      request_recipient_uid: uidB,
    });
    // Set without merge, so a request left over from a removed thread starts again as pending.
    tx.set(requestAt(requestIdFor(id)), { ...request, created_at: serverTimestamp(), updated_at: serverTimestamp() });
  });
  return id;
}

function sideOf(thread: StoredThread, uid: string): MessageRequestSide {
  if (uid === thread.request_recipient_uid) return 'recipient';
  if (uid === thread.request_requester_uid) return 'requester';
  throw new Error('Vous ne pouvez pas traiter cette demande.');
}

export const resolveThreadRequest = (
  threadId: string,
  uid: string,
  action: MessageRequestAction,
): Promise<MessageRequestStatus> =>
  transact(async tx => {
    const thread = requireThread(await threads.getIn(tx, threadId));
    // A thread without a stored status counts as pending. `sideOf` throws for anyone who is
    // neither side, which includes both members of a thread that never had a request.
    const status = resolveMessageRequest(thread.request_status ?? 'pending', action, sideOf(thread, uid));
    if (!status) throw new Error('Action impossible sur cette demande.');
    // Only acceptance makes the thread "standard". After a refusal or a cancellation it keeps its
    // kind, or is given "message_request" if it had none.
    const keptKind = thread.hasKind ? thread.thread_kind : 'message_request';
    tx.update(threads.at(threadId), {
      request_status: status,
      thread_kind: status === 'accepted' ? 'standard' : keptKind,
      last_message: PREVIEWS[status] ?? thread.last_message,
      updated_at: serverTimestamp(),
    });
    // In the same transaction as the thread, so the two copies of the status change together.
    // Without a `request_id` only the thread is settled.
    if (thread.request_id)
      tx.update(requestAt(thread.request_id), {
        status,
        updated_at: serverTimestamp(),
        resolved_at: serverTimestamp(),
      });
    return status;
  });
