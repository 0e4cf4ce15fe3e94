import { serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { accounts, cards } from '@/core/accounts/accountRecords';
import { isSignedInAdmin } from '@/core/accounts/adminClaim';
import {
  membershipRecords,
  readClubMemberships,
  readMembershipsBy,
  readPlayerMemberships,
} from '@/core/accounts/membershipRecords';
import { isCallerChecked, readStanding } from '@/core/accounts/standing';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { unlessRefused } from '@/core/backend/failures';
import { joinedRuns } from '@/core/backend/joined';
import { orEmpty } from '@/core/backend/recordSet';
import { underSameId } from '@/core/backend/retriedWrites';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { canRequestClubMembership } from '@/core/clubs/membershipRules';
import { proposeTeam } from '@/core/clubs/teamProposal';
import { dropCoachWithin, readTeams, teamsService } from '@/core/clubs/teamsService';
import { getErrorCode } from '@/core/errors';
import type { Club } from '@/core/records/club';
import { type Membership, UNASSIGNED_TEAM_ID } from '@/core/records/membership';
import { isGeneralSquad, type Team } from '@/core/records/team';
import { letGo, takeIn } from '../events/squadChanges';
import { tell } from '../notices/tell';
import { clubAnswer, clubInvitation, clubLeft, clubRequest, teamChanged } from '../notices/whoHears';
import { departures, endWithin, teamsCoachedBy } from './departures';
import { tellOf } from './membershipNotices';

interface NewMembership {
  club_id: string;
  player_uid: string;
  player_name: string;
  team_id?: string;
}
export interface JoinRequest extends NewMembership {
  license_number?: string;
}
export interface PlayerInvitation extends NewMembership {
  invited_by_uid: string;
}

const TRANSFER_REFUSED = 'Vous appartenez déjà à un autre club : quittez-le d’abord, puis acceptez l’invitation.';
const MANAGER_REFUSED = 'Seule la direction du club peut accepter un compte dirigeant.';

const listByPlayer = (playerUid: string): Promise<Membership[]> =>
  orEmpty(readPlayerMemberships(playerUid), '[membershipsService] player_uid');

const getActiveForPlayer = async (playerUid: string): Promise<Membership | undefined> =>
  (await orEmpty(readMembershipsBy('player_uid', playerUid, 'active', 1), '[membershipsService] player_uid'))[0];

const listByClub: typeof readClubMemberships = (clubId, status) =>
  orEmpty(readClubMemberships(clubId, status), '[membershipsService] club_id');

const getById = (id: string): Promise<Membership | undefined> => membershipRecords.get(id);

type Origin = { license_number: string | null } | { invited_by_uid: string };

/** Everybody plays in the general squad until the club has teams of its own; then it chooses. Only staff can create it. */
async function idWithoutTeam({ id, name }: Pick<Club, 'id' | 'name'>): Promise<string> {
  const teams = await readTeams(id);
  if (teams.length === 0) return (await teamsService.ensureDefaultTeam(id, name)).id;
  return teams.find(isGeneralSquad)?.id ?? UNASSIGNED_TEAM_ID;
}

/** A player's request goes to the coaches of the team that fits; whoever approves it may choose another one. */
async function idOfFittingTeam(clubId: string, playerUid: string): Promise<string> {
  const [teams, player] = await Promise.all([readTeams(clubId), cards.get(playerUid)]);
  return (player?.role === 'player' && proposeTeam(teams, player)?.id) || UNASSIGNED_TEAM_ID;
}

async function assertTeamOf(clubId: string, teamId: string): Promise<string> {
  if ((await teamsService.getById(teamId))?.club_id !== clubId) throw new Error('Équipe invalide pour ce club.');
  return teamId;
}

async function addPending(membership: NewMembership, origin: Origin, id: string): Promise<Membership> {
  const { club_id, player_uid, player_name, team_id } = membership;
  // Staff may not see what a player has with other clubs. And a read that fails must not pass for "none yet".
  const earlier = await membershipRecords.find(where('club_id', '==', club_id), where('player_uid', '==', player_uid));
  const unconfirmed = earlier.find(one => one.id === id);
  if (unconfirmed?.status === 'pending') return unconfirmed;
  const check = canRequestClubMembership(earlier, club_id);
  if (!check.allowed) throw new Error(check.reason);
  const club = await clubsService.getById(club_id);
  if (!club) throw new Error('Club introuvable.');
  const isInvited = 'invited_by_uid' in origin;
  const findTeam = () => (isInvited ? idWithoutTeam(club) : idOfFittingTeam(club_id, player_uid));
  const fields = {
    club_id,
    team_id: await (team_id ? assertTeamOf(club_id, team_id) : findTeam()),
    player_uid,
    player_name: player_name.trim(),
    status: 'pending',
    ...origin,
    requested_at: serverTimestamp(),
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  };
  return membershipRecords.add(fields, unconfirmed ? membershipRecords.newId() : id);
}

const join = joinedRuns<Membership>();

/**
 * A transaction can't run a query, so both taps of a double tap would pass the check. The second
 * shares the first's promise.
 */
const addPendingOnce = (membership: NewMembership, origin: Origin): Promise<Membership> =>
  join([membership.club_id, membership.player_uid], async () => {
    const added = await underSameId(
      ['membership', membership.club_id, membership.player_uid, origin],
      () => membershipRecords.newId(),
      id => addPending(membership, origin, id),
    );
    await tellOf(added, 'invited_by_uid' in origin ? clubInvitation : clubRequest);
    return added;
  });

async function requestJoin(request: JoinRequest): Promise<Membership> {
  requireDb();
  return addPendingOnce(request, { license_number: request.license_number?.trim() || null });
}

/** The access rules would refuse too, but can't say why. */
async function assertMayTakeIn(playerUid: string): Promise<void> {
  if (!(await isCallerChecked()) && (await readStanding(playerUid)).isMinor)
    throw new Error('Seul un membre vérifié du staff (badge vert) peut inviter ou accepter un mineur.');
}

/** The same for an invitation that the player accepts: it may be older than what is known of either of them. */
async function assertMayHaveInvited(playerUid: string, inviterUid: string): Promise<void> {
  if ((await readStanding(playerUid)).isMinor && !(await readStanding(inviterUid)).isCheckedStaff)
    throw new Error(
      'Cette invitation ne vient pas d’un membre vérifié du staff (badge vert). Refusez-la, puis demandez à rejoindre le club.',
    );
}

async function invitePlayer(invitation: PlayerInvitation): Promise<Membership> {
  requireDb();
  const { player_uid, invited_by_uid } = invitation;
  if (player_uid === invited_by_uid) throw new Error('Un staff ne peut pas s’inviter lui-même.');
  await assertMayTakeIn(player_uid);
  return addPendingOnce(invitation, { invited_by_uid });
}

function requirePending(membership: Membership | undefined): Membership {
  if (!membership) throw new Error('Demande introuvable.');
  if (membership.status !== 'pending') throw new Error('Cette demande n’est plus en attente.');
  return membership;
}

/**
 * The access rules run before conflict detection, so the slower of two concurrent answers is
 * refused, not retried.
 */
async function explainRefusal(id: string, cause: unknown, reason?: string): Promise<never> {
  if (getErrorCode(cause) !== 'permission-denied') throw cause;
  requirePending(await getById(id));
  throw reason ? new Error(reason, { cause }) : cause;
}

async function placeInTeam({ club_id, team_id }: Membership): Promise<string> {
  if (team_id && team_id !== UNASSIGNED_TEAM_ID) return team_id;
  return idWithoutTeam({ id: club_id, name: (await clubsService.getById(club_id))?.name ?? '' });
}

/** A request is for the club's staff to answer, an invitation for the player. Operators may answer both. */
async function assertMayAnswer({ invited_by_uid, player_uid }: Membership, answeringUid: string): Promise<void> {
  if (invited_by_uid && answeringUid !== player_uid && !(await isSignedInAdmin()))
    throw new Error('Seul le joueur invité peut répondre à cette invitation.');
}

interface Answer {
  status: 'active' | 'rejected';
  validatorUid: string;
  answer_id: string;
  /** The team that the approver has chosen. */
  teamId?: string;
}

const answerFields = ({ status, validatorUid, answer_id }: Answer) => ({
  status,
  answer_id,
  validated_at: serverTimestamp(),
  validated_by_uid: validatorUid,
  updated_at: serverTimestamp(),
});

/** False when this very answer is stored already: the response to an earlier attempt was lost. */
async function stillWaits(tx: Transaction, { id }: Membership, { answer_id }: Answer): Promise<boolean> {
  const current = await membershipRecords.getIn(tx, id);
  if (current?.answer_id === answer_id) return false;
  requirePending(current);
  return true;
}

/** Only checked staff may look for them. After an approval by others, `departures.settleMove` ends them. */
async function readFormerMemberships({ player_uid, club_id }: Membership): Promise<Membership[]> {
  const active = await unlessRefused(readMembershipsBy('player_uid', player_uid, 'active'));
  return (active ?? []).filter(one => one.club_id !== club_id);
}

/** Nobody belongs to two clubs, so the approval ends the former membership. */
async function storeApproval(membership: Membership, answer: Answer): Promise<void> {
  const { id, club_id, player_uid, invited_by_uid } = membership;
  const isOwnAnswer = invited_by_uid && answer.validatorUid === player_uid;
  await (isOwnAnswer ? assertMayHaveInvited(player_uid, invited_by_uid) : assertMayTakeIn(player_uid));
  const team_id = isOwnAnswer ? membership.team_id : (answer.teamId ?? (await placeInTeam(membership)));
  const [former, person] = await Promise.all([readFormerMemberships(membership), cards.get(player_uid)]);
  const formerClubId = person?.profile.club_id === club_id ? undefined : person?.profile.club_id;
  const coached = await teamsCoachedBy(person, formerClubId);
  let reason: string | undefined;
  // Whoever approves may not be allowed to read the account, so it is updated without a read.
  await transact(async tx => {
    const [waits, card] = await Promise.all([stillWaits(tx, membership, answer), cards.getIn(tx, player_uid)]);
    if (!waits) return;
    const formerClub = card?.profile.club_id;
    const isTransfer = isOwnAnswer && formerClub && formerClub !== club_id;
    const known = isTransfer ? TRANSFER_REFUSED : card?.role === 'club' ? MANAGER_REFUSED : undefined;
    reason = card ? known : 'Profil introuvable.';
    tx.update(membershipRecords.at(id), { ...answerFields(answer), team_id });
    tx.update(accounts.at(player_uid), {
      'profile.club_id': club_id,
      club_membership_id: id, // the access rules can't search for the approval that allows this write
      updated_at: serverTimestamp(),
    });
    if (card && formerClub !== club_id) tx.update(cards.at(player_uid), { 'profile.club_id': club_id });
    endWithin(tx, former, answer.validatorUid);
    for (const team of coached) dropCoachWithin(tx, team.id, player_uid);
  }).catch(failure => explainRefusal(id, failure, reason));
  for (const one of former) await tellOf(one, joining => clubLeft(joining, one.team_id, 'moved'));
}

const storeRefusal = (membership: Membership, answer: Answer): Promise<void> =>
  transact(async tx => {
    if (await stillWaits(tx, membership, answer)) tx.update(membershipRecords.at(membership.id), answerFields(answer));
  }).catch(failure => explainRefusal(membership.id, failure));

/**
 * The team's coming events take a new player in. The coaches hear it where a colleague has let the player in. Whoever has yet
 * to confirm their address has no card.
 */
const joinTeam = (id: string): Promise<void> =>
  bestEffort('[membershipsService] joinTeam', async () => {
    const membership = await getById(id);
    if (!membership) return;
    const { team_id, player_uid: uid, player_name } = membership;
    const [team, card] = await Promise.all([teamsService.getById(team_id), cards.get(uid)]);
    if (!team || (card && card.role !== 'player')) return;
    const convocations = await takeIn(membership);
    const isNews = convocations > 0 || !isGeneralSquad(team);
    if (isNews && uid !== signedInAccount()?.uid)
      await tell(teamChanged({ uid, display_name: card?.display_name ?? player_name }, undefined, team, convocations));
  });

const answerWith =
  (status: Answer['status'], store: (membership: Membership, answer: Answer) => Promise<void>) =>
  async (id: string, validatorUid: string, teamId?: string): Promise<void> => {
    requireDb();
    const answered = await underSameId(
      ['membership', id, status, validatorUid],
      () => membershipRecords.newId(),
      async answer_id => {
        const found = await getById(id);
        if (found?.answer_id === answer_id) return found;
        const membership = requirePending(found);
        await assertMayAnswer(membership, validatorUid);
        await store(membership, { status, validatorUid, answer_id, teamId });
        return membership;
      },
    );
    await tellOf(answered, joining => clubAnswer(joining, status === 'active'));
    if (status === 'active') await joinTeam(id);
  };

/** To a club that has never ended the membership: a founder comes back without asking again. */
const resume = ({ id, club_id, player_uid }: Membership): Promise<void> =>
  transact(async tx => {
    const card = await cards.getIn(tx, player_uid);
    tx.update(accounts.at(player_uid), {
      'profile.club_id': club_id,
      club_membership_id: id,
      updated_at: serverTimestamp(),
    });
    if (card && card.profile.club_id !== club_id) tx.update(cards.at(player_uid), { 'profile.club_id': club_id });
  });

/** By the club's staff. The coming events of the old team let the player go, and the new team's take them in. */
async function changeTeam({ id, club_id, team_id, player_uid, player_name }: Membership, after: Team): Promise<void> {
  if (after.id === team_id) return;
  await transact(async tx => tx.update(membershipRecords.at(id), { team_id: after.id, updated_at: serverTimestamp() }));
  await bestEffort('[membershipsService] changeTeam', async () => {
    const hasTeam = team_id !== '' && team_id !== UNASSIGNED_TEAM_ID;
    const before = hasTeam ? await teamsService.getById(team_id) : undefined;
    if (hasTeam) await letGo(club_id, player_uid, { teamId: team_id, isByStaff: true });
    // Unchecked staff convoke no children.
    const mayConvoke = (await isCallerChecked()) || !(await readStanding(player_uid)).isMinor;
    const convocations = mayConvoke ? await takeIn({ player_uid, club_id, team_id: after.id }) : 0;
    await tell(teamChanged({ uid: player_uid, display_name: player_name }, before, after, convocations));
  });
}

export const membershipsService = {
  listByPlayer,
  listByClub,
  getActiveForPlayer,
  getById,
  requestJoin,
  invitePlayer,
  approve: answerWith('active', storeApproval),
  reject: answerWith('rejected', storeRefusal),
  resume,
  changeTeam,
  leave: departures.leave,
};
