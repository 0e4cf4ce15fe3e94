/** Moments that the staff note during a match. One that names a player may also count as an action of the match. */
import { serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { LiveAction, LiveActionKind } from '@/core/records/eventMatch';
import { liveTagFromFirestore } from '@/core/records/storedTactics';
import type { LiveMatchTag, LiveTagKind } from '@/core/records/tactics';
import type { User } from '@/core/records/user';
import { now } from '@/core/time';
import { teamEventsService } from '../events/teamEventsService';
import { tacticsId } from './tacticsId';

type LiveTagDraft = Omit<LiveMatchTag, 'id' | 'clip_id' | 'created_at'>;

export const createLiveMatchTag = (draft: LiveTagDraft): LiveMatchTag => ({
  ...draft,
  id: tacticsId('tag', 5),
  clip_id: tacticsId('clip', 5),
  created_at: now(),
});

const ACTION_KINDS: Partial<Record<LiveTagKind, LiveActionKind>> = {
  goal: 'goal',
  card: 'yellow_card',
  substitution: 'sub_in',
};

/** Undefined when the tag names no player, or when its kind is none of a match's actions. */
export function liveTagToAction(tag: LiveMatchTag): LiveAction | undefined {
  const type = ACTION_KINDS[tag.kind];
  if (!type || !tag.player_uid) return undefined;
  const { id, player_uid, player_name = 'Joueur', minute, created_at } = tag;
  return { id, type, player_uid, player_name, minute, created_at };
}

const tags = new RecordSet('smart_tactics_live_tags', liveTagFromFirestore);

/** The newest first; outside a club, one's own. */
export async function listLiveTags(
  eventId: string,
  clubId: string | undefined,
  ownUid: string,
): Promise<LiveMatchTag[]> {
  const readable = clubId ? where('club_id', '==', clubId) : where('created_by', '==', ownUid);
  const found = await tags.find(where('event_id', '==', eventId), readable);
  return found.sort((a, b) => b.created_at.getTime() - a.created_at.getTime());
}

export const removeLiveTag = (id: string): Promise<void> =>
  transact(async tx => {
    if (await tags.getIn(tx, id)) tx.delete(tags.at(id));
  });

export interface LiveTagInput extends LiveTagDraft {
  sync_to_event?: boolean;
  actor?: User;
}

/** Rejects if the tag can't be stored. Without a backend it is returned as it is. */
export async function addLiveTag({ sync_to_event, actor, ...draft }: LiveTagInput): Promise<LiveMatchTag> {
  const tag = createLiveMatchTag(draft);
  if (!getDb()) return tag;
  const { id } = await tags.add({
    ...tag,
    club_id: tag.club_id ?? null,
    player_uid: tag.player_uid ?? null,
    player_name: tag.player_name ?? null,
    note: tag.note ?? null,
    created_at: serverTimestamp(),
  });
  const action = sync_to_event ? liveTagToAction(tag) : undefined;
  if (action && actor)
    await bestEffort('[smartTactics] addLiveTag', () =>
      teamEventsService.addLiveAction(tag.event_id, action, { user: actor }),
    );
  return { ...tag, id };
}
