/** The directory of coaches, and which teams lack one. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { Team } from '@/core/records/team';
import { plural } from '@/i18n/format';

export interface ClubCoachListItem {
  coach: PublicUser;
  teams: Team[];
  teamsLabel: string;
  isUnassigned: boolean;
}

/**
 * A team may have several coaches, so the same team can turn up for more than one uid.
 */
export const teamsForCoach = (teams: readonly Team[], uid: string): Team[] =>
  teams.filter(team => team.coach_uids.includes(uid));

/**
 * Keeps the order of the coaches and of the teams. A coach without teams joins to an empty string,
 * which || turns into the "Non affecté" label.
 */
export const buildClubCoachListItems = (coaches: readonly PublicUser[], teams: readonly Team[]): ClubCoachListItem[] =>
  coaches.map(coach => {
    const own = teamsForCoach(teams, coach.uid);
    return {
      coach,
      teams: own,
      teamsLabel: own.map(({ name }) => name).join(' · ') || 'Non affecté',
      isUnassigned: own.length === 0,
    };
  });

export const listTeamsWithoutCoach = (teams: readonly Team[]): Team[] =>
  teams.filter(team => team.coach_uids.length === 0);

/** Those without any coach first; a team that the coach already has is none. */
export const candidateTeams = (teams: readonly Team[], uid: string): Team[] => [
  ...listTeamsWithoutCoach(teams),
  ...teams.filter(team => team.coach_uids.length > 0 && !team.coach_uids.includes(uid)),
];

/**
 * With no coach and no gap it falls back to a neutral text, rather than saying that the teams are
 * covered. One coach and one gap give "1 coach · 1 sans coach".
 */
export function resolveClubCoachesSubtitle({ coachCount, withoutCoach }: { coachCount: number; withoutCoach: number }) {
  if (coachCount <= 0)
    return withoutCoach > 0 ? `${withoutCoach} ${plural(withoutCoach, 'équipe')} sans coach` : 'Staff technique';
  const coaches = `${coachCount} ${plural(coachCount, 'coach')}`;
  return `${coaches} · ${withoutCoach > 0 ? `${withoutCoach} sans coach` : 'toutes les équipes couvertes'}`;
}

/**
 * Takes the first coach without a team, else the first of the list; an empty list gives undefined,
 * which callers must handle.
 */
export const preferCoachForAssignment = (coaches: readonly PublicUser[], teams: readonly Team[]) =>
  coaches.find(({ uid }) => teamsForCoach(teams, uid).length === 0) ?? coaches[0];
