/** A person's conversations, kept current. The client serves all who watch the same person from one listener. */
import { latest } from '@/core/latest';
import type { MessageThread } from '@/core/records/messaging';

export interface ThreadWatch {
  /** Reads the list once, and takes up a listener that was lost or never began. Never fails. */
  refresh: () => Promise<void>;
  stop: () => void;
}

// The tab bar's badge is part of the first load, and the documents' client is not.
const loadInbox = () => import('./inbox');

export function watchThreads(
  uid: string,
  onThreads: (threads: MessageThread[]) => void,
  onFailure?: (failure: unknown) => void,
): ThreadWatch {
  const start = latest();
  let stopListening: (() => void) | undefined;
  let isOver = false;

  function show(threads: MessageThread[]) {
    start();
    if (!isOver) onThreads(threads);
  }

  async function load(reread: boolean) {
    const isNewest = start();
    try {
      const { readThreads, subscribeThreads } = await loadInbox();
      if (isOver) return;
      stopListening ??= subscribeThreads(uid, show, undefined, failure => {
        stopListening = undefined;
        if (!isOver) onFailure?.(failure);
      });
      if (stopListening && !reread) return;
      const threads = await readThreads(uid);
      if (isNewest()) show(threads);
    } catch (failure) {
      console.warn('[messagesService] listThreads:', failure);
      if (isNewest() && !isOver) onFailure?.(failure);
    }
  }

  void load(false);
  return {
    refresh: () => load(true),
    stop() {
      isOver = true;
      stopListening?.();
    },
  };
}
