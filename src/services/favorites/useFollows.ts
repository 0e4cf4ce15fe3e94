/*
 * Lays the supporter's own recent toggles over a reading of their follows that all screens share,
 * so the list changes before the write is finished. `toggle` notes the expected result under the
 * follow's id, sends the write, then refreshes the shared reading. A new reading is a new list,
 * and with it the noted changes no longer apply. If the write fails, the state from before the tap
 * is noted instead and the error goes on to the caller.
 */
import { useCallback, useMemo, useState } from 'react';
import { createReadings } from '@/core/readings';
import type { Follow, FollowTargetType } from '@/core/records/follow';
import { now } from '@/core/time';
import { useReading } from '@/core/useReading';
import { followId, followsService } from './followsService';
import { useChangesSince } from './useChangesSince';

/**
 * One array for all renders. `useChangesSince` compares lists by identity, so a fresh `[]` on each
 * render would drop the noted changes at once.
 */
const NONE: readonly Follow[] = [];
const readings = createReadings<Follow[]>();
const followsOf = (followerUid: string) => readings([followerUid], () => followsService.listByFollower(followerUid));

/** What the signed-in supporter follows, which all screens share. A toggle shows at once, and is taken back if it fails. */
export function useFollows(followerUid: string | undefined) {
  const { value: read = NONE, loading, error, refresh } = useReading(followerUid ? followsOf(followerUid) : undefined);
  const { changes, note } = useChangesSince<Follow | undefined>(read);
  const [pendingKey, setPendingKey] = useState<string>();

  const follows = useMemo(() => {
    // A changed id is taken out of the reading first, so a follow that is in both shows once. Its
    // noted value is then added at the end, or left out when it is undefined, which stands for "no
    // longer followed".
    const kept = read.filter(({ id }) => !changes.has(id));
    return [...kept, ...[...changes.values()].filter(follow => follow !== undefined)];
  }, [read, changes]);
  const find = useCallback(
    (type: FollowTargetType, targetId: string) =>
      follows.find(({ target_type, target_id }) => target_type === type && target_id === targetId),
    [follows],
  );
  const isFollowing = useCallback(
    (type: FollowTargetType, targetId: string) => find(type, targetId) !== undefined,
    [find],
  );

  /** Returns whether the target is followed now. */
  const toggle = useCallback(
    async (type: FollowTargetType, targetId: string, label?: string): Promise<boolean> => {
      if (!followerUid || !targetId) return false;
      const id = followId(followerUid, type, targetId);
      const before = find(type, targetId);
      const target = { target_type: type, target_id: targetId, target_label: label };
      setPendingKey(`${type}:${targetId}`);
      note(id, before ? undefined : { id, follower_uid: followerUid, ...target, created_at: now() });
      try {
        const isFollowed = await followsService.toggle(followerUid, type, targetId, label, !before);
        // For the other screens. The reading keeps the error.
        void followsOf(followerUid)
          .refresh()
          .catch(() => undefined);
        return isFollowed;
      } catch (failure) {
        // `before` is the old follow, or undefined if there was none, so this one call undoes both
        // an add and a removal.
        note(id, before);
        throw failure;
      } finally {
        setPendingKey(undefined);
      }
    },
    [followerUid, find, note],
  );

  const ofType = (type: FollowTargetType) => follows.filter(({ target_type }) => target_type === type);
  return {
    follows,
    isFollowing,
    toggle,
    /** The type and id of the target whose toggle is under way. */
    pendingKey,
    clubs: ofType('club'),
    players: ofType('player'),
    tournaments: ofType('tournament'),
    loading,
    error,
    refresh,
  };
}
