/** Who vouches for which skill of a player: one record for each endorser, player and skill. */
import { collection, getCountFromServer, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { oneOf } from '@/core/records/read';

/**
 * The one list behind the type, the check in endorse and the counts. These strings are stored in
 * the records and in their ids, so renaming one would leave its earlier endorsements uncounted.
 */
export const SKILL_ENDORSEMENT_KEYS = [
  'dribbling',
  'passing',
  'defending',
  'finishing',
  'pace',
  'vision',
  'leadership',
] as const;
export type SkillEndorsementKey = (typeof SKILL_ENDORSEMENT_KEYS)[number];
export type SkillEndorsementCounts = Record<SkillEndorsementKey, number>;

export interface SkillEndorsementDraft {
  endorser_uid: string;
  /**
   * Saved without surrounding spaces.
   */
  endorser_name: string;
  endorsed_uid: string;
  skill: SkillEndorsementKey;
  /**
   * Saved as null when left out, because Firestore refuses undefined by default.
   */
  club_id?: string;
}

const COLLECTION = 'skill_endorsements';
/**
 * Reads each record as nothing but its skill, so a search yields a plain list of skills.
 * listEndorsed removes the undefined ones.
 */
const skills = new RecordSet(COLLECTION, (_id, data) => oneOf(data.skill, SKILL_ENDORSEMENT_KEYS));

/**
 * The fixed id is what limits a person to one endorsement for each player and skill, and what lets
 * revoke find the record without a search. endorse and revoke must build it alike.
 */
const idOf = (endorserUid: string, endorsedUid: string, skill: SkillEndorsementKey) =>
  `${endorserUid}_${endorsedUid}_${skill}`;

/** Of all endorsements, counted by the server. Rejects when they can't be counted. */
async function countsForPlayer(endorsedUid: string): Promise<SkillEndorsementCounts> {
  const db = getDb();
  const countOf = async (skill: SkillEndorsementKey): Promise<[SkillEndorsementKey, number]> => {
    // Without a database every skill counts 0, whereas endorse calls requireDb before it writes.
    if (!db) return [skill, 0];
    const found = query(
      collection(db, COLLECTION),
      where('endorsed_uid', '==', endorsedUid),
      where('skill', '==', skill),
    );
    // Only the number comes back, not the records, so a much endorsed player costs no large
    // download.
    return [skill, (await getCountFromServer(found)).data().count];
  };
  try {
    // Seven counts run side by side, and one failure rejects them all, so no partial result gets
    // out. The cast holds because the list covers every key of the type.
    return Object.fromEntries(await Promise.all(SKILL_ENDORSEMENT_KEYS.map(countOf))) as SkillEndorsementCounts;
  } catch (failure) {
    throw readableFailure(failure);
  }
}

/** The skills of this player for which the endorser vouches. */
const listEndorsed = async (endorserUid: string, endorsedUid: string): Promise<SkillEndorsementKey[]> =>
  (await skills.find(where('endorser_uid', '==', endorserUid), where('endorsed_uid', '==', endorsedUid))).filter(
    skill => skill !== undefined,
  );

/** Returns the record's id. */
async function endorse(draft: SkillEndorsementDraft): Promise<string> {
  const { endorser_uid, endorsed_uid, skill } = draft;
  if (endorser_uid === endorsed_uid) throw new Error('Impossible de s’auto-endosser');
  // The type doesn't exist at run time, so a value from outside could still be wrong. Both checks
  // come before anything is written.
  if (!SKILL_ENDORSEMENT_KEYS.includes(skill)) throw new Error('Compétence invalide');
  requireDb();
  const id = idOf(endorser_uid, endorsed_uid, skill);
  await skills.add(
    {
      endorser_uid,
      endorser_name: draft.endorser_name.trim(),
      endorsed_uid,
      skill,
      club_id: draft.club_id ?? null,
      created_at: serverTimestamp(),
    },
    id,
  );
  return id;
}

const revoke = (endorserUid: string, endorsedUid: string, skill: SkillEndorsementKey): Promise<void> =>
  transact(async tx => {
    const place = skills.at(idOf(endorserUid, endorsedUid, skill));
    // Looks before it deletes, in the same transaction, so a second revoke ends without a write.
    if ((await tx.get(place)).exists()) tx.delete(place);
  });

export const skillEndorsementsService = { countsForPlayer, listEndorsed, endorse, revoke };
