import { type DocumentReference, doc, type Firestore } from 'firebase/firestore';
import { isDocumentId } from './documentId';

/**
 * The document that these names lead to, collection and id by turns: `documentAt(db, 'users', uid)`. Ids come from
 * links and from other people's records, so each must stay one step of the path. A reader for whom such an id simply
 * names nothing asks `isDocumentId` first.
 */
export function documentAt(db: Firestore, collection: string, id: string, ...below: string[]): DocumentReference {
  const steps = [id, ...below];
  if (!steps.every(isDocumentId)) throw new Error('Identifiant invalide.');
  return doc(db, collection, ...steps);
}
