/** The figures and rows of the club's screens, from its teams, memberships and members. */
import type { PublicUser } from '@/core/accounts/publicUser';
import { isRequest } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import { shownTeams, type Team, type TeamGenderScope } from '@/core/records/team';

export interface ClubTeamRow {
  teamId: string;
  name: string;
  category: string | undefined;
  genderLabel: string;
  /** Undefined until they are counted (`useTeamSizes`). */
  licensedCount?: number;
  /** Those whose name is known, in the team's order. */
  coachNames: string[];
  isDefault: boolean;
}

export interface StaffSummary {
  coachCount: number;
  coachUids: string[];
}

export interface TopScorer {
  uid: string;
  name: string;
  goals: number;
}

const SCOPE_LABELS = new Map<TeamGenderScope | undefined, string>([
  ['men', 'Garçons'],
  ['women', 'Filles'],
  ['mixed', 'Mixte'],
]);

export const genderScopeLabel = (scope?: TeamGenderScope): string => SCOPE_LABELS.get(scope) ?? '';

/** Requests that the staff can answer; an invitation waits for the player. */
export const countPendingMemberships = (memberships: readonly Membership[]): number =>
  memberships.filter(isRequest).length;

export function buildStaffSummary(teams: readonly Team[]): StaffSummary {
  const coachUids = [...new Set(teams.flatMap(team => team.coach_uids))].filter(Boolean);
  return { coachCount: coachUids.length, coachUids };
}

/** `names` holds display names by user id. */
export function buildClubTeamRows(teams: readonly Team[], names: ReadonlyMap<string, string>): ClubTeamRow[] {
  return shownTeams(teams)
    .map(team => ({
      teamId: team.id,
      name: team.name,
      category: team.category,
      genderLabel: genderScopeLabel(team.gender_scope),
      coachNames: team.coach_uids.flatMap(uid => names.get(uid) || []),
      isDefault: team.is_default,
    }))
    .sort((a, b) => a.name.localeCompare(b.name, 'fr'));
}

export const aggregateTopScorers = (members: readonly PublicUser[], limit = 3): TopScorer[] =>
  members
    .map(({ uid, display_name, profile }) => ({ uid, name: display_name, goals: profile.season_stats?.goals ?? 0 }))
    .filter(({ goals }) => goals > 0)
    .sort((a, b) => b.goals - a.goals)
    .slice(0, limit);

export const formatTeamRowLabel = ({ name, category, genderLabel }: ClubTeamRow): string =>
  [name, category, genderLabel].filter(Boolean).join(' · ');
