/** A club's goals for the season, of a team or of one player. Its staff share them. */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type SeasonObjective, seasonObjectiveFromFirestore, toPercent } from '@/core/records/coachEvaluation';

type Given = 'club_id' | 'scope' | 'title';
type Written = 'id' | 'created_by' | 'created_at' | 'updated_at';
export type NewSeasonObjective = Pick<SeasonObjective, Given> & Partial<Omit<SeasonObjective, Given | Written>>;

const OBJECTIVES = 'coach_season_objectives';
const MAX_OF_CLUB = 30;

const objectives = new RecordSet(OBJECTIVES, seasonObjectiveFromFirestore);

const textOrNull = (text = '') => text.trim() || null;

/** The most recently changed first. Rejects if the read fails. */
async function listForClub(clubId: string, max = MAX_OF_CLUB): Promise<SeasonObjective[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, OBJECTIVES), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, orderBy('updated_at', 'desc'), limit(max)),
    simpler: ofClub,
    read: seasonObjectiveFromFirestore,
    order: (a, b) => b.updated_at.getTime() - a.updated_at.getTime(),
    max,
  });
}

/** Returns the new objective's id. */
async function create(authorUid: string, given: NewSeasonObjective): Promise<string> {
  requireDb();
  const title = given.title.trim();
  if (!title) throw new Error('Indiquez un titre d’objectif.');
  const { id } = await objectives.add({
    club_id: given.club_id,
    team_id: given.team_id ?? null,
    scope: given.scope,
    player_uid: given.player_uid ?? null,
    player_name: given.player_name ?? null,
    title,
    description: textOrNull(given.description),
    progress: toPercent(given.progress ?? 0),
    target_label: textOrNull(given.target_label),
    season_label: textOrNull(given.season_label),
    created_by: authorUid,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

/** In percent. A change that depends on what is stored is passed as a function, since others may have changed it too. */
const setProgress = (id: string, progress: number | ((stored: number) => number)): Promise<void> =>
  transact(async tx => {
    const stored = await objectives.getIn(tx, id);
    if (!stored) throw new Error('Objectif introuvable.');
    const wanted = typeof progress === 'function' ? progress(stored.progress) : progress;
    tx.update(objectives.at(id), { progress: toPercent(wanted), updated_at: serverTimestamp() });
  });

export const coachObjectivesService = { listForClub, create, setProgress };
