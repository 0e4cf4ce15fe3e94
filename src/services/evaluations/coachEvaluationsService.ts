/**
 * What coaches think of players, mark by mark. A club's staff read all of it; a player reads what the coach has marked
 * visible.
 */
import { collection, limit, orderBy, query, serverTimestamp, where } from 'firebase/firestore';
import { accounts } from '@/core/accounts/accountRecords';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getDb, requireDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type CoachEvaluation, coachEvaluationFromFirestore } from '@/core/records/coachEvaluation';
import { COACH_RATING_FIELDS, COACH_RATING_MAX, normalizeCoachRatings } from '@/core/records/coachRatings';

type Given = 'club_id' | 'player_uid' | 'player_name' | 'context' | 'ratings';
type Optional = 'team_id' | 'event_id' | 'notes' | 'visible_to_player' | 'visible_to_parent';
export type NewCoachEvaluation = Pick<CoachEvaluation, Given> & Partial<Pick<CoachEvaluation, Optional>>;

const EVALUATIONS = 'coach_evaluations';
const MAX_OF_CLUB = 40;
const MAX_OF_PLAYER = 20;

const evaluations = new RecordSet(EVALUATIONS, coachEvaluationFromFirestore);
const NEWEST_FIRST = orderBy('created_at', 'desc');

const notesOf = (notes = '') => notes.trim() || null;

/** The newest first. Rejects if the read fails. */
async function listForClub(clubId: string, max = MAX_OF_CLUB): Promise<CoachEvaluation[]> {
  const db = getDb();
  if (!db || !clubId) return [];
  const ofClub = query(collection(db, EVALUATIONS), where('club_id', '==', clubId));
  return readList({
    indexed: query(ofClub, NEWEST_FIRST, limit(max)),
    // Without an order there can be no limit: it would cut off the newest.
    simpler: ofClub,
    read: coachEvaluationFromFirestore,
    order: (a, b) => b.created_at.getTime() - a.created_at.getTime(),
    max,
  });
}

/** The access rules want to see in the query why the caller may read. */
async function rightToRead(playerUid: string) {
  const caller = signedInAccount()?.uid ?? '';
  if (caller === playerUid) return where('visible_to_player', '==', true);
  return where('club_id', '==', (await accounts.get(caller))?.profile.club_id ?? '');
}

/** The newest first: for the player those marked visible, for staff those of their own club. Rejects if the read fails. */
async function readOfPlayer(playerUid: string, max = MAX_OF_PLAYER): Promise<CoachEvaluation[]> {
  if (!getDb() || !playerUid) return [];
  const ofPlayer = where('player_uid', '==', playerUid);
  return evaluations.find(ofPlayer, await rightToRead(playerUid), NEWEST_FIRST, limit(max));
}

/** The same for screens that can do without. */
const listForPlayer = (playerUid: string, max?: number): Promise<CoachEvaluation[]> =>
  orEmpty(readOfPlayer(playerUid, max), '[coachEvaluationsService] listForPlayer');

/** Returns the new evaluation's id. */
async function create(coachUid: string, coachName: string, given: NewCoachEvaluation): Promise<string> {
  requireDb();
  const ratings = normalizeCoachRatings(given.ratings);
  const { id } = await evaluations.add({
    club_id: given.club_id,
    team_id: given.team_id ?? null,
    player_uid: given.player_uid,
    player_name: given.player_name,
    coach_uid: coachUid,
    coach_name: coachName,
    event_id: given.event_id ?? null,
    context: given.context,
    ratings: Object.fromEntries(COACH_RATING_FIELDS.map(({ key }) => [key, ratings[key] ?? null])),
    ratings_max: COACH_RATING_MAX,
    notes: notesOf(given.notes),
    visible_to_player: given.visible_to_player === true,
    visible_to_parent: given.visible_to_parent === true,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  return id;
}

const updateProgressNotes = (id: string, notes: string): Promise<void> =>
  transact(async tx => void tx.update(evaluations.at(id), { notes: notesOf(notes), updated_at: serverTimestamp() }));

export const coachEvaluationsService = { listForClub, readOfPlayer, listForPlayer, create, updateProgressNotes };
