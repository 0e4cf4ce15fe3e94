/** What a club's teams lack, and the moves of its own players that would fill the gap. A move changes no team. */
import { type DocumentData, limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type InternalMove,
  moveFromDoc,
  needFromDoc,
  type RosterNeed,
  type RosterNeedScope,
} from '@/core/records/rosterBoard';
import { tell } from '../notices/tell';
import { internalMove } from '../notices/whoHears';
import { isMoveStepOpen, type MoveStep, proposalNotice, stepNotice } from './rosterMoves';

/**
 * A draft may omit these because `createNeed` fills them in: `any`, `medium` and `internal`.
 */
type Optional = 'preferred_foot' | 'urgency' | 'scope';
/**
 * The service sets these itself, so drafts don't carry them.
 */
type Stamps = 'id' | 'status' | 'created_at' | 'updated_at';
export type RosterNeedDraft = Omit<RosterNeed, Stamps | Optional> & Partial<Pick<RosterNeed, Optional>>;
export type InternalMoveDraft = Omit<InternalMove, Stamps>;

const needs = new RecordSet('club_roster_needs', needFromDoc);
const moves = new RecordSet('club_internal_moves', moveFromDoc);

const MAX_NEEDS = 60;
const MAX_EXTERNAL_NEEDS = 40;
const MAX_MOVES = 40;

/**
 * Firestore leaves records without `created_at` out of this order, and needs a composite index to
 * combine it with the equality filters below.
 */
const newest = (max: number) => [orderBy('created_at', 'desc'), limit(max)];
/**
 * Both take the time of the same commit, so they are equal until the record is first changed.
 */
const stamps = () => ({ created_at: serverTimestamp(), updated_at: serverTimestamp() });

type NeedTerms = Omit<RosterNeedDraft, 'club_id' | 'created_by_uid' | 'created_by_name'>;

/**
 * `update` fails when the need doesn't exist, where a merging `set` would create one holding only
 * these fields.
 */
const changeNeed = (needId: string, fields: DocumentData): Promise<void> =>
  transact(async tx => void tx.update(needs.at(needId), { ...fields, updated_at: serverTimestamp() }));

/**
 * Omitted notes and qualities are overwritten with blanks, so a caller has to pass the ones it
 * wants to keep.
 */
const updateNeed = (needId: string, terms: NeedTerms): Promise<void> =>
  changeNeed(needId, { ...terms, profile_notes: terms.profile_notes ?? '', qualities: terms.qualities ?? [] });

/** Returns the new need's id. */
async function createNeed(draft: RosterNeedDraft): Promise<string> {
  // The defaults follow the spread; before it, an explicit undefined in the draft would replace
  // them. `scope` and `status` must be stored because the lists filter on them, and Firestore
  // doesn't match a missing field.
  const { id } = await needs.add({
    ...draft,
    position_detail: draft.position_detail ?? null,
    level: draft.level ?? null,
    preferred_foot: draft.preferred_foot ?? 'any',
    profile_notes: draft.profile_notes ?? '',
    qualities: draft.qualities ?? [],
    urgency: draft.urgency ?? 'medium',
    needed_by: draft.needed_by ?? null,
    scope: draft.scope ?? 'internal',
    status: 'open',
    ...stamps(),
  });
  return id;
}

const listNeedsForClub = (clubId: string, scope?: RosterNeedScope): Promise<RosterNeed[]> =>
  needs.find(
    where('club_id', '==', clubId),
    where('status', '==', 'open'),
    ...(scope ? [where('scope', '==', scope)] : []),
    ...newest(MAX_NEEDS),
  );

/** What other clubs look for; a club's own needs are left out. */
async function listExternalNeeds(ownClubId?: string): Promise<RosterNeed[]> {
  const published = [where('scope', '==', 'external'), where('status', '==', 'open')];
  // The own club is removed only after the read, hence the margin: of 100 needs read, up to 60 may
  // be its own and 40 still remain.
  const found = await needs.find(...published, ...newest(MAX_EXTERNAL_NEEDS + MAX_NEEDS));
  return found.filter(({ club_id }) => club_id !== ownClubId).slice(0, MAX_EXTERNAL_NEEDS);
}

/** Returns whether the player was told. */
const tellPlayer = async (
  { id, player_uid }: Pick<InternalMove, 'id' | 'player_uid'>,
  body: string,
): Promise<boolean> => (await tell(internalMove(id, player_uid, body))) > 0;

export interface MoveCommandResult {
  moveId: string;
  /** A notice is on its way to the player. */
  isPlayerTold: boolean;
}

/**
 * Stores the move as `proposed`, from where `setMoveStatus` takes it on. The record comes first
 * because the notice carries its id.
 */
async function proposeInternalMove(draft: InternalMoveDraft): Promise<MoveCommandResult> {
  const { id } = await moves.add({
    ...draft,
    need_id: draft.need_id ?? null,
    current_coach_uid: draft.current_coach_uid ?? null,
    match_score: draft.match_score ?? null,
    match_reasons: draft.match_reasons ?? [],
    message: draft.message ?? '',
    status: 'proposed',
    ...stamps(),
  });
  return { moveId: id, isPlayerTold: await tellPlayer({ ...draft, id }, proposalNotice(draft)) };
}

/**
 * Takes moves of every status, so decided ones stay listed, whereas needs are listed only while
 * open.
 */
const listMovesForClub = (clubId: string): Promise<InternalMove[]> =>
  moves.find(where('club_id', '==', clubId), ...newest(MAX_MOVES));

/** Refused when somebody else has taken the move further meanwhile. */
async function setMoveStatus(moveId: string, step: MoveStep, actorName: string): Promise<MoveCommandResult> {
  // Reading and writing in one transaction makes Firestore run this again when the move changes
  // meanwhile, so the step is judged against the new status. Since it may run more than once, the
  // notice is sent outside it.
  const move = await transact(async tx => {
    const stored = await moves.getIn(tx, moveId);
    if (!stored) throw new Error('Cette proposition n’existe plus.');
    if (stored.status === step) return stored; // a retry after a lost response
    if (!isMoveStepOpen(stored.status, step)) throw new Error('Cette proposition a déjà été traitée.');
    tx.update(moves.at(moveId), { status: step, updated_at: serverTimestamp() });
    return stored;
  });
  // `move` is the record as read, still with its earlier status, so the step is passed separately.
  // A retry comes through here too, which sends a notice that the first attempt didn't get to.
  return { moveId, isPlayerTold: await tellPlayer(move, stepNotice(step, move, actorName)) };
}

export const clubRosterBoardService = {
  createNeed,
  updateNeed,
  // The record stays, but both lists ask for `open` and no longer show it.
  closeNeed: (needId: string): Promise<void> => changeNeed(needId, { status: 'closed' }),
  listNeedsForClub,
  listExternalNeeds,
  proposeInternalMove,
  listMovesForClub,
  setMoveStatus,
};
