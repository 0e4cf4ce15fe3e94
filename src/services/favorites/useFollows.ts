import { useMemo, useState } from 'react';
import type { Follow, FollowTargetType } from '@/core/records/follow';
import { now } from '@/core/time';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { followId, followsService } from './followsService';
import { useChangesSince } from './useChangesSince';

const NONE: readonly Follow[] = [];

/** What the signed-in supporter follows. A toggle shows at once, and is taken back if it fails. */
export function useFollows(followerUid: string | undefined) {
  const list = useLatest(followsService.listByFollower, followerUid);
  const loaded = loadedValue(list) ?? NONE;
  const { changes, note } = useChangesSince<Follow | undefined>(loaded);
  const [pendingKey, setPendingKey] = useState<string>();

  const follows = useMemo(() => {
    const kept = loaded.filter(({ id }) => !changes.has(id));
    return [...kept, ...[...changes.values()].filter(follow => follow !== undefined)];
  }, [loaded, changes]);
  const find = (type: FollowTargetType, targetId: string) =>
    follows.find(({ target_type, target_id }) => target_type === type && target_id === targetId);

  /** Returns whether the target is followed now. */
  async function toggle(type: FollowTargetType, targetId: string, label?: string): Promise<boolean> {
    if (!followerUid || !targetId) return false;
    const id = followId(followerUid, type, targetId);
    const before = find(type, targetId);
    const target = { target_type: type, target_id: targetId, target_label: label };
    setPendingKey(`${type}:${targetId}`);
    note(id, before ? undefined : { id, follower_uid: followerUid, ...target, created_at: now() });
    try {
      return await followsService.toggle(followerUid, type, targetId, label, !before);
    } catch (failure) {
      note(id, before);
      throw failure;
    } finally {
      setPendingKey(undefined);
    }
  }

  const ofType = (type: FollowTargetType) => follows.filter(({ target_type }) => target_type === type);
  return {
    follows,
    isFollowing: (type: FollowTargetType, targetId: string) => find(type, targetId) !== undefined,
    toggle,
    /** The type and id of the target whose toggle is under way. */
    pendingKey,
    clubs: ofType('club'),
    players: ofType('player'),
    tournaments: ofType('tournament'),
    loading: list.status === 'loading',
    error: loadError(list),
    refresh: list.reload,
  };
}
