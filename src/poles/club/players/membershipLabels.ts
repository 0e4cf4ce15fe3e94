/*
 * Turns a membership into the words and the tone of a status pill. One function decides both
 * together, so they can't drift apart; the card's two helpers each pick a half, while the player's
 * page gets the pair with wording of its own for two cases.
 */
import { isInvitation } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import type { ClubStatusTone } from '@/kits/club/components/ClubStatusPill';

interface StatusLabel {
  label: string;
  tone: ClubStatusTone;
}

/** On a card of the squad. */
function membershipStatus(membership?: Membership): StatusLabel {
  if (!membership) return { label: 'Profil club', tone: 'neutral' };
  // Has to precede the switch, which would label a pending invitation as a request.
  if (isInvitation(membership)) return { label: 'Invitation envoyée', tone: 'warn' };
  switch (membership.status) {
    case 'pending':
      return { label: 'Adhésion en attente', tone: 'warn' };
    case 'rejected':
      return { label: 'Refusé', tone: 'alert' };
    case 'left':
      return { label: 'Parti', tone: 'neutral' };
    // Takes in whatever status isn't named above. A licence number made of spaces counts as none
    // and gives 'Actif'.
    default:
      return { label: membership.license_number?.trim() ? 'Licencié' : 'Actif', tone: 'ok' };
  }
}

export const membershipLabel = (membership?: Membership): string => membershipStatus(membership).label;
export const membershipTone = (membership?: Membership): ClubStatusTone => membershipStatus(membership).tone;

/** On the player's own page. */
export function detailStatus(membership?: Membership): StatusLabel {
  if (!membership) return { label: '—', tone: 'neutral' };
  // Caught before membershipStatus, so here a pending invitation reads 'En attente' too.
  if (membership.status === 'pending') return { label: 'En attente', tone: 'warn' };
  return membershipStatus(membership);
}
