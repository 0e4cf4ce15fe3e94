import type { Membership } from '../records/membership';
import type { User } from '../records/user';

const RANKS = { active: 0, pending: 1 };
const rankOf = ({ status }: Membership) => (status === 'active' || status === 'pending' ? RANKS[status] : 2);

/**
 * Of several memberships of one person, the one that counts: the active one, then the pending, then the newest. A founder
 * may still be a member of another club than the account's own, which goes first.
 */
export const currentMembership = (memberships: readonly Membership[], clubId?: string): Membership | undefined =>
  memberships.reduce<Membership | undefined>((best, next) => {
    if (!best) return next;
    const better =
      rankOf(next) - rankOf(best) ||
      Number(best.club_id === clubId) - Number(next.club_id === clubId) ||
      best.requested_at.getTime() - next.requested_at.getTime();
    return better < 0 ? next : best;
  }, undefined);

/** It waits for the player; a request waits for the club's staff. */
export const isInvitation = ({ status, invited_by_uid }: Membership): boolean =>
  status === 'pending' && Boolean(invited_by_uid);
export const isRequest = ({ status, invited_by_uid }: Membership): boolean => status === 'pending' && !invited_by_uid;

/** A coach who asked to join is a member of the club and of a team too, but doesn't play in it. */
export const playersAmong = <Person extends Pick<User, 'role'>>(members: readonly Person[]): Person[] =>
  members.filter(({ role }) => role === 'player');

/**
 * Without those of the staff among `members`, and of players whom another club has taken in: that ends their membership
 * here, but an approval by unchecked staff only does so once the player's own device has noticed.
 */
export function membershipsOfPlayers(
  memberships: readonly Membership[],
  members: readonly Pick<User, 'uid' | 'role' | 'profile'>[],
): Membership[] {
  const people = new Map(members.map(member => [member.uid, member]));
  return memberships.filter(({ player_uid, club_id }) => {
    const person = people.get(player_uid);
    return !person || (person.role === 'player' && (person.profile.club_id || club_id) === club_id);
  });
}
