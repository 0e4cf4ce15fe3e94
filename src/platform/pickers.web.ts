import type { Permission } from './permission';
import type { MediaOptions, PickedFile } from './pickers.shared';

// A page sees only the files that the person hands to it, so there is nothing to ask beforehand.
const granted = async (): Promise<Permission> => 'granted';
export const askForCamera = granted;
export const askForMediaLibrary = granted;

/**
 * Phones open their camera for `capture`; other browsers offer their files. The input stays in the page meanwhile: one
 * that nothing holds may be collected, and the file that the person chose with it.
 */
function chooseFile(accept: string, capture?: 'user' | 'environment'): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  if (capture) input.setAttribute('capture', capture);
  input.hidden = true;
  document.body.append(input);
  return new Promise<File | undefined>(resolve => {
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  }).finally(() => input.remove());
}

/** Cuts the middle out of a picture; a phone lets the person place the frame. */
async function crop(file: File, [width, height]: [number, number], quality?: number): Promise<Blob> {
  const picture = await createImageBitmap(file).catch(() => undefined);
  if (!picture) return file; // a format that this browser can't decode
  const scale = Math.min(picture.width / width, picture.height / height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const left = (canvas.width - picture.width) / 2;
  const top = (canvas.height - picture.height) / 2;
  canvas.getContext('2d')?.drawImage(picture, left, top);
  return new Promise(resolve => canvas.toBlob(cut => resolve(cut ?? file), 'image/jpeg', quality));
}

const pickedFrom = (content: Blob, name: string): PickedFile => ({
  uri: URL.createObjectURL(content),
  mimeType: content.type || undefined,
  name,
});

async function chooseMedia({ kind, aspect, quality }: MediaOptions, capture?: 'user' | 'environment') {
  const file = await chooseFile(`${kind}/*`, capture);
  return file && pickedFrom(kind === 'image' && aspect ? await crop(file, aspect, quality) : file, file.name);
}

export const pickMedia = (options: MediaOptions): Promise<PickedFile | undefined> => chooseMedia(options);
export const captureMedia = (options: MediaOptions): Promise<PickedFile | undefined> =>
  chooseMedia(options, options.frontCamera ? 'user' : 'environment');

export async function pickDocument(type = '*/*'): Promise<PickedFile | undefined> {
  const file = await chooseFile(type);
  return file && pickedFrom(file, file.name);
}
