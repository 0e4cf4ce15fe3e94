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
import { INBOX_SIZE, SILENT_GROUP_PREVIEW } from './messageRules';
import { type StoredThread, threads, threadsSeenBy, withWarning } from './threadRecords';

const withPerson = (uid: string) => where('participant_ids', 'array-contains', uid);
/** Each event has a group, and few of them are ever used: the silent ones would fill the pages. */
const latestFirst = (uid: string) => [
  withPerson(uid),
  where('last_message', '!=', SILENT_GROUP_PREVIEW),
  orderBy('updated_at', 'desc'),
];
const latestOf = (uid: string, max: number) => [...latestFirst(uid), limit(max)];

/** A weekly training has a group for each of its weeks. */
const MOST_SILENT_GROUPS = 5;

/** The next ones in which somebody may still write the first message. */
const silentGroupsSince = (uid: string, day: Date) => [
  withPerson(uid),
  where('last_message', '==', SILENT_GROUP_PREVIEW),
  where('event_called_off', '==', false),
  where('event_starts_at', '>=', day),
  orderBy('event_starts_at'),
  limit(MOST_SILENT_GROUPS),
];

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

/** All of them, live and page by page, and the silent groups of the next events. `today` is midnight, in milliseconds. */
export function followInbox(
  { onChange, onFailure }: Listener<LivePages<MessageThread>>,
  uid: string | undefined,
  today: number,
) {
  if (!uid || !getDb()) return void onChange({ rows: [] });
  const seen = threadsSeenBy(uid);
  const fail = withWarning('subscribeThreads', onFailure);
  let pages: LivePages<StoredThread> | undefined;
  let silent: StoredThread[] | undefined;
  function report(): void {
    if (!pages || !silent) return;
    // For a moment, a group with its first message can be in both.
    const ids = new Set(pages.rows.map(({ id }) => id));
    onChange({ ...pages, rows: [...pages.rows, ...silent.filter(({ id }) => !ids.has(id))] });
  }
  const stops = [
    seen.followPages(
      latestFirst(uid),
      { first: INBOX_SIZE, further: 20 },
      {
        onChange(next) {
          pages = next;
          report();
        },
        onFailure: fail,
      },
    ),
    seen.follow(
      silentGroupsSince(uid, new Date(today)),
      next => {
        silent = next;
        report();
      },
      fail,
    ),
  ];
  return () => {
    for (const stop of stops) stop?.();
  };
}

/** Reads nothing, so a whole team opening a message at once causes no contention. */
export async function markThreadRead(threadId: string, uid: string): Promise<void> {
  if (!getDb()) return;
  // The single flag of older conversations would keep them unread for ever.
  await transact(async tx => tx.update(threads.at(threadId), { unread_by: arrayRemove(uid), unread: deleteField() }));
}
