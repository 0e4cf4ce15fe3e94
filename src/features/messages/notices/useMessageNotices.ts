/*
 * Compares each loaded list of the user's threads with the one kept from the run before, and
 * schedules a device notice for what counts as news. The thread's id travels as the notice's data,
 * which is what lets a tap find the conversation.
 */
import { useEffect, useRef } from 'react';
import type { MessageThread } from '@/core/records/messaging';
import { loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { conversationInSight } from '@/services/messages/conversationInSight';
import { followThreads } from '@/services/messages/followThreads';
import { scheduleKorvelLocalNotification } from '@/services/notices/deviceNotice';
import { threadsWithNews } from './newMessages';

/** Shows a notice for each new message, unless its conversation is in sight. A tap on it opens the conversation. */
export function useMessageNotices(uid: string): void {
  const threads = loadedValue(useLive(followThreads, uid));
  const before = useRef<MessageThread[]>(undefined);
  useEffect(() => {
    if (!threads) return;
    // The first loaded list only serves as a baseline, so messages that were there before it give
    // no notice.
    const news = before.current ? threadsWithNews(before.current, threads) : [];
    before.current = threads;
    for (const { id, participant_name, last_message } of news)
      if (id !== conversationInSight.get())
        void scheduleKorvelLocalNotification({
          identifier: `message-${id}`,
          title: participant_name,
          body: last_message,
          data: { type: 'message', threadId: id },
        });
  }, [threads]);
}
