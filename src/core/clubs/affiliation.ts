import type { Membership } from '../records/membership';
import type { User } from '../records/user';

const RANKS = { active: 0, pending: 1 };
const rankOf = ({ status }: Membership) => (status === 'active' || status === 'pending' ? RANKS[status] : 2);

/** Of several memberships of one person, the one that counts: the active one, then the pending, then the newest. */
export const currentMembership = (memberships: readonly Membership[]): Membership | undefined =>
  memberships.reduce<Membership | undefined>((best, next) => {
    if (!best) return next;
    const better = rankOf(next) - rankOf(best) || best.requested_at.getTime() - next.requested_at.getTime();
    return better < 0 ? next : best;
  }, undefined);

/** It waits for the player; a request waits for the club's staff. */
export const isInvitation = ({ status, invited_by_uid }: Membership): boolean =>
  status === 'pending' && Boolean(invited_by_uid);
export const isRequest = ({ status, invited_by_uid }: Membership): boolean => status === 'pending' && !invited_by_uid;

/** A coach who asked to join is a member of the club and of a team too, but doesn't play in it. */
export const playersAmong = <Person extends Pick<User, 'role'>>(members: readonly Person[]): Person[] =>
  members.filter(({ role }) => role === 'player');

/** Without those of the staff among `members`. */
export function membershipsOfPlayers(
  memberships: readonly Membership[],
  members: readonly Pick<User, 'uid' | 'role'>[],
): Membership[] {
  const staff = new Set(members.filter(({ role }) => role !== 'player').map(({ uid }) => uid));
  return memberships.filter(({ player_uid }) => !staff.has(player_uid));
}
