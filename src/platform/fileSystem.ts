// Picked files may be references into the photo library, which only the package's legacy API can
// copy.
const load = () => import('expo-file-system/legacy');

/** The address of the folder for files that the system may remove, with a slash at its end. */
export const getCacheFolder = async (): Promise<string | undefined> => (await load()).cacheDirectory ?? undefined;

/** Copies a file, also one that a picker handed over by a temporary reference. */
export async function copyFile(from: string, to: string): Promise<void> {
  await (await load()).copyAsync({ from, to });
}

/** A file that is gone already is no failure. */
export async function deleteFile(address: string): Promise<void> {
  await (await load()).deleteAsync(address, { idempotent: true });
}

/** Saves a file of the web under this address. */
export async function downloadFile(url: string, to: string): Promise<void> {
  const { status } = await (await load()).downloadAsync(url, to);
  if (status >= 200 && status < 300) return;
  await deleteFile(to); // the saved file is the server's error page
  throw new Error(`Téléchargement impossible (${status})`);
}

/** In bytes; undefined for a missing file or an unknown size. */
export async function getFileSize(address: string): Promise<number | undefined> {
  const info = await (await load()).getInfoAsync(address).catch(() => undefined);
  return (info?.exists && info.size) || undefined;
}

export async function readFileAsBase64(address: string): Promise<string> {
  const { EncodingType, readAsStringAsync } = await load();
  return readAsStringAsync(address, { encoding: EncodingType.Base64 });
}

export interface Answer {
  status: number;
  text: string;
}

/**
 * Sends the file's own bytes by POST while the application stays open, and returns the server's
 * response whatever its status. `onProgress` is called as parts of the file arrive.
 */
export async function postFile(
  address: string,
  url: string,
  headers: Record<string, string>,
  onProgress: () => void,
): Promise<Answer> {
  const { createUploadTask, FileSystemSessionType, FileSystemUploadType } = await load();
  const request = {
    headers,
    httpMethod: 'POST',
    uploadType: FileSystemUploadType.BINARY_CONTENT,
    sessionType: FileSystemSessionType.FOREGROUND,
  } as const;
  const answer = await createUploadTask(url, address, request, onProgress).uploadAsync();
  if (!answer) throw new Error('Unable to upload the file');
  return { status: answer.status, text: answer.body };
}
