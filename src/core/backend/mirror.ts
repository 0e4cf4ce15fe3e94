import { type DocumentData, deleteField, doc, getDoc, serverTimestamp, setDoc } from 'firebase/firestore';
import { getDb } from './documents';

/** The backend's copy of a preference, which follows the user from device to device. */
export async function readMirror(path: string): Promise<DocumentData | undefined> {
  const db = getDb();
  return db && (await getDoc(doc(db, path))).data();
}

/**
 * Replaces each of these fields whole, removes the absent ones and leaves the document's others
 * alone. Resolves when the backend has them. With `merges` a field may be an `arrayUnion`, which
 * would otherwise empty the stored list first.
 */
export async function writeMirror(path: string, fields: DocumentData, merges = false): Promise<void> {
  const db = getDb();
  if (!db) return;
  const changes: DocumentData = { updated_at: serverTimestamp() };
  for (const [name, value] of Object.entries(fields)) changes[name] = value === undefined ? deleteField() : value;
  await setDoc(doc(db, path), changes, merges ? { merge: true } : { mergeFields: Object.keys(changes) });
}
