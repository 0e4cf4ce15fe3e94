/** What a supporter follows. Like bookmarks, follows are private, and a followed player's contacts open to "connections". */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { type Follow, type FollowTargetType, followFromFirestore } from '@/core/records/follow';
import { toggleRecord } from './toggleRecord';

/**
 * Caps what one listByFollower query returns; toggle doesn't count follows against it.
 */
const MAX_FOLLOWS = 120;

const follows = new RecordSet('follows', followFromFirestore);

/**
 * The id is derived from its parts, so a follower has at most one record for a target, and it can
 * be looked up without a query. For example, 'u1', 'player' and 'ana' give 'u1__player__ana'.
 */
export const followId = (followerUid: string, type: FollowTargetType, targetId: string): string =>
  `${followerUid}__${type}__${targetId}`;

/**
 * The first test matters when nobody is signed in: both sides of the comparison would then be
 * undefined and equal. It also turns away an empty uid.
 */
const isOwn = (followerUid?: string): followerUid is string =>
  Boolean(followerUid) && signedInAccount()?.uid === followerUid;

async function toggle(
  followerUid: string,
  type: FollowTargetType,
  targetId: string,
  label?: string,
  wanted?: boolean,
): Promise<boolean> {
  requireDb();
  // Changes for another account throw, whereas listByFollower and isFollowing answer with an empty
  // list or false.
  if (!isOwn(followerUid)) throw new Error('Suivi non autorisé.');
  if (!targetId) throw new Error('Suivi invalide.');
  const record = {
    follower_uid: followerUid,
    target_type: type,
    target_id: targetId,
    target_label: label ?? null,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  };
  return toggleRecord(follows, followId(followerUid, type, targetId), record, wanted);
}

export const followsService = {
  /** Fails when the list can't be read. */
  listByFollower: async (followerUid?: string): Promise<Follow[]> =>
    isOwn(followerUid) ? follows.find(where('follower_uid', '==', followerUid), limit(MAX_FOLLOWS)) : [],

  // For anybody but the signed-in account this is false without a read, so false doesn't prove
  // that no follow exists.
  isFollowing: async (followerUid: string, type: FollowTargetType, targetId: string): Promise<boolean> =>
    isOwn(followerUid) && (await follows.get(followId(followerUid, type, targetId))) !== undefined,

  // Passing true instead of leaving `wanted` out makes a repeated call harmless, where a plain
  // toggle would undo the follow.
  follow: async (followerUid: string, type: FollowTargetType, targetId: string, label?: string): Promise<void> =>
    void (await toggle(followerUid, type, targetId, label, true)),

  unfollow: async (followerUid: string, type: FollowTargetType, targetId: string): Promise<void> =>
    void (await toggle(followerUid, type, targetId, undefined, false)),

  /** Returns whether the target is followed now. `wanted` follows or unfollows it, whatever it was. */
  toggle,
};
