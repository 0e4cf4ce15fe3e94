/*
 * Keeps a live count of unread threads for the signed-in user. The effect holds one watch per uid
 * and stops it when the uid changes or the hook unmounts, while refresh reaches the current watch
 * through a ref.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { type ThreadWatch, watchThreads } from '@/services/messages/watchThreads';

export interface UnreadMessageCount {
  count: number;
  refresh: () => Promise<void>;
}

/** The badge of the messages tab: how many of the latest conversations wait to be read. A failure changes nothing. */
export function useUnreadMessageCount(): UnreadMessageCount {
  const uid = useAuth().profile?.uid;
  const [unread, setUnread] = useState<{ uid: string; count: number }>();
  const watch = useRef<ThreadWatch>(undefined);

  useEffect(() => {
    const own = uid
      ? watchThreads(uid, threads => {
          const count = threads.filter(thread => thread.unread).length;
          setUnread(held => (held?.uid === uid && held.count === count ? held : { uid, count }));
        })
      : undefined;
    watch.current = own;
    return own?.stop;
  }, [uid]);

  const refresh = useCallback(async () => watch.current?.refresh(), []);
  // The count is kept with its uid, so after a change of account it reads 0 until the new watch
  // reports.
  return { count: unread && unread.uid === uid ? unread.count : 0, refresh };
}
