/** Who may write to whom. The access rules say the same; this says why, before anything is tried. */

import { approvalPosition } from '@/core/accounts/approvedContacts';
import { isMinorUser } from '@/core/accounts/minors';
import { canContactMinors } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';

export type MessagingPermission =
  { allowed: true; title?: undefined; message?: undefined } | { allowed: false; title: string; message: string };

const refusal = (title: string, message: string): MessagingPermission => ({ allowed: false, title, message });

/** An open filter approves everybody, so `messaging_restricted` makes no difference to the answer. */
export const isApprovedContactForMinor = (minor: User, uid: string): boolean =>
  minor.parental_settings?.contacts_filter_enabled === false || approvalPosition(minor, uid) !== undefined;

/** All that the rule needs to know of the recipient. */
export interface Recipient {
  uid: string;
  isMinor: boolean;
  approvesSender: boolean;
}

export function permissionToWrite(sender: User, recipient: Recipient): MessagingPermission {
  if (sender.uid === recipient.uid) return refusal('Action impossible', 'Vous ne pouvez pas vous contacter vous-même.');
  if (isMinorUser(sender) && !isApprovedContactForMinor(sender, recipient.uid))
    return refusal(
      'Contrôle parental',
      'Ce contact n’est pas approuvé. Demandez à votre tuteur de l’ajouter dans Contrôle parental.',
    );
  if (!recipient.isMinor) return { allowed: true };
  if (!canContactMinors(sender))
    return refusal(
      'Vérification requise',
      'Les conversations avec les comptes mineurs nécessitent un profil vérifié (badge vert).',
    );
  if (!recipient.approvesSender)
    return refusal(
      'Contrôle parental',
      'Ce compte mineur n’accepte les messages que des contacts approuvés par le tuteur.',
    );
  return { allowed: true };
}

/** Needs the whole record of both. Screens hold only other people's cards, and ask `checkMessagingPermission`. */
export const evaluateMessagingPermission = (sender: User, recipient: User): MessagingPermission =>
  permissionToWrite(sender, {
    uid: recipient.uid,
    isMinor: isMinorUser(recipient),
    approvesSender: isApprovedContactForMinor(recipient, sender.uid),
  });
