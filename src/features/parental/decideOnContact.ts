import { confirm } from '@/platform/dialog';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentPortalService } from '@/services/guardians/parentPortalService';

/**
 * Lets somebody write to a minor, or refuses them. Under an open filter a refusal would change nothing, so it closes the
 * filter for everybody, and asks first. False when the guardian then thinks better of it.
 */
export async function decideOnContact(
  { uid, display_name: childName, settings }: LinkedMinor,
  email: string,
  contact: { uid: string; name: string; role?: string },
  approved: boolean,
): Promise<boolean> {
  const closesFilter = !approved && settings.contacts_filter_enabled === false;
  const question = {
    title: 'Réactiver le filtre contacts ?',
    message: `Il est désactivé : tout le monde peut écrire à ${childName}. Pour bloquer ${contact.name}, il faut le réactiver, et seuls les contacts approuvés pourront écrire.`,
    confirm: 'Réactiver et bloquer',
  };
  if (closesFilter && !(await confirm(question))) return false;
  await parentPortalService.setContactApproval(uid, email, contact, approved);
  return true;
}
