import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useSavedChoice } from './settings/useSavedChoice';
import { sendProof } from './verification/useProofs';
import { pickVerificationPhotoOrPdf } from './verification/verificationPickers';

/** What the controls of the profile's home change at once, without a page of their own. */
export function useProfileCommands(profile: User, onRefresh: () => Promise<unknown>) {
  const { run, isRowBusy } = useCommand();
  const { uid } = profile;
  const reload = () => bestEffort('[profile] reloading after a command', onRefresh);
  const { position, jersey_number } = profile.profile;

  async function saveJerseyNumber(chosen: number | undefined): Promise<void> {
    await profileService.updateProfile(uid, { profile: { jersey_number: chosen } });
    await reload();
  }
  // The field stays open while a number is being saved, so the last one that was typed must win.
  const jersey = useSavedChoice(jersey_number, saveJerseyNumber, 'Mise à jour impossible.');

  return {
    isSavingPosition: isRowBusy('position'),
    handlePositionChange: (chosen: string) =>
      chosen === position
        ? undefined
        : run({ row: 'position', fallback: 'Mise à jour impossible.' }, async () => {
            await profileService.updateProfile(uid, { profile: { position: chosen } });
            await reload();
          }),
    handleJerseyNumberChange: (chosen: number | undefined) =>
      chosen === jersey.value ? undefined : jersey.choose(chosen),
    isSendingDocument: isRowBusy('document'),
    /** For professionals. A player's proof answers one of two checks, which only its page can tell apart. */
    handlePickDocument: () =>
      run({ row: 'document', fallback: 'Envoi impossible.' }, async () => {
        const file = await pickVerificationPhotoOrPdf();
        if (!file) return;
        await sendProof(profile, 'staff', file);
        await reload();
        showDone('Document envoyé', 'Votre dossier est en cours de validation.');
      }),
  };
}
