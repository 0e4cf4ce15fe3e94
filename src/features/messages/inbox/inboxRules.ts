/** What an inbox says about its conversations, and the order in which it lists them. */
import type { MessageThread } from '@/core/records/messaging';
import { DAY_MS, now } from '@/core/time';
import { formatDate, plural } from '@/i18n/format';

/** Unread first, then the newest. */
export const sortThreadsForInbox = (threads: readonly MessageThread[]): MessageThread[] =>
  [...threads].sort((a, b) => Number(b.unread) - Number(a.unread) || b.updated_at.getTime() - a.updated_at.getTime());

export const countUnreadThreads = (threads: readonly MessageThread[]): number =>
  threads.filter(({ unread }) => unread).length;

interface InboxCount {
  loading: boolean;
  resultCount: number;
  unreadCount: number;
}

export function messagesInboxCountLabel({ loading, resultCount, unreadCount }: InboxCount): string {
  if (loading) return 'Chargement…';
  if (resultCount === 0) return 'Aucune conversation';
  if (unreadCount > 0) return `${resultCount} · ${unreadCount} ${plural(unreadCount, 'non lu')}`;
  return `${resultCount} ${plural(resultCount, 'conversation')}`;
}

export const formatThreadPreview = (text?: string): string => text?.trim() || 'Nouvelle conversation';

/** The time today, "Hier" for up to 48 hours, then the date. */
export function formatThreadTime(date: Date): string {
  const time = now();
  const elapsed = time.getTime() - date.getTime();
  if (elapsed < DAY_MS && time.getDate() === date.getDate()) return formatDate(date, 'time');
  return elapsed < 2 * DAY_MS ? 'Hier' : formatDate(date, 'day');
}
