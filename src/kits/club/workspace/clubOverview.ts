/** The overview that the club's screens show, derived from its records. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import { shownTeams, type Team } from '@/core/records/team';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { TeamStaffMember } from '@/core/records/teamStaff';
import { isSameCalendarDay } from '@/core/time';
import { formatCount } from '@/i18n/format';
import { isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';
import { buildClubTeamRows, buildStaffSummary, type ClubTeamRow, countPendingMemberships } from './clubAggregations';
import { buildClubAiBriefing } from './clubAiBriefing';

export interface ClubRecords {
  clubId: string | undefined;
  club: Club | undefined;
  teams: Team[];
  /** Requests to join, and invitations. */
  waiting: Membership[];
  staff: TeamStaffMember[];
  /** The accepted memberships of those who don't play. */
  staffMemberships: Membership[];
  /** Of those whom the club has accepted. */
  counts: { members: number; players: number };
  /** Everybody who works for the club: members who don't play, coaches from outside. */
  people: PublicUser[];
  /** When their cards were read. */
  peopleReadAt: Date;
  /** The latest start first. For a club with many, those around today. */
  events: TeamEvent[];
}

export const NO_CLUB: ClubRecords = {
  clubId: undefined,
  club: undefined,
  teams: [],
  waiting: [],
  staff: [],
  staffMemberships: [],
  counts: { members: 0, players: 0 },
  people: [],
  peopleReadAt: new Date(0),
  events: [],
};

export interface ClubOverview extends Omit<ClubRecords, 'people' | 'peopleReadAt'> {
  teamRows: ClubTeamRow[];
  /** First the teams' coaches, then the members who are coaches, then those on the list of staff. */
  coaches: PublicUser[];
  todayMatches: TeamEvent[];
  todayTrainings: TeamEvent[];
  pendingMemberships: number;
  teamsWithoutCoach: number;
  statusLabel: string;
  statusTone: 'ok' | 'warn' | 'alert';
  todoCount: number;
  briefingHeadline: string;
  briefingSummary: string;
}

function statusOf(todoCount: number): Pick<ClubOverview, 'statusLabel' | 'statusTone' | 'todoCount'> {
  if (todoCount === 0) return { statusLabel: 'Tout est à jour', statusTone: 'ok', todoCount };
  return { statusLabel: formatCount(todoCount, 'action'), statusTone: todoCount < 3 ? 'warn' : 'alert', todoCount };
}

/** A coach needn't be a member: the club can put anybody on its staff. */
function coachesOf({ teams, staffMemberships, staff, people }: ClubRecords): PublicUser[] {
  const byUid = new Map(people.map(person => [person.uid, person]));
  const uids = [
    ...buildStaffSummary(teams).coachUids,
    ...staffMemberships.map(({ player_uid }) => player_uid).filter(uid => byUid.get(uid)?.role === 'coach'),
    ...staff.filter(({ staff_role }) => staff_role === 'coach').map(({ uid }) => uid),
  ];
  return [...new Set(uids)].flatMap(uid => byUid.get(uid) ?? []);
}

/** Falls back to the account's name when there is no club. */
export function clubOverviewOf(read: ClubRecords, accountName = 'Club'): ClubOverview {
  const { people, peopleReadAt: _, ...records } = read;
  const { club, teams, waiting, counts, events } = records;
  const todayEvents = events.filter(({ starts_at }) => isSameCalendarDay(starts_at));
  const coaches = coachesOf(read);
  const gaps = {
    pendingMemberships: countPendingMemberships(waiting),
    teamsWithoutCoach: shownTeams(teams).filter(team => team.coach_uids.length === 0).length,
  };
  const briefing = buildClubAiBriefing({
    clubName: club?.name ?? accountName,
    teamsCount: shownTeams(teams).length,
    playersCount: counts.players,
    coachesCount: coaches.length,
    ...gaps,
    openInternalNeeds: 0,
    openExternalNeeds: 0,
  });
  return {
    ...records,
    teamRows: buildClubTeamRows(teams, new Map(people.map(({ uid, display_name }) => [uid, display_name]))),
    coaches,
    todayMatches: todayEvents.filter(isCoachMatchEvent),
    todayTrainings: todayEvents.filter(isCoachTrainingEvent),
    ...gaps,
    ...statusOf(briefing.priorities.length),
    briefingHeadline: briefing.headline,
    briefingSummary: briefing.summary,
  };
}
