import { normalizeVideoMimeType } from '@/core/files/mediaTypes';
import { showMessage } from '@/platform/dialog';
import { askForMediaLibrary, type PickedFile, pickMedia } from '@/platform/pickers';

/** A short video from the library, or nothing when the person changes their mind. */
export async function pickReelVideo(): Promise<PickedFile | undefined> {
  if ((await askForMediaLibrary()) !== 'granted') {
    await showMessage('Permission requise', 'Autorisez l’accès à vos vidéos pour publier un reel.');
    return undefined;
  }
  const video = await pickMedia({ kind: 'video', edit: true, maxSeconds: 60, quality: 0.85 });
  return video && { ...video, mimeType: normalizeVideoMimeType(video.mimeType) };
}
