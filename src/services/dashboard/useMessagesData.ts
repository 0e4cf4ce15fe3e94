import { useCallback, useEffect, useRef, useState } from 'react';
import type { MessageThread } from '@/core/records/messaging';
import type { LoadState } from '@/core/useReading';
import { watchThreads } from '../messages/watchThreads';
import { NONE } from './none';

interface Inbox extends Omit<LoadState, 'refresh'> {
  threads: MessageThread[];
}

const waitingFor = (uid?: string): Inbox => ({ threads: NONE, loading: Boolean(uid) });

/** A person's latest conversations, live. A failure leaves them as they were. */
export function useMessagesData(uid?: string): Inbox & LoadState {
  const [held, hold] = useState({ uid, inbox: waitingFor(uid) });
  const reread = useRef<() => Promise<void>>(undefined);

  useEffect(() => {
    hold({ uid, inbox: waitingFor(uid) });
    if (!uid) return;
    const show = (changes: Partial<Inbox>) =>
      hold(({ inbox }) => ({ uid, inbox: { threads: inbox.threads, loading: false, ...changes } }));
    const watch = watchThreads(
      uid,
      threads => show({ threads }),
      error => show({ error }),
    );
    reread.current = () => {
      show({ loading: true });
      return watch.refresh();
    };
    return () => {
      reread.current = undefined;
      watch.stop();
    };
  }, [uid]);

  const refresh = useCallback(async () => reread.current?.(), []);
  return { ...(held.uid === uid ? held.inbox : waitingFor(uid)), refresh };
}
