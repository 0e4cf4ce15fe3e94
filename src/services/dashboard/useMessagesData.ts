import type { MessageThread } from '@/core/records/messaging';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { useOnce } from '@/core/useOnce';
import type { LoadState } from '@/core/useReading';
import { followThreads } from '../messages/followThreads';
import { NONE } from './none';

/** A person's latest conversations, live. A network failure leaves them as they were. */
export function useMessagesData(uid?: string): { threads: MessageThread[] } & LoadState {
  const inbox = useLive(followThreads, uid);
  const [refresh, isRefreshing] = useOnce(inbox.reload);
  return {
    threads: loadedValue(inbox) ?? NONE,
    loading: Boolean(uid) && (inbox.status === 'loading' || isRefreshing),
    error: loadError(inbox),
    refresh,
  };
}
