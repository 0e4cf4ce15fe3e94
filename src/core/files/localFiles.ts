/** Prepares a picked file for upload. */
import { copyFile, deleteFile, downloadFile, getCacheFolder, readFileAsBase64 } from '@/platform/fileSystem';
import { extensionForMime } from './mediaTypes';
import { nextStamp } from './stamp';
import { UNREADABLE_FILE, UploadFailure } from './uploadFailures';

/** The system may delete these at any moment, also in the middle of an upload. */
const TEMPORARY = /^(ph|assets-library|content):\/\/|\/tmp\/|\/Caches\/ImagePicker\/|\/Containers\/Data\/Application\//;

/** A remote file is downloaded into the cache, and left there. */
export async function resolveLocalFileUriForUpload(uri: string): Promise<string> {
  // Only http and https addresses are fetched; file, content, blob and data addresses come back as
  // they are.
  if (!/^https?:\/\//.test(uri)) return uri;
  const cache = await getCacheFolder();
  if (!cache) throw new UploadFailure('Ce fichier ne peut pas être téléchargé.');
  const local = `${cache}upload_${nextStamp()}`;
  try {
    await downloadFile(uri, local);
  } catch (cause) {
    throw new UploadFailure('Impossible de télécharger le fichier à envoyer.', { cause });
  }
  return local;
}

export async function readFileAsBase64ForUpload(uri: string): Promise<string> {
  const local = await resolveLocalFileUriForUpload(uri);
  try {
    return await readFileAsBase64(local);
  } catch (cause) {
    throw new UploadFailure(UNREADABLE_FILE, { cause });
  }
}

export interface StableFile {
  uri: string;
  /** Removes the copy, if one was made; never fails. */
  cleanup(): Promise<void>;
}

/**
 * Gives the upload a file that should outlast it. The caller must run cleanup when it is done,
 * also after a failure, or the copy stays in the cache.
 */
export async function materializeStableUploadUri(picked: string, type: string): Promise<StableFile> {
  const uri = await resolveLocalFileUriForUpload(picked);
  // Has a cleanup that does nothing, so callers needn't know whether a copy exists and the
  // original is never deleted.
  const inPlace = { uri, cleanup: async () => {} };
  const cache = await getCacheFolder();
  if (!cache) return inPlace;
  if (uri.startsWith(cache) && /^(file:\/\/|\/)/.test(uri) && !TEMPORARY.test(uri)) return inPlace;

  const copy = `${cache}upload_stable_${nextStamp()}.${extensionForMime(type)}`;
  const cleanup = () => deleteFile(copy).catch(() => {});
  try {
    await copyFile(uri, copy);
    return { uri: copy, cleanup };
  } catch {
    await cleanup(); // a full disk leaves half a copy
    // Failing to copy isn't fatal, since the original may still be readable.
    return inPlace;
  }
}

function uint8FromBase64(text: string): Uint8Array {
  if (typeof atob !== 'function') throw new UploadFailure('Ce fichier ne peut pas être lu sur cet appareil.');
  const characters = atob(text);
  const bytes = new Uint8Array(characters.length);
  // atob returns one character per byte, with codes from 0 to 255, so each code is the byte
  // itself.
  for (let at = 0; at < bytes.length; at++) bytes[at] = characters.charCodeAt(at);
  return bytes;
}

/** Reads a local file with `fetch`, which not every device supports. */
async function fetchLocal<Body>(uri: string, take: (answer: Response) => Promise<Body>): Promise<Body | undefined> {
  try {
    const answer = await fetch(uri);
    return answer.ok ? await take(answer) : undefined;
  } catch {
    return undefined;
  }
}

export async function readBytes(uri: string): Promise<Uint8Array> {
  const content = await fetchLocal(uri, answer => answer.arrayBuffer());
  // An empty file yields an ArrayBuffer of length 0, which is still truthy, so only a failed fetch
  // leads to the slower base64 road.
  return content ? new Uint8Array(content) : uint8FromBase64(await readFileAsBase64ForUpload(uri));
}

export async function readBlob(uri: string): Promise<Blob> {
  const content = await fetchLocal(uri, answer => answer.blob());
  // Unlike readBytes, there is no second way here.
  if (!content) throw new UploadFailure(UNREADABLE_FILE);
  return content;
}
