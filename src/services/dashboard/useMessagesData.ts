import type { MessageThread } from '@/core/records/messaging';
import { startOfDay } from '@/core/time';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLivePages } from '@/core/useLivePages';
import { useOnce } from '@/core/useOnce';
import type { MorePages } from '@/core/usePages';
import type { LoadState } from '@/core/useReading';
import { followInbox } from '../messages/inbox';
import { NONE } from './none';

interface MessagesData extends LoadState {
  threads: MessageThread[];
  /** The older ones, while there are any. */
  more?: MorePages;
}

/** A person's latest conversations, live. A network failure leaves them as they were. */
export function useMessagesData(uid?: string): MessagesData {
  const inbox = useLivePages(followInbox, uid, startOfDay().getTime());
  const [refresh, isRefreshing] = useOnce(inbox.reload);
  return {
    threads: loadedValue(inbox) ?? NONE,
    loading: Boolean(uid) && (inbox.status === 'loading' || isRefreshing),
    error: loadError(inbox),
    refresh,
    more: inbox.more,
  };
}
