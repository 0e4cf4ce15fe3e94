/** Where people take a proof from. Each resolves to nothing when they change their mind. */
import { Platform } from 'react-native';
import { normalizeImageMimeType } from '@/core/files/mediaTypes';
import { showMessage } from '@/platform/dialog';
import { askForCamera, captureMedia, type PickedFile, pickDocument, pickMedia } from '@/platform/pickers';

/** An identity card or a passport, or any other paper. */
export type CaptureKind = 'identity' | 'document';

export interface PickedVerificationFile extends PickedFile {
  mimeType: string;
  source: 'library' | 'file' | 'camera';
}

const PDF = 'application/pdf';
const FRAMES: Record<CaptureKind, [number, number]> = { identity: [3, 2], document: [4, 3] };

const asPicture = (file: PickedFile | undefined) =>
  file && { ...file, mimeType: normalizeImageMimeType(file.mimeType) };

export async function pickVerificationFromGallery(): Promise<PickedVerificationFile | undefined> {
  const picture = asPicture(await pickMedia({ kind: 'image', quality: 0.85 }));
  return picture && { ...picture, source: 'library' };
}

export async function pickVerificationPdf(): Promise<PickedVerificationFile | undefined> {
  const file = await pickDocument(PDF);
  return file && { ...file, mimeType: file.mimeType || PDF, source: 'file' };
}

export async function captureDocumentWithCamera(kind: CaptureKind = 'identity') {
  if ((await askForCamera()) !== 'granted') {
    await showMessage(
      'Caméra requise',
      'Autorisez l’accès à la caméra pour photographier votre pièce d’identité ou passeport.',
    );
    return undefined;
  }
  // A browser would cut the middle out of the photo without asking, and the edges of the paper with it.
  const frame = Platform.OS === 'web' ? {} : { edit: true, aspect: FRAMES[kind] };
  return asPicture(await captureMedia({ kind: 'image', quality: 0.8, ...frame }));
}

export async function pickVerificationFromCamera(kind?: CaptureKind): Promise<PickedVerificationFile | undefined> {
  const picture = await captureDocumentWithCamera(kind);
  return picture && { ...picture, source: 'camera' };
}

/**
 * A photo, or else a PDF. A browser opens one chooser for both: it refuses a second one that no tap has asked for.
 */
export async function pickVerificationPhotoOrPdf(): Promise<PickedFile | undefined> {
  if (Platform.OS === 'web') return pickDocument(`image/*,${PDF}`);
  return (await pickVerificationFromGallery()) ?? (await pickVerificationPdf());
}
