/** A person's conversations, the latest first, and which of them wait to be read. */
import { arrayRemove, deleteField, limit, orderBy, where } from 'firebase/firestore';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb } from '@/core/backend/documents';
import { orEmpty } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import type { MessageThread } from '@/core/records/messaging';
import type { Listener } from '@/core/useLive';
import type { LivePages } from '@/core/useLivePages';
import { INBOX_SIZE } from './messageRules';
import { threads, threadsSeenBy, withWarning } from './threadRecords';

const latestFirst = (uid: string) => [where('participant_ids', 'array-contains', uid), orderBy('updated_at', 'desc')];
const latestOf = (uid: string, max: number) => [...latestFirst(uid), limit(max)];

/** The signed-in person's own, or those of their child. Fails when they can't be read. */
export async function readThreads(uid: string, max = INBOX_SIZE): Promise<MessageThread[]> {
  if (!uid) return [];
  const readerUid = signedInAccount()?.uid;
  if (readerUid && readerUid !== uid) await nameChildToRules(readerUid, uid);
  return threadsSeenBy(uid).find(...latestOf(uid, max));
}

export const listThreads = (uid: string, max = INBOX_SIZE): Promise<MessageThread[]> =>
  orEmpty(readThreads(uid, max), '[messagesService] listThreads');

/** Returns the unsubscribe function. A failure ends the listener. */
export function subscribeThreads(
  uid: string,
  onChange: (threads: MessageThread[]) => void,
  max = INBOX_SIZE,
  onFailure?: (failure: unknown) => void,
): (() => void) | undefined {
  if (!uid) return undefined;
  return threadsSeenBy(uid).follow(latestOf(uid, max), onChange, withWarning('subscribeThreads', onFailure));
}

/** All of them, live and page by page. */
export function followInbox({ onChange, onFailure }: Listener<LivePages<MessageThread>>, uid: string | undefined) {
  if (!uid) return void onChange({ rows: [] });
  return threadsSeenBy(uid).followPages(
    latestFirst(uid),
    { first: INBOX_SIZE, further: 20 },
    { onChange, onFailure: withWarning('subscribeThreads', onFailure) },
  );
}

/** Reads nothing, so a whole team opening a message at once causes no contention. */
export async function markThreadRead(threadId: string, uid: string): Promise<void> {
  if (!getDb()) return;
  // The single flag of older conversations would keep them unread for ever.
  await transact(async tx => tx.update(threads.at(threadId), { unread_by: arrayRemove(uid), unread: deleteField() }));
}
