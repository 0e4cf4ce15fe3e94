/** Sending a message, to one person or to the group of an event. */
import { arrayUnion, type DocumentData, serverTimestamp } from 'firebase/firestore';
import { isMinorUser } from '@/core/accounts/minors';
import { needsOnboardingDocumentUpload } from '@/core/accounts/verification';
import { requireDb } from '@/core/backend/documents';
import { callFunction } from '@/core/backend/functions';
import { underSameId } from '@/core/backend/retriedWrites';
import { transact } from '@/core/backend/writes';
import type { ChatMessage } from '@/core/records/messaging';
import type { User } from '@/core/records/user';
import { evaluateScreenTimeAccess, shouldEnforceScreenTime } from '../screenTime';
import { messages, newestIn } from './chatMessages';
import { assertGroupOpen, assertPairOpen } from './closedThreads';
import { proveContact } from './contactCheck';
import { validateMessageBody } from './messageRules';
import { GROUP_RECEIVER } from './threadIds';
import { requireThread, type StoredThread, threads } from './threadRecords';

async function assertMaySend(sender: User): Promise<void> {
  const { uid, parental_settings: settings } = sender;
  const isTimed = isMinorUser(sender) && shouldEnforceScreenTime(settings);
  if (isTimed && (await evaluateScreenTimeAccess(uid, settings)).blocked)
    throw new Error('Limite de temps parentale atteinte. Réessayez plus tard.');
  if (needsOnboardingDocumentUpload(sender))
    throw new Error('Envoyez vos documents de vérification depuis votre profil pour utiliser la messagerie.');
}

/** The checks before any message, in the order in which their errors should be shown. */
async function prepare(threadId: string, text: string, sender?: User): Promise<{ body: string; thread: StoredThread }> {
  requireDb();
  if (sender) await assertMaySend(sender);
  const body = validateMessageBody(text);
  return { body, thread: requireThread(await threads.get(threadId)) };
}

/**
 * Writes the message and its thread in one transaction. The thread is read beforehand, not inside
 * it, or every reader and writer of a busy group would force a retry; the access rules check the
 * thread as it is at the write.
 */
function deliver(message: Omit<ChatMessage, 'id' | 'created_at'>, threadFields: DocumentData): Promise<void> {
  return messages.addWith(message, id =>
    transact(async tx => {
      if (await messages.getIn(tx, id)) return; // a retry after a lost response
      tx.set(messages.at(id), { ...message, created_at: serverTimestamp() });
      const preview = { last_message: message.body, updated_at: serverTimestamp() };
      tx.update(threads.at(message.thread_id), { ...threadFields, ...preview });
    }),
  );
}

/** So many newer messages are looked through for one whose answer got lost. */
const LOOKED_THROUGH = 40;

/**
 * The server gives a sponsor's message its id, so a second try first looks whether the first one has arrived since. The
 * thread's own date marks the moment before it, by the server's clock.
 */
async function sendAsSponsor(thread: StoredThread, sender_id: string, receiverUid: string, body: string) {
  let isFirstTry = false;
  const beforeFirstTry = () => {
    isFirstTry = true;
    return String(thread.updated_at.getTime());
  };
  const request = { threadId: thread.id, receiverUid, body };
  await underSameId(request, beforeFirstTry, async before => {
    const isIt = (message: ChatMessage) =>
      message.sender_id === sender_id && message.body === body && message.created_at.getTime() > Number(before);
    if (!isFirstTry && (await messages.find(...newestIn(thread.id, LOOKED_THROUGH))).some(isIt)) return;
    await callFunction('sendSponsorClubMessage', request, 'europe-west1');
  });
}

export async function sendMessage(
  threadId: string,
  senderUid: string,
  receiverUid: string,
  text: string,
  sender?: User,
): Promise<void> {
  const { body, thread } = await prepare(threadId, text, sender);
  assertPairOpen(thread);
  const proof = await proveContact(senderUid, receiverUid);
  if (sender?.role === 'sponsor') return sendAsSponsor(thread, senderUid, receiverUid, body);
  await deliver(
    { thread_id: threadId, sender_id: senderUid, receiver_id: receiverUid, body },
    { ...proof, unread_by: arrayUnion(receiverUid) },
  );
}

export async function sendGroupMessage(
  threadId: string,
  senderUid: string,
  text: string,
  sender?: User,
): Promise<void> {
  const { body, thread } = await prepare(threadId, text, sender);
  await assertGroupOpen(thread, senderUid);
  await deliver(
    { thread_id: threadId, sender_id: senderUid, receiver_id: GROUP_RECEIVER, body },
    { unread_by: thread.participant_ids.filter(uid => uid !== senderUid) },
  );
}
