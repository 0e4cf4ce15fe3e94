/** A club's list of its technical staff. Being on it grants no right: those come with a membership. */
import { limit, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type TeamStaffMember, type TeamStaffRole, teamStaffMemberFromFirestore } from '@/core/records/teamStaff';

export interface NewTeamStaffMember {
  club_id: string;
  /** Without one, the person works for the whole club. */
  team_id?: string;
  uid: string;
  display_name: string;
  staff_role: TeamStaffRole;
}

const MOST_LISTED = 40;

const entries = new RecordSet('team_staff', teamStaffMemberFromFirestore);

/** In no particular order. Rejects if the read fails. */
const listForClub = async (clubId: string, max = MOST_LISTED): Promise<TeamStaffMember[]> =>
  clubId ? entries.find(where('club_id', '==', clubId), limit(max)) : [];

const listOfPerson = (clubId: string, uid: string): Promise<TeamStaffMember[]> =>
  entries.find(where('club_id', '==', clubId), where('uid', '==', uid));

/** Returns the new entry's id. */
async function add({ club_id, team_id, uid, display_name, staff_role }: NewTeamStaffMember): Promise<string> {
  requireDb();
  const entry = await entries.add({
    club_id,
    team_id: team_id ?? null,
    uid,
    display_name,
    staff_role,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return entry.id;
}

const removeWithin = (tx: Transaction, id: string): void => void tx.delete(entries.at(id));
const remove = (id: string): Promise<void> => transact(async tx => removeWithin(tx, id));

export const teamStaffService = { listForClub, listOfPerson, add, remove, removeWithin };
