import { useMemo, useState } from 'react';
import type { UserRole } from '@/core/roles';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { favoritesService } from './favoritesService';

/** The signed-in user's bookmarks. A toggle shows once it is stored. */
export function useFavorites(ownerUid: string | undefined) {
  const list = useLatest(favoritesService.listIds, ownerUid);
  const loaded = loadedValue(list);
  /** What has changed since that list was read. */
  const [changes, setChanges] = useState<{ since?: string[]; stored: ReadonlyMap<string, boolean> }>({
    stored: new Map(),
  });

  const ids = useMemo(() => {
    const current = new Set(loaded);
    if (changes.since === loaded)
      for (const [uid, isKept] of changes.stored) isKept ? current.add(uid) : current.delete(uid);
    return current;
  }, [loaded, changes]);

  async function toggle(targetUid: string, targetRole?: UserRole): Promise<boolean> {
    if (!ownerUid) return false;
    const isKept = await favoritesService.toggle(ownerUid, targetUid, targetRole);
    setChanges(before => ({
      since: loaded,
      stored: new Map([...(before.since === loaded ? before.stored : []), [targetUid, isKept]]),
    }));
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
