/**
 * For tests of the access rules, which use a raw client and bypass the services, as an attacker
 * would.
 */
import {
  collection,
  type DocumentData,
  doc,
  getDocs,
  type QueryConstraint,
  query,
  serverTimestamp,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

/** An id like those that the client generates. */
export const AUTOMATIC = 'a1B2c3D4e5F6g7H8i9J0';

export const at = (path: string) => doc(requireDb(), path);

export const list = (name: string, ...constraints: QueryConstraint[]) =>
  getDocs(query(collection(requireDb(), name), ...constraints));

/** The address of a file that this person has uploaded to the test backend. */
export const uploadOf = (uid: string, folder: string, host = 'localhost:8790') =>
  `http://${host}/v0/b/korvel-local.files/o/${folder}%2F${uid}%2F1.jpg?alt=media&token=a`;

export const stamped = (fields: DocumentData) => ({ ...fields, updated_at: serverTimestamp() });
