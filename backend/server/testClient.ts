/** The official client, as one more device in a test of this server. */
import { deleteApp, initializeApp } from 'firebase/app';
import { type Auth, connectAuthEmulator, initializeAuth, inMemoryPersistence } from 'firebase/auth';
import { connectStorageEmulator, type FirebaseStorage, getStorage } from 'firebase/storage';
import type { Backend } from './index.ts';

/**
 * Connects Firebase sign-in and storage to a backend on the loopback address, with an app of its
 * own for each call, so that several clients in one test can be signed in as different users.
 */
export interface TestClient {
  auth: Auth;
  storage: FirebaseStorage;
  close(): Promise<void>;
}

/**
 * Goes up and is never reset, as Firebase tells apps apart by name.
 */
let count = 0;

export function connectClient({ port, project }: Pick<Backend, 'port' | 'project'>): TestClient {
  const config = { apiKey: 'local', projectId: project, storageBucket: `${project}.files` };
  const app = initializeApp(config, `client${count++}`);
  // The session lives in memory only, so no sign-in outlasts the client.
  const auth = initializeAuth(app, { persistence: inMemoryPersistence });
  connectAuthEmulator(auth, `http://127.0.0.1:${port}`, { disableWarnings: true });
  const storage = getStorage(app);
  connectStorageEmulator(storage, '127.0.0.1', port);
  return { auth, storage, close: () => deleteApp(app) };
}
