/** The players whom a club keeps an eye on, with private notes of its staff. */
import { orderBy, serverTimestamp } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { numericOnly, type Stored, toDate, toText } from '@/core/records/read';

export interface ShortlistEntry {
  club_id: string;
  player_uid: string;
  /** Who saved it last. */
  staff_uid: string;
  notes: string;
  /** In percent, when the entry was saved. */
  scouting_score?: number;
  created_at: Date;
  updated_at: Date;
}

interface ShortlistFields {
  /** The notes that are there stay when it is left out. */
  notes?: string;
  /** For a player who wasn't on the list. */
  first_notes?: string;
  scouting_score?: number;
}

const entriesOf = (clubId: string) =>
  new RecordSet(
    `club_shortlists/${clubId}/players`,
    (player_uid, data: Stored): ShortlistEntry => ({
      club_id: clubId,
      player_uid,
      staff_uid: toText(data.staff_uid),
      notes: toText(data.notes),
      scouting_score: numericOnly(data.scouting_score),
      created_at: toDate(data.created_at),
      updated_at: toDate(data.updated_at),
    }),
  );

async function upsert(clubId: string, playerUid: string, staffUid: string, fields: ShortlistFields): Promise<void> {
  const entries = entriesOf(clubId);
  await transact(async tx => {
    const earlier = await entries.getIn(tx, playerUid);
    const entry = {
      club_id: clubId,
      player_uid: playerUid,
      staff_uid: staffUid,
      notes: fields.notes ?? earlier?.notes ?? fields.first_notes ?? '',
      scouting_score: fields.scouting_score ?? null,
      updated_at: serverTimestamp(),
      ...(!earlier && { created_at: serverTimestamp() }),
    };
    tx.set(entries.at(playerUid), entry, { merge: true });
  });
}

export const scoutingShortlistService = {
  /** Rejects when it can't be read, which must not look like a player who isn't on the list. */
  getEntry: async (clubId: string, playerUid: string): Promise<ShortlistEntry | undefined> =>
    clubId ? entriesOf(clubId).get(playerUid) : undefined,
  listByClub: async (clubId: string): Promise<ShortlistEntry[]> =>
    clubId ? entriesOf(clubId).find(orderBy('updated_at', 'desc')) : [],
  upsert,
  remove: (clubId: string, playerUid: string): Promise<void> =>
    transact(async tx => void tx.delete(entriesOf(clubId).at(playerUid))),
};
