/** What a parent reads of their children, and does in their name. */

import { normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { usersService } from '@/core/accounts/usersService';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { teamEventsService } from '@/services/events/teamEventsService';
import { type LinkedMinor, readLinkedMinors, toLinkedMinor } from '@/services/guardians/linkedMinors';

/**
 * Those whom an operator has linked, then those who name the parent's address. Rejects if a read
 * fails.
 */
async function listLinkedChildren({
  email,
  parent_of = [],
}: Pick<User, 'email' | 'parent_of'>): Promise<LinkedMinor[]> {
  const address = normalizeGuardianEmail(email);
  // The two reads run side by side. Without a usable address the second is skipped and counts as
  // an empty list.
  const [linked, guarded] = await Promise.all([
    Promise.all(parent_of.map(usersService.getById)),
    address ? readLinkedMinors(address) : [],
  ]);
  // An operator's link counts only if the account was found and its settings mark it as a minor;
  // other links are dropped without an error.
  const minors = linked.flatMap(child => (child?.parental_settings?.is_minor ? [toLinkedMinor(child)] : []));
  // Keeps one entry per uid. A Map keeps the first position but the last value: minors [A, B] and
  // guarded [B2, C], where B and B2 share a uid, give [A, B2, C].
  return [...new Map([...minors, ...guarded].map(child => [child.uid, child])).values()];
}

async function updateChildRsvp(
  childUid: string,
  eventId: string,
  answer: RsvpAnswer,
  { childName }: { childName?: string } = {},
): Promise<void> {
  if (!childUid || !eventId) throw new Error('Enfant ou événement manquant.');
  const name = childName?.trim();
  // A name that is missing or only spaces trims to nothing and gets the general wording.
  const note = name ? `Réponse présence par le parent de ${name}` : 'Réponse présence par le parent';
  await teamEventsService.updateRsvpWithReason(eventId, childUid, answer, note);
}

export const parentPortalService = { listLinkedChildren, updateChildRsvp };
