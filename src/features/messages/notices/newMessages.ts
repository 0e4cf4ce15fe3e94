import type { MessageThread } from '@/core/records/messaging';

/** The conversations in which something has been said since the list was last read. */
export function threadsWithNews(before: readonly MessageThread[], threads: readonly MessageThread[]): MessageThread[] {
  const known = new Map(before.map(thread => [thread.id, thread]));
  const newest = Math.max(0, ...before.map(({ updated_at }) => updated_at.getTime()));
  return threads.filter(({ id, unread, last_message, updated_at }) => {
    const earlier = known.get(id);
    if (!unread) return false;
    // One that the list didn't hold may only have moved up in its place.
    return earlier ? !earlier.unread || earlier.last_message !== last_message : updated_at.getTime() > newest;
  });
}
