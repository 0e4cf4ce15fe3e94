import { documentId, where } from 'firebase/firestore';
import { findForAll } from '../backend/findForAll';
import { useReferred } from '../useReferred';
import { clubRecords } from './clubDirectory';

const readClubs = async (ids: readonly string[]) =>
  new Map(
    (await findForAll(ids, some => clubRecords.find(where(documentId(), 'in', some)))).map(club => [club.id, club]),
  );

/** The clubs that a list's records only name, for their crests. */
export const useReferredClubs = (ids: readonly string[]) => useReferred(ids, readClubs);
