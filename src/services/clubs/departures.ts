/** How people leave a club. Their rights in it end at once, in one transaction; its coming events follow. */
import { deleteField, serverTimestamp, type Transaction, where } from 'firebase/firestore';
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { accounts, cards } from '@/core/accounts/accountRecords';
import { membershipRecords, readPlayerMemberships } from '@/core/accounts/membershipRecords';
import { nameChildToRules } from '@/core/accounts/readingAlong';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { requireDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import { clubRecords, forgetClubs } from '@/core/clubs/clubDirectory';
import { dropCoachWithin, readTeams } from '@/core/clubs/teamsService';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import type { User } from '@/core/records/user';
import type { UserCard } from '@/core/records/userCard';
import { canManageClubEntity, isCheckedStaff } from '@/core/roles';
import { letGo } from '../events/squadChanges';
import { staffCards } from '../notices/clubStaff';
import { tellWithin } from '../notices/tell';
import { clubFounded, clubLeft } from '../notices/whoHears';
import { tellOf } from './membershipNotices';
import { teamStaffService } from './teamStaffService';

export type Leaver = Pick<UserCard, 'uid' | 'display_name'>;

/** Who settled it last is who ended it. */
export function endWithin(tx: Transaction, memberships: readonly Membership[], validated_by_uid: string): void {
  const stamp = serverTimestamp();
  const end = { status: 'left', validated_at: stamp, validated_by_uid, updated_at: stamp };
  for (const { id } of memberships) tx.update(membershipRecords.at(id), end);
}

/** Players coach no team. */
export async function teamsCoachedBy(person: UserCard | undefined, clubId: string | undefined): Promise<Team[]> {
  if (!clubId || !person || !canManageClubEntity(person.role)) return [];
  return (await readTeams(clubId)).filter(({ coach_uids }) => coach_uids.includes(person.uid));
}

/** The owner keeps all rights in the club, so leaving hands it over. Undefined where the present owner stays. */
async function nextOwner(club: Club, { uid, display_name }: Leaver, isOwnWish: boolean): Promise<string | undefined> {
  const isOwner = club.owner_uid === uid;
  if (isOwner && !isOwnWish)
    throw new Error(`${display_name} est responsable du club sur Korvel : cette personne doit le quitter elle-même.`);
  const [successor] = (await staffCards(club.id, 'club')).filter(other => other.uid !== uid);
  if (!successor && (isOwner || !(await cards.get(club.owner_uid))?.is_active))
    throw new Error(
      `Vous êtes la seule personne à diriger ${club.name}. Faites d’abord entrer un autre compte Club : cette personne demande à rejoindre le club, et vous validez son adhésion. Vous pourrez ensuite le quitter.`,
    );
  return isOwner ? successor?.uid : undefined;
}

/** Who looks after the events that somebody of the staff leaves behind. Checked staff aren't named by unchecked ones. */
async function successorOf(leaver: UserCard, clubId: string): Promise<UserCard | undefined> {
  if (!canManageClubEntity(leaver.role)) return undefined;
  const colleagues = [...(await staffCards(clubId, 'club')), ...(await staffCards(clubId, 'coach'))];
  return colleagues.find(({ uid, ...card }) => uid !== leaver.uid && (isCheckedStaff(leaver) || !isCheckedStaff(card)));
}

/** What the club still plans no longer counts on them. */
const leaveEvents = (clubId: string, leaver: UserCard | undefined, uid: string, isByStaff: boolean): Promise<void> =>
  bestEffort('[departures] events', async () => {
    const me = signedInAccount()?.uid ?? '';
    if (!isByStaff && me !== uid) await nameChildToRules(me, uid);
    const successor = isByStaff ? await cards.get(me) : leaver && (await successorOf(leaver, clubId));
    await letGo(clubId, uid, { successor, isByStaff });
  });

/** By the person, a guardian, or (`isByStaff`) whoever runs the club. */
async function leave(clubId: string, person: Leaver, { isByStaff = false } = {}): Promise<void> {
  requireDb();
  const { uid } = person;
  const me = signedInAccount()?.uid ?? '';
  const [club, card, memberships] = await Promise.all([
    clubRecords.get(clubId),
    cards.get(uid),
    membershipRecords.find(where('club_id', '==', clubId), where('player_uid', '==', uid)),
  ]);
  const runsClub = club && (club.owner_uid === uid || card?.role === 'club');
  const owner_uid = runsClub && (await nextOwner(club, person, me === uid));
  const active = memberships.filter(({ status }) => status === 'active');
  const coached = await teamsCoachedBy(card, clubId);
  const entries = card && canManageClubEntity(card.role) ? await teamStaffService.listOfPerson(clubId, uid) : [];

  await transact(async tx => {
    const stored = await cards.getIn(tx, uid);
    endWithin(tx, active, me);
    for (const team of coached) dropCoachWithin(tx, team.id, uid);
    for (const entry of entries) teamStaffService.removeWithin(tx, entry.id);
    if (owner_uid) tx.update(clubRecords.at(clubId), { owner_uid });
    // After a lost response, or for somebody who is in another club by now, the membership alone is left to end.
    if (stored && stored.profile.club_id !== clubId) return;
    tx.update(accounts.at(uid), { 'profile.club_id': deleteField(), updated_at: serverTimestamp() });
    if (stored) tx.update(cards.at(uid), { 'profile.club_id': deleteField() });
  });
  if (owner_uid) forgetClubs();

  const ended = active[0] ?? { id: '', club_id: clubId, player_uid: uid, team_id: '' };
  await tellOf(ended, joining => clubLeft(joining, ended.team_id, isByStaff ? 'removed' : 'left'));
  await leaveEvents(clubId, card, uid, isByStaff);
}

/**
 * After another club has taken the person in. Its staff can't change the former club's events, and unchecked ones can't see
 * the former membership, so the person's own device does. A founder stays a member of the club that they came from.
 */
async function settleMove(uid: string, clubId: string): Promise<void> {
  const memberships = await readPlayerMemberships(uid);
  if (!memberships.some(({ status, club_id }) => status === 'active' && club_id === clubId)) return;
  const former = memberships.filter(
    ({ status, club_id }) => (status === 'active' || status === 'left') && club_id !== clubId,
  );
  const open = former.filter(({ status }) => status === 'active');
  if (open.length > 0) await transact(async tx => endWithin(tx, open, uid));
  const card = await cards.get(uid);
  for (const id of new Set(former.map(({ club_id }) => club_id))) await leaveEvents(id, card, uid, false);
}

/** A founder stays a member of the present club and may return, but has no rights there: its office hears of it. */
async function moveToOwnClub({ uid, display_name, profile }: User, clubId: string): Promise<void> {
  const present = profile.club_id && profile.club_id !== clubId ? await clubRecords.get(profile.club_id) : undefined;
  const office = present ? (await staffCards(present.id, 'club')).map(person => person.uid) : [];
  await changeAccount(uid, ({ write }, tx) => {
    write(changesOf({ club_id: clubId }, 'profile'));
    // Now, while the two still share a club.
    if (present) tellWithin(tx, clubFounded(office, display_name, present));
  });
}

export const departures = { leave, settleMove, moveToOwnClub };
