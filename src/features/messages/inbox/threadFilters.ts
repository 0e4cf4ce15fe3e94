/** Which conversations the inbox shows. The filters overlap: a conversation can pass several. */
import type { MessageThread } from '@/core/records/messaging';
import { foldText } from '@/core/text';
import { isTeamThread } from '@/services/messages/threadIds';
import { sortThreadsForInbox } from './inboxRules';

export type ThreadFilter = 'all' | 'coach' | 'team' | 'mercato' | 'unread' | 'care';

/**
 * Only the text is put in lower case, so the words must be given that way. Accents count: "equipe"
 * isn't found by "équipe".
 */
const holds = (text: string | undefined, ...words: string[]) => {
  const lower = (text ?? '').toLowerCase();
  return words.some(word => lower.includes(word));
};

/**
 * The Record type makes a new filter fail to compile until it has a test here.
 */
const PASSES: Record<ThreadFilter, (thread: MessageThread) => boolean> = {
  all: () => true,
  coach: ({ participant_name, thread_title }) => holds(participant_name, 'coach') || holds(thread_title, 'coach'),
  // Any one sign is enough: "VESTIAIRE U15" passes by its name alone, without being a team thread.
  team: ({ id, thread_kind, participant_name, thread_title }) =>
    thread_kind === 'team_group' ||
    isTeamThread(id) ||
    holds(participant_name, 'équipe', 'vestiaire') ||
    holds(thread_title, 'équipe'),
  mercato: ({ thread_kind, participant_name }) =>
    thread_kind === 'message_request' || holds(participant_name, 'recruteur', 'agent', 'mercato'),
  unread: ({ unread }) => unread,
  care: ({ thread_kind }) => thread_kind.startsWith('physio'),
};

/** In the order of the inbox. */
export function filterThreads(threads: readonly MessageThread[], filter: ThreadFilter, search: string) {
  // Both sides go through foldText, so " STADE " finds "Rendez-vous au Stade". When nothing is
  // left of the search, the filter alone decides.
  const wanted = foldText(search);
  const isFound = ({ participant_name, last_message }: MessageThread) =>
    [participant_name, last_message].some(text => foldText(text).includes(wanted));
  // The sort works on the new array made by filter, so the caller's list keeps its order.
  return sortThreadsForInbox(threads.filter(thread => PASSES[filter](thread) && (!wanted || isFound(thread))));
}

/** Requests between a player and an agent. A refused one stays. */
export const isPendingRequest = ({ request_status, thread_kind }: MessageThread): boolean =>
  request_status === 'pending' || (thread_kind === 'message_request' && request_status !== 'accepted');
