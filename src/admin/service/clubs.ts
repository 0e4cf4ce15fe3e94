/** Clubs as operators edit and mark them. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { forgetClubs } from '@/core/clubs/clubDirectory';
import { type AdminNotesPatch, clubAdminNotes } from '../records/adminNotes';
import { deleteClub as deleteClubRecord } from '../records/deleteClub';
import { type AdminClub, adminClubFromFirestore } from './adminRecords';
import { namesOfFields } from './fieldNames';
import { listNewest } from './listing';
import { logByOperator } from './operator';

/** Only the fields that are present are written. */
export interface AdminClubPatch extends AdminNotesPatch {
  name?: string;
  city?: string;
  department?: string | null;
  verified?: boolean;
  suspended?: boolean;
  archived?: boolean;
  owner_uid?: string;
}

/**
 * Exported so that other modules can refer to the exact text which `writeClub` throws for a blank
 * name.
 */
export const CLUB_NEEDS_NAME = 'Un club a besoin d’un nom.';

const clubs = new RecordSet('clubs', adminClubFromFirestore);

async function listAllClubs(max = 100): Promise<AdminClub[]> {
  // The two reads don't depend on each other, so they run side by side; if either fails, the whole
  // list fails.
  const [found, notes] = await Promise.all([
    listNewest('clubs', max, adminClubFromFirestore),
    clubAdminNotes.readAll(),
  ]);
  // Spreading a lookup that found nothing adds nothing, so a club without notes comes out as it
  // was read.
  return found.map(club => ({ ...club, ...notes.get(club.id) }));
}

async function getClub(clubId: string): Promise<AdminClub | undefined> {
  const club = await clubs.get(clubId);
  // An unknown club ends here as undefined, before any notes are asked for.
  return club && { ...club, ...(await clubAdminNotes.read([clubId])).get(clubId) };
}

/** The club that this account owns, or else the one that its profile names. Undefined without a uid. */
async function findClubOfUser(uid: string, profileClubId?: string): Promise<AdminClub | undefined> {
  if (!uid) return undefined;
  // No order is given, so an account that owns several clubs gets the first by document id,
  // Firestore's default order.
  const [owned] = await clubs.find(where('owner_uid', '==', uid), limit(1));
  // Ownership wins over the profile. Unlike `getClub`, this doesn't merge the operators' notes
  // into the result.
  return owned ?? (profileClubId ? clubs.get(profileClubId) : undefined);
}

async function writeClub(clubId: string, patch: AdminClubPatch): Promise<void> {
  requireDb();
  // The notes go through `clubAdminNotes`, and the department is the one text that can be cleared
  // to null, so both are kept out of the general fields.
  const { admin_note, admin_tags, department, ...fields } = patch;
  // A patch without a name passes, because undefined is not an empty string; a name of spaces
  // alone is refused before anything is written.
  if (fields.name?.trim() === '') throw new Error(CLUB_NEEDS_NAME);
  // Firestore refuses undefined values by default, so they are dropped, while false and '' stay.
  // For example, { city: ' Lyon ', name: undefined, verified: false } becomes { city: 'Lyon',
  // verified: false }.
  const texts = Object.fromEntries(
    Object.entries(fields)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'string' ? value.trim() : value]),
  );
  await transact(async tx => {
    // Read before the writes, as Firestore transactions demand; it also gives a missing club a
    // readable message.
    if (!(await clubs.getIn(tx, clubId))) throw new Error('Club introuvable.');
    // A department left out keeps its stored value; null, '' or spaces alone store null.
    tx.update(clubs.at(clubId), {
      ...texts,
      ...(department !== undefined && { department: department?.trim() || null }),
      updated_at: serverTimestamp(),
    });
    // Sharing the transaction means that the club and its notes change together or not at all.
    clubAdminNotes.write(tx, clubId, { admin_note, admin_tags });
  });
  // Reached only when the transaction has succeeded.
  forgetClubs();
}

const log = (action: 'other' | 'club_verified' | 'club_deleted', clubId: string, summary: string) =>
  logByOperator({ action, target_type: 'club', target_id: clubId, summary });

async function updateClub(clubId: string, patch: AdminClubPatch): Promise<void> {
  await writeClub(clubId, patch);
  // The write comes first, so a change that failed leaves no entry. The same order holds in the
  // other methods that log.
  await log('other', clubId, `Mise à jour club (${namesOfFields(patch)})`);
}

async function updateClubVerified(clubId: string, verified: boolean): Promise<void> {
  await writeClub(clubId, { verified });
  await log('club_verified', clubId, verified ? 'Club validé' : 'Validation club retirée');
}

async function deleteClub(clubId: string): Promise<void> {
  await deleteClubRecord(clubId);
  await log('club_deleted', clubId, 'Suppression club');
}

/** The owner's account is edited separately, before. */
async function setClubOwner(clubId: string, ownerUid: string): Promise<void> {
  const owner_uid = ownerUid.trim();
  // `writeClub` refuses only a blank name, so a blank owner has to be stopped here.
  if (!clubId.trim() || !owner_uid) throw new Error('Club et propriétaire requis');
  await writeClub(clubId, { owner_uid });
  await log('other', clubId, `Nouveau président → ${owner_uid}`);
}

export const adminClubs = {
  listAllClubs,
  getClub,
  findClubOfUser,
  updateClub,
  updateClubVerified,
  deleteClub,
  setClubOwner,
};
