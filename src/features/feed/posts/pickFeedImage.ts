import { normalizeImageMimeType } from '@/core/files/mediaTypes';
import { showMessage } from '@/platform/dialog';
import { askForMediaLibrary, type PickedFile, pickMedia } from '@/platform/pickers';

/** The picture of a post, or nothing when the author changes their mind. */
export async function pickFeedImage(): Promise<PickedFile | undefined> {
  if ((await askForMediaLibrary()) !== 'granted') {
    await showMessage('Permission requise', 'Autorisez l’accès à vos photos pour publier une image.');
    return undefined;
  }
  const image = await pickMedia({ kind: 'image', edit: true, aspect: [16, 9], quality: 0.82 });
  return image && { ...image, mimeType: normalizeImageMimeType(image.mimeType) };
}
