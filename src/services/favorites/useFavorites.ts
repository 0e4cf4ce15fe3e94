import { useMemo } from 'react';
import type { UserRole } from '@/core/roles';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { favoritesService } from './favoritesService';
import { useChangesSince } from './useChangesSince';

/** The signed-in user's bookmarks. A toggle shows once it is stored. */
export function useFavorites(ownerUid: string | undefined) {
  const list = useLatest(favoritesService.listIds, ownerUid);
  const loaded = loadedValue(list);
  const { changes, note } = useChangesSince<boolean>(loaded);

  const ids = useMemo(() => {
    const current = new Set(loaded);
    for (const [uid, isKept] of changes) isKept ? current.add(uid) : current.delete(uid);
    return current;
  }, [loaded, changes]);

  /** Returns whether the person is a favourite now. `wanted` is for a button that only adds or only removes. */
  async function toggle(targetUid: string, targetRole?: UserRole, wanted?: boolean): Promise<boolean> {
    if (!ownerUid) return false;
    const isKept = await favoritesService.toggle(ownerUid, targetUid, targetRole, wanted);
    note(targetUid, isKept);
    return isKept;
  }

  return {
    ids,
    isFavorite: (targetUid: string) => ids.has(targetUid),
    toggle,
    loading: list.status === 'loading',
    error: loadError(list),
    refresh: list.reload,
  };
}
