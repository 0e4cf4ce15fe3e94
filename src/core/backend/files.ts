import { connectStorageEmulator, type FirebaseStorage, getStorage } from 'firebase/storage';
import { backendClient } from './app';

/** The file storage's client, or none without a bucket. */
export const getFirebaseStorage = backendClient<FirebaseStorage>((app, local, { storageBucket }) => {
  if (!storageBucket) return undefined;
  const storage = getStorage(app);
  if (local) connectStorageEmulator(storage, local.host, local.port);
  return storage;
});
