/** Three ways of sending a file, since none of them works on every device. */
import type { User } from 'firebase/auth';
import { type StorageReference, uploadBytes } from 'firebase/storage';
import { type Answer, getFileSize, postFile } from '@/platform/fileSystem';
import { getFirebaseAuth } from '../backend/accounts';
import { connection, isFirebaseStorageConfigured } from '../backend/app';
import { settings } from '../settings';
import { unlessSilent } from '../timeLimit';
import { materializeStableUploadUri, readBlob, readBytes } from './localFiles';
import { withoutParameters } from './mediaTypes';
import {
  isBrokenTransfer,
  isRefusal,
  isUnsupportedBody,
  judgeAnswer,
  notConfigured,
  STORAGE_NOT_CONFIGURED,
  STUCK,
  UploadFailure,
} from './uploadFailures';

/**
 * In bytes. The storage client holds several copies of a file in memory, so a video would crash a
 * phone. And it doesn't say how far it is, so what takes a while goes by the other roads.
 */
const LARGEST_IN_MEMORY = 1024 * 1024;

/** In milliseconds: a slow line takes that long for the largest file whose progress isn't known. */
const LONGEST_PAUSE = 60_000;

export function requireSender(): User {
  const user = getFirebaseAuth()?.currentUser;
  if (!user) throw new UploadFailure('Connexion requise pour envoyer un fichier.');
  return user;
}

async function uploadNativeFileViaSdk(target: StorageReference, uri: string, type: string): Promise<void> {
  requireSender();
  await uploadBytes(target, await readBytes(uri), { contentType: type });
}

function mediaUploadUrl({ bucket, fullPath }: StorageReference): string {
  if (!isFirebaseStorageConfigured()) throw notConfigured(STORAGE_NOT_CONFIGURED);
  const { local } = connection();
  const origin = local ? `http://${local.host}:${local.port}` : `https://${settings.storageHost}`;
  return `${origin}/v0/b/${encodeURIComponent(bucket)}/o?uploadType=media&name=${encodeURIComponent(fullPath)}`;
}

type Post = (url: string, headers: Record<string, string>) => Promise<Answer>;

/**
 * The service has two authorization schemes for the same token, and doesn't accept both everywhere.
 */
async function postMedia(target: StorageReference, type: string, post: Post): Promise<void> {
  const sender = requireSender();
  const url = mediaUploadUrl(target);
  const token = await sender.getIdToken(true);
  const send = (scheme: string) => post(url, { Authorization: `${scheme} ${token}`, 'Content-Type': type });
  const answer = await send('Firebase');
  judgeAnswer([401, 403].includes(answer.status) ? await send('Bearer') : answer, type);
}

/** The device streams the file from its disk. */
const uploadNativeFileViaRest = (
  target: StorageReference,
  uri: string,
  type: string,
  onProgress: () => void,
): Promise<void> => postMedia(target, type, (url, headers) => postFile(uri, url, headers, onProgress));

async function uploadNativeFileViaFetch(target: StorageReference, uri: string, type: string): Promise<void> {
  const body = await readBlob(uri);
  await postMedia(target, type, async (url, headers) => {
    const answer = await fetch(url, { method: 'POST', headers, body });
    return { status: answer.status, text: await answer.text() };
  });
}

/** A video of unknown size counts as large. */
async function isLarge(uri: string, type: string): Promise<boolean> {
  const size = await getFileSize(uri);
  return size === undefined ? type.startsWith('video/') : size > LARGEST_IN_MEMORY;
}

async function tryRoads(target: StorageReference, uri: string, type: string, alive: () => void): Promise<void> {
  try {
    if (!(await isLarge(uri, type))) return await uploadNativeFileViaSdk(target, uri, type);
  } catch (failure) {
    if (!isUnsupportedBody(failure) && !isRefusal(failure)) throw failure;
  }
  try {
    return await uploadNativeFileViaRest(target, uri, type, alive);
  } catch (failure) {
    if (!isBrokenTransfer(failure)) throw failure;
  }
  await uploadNativeFileViaFetch(target, uri, type);
}

export async function uploadFileToStorageRef(target: StorageReference, uri: string, type: string): Promise<void> {
  const file = await materializeStableUploadUri(uri, type);
  try {
    const send = (alive: () => void) => tryRoads(target, file.uri, withoutParameters(type), alive);
    await unlessSilent(LONGEST_PAUSE, send, () => new UploadFailure(STUCK));
  } finally {
    await file.cleanup();
  }
}
