/** The photos of a profile; also a club's logo. Both resolve to nothing when people change their mind. */
import { normalizeImageMimeType } from '@/core/files/mediaTypes';
import { showMessage } from '@/platform/dialog';
import { askForMediaLibrary, type MediaOptions, type PickedFile, pickMedia } from '@/platform/pickers';

async function pickImageFromLibrary(frame: Pick<MediaOptions, 'edit' | 'aspect'>): Promise<PickedFile | undefined> {
  if ((await askForMediaLibrary()) !== 'granted') {
    await showMessage('Permission requise', 'Autorisez l’accès à vos photos pour mettre à jour votre profil.');
    return undefined;
  }
  const image = await pickMedia({ kind: 'image', quality: 0.85, ...frame });
  return image && { ...image, mimeType: normalizeImageMimeType(image.mimeType) };
}

/** Cut to a square. */
export const pickProfileImage = () => pickImageFromLibrary({ edit: true, aspect: [1, 1] });
export const pickGalleryImage = () => pickImageFromLibrary({ edit: false });
