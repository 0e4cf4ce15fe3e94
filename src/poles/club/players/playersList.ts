/** What the players' pane lists, from the club's records. */
import type { PublicUser } from '@/core/accounts/publicUser';
import { currentMembership } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import type { Team } from '@/core/records/team';
import { foldText } from '@/core/text';
import { plural } from '@/i18n/format';

export type ClubPlayersFilter = 'all' | 'active' | 'pending';

export interface ClubPlayerListRow {
  player: PublicUser;
  membership?: Membership;
  teamName?: string;
}

export interface PendingMembershipEntry {
  membership: Membership;
  player?: PublicUser;
  name: string;
}

interface Club {
  players: readonly PublicUser[];
  members: readonly PublicUser[];
  memberships: readonly Membership[];
}

/** The club's players; where none is known as one, everybody with a membership. */
export function resolveClubPlayersBaseList({ players, members, memberships }: Club): PublicUser[] {
  if (players.length > 0) return [...players];
  const ofRole = members.filter(({ role }) => role === 'player');
  if (ofRole.length > 0) return ofRole;
  const byUid = new Map(members.map(member => [member.uid, member]));
  return [...new Set(memberships.flatMap(({ player_uid }) => byUid.get(player_uid) ?? []))];
}

/** The membership that counts for each person, by user id. */
export function membershipsByPlayer(memberships: readonly Membership[]): Map<string, Membership> {
  const all = new Map<string, Membership[]>();
  for (const membership of memberships)
    all.set(membership.player_uid, [...(all.get(membership.player_uid) ?? []), membership]);
  return new Map([...all].flatMap(([uid, own]) => [[uid, currentMembership(own)] as const].filter(hasMembership)));
}
const hasMembership = (entry: readonly [string, Membership | undefined]): entry is [string, Membership] =>
  entry[1] !== undefined;

interface Filtered extends Pick<Club, 'players' | 'memberships'> {
  teams: readonly Team[];
  query: string;
  filter: ClubPlayersFilter;
}

export function filterClubPlayersList({ players, memberships, teams, query, filter }: Filtered): ClubPlayerListRow[] {
  const wanted = foldText(query);
  const own = membershipsByPlayer(memberships);
  const teamNames = new Map(teams.map(({ id, name }) => [id, name]));
  const ofStatus = new Set(memberships.filter(({ status }) => status === filter).map(({ player_uid }) => player_uid));
  const isWanted = ({ uid, display_name, email = '' }: PublicUser) =>
    (filter === 'all' || ofStatus.has(uid)) &&
    (wanted === '' || [display_name, email].some(text => foldText(text).includes(wanted)));
  return players.filter(isWanted).map(player => {
    const membership = own.get(player.uid);
    return { player, membership, teamName: membership && teamNames.get(membership.team_id) };
  });
}

interface Counts {
  visibleCount: number;
  pendingCount: number;
  activeCount: number;
}

const counted = (count: number, word: string) => `${count} ${plural(count, word)}`;

export function resolveClubPlayersSubtitle({ visibleCount, pendingCount, activeCount }: Counts): string {
  const profiles = counted(visibleCount, 'profil');
  if (pendingCount > 0) return `${profiles} · ${counted(pendingCount, 'adhésion')} en attente`;
  if (activeCount > 0) return `${counted(activeCount, 'actif')} · ${counted(visibleCount, 'affiché')}`;
  return visibleCount > 0 ? profiles : 'Effectif & adhésions';
}

/** Requests and invitations that nobody has settled yet. */
export const listPendingMembershipPlayers = ({
  memberships,
  playersByUid,
}: Pick<Club, 'memberships'> & { playersByUid: ReadonlyMap<string, PublicUser> }): PendingMembershipEntry[] =>
  memberships
    .filter(({ status }) => status === 'pending')
    .map(membership => {
      const player = playersByUid.get(membership.player_uid);
      return { membership, player, name: player?.display_name.trim() || membership.player_name.trim() || 'Joueur' };
    });
