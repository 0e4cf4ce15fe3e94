import type { MessageThread } from '@/core/records/messaging';
import type { Listener } from '@/core/useLive';

/** A person's latest conversations, for `useLive`. The client serves all who follow the same person from one listener. */
export function followThreads({ onChange, onFailure }: Listener<MessageThread[]>, uid: string | undefined) {
  if (!uid) return void onChange([]);
  let stop: (() => void) | undefined;
  let isStopped = false;
  // Imported lazily: the tab bar's badge is in the first script, and the Firestore client must not
  // be.
  import('./inbox')
    .then(({ subscribeThreads }) => {
      if (isStopped) return;
      stop = subscribeThreads(uid, onChange, undefined, onFailure);
      if (!stop) onChange([]); // no backend is set up
    })
    .catch(onFailure);
  return () => {
    isStopped = true;
    stop?.();
  };
}
