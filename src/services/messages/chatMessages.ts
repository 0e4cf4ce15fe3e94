/** What has been said in a conversation, and the reactions to it. */
import { arrayRemove, arrayUnion, FieldPath, limit, orderBy, where } from 'firebase/firestore';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type ChatMessage, chatMessageFromFirestore } from '@/core/records/messaging';
import type { Listener } from '@/core/useLive';
import type { LivePages } from '@/core/useLivePages';
import { withWarning } from './threadRecords';

const PAGE_SIZE = 80;

export const messages = new RecordSet('messages', chatMessageFromFirestore);

const newestFirst = (threadId: string) => [where('thread_id', '==', threadId), orderBy('created_at', 'desc')];
export const newestIn = (threadId: string, max: number) => [...newestFirst(threadId), limit(max)];

/** The newest ones, oldest first. */
export const listMessages = async (threadId: string, max = PAGE_SIZE): Promise<ChatMessage[]> =>
  (await orEmpty(messages.find(...newestIn(threadId, max)), '[messagesService] listMessages')).reverse();

/** The same, live. Returns the unsubscribe function; a failure ends the listener. */
export const subscribeMessages = (
  threadId: string,
  onChange: (messages: ChatMessage[]) => void,
  max = PAGE_SIZE,
  onFailure?: (failure: unknown) => void,
): (() => void) | undefined =>
  messages.follow(
    newestIn(threadId, max),
    newest => onChange(newest.reverse()),
    withWarning('subscribeMessages', onFailure),
  );

/** The whole conversation, live and page by page, oldest first. */
export const followMessages = ({ onChange, onFailure }: Listener<LivePages<ChatMessage>>, threadId: string) =>
  messages.followPages(
    newestFirst(threadId),
    { first: PAGE_SIZE, further: 40 },
    {
      onChange: ({ rows, more }) => onChange({ rows: rows.reverse(), more }),
      onFailure: withWarning('subscribeMessages', onFailure),
    },
  );

export async function toggleReaction(messageId: string, emoji: string, uid: string): Promise<void> {
  // Decided once, so that a retry after a lost response doesn't toggle it back.
  let takesBack: boolean | undefined;
  await transact(async tx => {
    const message = await messages.getIn(tx, messageId);
    if (!message) return;
    takesBack ??= message.reactions?.[emoji]?.includes(uid) === true;
    tx.update(
      messages.at(messageId),
      new FieldPath('reactions', emoji),
      takesBack ? arrayRemove(uid) : arrayUnion(uid),
    );
  });
}
