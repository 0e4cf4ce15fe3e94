import type { Membership } from '../records/membership';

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
