/*
 * Checks that the account has a club and may edit it, stores the new pair through the clubs
 * service, then applies it to the theme and reloads the club. The caller learns from a boolean
 * whether the pair was stored, and messages to the user are raised from here.
 */
import { bestEffort } from '@/core/bestEffort';
import { type BrandColors, clubsService } from '@/core/clubs/clubsService';
import { useCommand } from '@/core/useCommand';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { showMessage } from '@/platform/dialog';
import { useClubInUse } from '../../brand/useClubInUse';

const TITLE = 'Couleurs du club';

export interface ClubBrandColorsEditor {
  saving: boolean;
  canEdit: boolean;
  /** Explains why the account may not edit. */
  refuse: () => Promise<void>;
  /** Returns whether the pair was stored. */
  saveColors: (colours: BrandColors) => Promise<boolean>;
}

/** Stores the club's two colours, which its screens take at once and its players and coaches at their next start. */
export function useClubBrandColors(onSaved?: () => Promise<void>): ClubBrandColorsEditor {
  const { applyBrandColors, refreshClub } = useClubTheme();
  const { user, clubId, canEdit } = useClubInUse();
  const { run, isBusy: saving } = useCommand();
  const refuse = () => showMessage(TITLE, 'Seuls les comptes Club rattachés à ce club peuvent modifier les couleurs.');

  async function saveColors(colours: BrandColors): Promise<boolean> {
    if (!user || !clubId) {
      void showMessage('Club', 'Aucun club lié à ce compte.');
      return false;
    }
    if (!canEdit) {
      void refuse();
      return false;
    }
    // The flag carries the outcome out of the callback. It stays false when updateBrandColors
    // throws.
    let isStored = false;
    await run({ title: TITLE, fallback: 'Impossible d’enregistrer les couleurs.' }, async () => {
      const { primary, secondary } = await clubsService.updateBrandColors(clubId, user.uid, colours);
      // Set before the steps that follow, so trouble while applying or reloading does not make a
      // stored pair look unsaved.
      isStored = true;
      // Applies the pair the service returned, which need not be spelt like the one sent. The
      // theme gets it before the reload, so the screens need not wait for that.
      applyBrandColors(primary, secondary);
      await bestEffort('[club] reloading after new colours', async () => {
        await refreshClub();
        await onSaved?.();
      });
    });
    return isStored;
  }

  return { saving, canEdit, refuse, saveColors };
}
