/** The overview that the club's screens show, derived from its records. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Club } from '@/core/records/club';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import type { TeamEvent } from '@/core/records/teamEvent';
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
  /** The latest start first. */
  events: TeamEvent[];
  todayEvents: TeamEvent[];
}

export const NO_CLUB: ClubRecords = {
  clubId: undefined,
  club: undefined,
  teams: [],
  memberships: [],
  members: [],
  events: [],
  todayEvents: [],
};

export interface ClubOverview extends Omit<ClubRecords, 'todayEvents'> {
  teamRows: ClubTeamRow[];
  players: PublicUser[];
  /** Only those who are members: first the teams' coaches, then the others. */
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

function coachesOf(teams: Team[], members: PublicUser[]): PublicUser[] {
  const ofTeams = buildStaffSummary(teams).coachUids.flatMap(uid => members.find(member => member.uid === uid) ?? []);
  return [...new Set([...ofTeams, ...members.filter(({ role }) => role === 'coach')])];
}

/** Falls back to the account's name when there is no club. */
export function clubOverviewOf({ todayEvents, ...records }: ClubRecords, accountName = 'Club'): ClubOverview {
  const { club, teams, memberships, members } = records;
  const players = members.filter(({ role }) => role === 'player');
  const coaches = coachesOf(teams, members);
  const gaps = {
    pendingMemberships: countPendingMemberships(memberships),
    teamsWithoutCoach: teams.filter(team => team.coach_uids.length === 0).length,
  };
  const briefing = buildClubAiBriefing({
    clubName: club?.name ?? accountName,
    teamsCount: teams.length,
    playersCount: players.length,
    coachesCount: coaches.length,
    ...gaps,
    openInternalNeeds: 0,
    openExternalNeeds: 0,
  });
  return {
    ...records,
    teamRows: buildClubTeamRows(
      teams,
      memberships,
      new Map(members.map(({ uid, display_name }) => [uid, display_name])),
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
