import type { Permission } from './permission';
import {
  checkDuration,
  type MediaOptions,
  type PickedFile,
  scaleFor,
  unplayableVideo,
  unreadablePicture,
} from './pickers.shared';

// A page sees only the files that the person hands to it, so there is nothing to ask beforehand.
const granted = async (): Promise<Permission> => 'granted';
export const askForCamera = granted;
export const askForMediaLibrary = granted;

/**
 * Phones open their camera for `capture`; other browsers offer their files. The input stays in the page meanwhile: one
 * that nothing holds may be collected, and the file that the person chose with it.
 */
async function chooseFile(accept: string, capture?: 'user' | 'environment'): Promise<File | undefined> {
  // Some seconds after a tap, for instance once a slow script has come, a browser opens nothing and tells nobody.
  if (navigator.userActivation?.isActive === false) throw new Error('Appuyez encore une fois pour choisir un fichier.');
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

/**
 * Cuts the middle out of a picture, where a phone lets the person place the frame, and scales it down. What is written anew
 * also loses the place where it was taken.
 */
async function prepare(file: File, { aspect, quality }: MediaOptions): Promise<Blob> {
  const picture = await createImageBitmap(file).catch(() => Promise.reject(unreadablePicture()));
  const [width, height] = aspect ?? [picture.width, picture.height];
  const fit = Math.min(picture.width / width, picture.height / height);
  const scale = scaleFor(width * fit, height * fit);
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * fit * scale);
  canvas.height = Math.round(height * fit * scale);
  const [fullWidth, fullHeight] = [picture.width * scale, picture.height * scale];
  const pen = canvas.getContext('2d');
  if (!pen) throw unreadablePicture();
  pen.fillStyle = '#fff'; // below a crest without a background, which would turn black
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(picture, (canvas.width - fullWidth) / 2, (canvas.height - fullHeight) / 2, fullWidth, fullHeight);
  picture.close();
  return new Promise((resolve, reject) =>
    canvas.toBlob(made => (made ? resolve(made) : reject(unreadablePicture())), 'image/jpeg', quality),
  );
}

/** A stalled video reports no error, so the wait for it is limited. */
const LONGEST_WAIT_MS = 10_000;

/** Fails unless the browser can play the file, and it is short enough. */
async function checkVideo(uri: string, maxSeconds?: number): Promise<void> {
  const video = document.createElement('video');
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise<void>((resolve, reject) => {
      const fail = () => reject(unplayableVideo());
      timer = setTimeout(fail, LONGEST_WAIT_MS);
      video.onerror = fail;
      video.ondurationchange = () => {
        if (Number.isFinite(video.duration)) return resolve();
        video.currentTime = Number.MAX_SAFE_INTEGER; // a recording doesn't tell its length before its end is found
      };
      video.preload = 'metadata';
      video.src = uri;
    });
    if (!video.videoWidth) throw unplayableVideo(); // sound alone
    checkDuration(video.duration, maxSeconds);
  } finally {
    clearTimeout(timer);
    video.removeAttribute('src');
    video.load();
  }
}

const pickedFrom = (content: Blob, name: string): PickedFile => ({
  uri: URL.createObjectURL(content),
  mimeType: content.type || undefined,
  name,
});

async function chooseMedia(options: MediaOptions, capture?: 'user' | 'environment') {
  const file = await chooseFile(`${options.kind}/*`, capture);
  if (!file) return undefined;
  if (options.kind === 'image') return pickedFrom(await prepare(file, options), file.name);
  const picked = pickedFrom(file, file.name);
  try {
    await checkVideo(picked.uri, options.maxSeconds);
    return picked;
  } catch (refusal) {
    URL.revokeObjectURL(picked.uri);
    throw refusal;
  }
}

export const pickMedia = (options: MediaOptions): Promise<PickedFile | undefined> => chooseMedia(options);
export const captureMedia = (options: MediaOptions): Promise<PickedFile | undefined> =>
  chooseMedia(options, options.frontCamera ? 'user' : 'environment');

export async function pickDocument(type = '*/*'): Promise<PickedFile | undefined> {
  const file = await chooseFile(type);
  return file && pickedFrom(file, file.name);
}
