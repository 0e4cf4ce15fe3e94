/** Who may write to whom. The access rules say the same; this says why, before anything is tried. */
import { isMinorUser } from '@/core/accounts/minors';
import { canContactMinors } from '@/core/accounts/verification';
import { textList, toMap } from '@/core/records/read';
import type { User } from '@/core/records/user';

export type MessagingPermission =
  { allowed: true; title?: undefined; message?: undefined } | { allowed: false; title: string; message: string };

const refusal = (title: string, message: string): MessagingPermission => ({ allowed: false, title, message });

/** Where the minor's list approves this person. */
export function approvalPosition({ parental_settings: settings }: User, uid: string): number | undefined {
  const contacts = settings?.approved_contacts;
  if (!Array.isArray(contacts) || textList(settings?.guardian_limits?.blocked_uids).includes(uid)) return undefined;
  const position = contacts.map(toMap).findIndex(contact => contact.uid === uid && contact.approved === true);
  return position < 0 ? undefined : position;
}

/** An open filter approves everybody, so `messaging_restricted` makes no difference to the answer. */
export const isApprovedContactForMinor = (minor: User, uid: string): boolean =>
  minor.parental_settings?.contacts_filter_enabled === false || approvalPosition(minor, uid) !== undefined;

/**
 * Needs the whole record of both. A public view knows neither the approvals nor every minor: screens, which hold no
 * more than that of other people, ask `checkMessagingPermission`.
 */
export function evaluateMessagingPermission(sender: User, recipient: User): MessagingPermission {
  if (sender.uid === recipient.uid) return refusal('Action impossible', 'Vous ne pouvez pas vous contacter vous-même.');
  if (isMinorUser(sender) && !isApprovedContactForMinor(sender, recipient.uid))
    return refusal(
      'Contrôle parental',
      'Ce contact n’est pas approuvé. Demandez à votre tuteur de l’ajouter dans Contrôle parental.',
    );
  if (!isMinorUser(recipient)) return { allowed: true };
  if (!canContactMinors(sender))
    return refusal(
      'Vérification requise',
      'Les conversations avec les comptes mineurs nécessitent un profil vérifié (badge vert).',
    );
  if (!isApprovedContactForMinor(recipient, sender.uid))
    return refusal(
      'Contrôle parental',
      'Ce compte mineur n’accepte les messages que des contacts approuvés par le tuteur.',
    );
  return { allowed: true };
}
