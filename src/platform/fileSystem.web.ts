/*
 * Works on addresses that `fetch` can read, such as object URLs. Size, Base64 text and upload each
 * load the whole file as a Blob first, and what would need a folder rejects.
 */
import type { Answer } from './fileSystem';

const refuse = async (): Promise<never> => {
  throw new Error('Un navigateur n’a pas de dossier pour ses fichiers.');
};

/** A page has no folders: picked files have an object URL until it is revoked. */
export const getCacheFolder = async (): Promise<string | undefined> => undefined;
export const copyFile = refuse;
export const downloadFile = refuse;

export async function deleteFile(address: string): Promise<void> {
  URL.revokeObjectURL(address);
}

const read = async (address: string): Promise<Blob> => (await fetch(address)).blob();

/**
 * An unreadable address gives undefined, an empty file 0.
 */
export const getFileSize = async (address: string): Promise<number | undefined> =>
  (await read(address).catch(() => undefined))?.size;

export async function readFileAsBase64(address: string): Promise<string> {
  const file = await read(address);
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    // The match ends at the first comma: 'data:text/plain;base64,QUJD' becomes 'QUJD'.
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, '')); // "data:…;base64," comes first
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** `fetch` can't tell how far the transfer is. */
export async function postFile(
  address: string,
  url: string,
  headers: Record<string, string>,
  onProgress: () => void,
): Promise<Answer> {
  const file = await read(address);
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open('POST', url);
    // Headers can be set only between `open` and `send`.
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = onProgress;
    // An HTTP error such as 500 resolves too, so callers must look at the status.
    request.onload = () => resolve({ status: request.status, text: request.responseText });
    // The error type that `fetch` also rejects with when the network fails.
    request.onerror = () => reject(new TypeError('Failed to fetch'));
    request.send(file);
  });
}
