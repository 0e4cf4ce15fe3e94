/*
 * Offers the state and the action behind a button for the club's logo. The action checks the
 * account, lets the user pick an image, uploads it and puts the new address into the theme, then
 * reloads the club and tells the caller.
 */
import { bestEffort } from '@/core/bestEffort';
import { clubsService } from '@/core/clubs/clubsService';
import { useCommand } from '@/core/useCommand';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { showMessage } from '@/platform/dialog';
import { useClubInUse } from './useClubInUse';

export interface ClubLogoUpload {
  uploading: boolean;
  hasLogo: boolean;
  canEdit: boolean;
  pickAndUpload: () => Promise<void>;
  actionLabel: string;
}

/** Lets a club's account choose its logo, which every club screen shows at once. */
export function useClubLogoUpload(onUploaded?: () => Promise<void>): ClubLogoUpload {
  const { logoUrl, applyLogoUrl, refreshClub } = useClubTheme();
  const { user, clubId, canEdit } = useClubInUse();
  const { run, isBusy: uploading } = useCommand();
  const hasLogo = logoUrl !== undefined;

  async function pickAndUpload(): Promise<void> {
    // Both refusals return before `run`, so they only show a message.
    if (!user || !clubId) return showMessage('Club', 'Aucun club lié à ce compte.');
    if (!canEdit)
      return showMessage(
        'Logo du club',
        'Seuls les comptes Club rattachés à ce club peuvent ajouter ou changer le logo.',
      );
    return run({ title: 'Logo du club', fallback: 'Impossible d’enregistrer le logo.' }, async () => {
      // The home is a first screen, and most people never change a logo.
      const { pickProfileImage } = await import('@/features/profile/media/profilePickers');
      const image = await pickProfileImage();
      // Leaving the picker without an image ends the command with nothing changed.
      if (!image) return;
      applyLogoUrl(await clubsService.updateLogo(clubId, user.uid, image));
      // The new logo is already applied, so this reload is kept apart from the upload.
      // `onUploaded` waits for the club to be read again, and is skipped if that fails.
      await bestEffort('[club] reloading after a new logo', async () => {
        await refreshClub();
        await onUploaded?.();
      });
    });
  }

  return {
    uploading,
    hasLogo,
    canEdit,
    pickAndUpload,
    actionLabel: hasLogo ? 'Changer le logo' : 'Ajouter le logo',
  };
}
