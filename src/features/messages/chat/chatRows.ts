/** A conversation as its list shows it. */
import type { ChatMessage } from '@/core/records/messaging';
import { isSameCalendarDay } from '@/core/time';

/** A message on its way: shown at once, until the conversation itself holds it. */
export interface OutgoingMessage {
  id: string;
  body: string;
  /** The newest message when it was sent. */
  after?: string;
  isSent: boolean;
}

export interface ChatRow {
  message: ChatMessage;
  /** The first of its day, below whose date it stands. */
  startsDay: boolean;
  /** The first of several by the same person, below whose name it stands in a group. */
  startsTurn: boolean;
}

const isSameAuthor = (a: ChatMessage, b?: ChatMessage) => a.sender_id === b?.sender_id;

/** Newest first, from messages that are oldest first. */
export const chatRowsOf = (messages: readonly ChatMessage[]): ChatRow[] =>
  messages
    .map((message, index) => {
      const before = messages[index - 1];
      const startsDay = !before || !isSameCalendarDay(message.created_at, before.created_at);
      return { message, startsDay, startsTurn: startsDay || !isSameAuthor(message, before) };
    })
    .reverse();

/** Whether the conversation already holds what was just sent. */
export function hasArrived({ body, after }: OutgoingMessage, messages: readonly ChatMessage[], uid: string): boolean {
  const since = messages.slice(messages.findIndex(({ id }) => id === after) + 1);
  return since.some(message => message.sender_id === uid && message.body === body);
}

export const lastIncoming = (messages: readonly ChatMessage[], uid: string): ChatMessage | undefined =>
  messages.findLast(({ sender_id }) => sender_id !== uid);
