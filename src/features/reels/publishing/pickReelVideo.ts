import { normalizeVideoMimeType } from '@/core/files/mediaTypes';
import { showMessage } from '@/platform/dialog';
import { askForCamera, askForMediaLibrary, captureMedia, type PickedFile, pickMedia } from '@/platform/pickers';

/** A video that can be published, readable while the application runs. */
export interface ReelVideoFile {
  uri: string;
  mimeType: string;
}

const LIMITS = { kind: 'video', edit: true, maxSeconds: 60, quality: 0.85 } as const;

const toReelVideo = (file: PickedFile | undefined): ReelVideoFile | undefined =>
  file && { ...file, mimeType: normalizeVideoMimeType(file.mimeType) };

/** A short video from the library, or nothing when the person changes their mind. */
export async function pickReelVideo(): Promise<ReelVideoFile | undefined> {
  if ((await askForMediaLibrary()) === 'granted') return toReelVideo(await pickMedia(LIMITS));
  await showMessage('Permission requise', 'Autorisez l’accès à vos vidéos pour publier un reel.');
  return undefined;
}

/** The same with a new video, filmed by the camera on the screen's side. */
export async function recordReelVideo(): Promise<ReelVideoFile | undefined> {
  if ((await askForCamera()) === 'granted') return toReelVideo(await captureMedia({ ...LIMITS, frontCamera: true }));
  await showMessage('Permission requise', 'Autorisez la caméra pour filmer votre réel.');
  return undefined;
}
