import type { MessageThread } from '@/core/records/messaging';
import { loadError, loadedValue } from '@/core/useLatest';
import type { Listener } from '@/core/useLive';
import { useLivePages } from '@/core/useLivePages';
import { useOnce } from '@/core/useOnce';
import type { MorePages } from '@/core/usePages';
import type { LoadState } from '@/core/useReading';
import { followThreads } from '../messages/followThreads';
import { INBOX_SIZE } from '../messages/messageRules';
import { NONE } from './none';

const followPages = (listener: Listener<MessageThread[]>, max: number, uid: string | undefined) =>
  followThreads(listener, uid, max);

interface MessagesData extends LoadState {
  threads: MessageThread[];
  /** The older ones, while there are any. */
  more?: MorePages;
}

/** A person's latest conversations, live. A network failure leaves them as they were. */
export function useMessagesData(uid?: string): MessagesData {
  const inbox = useLivePages(followPages, INBOX_SIZE, uid);
  const [refresh, isRefreshing] = useOnce(inbox.reload);
  return {
    threads: loadedValue(inbox) ?? NONE,
    loading: Boolean(uid) && (inbox.status === 'loading' || isRefreshing),
    error: loadError(inbox),
    refresh,
    more: inbox.more,
  };
}
