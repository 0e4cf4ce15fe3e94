import { type DocumentReference, doc, type Firestore } from 'firebase/firestore';
import { isDocumentId } from './documentId';

/**
 * A document reference from alternating collection names and ids: `documentAt(db, 'users', uid)`.
 * Ids come from links and from other people's records, so each must be a single path segment. To
 * treat an invalid id as "not found" instead, check `isDocumentId` first.
 */
export function documentAt(db: Firestore, collection: string, id: string, ...below: string[]): DocumentReference {
  const steps = [id, ...below];
  if (!steps.every(isDocumentId)) throw new Error('Identifiant invalide.');
  return doc(db, collection, ...steps);
}
