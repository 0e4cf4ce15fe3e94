/** People whom somebody has bookmarked. The list is private. */
import { serverTimestamp, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { toText } from '@/core/records/read';
import type { UserRole } from '@/core/roles';
import { toggleRecord } from './toggleRecord';

const favorites = new RecordSet('user_favorites', (_id, data) => toText(data.target_uid));

export const favoriteDocId = (ownerUid: string, targetUid: string): string => `${ownerUid}__${targetUid}`;

export const favoritesService = {
  /** Fails when the list can't be read. */
  listIds: async (ownerUid: string | undefined): Promise<string[]> =>
    ownerUid ? favorites.find(where('user_uid', '==', ownerUid)) : [],

  /**
   * Returns whether the person is a favourite now. `wanted` makes it one or removes it, whatever it was: what a button
   * promises must hold even when another device was faster.
   */
  async toggle(ownerUid: string, targetUid: string, targetRole?: UserRole, wanted?: boolean): Promise<boolean> {
    if (ownerUid === targetUid) throw new Error('Impossible de vous ajouter en favori.');
    const record = {
      user_uid: ownerUid,
      target_uid: targetUid,
      target_role: targetRole ?? null,
      created_at: serverTimestamp(),
    };
    return toggleRecord(favorites, favoriteDocId(ownerUid, targetUid), record, wanted);
  },
};
