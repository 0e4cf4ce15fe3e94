/** Why nobody can write in a conversation, whoever they are. Each throws the reason as a screen shows it. */
import { readStanding } from '@/core/accounts/standing';
import type { MessageThread } from '@/core/records/messaging';
import { assertEventLetsPeopleTalk } from './contactCheck';
import { conversationAccessFromRequest } from './messageRules';
import type { StoredThread } from './threadRecords';

/** Between a player and an agent, the conversation begins with a request. */
export function assertPairOpen({ thread_kind, request_status: status }: MessageThread): void {
  const pairKind = thread_kind === 'message_request' || status ? 'player_agent' : 'standard';
  const access = conversationAccessFromRequest(status && { status }, pairKind);
  if (access === 'request_pending') throw new Error('Demande en attente — la conversation s’ouvre après acceptation.');
  if (access !== 'open') throw new Error('Cette conversation n’est pas active.');
}

type Group = Pick<StoredThread, 'participant_ids' | 'staff_only'>;

/** The organizer is the first of a group's people. */
export async function assertGroupOpen({ participant_ids, staff_only }: Group, senderUid: string): Promise<void> {
  await assertEventLetsPeopleTalk(participant_ids[0]);
  if (staff_only && !(await readStanding(senderUid)).isCheckedStaff)
    throw new Error('Dans le groupe d’une détection, seul le staff vérifié (badge vert) peut écrire.');
}
