import { connectFirestoreEmulator, type Firestore, initializeFirestore, terminate } from 'firebase/firestore';
import { backendClient } from './app';

export const getDb = backendClient<Firestore>((app, local) => {
  const db = initializeFirestore(app, { ignoreUndefinedProperties: true }); // an absent value is left out, not an error
  if (local) connectFirestoreEmulator(db, local.host, local.port);
  return db;
}, terminate);

/** For commands, which can't go on without a backend. */
export function requireDb(): Firestore {
  const db = getDb();
  if (!db) throw new Error('Firebase non configuré');
  return db;
}
