/** Short notices from a club's staff to its members. The access rules decide who writes and who reads. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type ClubAnnouncement, clubAnnouncementFromFirestore } from '@/core/records/clubAnnouncement';
import { tell } from '../notices/tell';
import { clubAnnouncement } from '../notices/whoHears';

export type NewClubAnnouncement = Omit<ClubAnnouncement, 'id' | 'created_at'>;

const ANNOUNCEMENTS = 'club_announcements';

const announcements = new RecordSet(ANNOUNCEMENTS, clubAnnouncementFromFirestore);

/** The newest first. Rejects if the read fails. */
async function listByClub(clubId: string, max = 50): Promise<ClubAnnouncement[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, ANNOUNCEMENTS), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('created_at', 'desc'), limit(max)),
    // Without an order there can be no limit: it would cut off the newest.
    simpler: ofClub,
    read: clubAnnouncementFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

/** For a guardian, who reads what the child's club announces. */
async function listForChild(childUid: string, clubId: string): Promise<ClubAnnouncement[]> {
  const readerUid = signedInAccount()?.uid;
  if (readerUid) await nameChildToRules(readerUid, childUid);
  return listByClub(clubId);
}

/** Tells the whole club too. Returns the new announcement's id. */
async function create({ club_id, author_uid, author_name, title, body }: NewClubAnnouncement): Promise<string> {
  requireDb();
  const announcement = {
    club_id,
    author_uid,
    author_name: author_name.trim(),
    title: title.trim(),
    body: body.trim(),
  };
  const { id } = await announcements.add({ ...announcement, created_at: serverTimestamp() });
  await tell(clubAnnouncement(club_id, announcement));
  return id;
}

const remove = (id: string): Promise<void> => transact(async tx => void tx.delete(announcements.at(id)));

export const clubAnnouncementsService = { listByClub, listForChild, create, delete: remove };
