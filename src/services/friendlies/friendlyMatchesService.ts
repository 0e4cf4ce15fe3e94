/** Friendly matches between clubs. The access rules decide who may act for a club. */

import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import {
  type FriendlyMatch,
  type FriendlyMatchKind,
  friendlyMatchFromFirestore,
  type VenueSide,
} from '@/core/records/friendlyMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { callOffConvocations, convocationsOfFriendly } from '../events/fallenFriendlies';
import { type Notice, tell } from '../notices/tell';
import {
  friendlyAccepted,
  friendlyCalledOff,
  friendlyCountered,
  friendlyDeclined,
  friendlyFell,
  friendlyInvitation,
  friendlyMoved,
} from '../notices/whoHears';
import { timeLabelProblem } from './friendlyFormat';
import { FRIENDLY_MATCHES, friendlyLists } from './friendlyLists';
import { acceptance, cancellation, countering, isRequester, refusal } from './friendlyRules';

interface Terms {
  date: Date;
  time_label: string;
  city: string;
  venue_side?: VenueSide;
  message?: string;
}

type Sides = Pick<
  FriendlyMatch,
  'requester_club_name' | 'requester_team_id' | 'requester_team_label' | 'opponent_club_id' | 'opponent_club_name'
>;

export interface FriendlyMatchDraft
  extends Terms,
    Sides,
    Pick<FriendlyMatch, 'category' | 'level' | 'level_type' | 'location'> {
  requester_uid: string;
  /** The requester's own id when they have no club. */
  requester_club_id: string;
  match_kind?: FriendlyMatchKind;
  /** Without an opponent's id, a direct request goes on the board too. */
  mode: 'direct' | 'open';
}

export interface CounterProposalDraft extends Terms {
  matchId: string;
  clubId: string;
  clubName: string;
  team_label?: string;
}

const matches = new RecordSet(FRIENDLY_MATCHES, friendlyMatchFromFirestore);

/** Tells those whom the match concerns, as it is by now. */
const announce = (matchId: string, noticeOf: (match: FriendlyMatch) => Notice): Promise<void> =>
  bestEffort('[friendlies] announce', async () => {
    const match = await matches.get(matchId);
    if (match) await tell(noticeOf(match));
  });

function checkTime({ time_label }: Terms): void {
  const problem = timeLabelProblem(time_label);
  if (problem) throw new Error(problem);
}

/** Returns the new match's id. */
async function create(draft: FriendlyMatchDraft): Promise<string> {
  checkTime(draft);
  const invitedClubId = draft.mode === 'direct' ? draft.opponent_club_id : undefined;
  const { id } = await matches.add({
    requester_uid: draft.requester_uid,
    requester_club_id: draft.requester_club_id,
    requester_club_name: draft.requester_club_name,
    opponent_club_id: draft.opponent_club_id || null,
    opponent_club_name: draft.opponent_club_name ?? null,
    requester_team_id: draft.requester_team_id ?? null,
    requester_team_label: draft.requester_team_label ?? null,
    city: draft.city,
    date: draft.date,
    time_label: draft.time_label,
    category: draft.category,
    level: draft.level,
    level_type: draft.level_type,
    match_kind: draft.match_kind ?? 'amical',
    venue_side: draft.venue_side ?? 'home',
    has_pitch: true,
    message: draft.message ?? '',
    status: invitedClubId ? 'INVITED' : 'OPEN',
    location: draft.location ?? null,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  if (invitedClubId) await announce(id, friendlyInvitation);
  return id;
}

type Answer = Partial<Record<keyof FriendlyMatch, unknown>>;

const showsAnswer = (match: FriendlyMatch, { status, opponent_club_id = match.opponent_club_id }: Answer) =>
  match.status === status && match.opponent_club_id === opponent_club_id;

/**
 * Runs on the freshly read match: when two clubs answer at once, the second is checked against the
 * first's result.
 */
async function changeMatch(matchId: string, change: (match: FriendlyMatch, tx: Transaction) => Answer): Promise<void> {
  let sent: Answer | undefined;
  await transact(async tx => {
    const match = await matches.getIn(tx, matchId);
    if (!match) throw new Error('Match introuvable.');
    // A retry after a lost response: the club that got the match must not be told that it is taken.
    if (sent && showsAnswer(match, sent)) return;
    sent = change(match, tx);
    tx.update(matches.at(matchId), { ...sent, updated_at: serverTimestamp() });
  });
}

/** An answer for a club is signed, so that the other club's next word reaches whoever gave it. */
const signed = () => ({ opponent_uid: signedInAccount()?.uid });

async function acceptMatch(matchId: string, clubId: string, clubName: string): Promise<void> {
  await changeMatch(matchId, match => ({
    ...acceptance(match, { id: clubId, name: clubName }),
    ...(!isRequester(match, clubId) && signed()),
  }));
  await announce(matchId, match => friendlyAccepted(match, clubId));
}

async function declineMatch(matchId: string, clubId: string): Promise<void> {
  await changeMatch(matchId, match => refusal(match, clubId));
  await announce(matchId, match => friendlyDeclined(match, clubId));
}

async function counterPropose({ matchId, clubId, clubName, ...terms }: CounterProposalDraft): Promise<void> {
  checkTime(terms);
  await changeMatch(matchId, match => ({
    ...countering(match, { id: clubId, name: clubName }),
    ...signed(),
    counter_proposal: {
      proposed_by_club_id: clubId,
      proposed_by_club_name: clubName,
      date: terms.date,
      time_label: terms.time_label,
      city: terms.city,
      venue_side: terms.venue_side ?? null,
      team_label: terms.team_label ?? null,
      message: terms.message ?? '',
      created_at: serverTimestamp(),
    },
  }));
  await announce(matchId, match => friendlyCountered(match, clubId));
}

/** `seen` is the match on the screen: it may have been accepted since, and calling it off then concerns two clubs. */
async function cancelMatch(seen: FriendlyMatch, clubId: string): Promise<void> {
  const convocations = seen.status === 'ACCEPTED' ? await convocationsOfFriendly(seen) : [];
  await changeMatch(seen.id, (match, tx) => {
    if (match.status !== seen.status)
      throw new Error('Ce match a changé entre-temps. Vérifiez son statut avant de l’annuler.');
    const cancelled = cancellation(match, clubId);
    callOffConvocations(tx, convocations);
    return cancelled;
  });
  await Promise.all([
    announce(seen.id, match => friendlyCalledOff(match, clubId, seen.status === 'ACCEPTED')),
    ...convocations.map(eventId => tell(friendlyFell(seen, eventId))),
  ]);
}

/** For a convocation that has a new time or place: each club has its own, and only its staff change it. */
async function tellOfMove(convocation: TeamEvent): Promise<void> {
  const { friendly_match_id, club_id, organizer_uid } = convocation;
  if (friendly_match_id)
    await announce(friendly_match_id, match => friendlyMoved(match, club_id ?? organizer_uid, convocation));
}

export const friendlyMatchesService = {
  ...friendlyLists,
  getById: async (matchId: string): Promise<FriendlyMatch | null> => (await matches.get(matchId)) ?? null,
  create,
  acceptMatch,
  declineMatch,
  counterPropose,
  cancelMatch,
  tellOfMove,
  markPlayed: (matchId: string): Promise<void> => changeMatch(matchId, () => ({ status: 'PLAYED' })),
};
