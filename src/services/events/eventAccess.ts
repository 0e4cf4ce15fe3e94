/**
 * Who may see, answer and manage a team event. The access rules enforce the same for other clients.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { canManageClubEntity, isCheckedStaff, roleAmong, type UserRole } from '@/core/roles';

export const NOT_INVITED = 'Vous n’êtes pas convoqué à cet événement.';
export const NOT_STAFF = 'Action réservée à l’organisateur ou au staff du club.';

type Person = Pick<User, 'uid' | 'role' | 'profile'>;

/** The user who runs a staff command. */
export interface TeamEventActor {
  user: User;
  /** The token carries the administrator's claim. */
  isAdmin?: boolean;
}

export interface SupporterFollow {
  clubIds: ReadonlySet<string>;
  tournamentIds: ReadonlySet<string>;
}

export interface ManageOptions {
  isAdmin?: boolean;
  allowWhenReportLocked?: boolean;
}

const isClubViewer = roleAmong('coach', 'organizer', 'agent', 'club', 'recruiter');

const isInClubAs = (event: TeamEvent, user: Person, counts: (role: UserRole) => boolean): boolean =>
  Boolean(event.club_id) && user.profile.club_id === event.club_id && counts(user.role);

/** Detection days are open to everybody. */
export const canRespondToTeamEvent = (event: TeamEvent, { uid }: Pick<User, 'uid'>): boolean =>
  event.organizer_uid === uid || event.invitee_uids.includes(uid) || event.event_type === 'detection';

export function assertTeamEventRsvpAccess(event: TeamEvent, uid: string): void {
  if (!canRespondToTeamEvent(event, { uid })) throw new Error(NOT_INVITED);
}

export function canViewTeamEventAsSupporter(event: TeamEvent, { clubIds, tournamentIds }: SupporterFollow): boolean {
  const isAmong = (ids: ReadonlySet<string>, id?: string) => (id ? ids.has(id) : false);
  return isAmong(tournamentIds, event.tournament_id) || isAmong(clubIds, event.club_id);
}

export function canViewTeamEvent(
  event: TeamEvent,
  user: Person | null | undefined,
  { isAdmin, supporterFollow }: { isAdmin?: boolean; supporterFollow?: SupporterFollow } = {},
): boolean {
  if (!user) return false;
  if (isAdmin || canRespondToTeamEvent(event, user)) return true;
  if (user.role !== 'supporter') return isInClubAs(event, user, isClubViewer);
  if (event.tournament_id) return true;
  return supporterFollow !== undefined && canViewTeamEventAsSupporter(event, supporterFollow);
}

export function canManageTeamEvent(
  event: TeamEvent,
  user: Person | null | undefined,
  { isAdmin }: Pick<ManageOptions, 'isAdmin'> = {},
): boolean {
  if (!user) return false;
  return Boolean(isAdmin) || event.organizer_uid === user.uid || isInClubAs(event, user, canManageClubEntity);
}

export function assertTeamEventManageAccess(
  event: TeamEvent,
  user: Person | null | undefined,
  { isAdmin, allowWhenReportLocked }: ManageOptions = {},
): void {
  if (!canManageTeamEvent(event, user, { isAdmin })) throw new Error(NOT_STAFF);
  if (event.match_report_finalized_at && !allowWhenReportLocked && !isAdmin)
    throw new Error('Le rapport de match est verrouillé.');
}

/** Anybody may organize the event of a league's fixture, but only staff bring other people into an event. */
export function assertMayInvite({ user, isAdmin }: TeamEventActor, uids: readonly string[]): void {
  if (!isAdmin && !canManageClubEntity(user.role) && uids.some(uid => uid !== user.uid))
    throw new Error('Seul le staff d’un club peut convoquer d’autres personnes.');
}

/** Season totals are what scouts look at, and anybody can organize a match: they take staff whom an operator checked. */
export function assertMayCountMatches({ user, isAdmin }: TeamEventActor): void {
  if (!isAdmin && !isCheckedStaff(user))
    throw new Error('Seul un membre vérifié du staff peut appliquer les stats saison.');
}
