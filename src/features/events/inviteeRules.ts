/** How a choice of teams and categories becomes the list of those who are convoked. */
import type { Membership } from '@/core/records/membership';
import type { User } from '@/core/records/user';
import { matchesFootballCategory } from '@/core/spaces/footballCategories';
import { filterMembersForTeam, teamPlayerUids } from '@/kits/coach/coachTeams';

type Member = Pick<User, 'uid' | 'profile'>;

/** A member without a category fits any. */
export const filterMembersByCategory = <Person extends Member>(
  members: Person[],
  categories?: readonly string[],
): Person[] =>
  categories?.length ? members.filter(({ profile }) => matchesFootballCategory(profile.category, categories)) : members;

export const memberUidsExcluding = (members: readonly Member[], uid: string): string[] =>
  members.map(member => member.uid).filter(other => other !== uid);

export const countActivePlayersForTeam = (memberships: readonly Membership[], teamId: string): number =>
  teamPlayerUids(memberships, teamId).length;

/** Team by team; a player who is in two of them is listed under the first. */
export function resolveInviteesForTeams<Person extends Member>(
  members: Person[],
  memberships: readonly Membership[],
  teamIds: readonly string[],
): Person[] {
  const players = teamIds.flatMap(teamId => filterMembersForTeam(members, memberships, teamId));
  return [...new Map(players.map(player => [player.uid, player])).values()];
}

/** An event of several teams belongs to none of them. */
export const resolveEventTeamId = (teamIds: readonly string[]): string | undefined =>
  teamIds.length === 1 ? teamIds[0] : undefined;

export const resolveConvocationInviteeUids = (
  members: Member[],
  memberships: readonly Membership[],
  teamIds: readonly string[],
  categories: readonly string[] | undefined,
  organizerUid: string,
): string[] =>
  memberUidsExcluding(
    filterMembersByCategory(resolveInviteesForTeams(members, memberships, teamIds), categories),
    organizerUid,
  );

/** U13 · 18 */
export const teamConvocationChipLabel = (name: string, category: string | undefined, count: number): string =>
  `${category?.trim() || name} · ${count}`;
