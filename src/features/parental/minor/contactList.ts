/** The people with whom a minor has a conversation, and those whom the settings list. */
import type { ApprovedContact } from '@/services/guardians/parentalActivityService';

export interface MinorContact extends ApprovedContact {
  /** False for somebody who has a conversation with the minor, and on whom nobody has decided. */
  isListed: boolean;
}

export function mergeContacts(
  partners: readonly ApprovedContact[],
  stored: readonly ApprovedContact[],
): MinorContact[] {
  const byUid = new Map(stored.map(contact => [contact.uid, contact]));
  const known = partners.map(partner => {
    const entry = byUid.get(partner.uid);
    return entry
      ? {
          uid: partner.uid,
          name: entry.name || partner.name,
          role: entry.role || partner.role,
          approved: entry.approved === true,
          blocked: entry.blocked,
          isListed: true,
        }
      : { ...partner, approved: false, isListed: false };
  });
  const others = stored
    .filter(({ uid }) => !partners.some(partner => partner.uid === uid))
    .map(contact => ({ ...contact, approved: contact.approved === true, isListed: true }));
  return [...known, ...others];
}
