/*
 * Decides from memberships already loaded whether a player may ask to join a club, is tied to it,
 * or may be approved by it. Nothing is read or written here, so the answers are as fresh as the
 * list passed in.
 */
import type { Membership } from '../records/membership';

type Standing = Pick<Membership, 'club_id' | 'status'>;

export type MembershipRequestCheck = { allowed: true; reason?: undefined } | { allowed: false; reason: string };

/** Takes one player's memberships: only one per club may be open at a time. */
export function canRequestClubMembership(memberships: readonly Standing[], clubId: string): MembershipRequestCheck {
  const statuses = memberships.filter(({ club_id }) => club_id === clubId).map(({ status }) => status);
  // Active goes before pending, so the message doesn't depend on the order of the list.
  if (statuses.includes('active')) return { allowed: false, reason: 'Vous êtes déjà affilié à ce club.' };
  if (statuses.includes('pending')) return { allowed: false, reason: 'Une demande est déjà en attente pour ce club.' };
  // Names the closed statuses, so any other one, such as `suspended`, blocks a new request.
  if (statuses.some(status => status !== 'left' && status !== 'rejected'))
    return { allowed: false, reason: 'Affiliation déjà en cours pour ce club.' };
  return { allowed: true };
}

/** A request that still waits counts too. */
export const hasActiveClubMembership = (memberships: readonly Standing[], clubId: string): boolean =>
  memberships.some(({ club_id, status }) => club_id === clubId && (status === 'active' || status === 'pending'));

/**
 * Without the test for an id, an empty one would match a membership whose club is empty.
 */
export const canApproveMembership = (membership: Standing, clubId?: string): boolean =>
  membership.status === 'pending' && Boolean(clubId) && membership.club_id === clubId;
