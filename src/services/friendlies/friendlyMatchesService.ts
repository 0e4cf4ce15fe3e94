/** Friendly matches between clubs. The access rules decide who may act for a club. */

import { serverTimestamp } from 'firebase/firestore';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import {
  type FriendlyMatch,
  type FriendlyMatchKind,
  friendlyMatchFromFirestore,
  type VenueSide,
} from '@/core/records/friendlyMatch';
import { formatDate } from '@/i18n/format';
import { clubStaffUids } from '../notices/clubStaff';
import { notify } from '../notices/notify';
import { timeLabelProblem } from './friendlyFormat';
import { FRIENDLY_MATCHES, friendlyLists } from './friendlyLists';
import { acceptance, countering, refusal } from './friendlyRules';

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

async function announceInvitation(matchId: string, draft: FriendlyMatchDraft, club_id: string): Promise<void> {
  const when = [formatDate(draft.date, 'numeric'), draft.time_label, draft.city].join(' · ');
  const text = {
    title: 'Invitation de match',
    body: `Le club ${draft.requester_club_name} propose un match (${when}).`,
  };
  const recipient_uids = (await clubStaffUids(club_id)).filter(uid => uid !== draft.requester_uid);
  await notify({
    local: {
      identifier: `friendly-invite-${matchId}`,
      ...text,
      data: { type: 'friendly_invite', homeTab: 'matches', matchId },
    },
    inbox: { recipient_uids, type: 'friendly_invite', ...text, club_id, friendly_match_id: matchId },
  });
}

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
  if (invitedClubId) await announceInvitation(id, draft, invitedClubId);
  return id;
}

type Answer = Partial<Record<keyof FriendlyMatch, unknown>>;

const showsAnswer = (match: FriendlyMatch, { status, opponent_club_id = match.opponent_club_id }: Answer) =>
  match.status === status && match.opponent_club_id === opponent_club_id;

/**
 * Runs on the freshly read match: when two clubs answer at once, the second is checked against the
 * first's result.
 */
async function changeMatch(matchId: string, change: (match: FriendlyMatch) => Answer): Promise<void> {
  let sent: Answer | undefined;
  await transact(async tx => {
    const match = await matches.getIn(tx, matchId);
    if (!match) throw new Error('Match introuvable.');
    // A retry after a lost response: the club that got the match must not be told that it is taken.
    if (sent && showsAnswer(match, sent)) return;
    sent = change(match);
    tx.update(matches.at(matchId), { ...sent, updated_at: serverTimestamp() });
  });
}

async function counterPropose({ matchId, clubId, clubName, ...terms }: CounterProposalDraft): Promise<void> {
  checkTime(terms);
  await changeMatch(matchId, match => ({
    ...countering(match, { id: clubId, name: clubName }),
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
  await notify({
    local: {
      identifier: `friendly-counter-${matchId}`,
      title: 'Contre-proposition de match',
      body: `Le club ${clubName} propose une autre date / un autre lieu.`,
      data: { type: 'friendly_counter', homeTab: 'matches', matchId },
    },
  });
}

export const friendlyMatchesService = {
  ...friendlyLists,
  getById: async (matchId: string): Promise<FriendlyMatch | null> => (await matches.get(matchId)) ?? null,
  create,
  acceptMatch: (matchId: string, clubId: string, clubName: string): Promise<void> =>
    changeMatch(matchId, match => acceptance(match, { id: clubId, name: clubName })),
  declineMatch: (matchId: string, clubId: string): Promise<void> =>
    changeMatch(matchId, match => refusal(match, clubId)),
  counterPropose,
  cancelMatch: (matchId: string): Promise<void> => changeMatch(matchId, () => ({ status: 'CANCELLED' })),
  markPlayed: (matchId: string): Promise<void> => changeMatch(matchId, () => ({ status: 'PLAYED' })),
};
