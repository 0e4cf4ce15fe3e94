/**
 * The kinds of conversation, the request that a player and an agent pass first, and what a message may hold. No screen
 * uses `messageRequestPairKind`, `threadKindForParticipants`, `isPhysioCarePair`, `canSendInConversation` and
 * `isActiveConversation` yet.
 */
import type { MessageRequestStatus, ThreadKind } from '@/core/records/messaging';
import type { UserRole } from '@/core/roles';

export type MessagePairKind = 'player_agent' | 'standard';
export type ConversationAccess = 'open' | 'request_pending' | 'request_refused' | 'blocked';
export type MessageRequestAction = 'accept' | 'refuse' | 'cancel';
export type MessageRequestSide = 'requester' | 'recipient';

/** A document of `message_requests`, without its times. Its thread holds the status too. */
export interface MessageRequest {
  thread_id: string;
  requester_uid: string;
  recipient_uid: string;
  pair_kind: MessagePairKind;
  status: MessageRequestStatus;
}

type Standing = Pick<MessageRequest, 'status'> | undefined;

/** The preview of a group in which nobody has written yet. */
export const SILENT_GROUP_PREVIEW = 'Groupe créé pour l’événement';
export const MAX_MESSAGE_BODY = 2000;
/** How many conversations are read at once. */
export const INBOX_SIZE = 40;

export const requiresMessageRequest = (roleA?: UserRole, roleB?: UserRole): boolean =>
  (roleA === 'player' && roleB === 'agent') || (roleA === 'agent' && roleB === 'player');

export const messageRequestPairKind = (roleA?: UserRole, roleB?: UserRole): MessagePairKind =>
  requiresMessageRequest(roleA, roleB) ? 'player_agent' : 'standard';

export const threadKindForParticipants = (roleA?: UserRole, roleB?: UserRole): ThreadKind =>
  requiresMessageRequest(roleA, roleB) ? 'message_request' : 'standard';

/** The physiotherapist's role is closed. */
export const isPhysioCarePair = (_roleA?: UserRole, _roleB?: UserRole): boolean => false;

/** The label beside a conversation in the inbox. */
export const physioCareThreadLabel = (threadKind?: ThreadKind): string | undefined =>
  threadKind === 'team_group' ? 'Équipe' : undefined;

export function conversationAccessFromRequest(request: Standing, pairKind: MessagePairKind): ConversationAccess {
  if (pairKind === 'standard' || request?.status === 'accepted') return 'open';
  if (request?.status === 'refused') return 'request_refused';
  return request?.status === 'cancelled' ? 'blocked' : 'request_pending';
}

export const canSendInConversation = (access: ConversationAccess): boolean => access === 'open';

export const isActiveConversation = (request: Standing, pairKind: MessagePairKind): boolean =>
  canSendInConversation(conversationAccessFromRequest(request, pairKind));

const RESOLUTIONS: Record<MessageRequestSide, Partial<Record<MessageRequestAction, MessageRequestStatus>>> = {
  requester: { cancel: 'cancelled' },
  recipient: { accept: 'accepted', refuse: 'refused' },
};

/** A request is settled once. */
export const resolveMessageRequest = (
  status: MessageRequestStatus,
  action: MessageRequestAction,
  side: MessageRequestSide,
): MessageRequestStatus | undefined => (status === 'pending' ? RESOLUTIONS[side][action] : undefined);

/** Returns the body as it is stored. */
export function validateMessageBody(text: string): string {
  const body = text.trim();
  if (!body) throw new Error('Message vide.');
  if (body.length > MAX_MESSAGE_BODY) throw new Error(`Message trop long (max ${MAX_MESSAGE_BODY} caractères).`);
  return body;
}
