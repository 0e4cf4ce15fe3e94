/*
 * Keeps files in a map in memory, where web URLs and device addresses are keys alike, and records
 * uploads instead of sending them. Tests fill `files` and `answers` beforehand and look at `posts`
 * afterwards.
 */
import type { Answer } from './fileSystem';

interface Post {
  address: string;
  url: string;
  headers: Record<string, string>;
}

class FakeFiles {
  cacheFolder: string | undefined = 'file:///cache/';
  /** The files of the device and of the web, as Base64 text by address. */
  files = new Map<string, string>();
  posts: Post[] = [];
  /** What servers answer, in their order; afterwards everything is accepted. */
  answers: Answer[] = [];

  reset(): void {
    // Overwrites the fields of the same object, since importers hold `fakeFiles` itself.
    Object.assign(this, new FakeFiles());
  }
}

export const fakeFiles = new FakeFiles();

export const getCacheFolder = async (): Promise<string | undefined> => fakeFiles.cacheFolder;

export async function readFileAsBase64(address: string): Promise<string> {
  const file = fakeFiles.files.get(address);
  if (file === undefined) throw new Error(`No file at ${address}`);
  return file;
}

export async function getFileSize(address: string): Promise<number | undefined> {
  const file = fakeFiles.files.get(address);
  // Counts decoded bytes, not characters: 'QUJD' gives 3.
  return file === undefined ? undefined : Buffer.byteLength(file, 'base64');
}

export async function copyFile(from: string, to: string): Promise<void> {
  fakeFiles.files.set(to, await readFileAsBase64(from));
}

/**
 * A download needs a file stored under its URL, or it rejects.
 */
export const downloadFile = copyFile;
export const deleteFile = async (address: string): Promise<void> => void fakeFiles.files.delete(address);

export async function postFile(address: string, url: string, headers: Record<string, string>): Promise<Answer> {
  // A missing file rejects before a post is recorded or an answer used up.
  await readFileAsBase64(address);
  fakeFiles.posts.push({ address, url, headers });
  return fakeFiles.answers.shift() ?? { status: 200, text: '' };
}
