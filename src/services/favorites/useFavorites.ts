import { useCallback, useMemo } from 'react';
import { createReadings } from '@/core/readings';
import type { UserRole } from '@/core/roles';
import { useReading } from '@/core/useReading';
import { favoritesService } from './favoritesService';
import { useChangesSince } from './useChangesSince';

const readings = createReadings<string[]>();
const favoritesOf = (ownerUid: string) => readings([ownerUid], () => favoritesService.listIds(ownerUid));

/** The signed-in user's bookmarks, which all screens share. A toggle shows once it is stored. */
export function useFavorites(ownerUid: string | undefined) {
  const { value: read, loading, error, refresh } = useReading(ownerUid ? favoritesOf(ownerUid) : undefined);
  const { changes, note } = useChangesSince<boolean>(read);

  const ids = useMemo(() => {
    const current = new Set(read);
    for (const [uid, isKept] of changes) isKept ? current.add(uid) : current.delete(uid);
    return current;
  }, [read, changes]);
  const isFavorite = useCallback((targetUid: string) => ids.has(targetUid), [ids]);

  /** Returns whether the person is a favourite now. `wanted` is for a button that only adds or only removes. */
  const toggle = useCallback(
    async (targetUid: string, targetRole?: UserRole, wanted?: boolean): Promise<boolean> => {
      if (!ownerUid) return false;
      const isKept = await favoritesService.toggle(ownerUid, targetUid, targetRole, wanted);
      note(targetUid, isKept);
      // For the other screens. The reading keeps the error.
      void favoritesOf(ownerUid)
        .refresh()
        .catch(() => undefined);
      return isKept;
    },
    [ownerUid, note],
  );

  return { ids, isFavorite, toggle, loading, error, refresh };
}
