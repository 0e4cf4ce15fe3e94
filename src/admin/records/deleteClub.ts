import { serverTimestamp } from 'firebase/firestore';
import { documentAt } from '@/core/backend/documentAt';
import { transact } from '@/core/backend/writes';
import { clubRecords, forgetClubs } from '@/core/clubs/clubDirectory';
import { clubAdminNotes } from './adminNotes';

/** The access rules require the marker, which keeps anybody from founding a club under the same id. */
export async function deleteClub(clubId: string): Promise<void> {
  await transact(async (tx, db) => {
    tx.delete(clubRecords.at(clubId));
    tx.set(documentAt(db, 'deleted_clubs', clubId), { deleted_at: serverTimestamp() });
    clubAdminNotes.remove(tx, clubId);
  });
  forgetClubs();
}
