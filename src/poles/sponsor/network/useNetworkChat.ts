import { useCallback, useEffect, useState } from 'react';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { useSponsorShellOptional } from '../shell/SponsorShellProvider';

interface Chat {
  threadId: string;
  /** What the composer starts with. */
  draft?: string;
  /** Grows with each new draft, which needs a fresh screen. */
  turn: number;
}

/** The conversation that is open over the network page, also when another page asks for it. */
export function useNetworkChat() {
  const [chat, setChat] = useState<Chat>();
  const { pendingChatThreadId: pending, clearPendingChat } = usePendingLinks();
  const draft = useSponsorShellOptional()?.pendingChatDraft;
  const isOnScreen = useIsOnScreen();

  const open = useCallback(
    (threadId: string, draftText?: string) =>
      setChat(before =>
        before?.threadId === threadId && !draftText
          ? before
          : { threadId, draft: draftText, turn: (before?.turn ?? 0) + 1 },
      ),
    [],
  );
  const close = useCallback(() => setChat(undefined), []);

  useEffect(() => {
    if (!pending || !isOnScreen) return;
    open(pending, draft);
    clearPendingChat();
  }, [pending, draft, isOnScreen, open, clearPendingChat]);

  return { chat, open, close };
}
