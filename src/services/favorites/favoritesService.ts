/** People whom somebody has bookmarked. The list is private. */
import { serverTimestamp, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { toText } from '@/core/records/read';
import type { UserRole } from '@/core/roles';

const favorites = new RecordSet('user_favorites', (_id, data) => toText(data.target_uid));

export const favoriteDocId = (ownerUid: string, targetUid: string): string => `${ownerUid}__${targetUid}`;

export const favoritesService = {
  /** Fails when the list can't be read. */
  listIds: async (ownerUid: string | undefined): Promise<string[]> =>
    ownerUid ? favorites.find(where('user_uid', '==', ownerUid)) : [],

  /** Returns whether the person is a favourite now. */
  async toggle(ownerUid: string, targetUid: string, targetRole?: UserRole): Promise<boolean> {
    if (ownerUid === targetUid) throw new Error('Impossible de vous ajouter en favori.');
    const id = favoriteDocId(ownerUid, targetUid);
    // Decided once, so that a retry after a lost response doesn't toggle it back.
    let adds: boolean | undefined;
    await transact(async tx => {
      adds ??= (await favorites.getIn(tx, id)) === undefined;
      const place = favorites.at(id);
      if (!adds) tx.delete(place);
      else
        tx.set(place, {
          user_uid: ownerUid,
          target_uid: targetUid,
          target_role: targetRole ?? null,
          created_at: serverTimestamp(),
        });
    });
    return adds === true;
  },
};
