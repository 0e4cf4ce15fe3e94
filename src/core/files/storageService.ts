/**
 * All uploads go through here. A file is stored at `{folder}/{uid}/{name}`, where `uid` is always
 * the signed-in user's: the user id that callers pass first is ignored.
 */

import { deleteObject, getDownloadURL, ref, type StorageReference } from 'firebase/storage';
import type { PickedFile } from '@/platform/pickers.shared';
import { backendClient } from '../backend/app';
import { requireNetwork } from '../backend/failures';
import { getFirebaseStorage } from '../backend/files';
import {
  extensionForMime,
  normalizeDocumentMimeType,
  normalizeImageMimeType,
  normalizeVideoMimeType,
} from './mediaTypes';
import { nextStamp } from './stamp';
import { mapStorageUploadError, notConfigured, STORAGE_NOT_CONFIGURED } from './uploadFailures';
import { requireSender, uploadFileToStorageRef } from './uploadRoads';

/** Each folder's error message for a build without file storage. */
const NOT_CONFIGURED = {
  avatars: 'L’envoi de photos est indisponible pour le moment.',
  gallery: 'L’envoi de photos est indisponible pour le moment.',
  documents: 'L’envoi de documents est indisponible pour le moment.',
  feed: 'L’envoi de photos est indisponible pour le moment.',
  highlights: 'L’envoi de vidéos est indisponible pour le moment.',
  player_activity_thumbnails: 'L’envoi d’images est indisponible pour le moment.',
  voice_reflections: 'L’envoi d’enregistrements est indisponible pour le moment.',
  community_reels: 'L’envoi de vidéos est indisponible pour le moment.',
  personal_vault: STORAGE_NOT_CONFIGURED,
  medical_vault: STORAGE_NOT_CONFIGURED,
  team_vault: STORAGE_NOT_CONFIGURED,
};
type Folder = keyof typeof NOT_CONFIGURED;

/** Offline, the client would go on trying for ten minutes. A transfer that is under way is not cut off by this. */
const RETRY_MS = 3000;

/**
 * Where each picked file was stored. A form that failed afterwards and is sent again names the same file, and doesn't send
 * it a second time.
 */
const getStored = backendClient(() => new Map<string, string>());

interface Outgoing {
  uri: string;
  type: string;
  name: string;
}

function picture({ uri, mimeType }: PickedFile): Outgoing {
  const type = normalizeImageMimeType(mimeType);
  return { uri, type, name: `${nextStamp()}.${extensionForMime(type)}` };
}

function paper({ uri, mimeType }: PickedFile, kind: string): Outgoing {
  const type = normalizeDocumentMimeType(mimeType);
  return { uri, type, name: `${kind}_${nextStamp()}.${extensionForMime(type)}` };
}

const video = ({ uri, mimeType }: PickedFile): Outgoing => ({
  uri,
  type: normalizeVideoMimeType(mimeType),
  name: `${nextStamp()}.mp4`,
});

/** Phones record m4a; a browser records what it can, and the file must say so or it won't play. */
const recording = ({ uri, mimeType: type = 'audio/m4a' }: PickedFile, activityId: string): Outgoing => ({
  uri,
  type,
  name: `${activityId}-${nextStamp()}.${extensionForMime(type)}`,
});

async function upload<Result>(
  folder: Folder,
  { uri, type, name }: Outgoing,
  describe: (stored: StorageReference) => Promise<Result>,
  owner?: string,
): Promise<Result> {
  const storage = getFirebaseStorage();
  if (!storage) throw notConfigured(NOT_CONFIGURED[folder]);
  requireNetwork();
  storage.maxUploadRetryTime = RETRY_MS;
  storage.maxOperationRetryTime = RETRY_MS;
  try {
    // Names contain ids from the caller; encoding stops a slash from adding a folder.
    const place = `${folder}/${encodeURIComponent(owner ?? requireSender().uid)}/${encodeURIComponent(name)}`;
    const picked = `${place.replace(/\d{13}/, '')} ${uri}`;
    const known = getStored()?.get(picked);
    const target = ref(storage, known ?? place);
    if (!known) await uploadFileToStorageRef(target, uri, type);
    getStored()?.set(picked, target.fullPath);
    return await describe(target);
  } catch (failure) {
    throw mapStorageUploadError(failure, type);
  }
}

const uploadForAddress = (folder: Folder, file: Outgoing): Promise<string> => upload(folder, file, getDownloadURL);

/** Anybody who has a download URL can open the file, so uploads of private files return only the path. */
const uploadToVault = (folder: Folder, file: Outgoing, owner?: string): Promise<{ path: string }> =>
  upload(folder, file, async stored => ({ path: stored.fullPath }), owner);

function privateFile(path: string): StorageReference {
  const storage = getFirebaseStorage();
  if (!storage) throw notConfigured(STORAGE_NOT_CONFIGURED);
  requireNetwork();
  storage.maxOperationRetryTime = RETRY_MS;
  return ref(storage, path);
}

/** The download URL of a private file, for whoever may read it. Open it at once and store it nowhere. */
const addressOfPrivateFile = async (path: string): Promise<string> => getDownloadURL(privateFile(path));

export const storageService = {
  addressOfPrivateFile,

  /** Club crests are stored in the avatars folder too. */
  uploadProfileImage: (_uid: string, file: PickedFile, folder: 'avatars' | 'gallery') =>
    uploadForAddress(folder, picture(file)),

  uploadUserDocument: (_uid: string, file: PickedFile, kind: string) =>
    uploadForAddress('documents', paper(file, kind)),

  uploadFeedImage: (_uid: string, file: PickedFile) => uploadForAddress('feed', picture(file)),

  uploadProfileHighlightVideo: (_uid: string, file: PickedFile) => uploadForAddress('highlights', video(file)),

  /** Overwrites the activity's previous thumbnail. */
  uploadActivityThumbnail: (_uid: string, activityId: string, uri: string) =>
    uploadForAddress('player_activity_thumbnails', { uri, type: 'image/jpeg', name: `${activityId}.jpg` }),

  uploadVoiceReflection: (_uid: string, activityId: string, file: PickedFile) =>
    uploadToVault('voice_reflections', recording(file, activityId)),

  uploadCommunityReel: (_uid: string, file: PickedFile) => uploadForAddress('community_reels', video(file)),

  uploadPersonalVaultFile: (_uid: string, file: PickedFile, kind: string) =>
    uploadToVault('personal_vault', paper(file, kind)),

  uploadMedicalVaultFile: (_uid: string, file: PickedFile, kind: string) =>
    uploadToVault('medical_vault', paper(file, kind)),

  /** Any type of file, in the folder of a club instead of a person's. */
  uploadTeamVaultFile: (clubId: string, { uri, mimeType = 'application/octet-stream' }: PickedFile, name: string) =>
    uploadToVault('team_vault', { uri, type: mimeType, name: `${nextStamp()}_${name}` }, clubId),

  async deleteTeamVaultFile(path: string): Promise<void> {
    await deleteObject(privateFile(path));
    for (const [picked, known] of getStored() ?? []) if (known === path) getStored()?.delete(picked);
  },
};
