import { type DocumentReference, doc, type Firestore } from 'firebase/firestore';

/** A slash would lead below the record, or beside it; the other names are refused by the backend. */
export const isDocumentId = (id: string): boolean => id !== '' && !id.includes('/') && !/^(\.\.?|__.*__)$/.test(id);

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
