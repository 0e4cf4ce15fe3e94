import { useAuth } from '@/core/session/useAuth';
import { loadedValue } from '@/core/useLatest';
import { type Listener, useLive } from '@/core/useLive';
import { followThreads } from '@/services/messages/followThreads';

export interface UnreadMessageCount {
  count: number;
  refresh: () => Promise<void>;
}

const followCount = ({ onChange, onFailure }: Listener<number>, uid: string | undefined) =>
  followThreads({ onChange: threads => onChange(threads.filter(thread => thread.unread).length), onFailure }, uid);

/** The badge of the messages tab: how many of the latest conversations are unread. A network failure keeps the count. */
export function useUnreadMessageCount(): UnreadMessageCount {
  const unread = useLive(followCount, useAuth().profile?.uid);
  return { count: loadedValue(unread) ?? 0, refresh: unread.reload };
}
