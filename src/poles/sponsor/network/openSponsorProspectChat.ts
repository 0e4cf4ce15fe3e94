import { usersService } from '@/core/accounts/usersService';
import type { User } from '@/core/records/user';
import { showFailure } from '@/core/useCommand';
import { showMessage } from '@/platform/dialog';
import { getOrCreateThread } from '@/services/messages/pairThreads';
import type { SponsorProspect } from '@/services/sponsors/prospectScoring';
import { SPONSOR_MESSAGE_TEMPLATES } from '@/services/sponsors/sponsorVocabulary';

const UNREACHABLE = 'Contact impossible';

/** A first message to a club, for the sponsor to complete and send. */
export const sponsorProspectDraftMessage = (clubName: string): string =>
  // A function, because "$&" in a club's name would otherwise repeat the words it replaces.
  SPONSOR_MESSAGE_TEMPLATES[0].text.replace('votre club', () => clubName);

/**
 * Opens the conversation with a club's owner and hands it over with a first message, which isn't sent. It never fails:
 * whatever stands in the way is shown. Call it from a command (`useCommand`), so that a double tap opens one.
 */
export async function openSponsorProspectChat(
  profile: Pick<User, 'uid' | 'display_name' | 'role'>,
  prospect: Pick<SponsorProspect, 'owner_uid' | 'name'>,
  onOpened: (threadId: string, draft: string) => unknown,
): Promise<void> {
  const ownerUid = prospect.owner_uid.trim();
  if (!ownerUid) return void showMessage(UNREACHABLE, 'Ce club n’a pas encore de responsable enregistré sur Korvel.');
  try {
    const owner = await usersService.getPublicById(ownerUid);
    if (!owner) return void showMessage(UNREACHABLE, 'Profil du club introuvable.');
    const name = prospect.name || owner.display_name;
    const roles = { currentRole: profile.role, otherRole: owner.role };
    const threadId = await getOrCreateThread(profile.uid, profile.display_name, owner.uid, name, roles);
    await onOpened(threadId, sponsorProspectDraftMessage(prospect.name));
  } catch (failure) {
    showFailure(failure, { fallback: 'Impossible d’ouvrir la conversation.' });
  }
}
