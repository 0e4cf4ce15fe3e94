/** `message_threads` as commands read it, independent of any viewer, and as a conversation's own screen does. */
import { RecordSet } from '@/core/backend/recordSet';
import { messageThreadFromFirestore } from '@/core/records/messaging';
import { optionalText, type Stored, strictFlag, textList } from '@/core/records/read';

export const THREADS = 'message_threads';

const readThread = (id: string, data: Stored, viewerUid = '') => ({
  ...messageThreadFromFirestore(id, data, viewerUid),
  participant_ids: textList(data.participant_ids),
  /** Older conversations have none, and read as standard ones. */
  hasKind: optionalText(data.thread_kind) !== undefined,
  /** The group of a detection day: only checked staff write in it. */
  staff_only: strictFlag(data.staff_only),
});

export type StoredThread = ReturnType<typeof readThread>;

export const threads = new RecordSet(THREADS, (id, data) => readThread(id, data));

/** `unread` and the other person's name depend on who looks. */
export const threadsSeenBy = (uid: string) => new RecordSet(THREADS, (id, data) => readThread(id, data, uid));

/** What ends a listener is in the log, also where nobody is told. */
export const withWarning = (what: string, onFailure?: (failure: unknown) => void) => (failure: unknown) => {
  console.warn(`[messagesService] ${what}:`, failure);
  onFailure?.(failure);
};

export function requireThread(thread: StoredThread | undefined): StoredThread {
  if (!thread) throw new Error('Conversation introuvable.');
  return thread;
}
