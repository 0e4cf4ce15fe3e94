/** Conversations and what is said in them: `message_threads`, `messages`. */
import { formatDate } from '@/i18n/format';
import {
  anyOf,
  keptText,
  looseFlag,
  mapOf,
  oneOf,
  optionalDate,
  optionalText,
  optionalTextList,
  type Stored,
  textList,
  toDate,
  toMap,
  toText,
} from './read';

const THREAD_KINDS = ['standard', 'message_request', 'team_group', 'physio_care'] as const;
export type ThreadKind = (typeof THREAD_KINDS)[number];
export type MessageRequestStatus = 'pending' | 'accepted' | 'refused' | 'cancelled';

/** A conversation as one of its people sees it. */
export interface MessageThread {
  id: string;
  /** Empty for a team group. */
  other_user_id: string;
  /** The other person's name, or the group's date and title. */
  participant_name: string;
  last_message: string;
  updated_at: Date;
  unread: boolean;
  thread_kind: ThreadKind;
  thread_title?: string;
  request_status?: MessageRequestStatus;
  request_id?: string;
  request_requester_uid?: string;
  request_recipient_uid?: string;
}

export interface ChatMessage {
  id: string;
  thread_id: string;
  sender_id: string;
  /** "group" in a team group. */
  receiver_id: string;
  body: string;
  /** For each emoji, the ids of those who chose it. */
  reactions?: Record<string, string[]>;
  created_at: Date;
}

/**
 * A direct conversation's id is made of both user ids, which is the fallback when the list lacks
 * one.
 */
function otherUserOf(id: string, data: Stored, viewerUid: string): string {
  const people = [...textList(data.participant_ids), ...(id.includes('__') ? id.split('__') : [])];
  return people.find(uid => uid !== viewerUid) ?? '';
}

/** Older conversations hold a single name. */
const nameOf = (uid: string, data: Stored): string =>
  keptText(toMap(data.participant_names)[uid]) ?? toText(data.participant_name, 'Utilisateur');

/** What stands before the event's title in a group's stored one. */
export const GROUP_TITLE_PREFIX = 'Équipe · ';

/** The date comes first: most groups of a team differ in nothing else. Older ones don't know it. */
function groupNameOf(data: Stored): string {
  const title = optionalText(data.thread_title) ?? 'Groupe équipe';
  const startsAt = optionalDate(data.event_starts_at);
  if (!startsAt) return title;
  return `${formatDate(startsAt, 'weekday')} · ${title.replace(GROUP_TITLE_PREFIX, '')}`;
}

export function messageThreadFromFirestore(id: string, data: Stored, viewerUid: string): MessageThread {
  const kind = oneOf(data.thread_kind, THREAD_KINDS) ?? 'standard';
  const isGroup = kind === 'team_group';
  const other = isGroup ? '' : otherUserOf(id, data, viewerUid);
  return {
    id,
    other_user_id: other,
    participant_name: isGroup ? groupNameOf(data) : nameOf(other, data),
    last_message: toText(data.last_message),
    updated_at: toDate(data.updated_at),
    unread: textList(data.unread_by).includes(viewerUid) || looseFlag(data.unread),
    thread_kind: kind,
    thread_title: optionalText(data.thread_title),
    request_status: anyOf<MessageRequestStatus>(data.request_status),
    request_id: optionalText(data.request_id),
    request_requester_uid: optionalText(data.request_requester_uid),
    request_recipient_uid: optionalText(data.request_recipient_uid),
  };
}

export function chatMessageFromFirestore(id: string, data: Stored): ChatMessage {
  const reactions = mapOf(data.reactions, optionalTextList);
  return {
    id,
    thread_id: toText(data.thread_id),
    sender_id: toText(data.sender_id),
    receiver_id: toText(data.receiver_id),
    body: toText(data.body),
    reactions: Object.keys(reactions).length ? reactions : undefined,
    created_at: toDate(data.created_at),
  };
}
