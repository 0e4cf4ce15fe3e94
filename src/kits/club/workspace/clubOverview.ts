/** The overview that the club's screens show, derived from its records. */
import type { PublicUser } from '@/core/accounts/publicUser';
import { membershipsOfPlayers, playersAmong } from '@/core/clubs/affiliation';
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
  memberships: Membership[];
  members: PublicUser[];
  /** Coaches from outside, and those who ask to join or are invited. */
  others: PublicUser[];
  /** When the cards of all these people were read. */
  peopleReadAt: Date;
  staff: TeamStaffMember[];
  /** The latest start first. For a club with many, those around today. */
  events: TeamEvent[];
}

export const NO_CLUB: ClubRecords = {
  clubId: undefined,
  club: undefined,
  teams: [],
  memberships: [],
  members: [],
  others: [],
  peopleReadAt: new Date(0),
  staff: [],
  events: [],
};

export interface ClubOverview extends Omit<ClubRecords, 'others' | 'peopleReadAt'> {
  /** The members and all others whom the club's records name, by user id. */
  people: ReadonlyMap<string, PublicUser>;
  teamRows: ClubTeamRow[];
  players: PublicUser[];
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
function coachesOf({ teams, members, staff }: ClubRecords, people: ReadonlyMap<string, PublicUser>): PublicUser[] {
  const uids = [
    ...buildStaffSummary(teams).coachUids,
    ...members.filter(({ role }) => role === 'coach').map(({ uid }) => uid),
    ...staff.filter(({ staff_role }) => staff_role === 'coach').map(({ uid }) => uid),
  ];
  return [...new Set(uids)].flatMap(uid => people.get(uid) ?? []);
}

/** Falls back to the account's name when there is no club. */
export function clubOverviewOf(read: ClubRecords, accountName = 'Club'): ClubOverview {
  const { others, peopleReadAt: _, ...records } = read;
  const { club, teams, memberships, members, events } = records;
  const people = new Map([...others, ...members].map(person => [person.uid, person]));
  const todayEvents = events.filter(({ starts_at }) => isSameCalendarDay(starts_at));
  const players = playersAmong(members);
  const coaches = coachesOf(read, people);
  const gaps = {
    pendingMemberships: countPendingMemberships(memberships),
    teamsWithoutCoach: shownTeams(teams).filter(team => team.coach_uids.length === 0).length,
  };
  const briefing = buildClubAiBriefing({
    clubName: club?.name ?? accountName,
    teamsCount: shownTeams(teams).length,
    playersCount: players.length,
    coachesCount: coaches.length,
    ...gaps,
    openInternalNeeds: 0,
    openExternalNeeds: 0,
  });
  return {
    ...records,
    people,
    teamRows: buildClubTeamRows(
      teams,
      membershipsOfPlayers(memberships, members),
      new Map([...people.values()].map(({ uid, display_name }) => [uid, display_name])),
    ),
    players,
    coaches,
    todayMatches: todayEvents.filter(isCoachMatchEvent),
    todayTrainings: todayEvents.filter(isCoachTrainingEvent),
    ...gaps,
    ...statusOf(briefing.priorities.length),
    briefingHeadline: briefing.headline,
    briefingSummary: briefing.summary,
  };
}
