import { useReferred } from '../useReferred';
import { readPeople } from './usersService';

const readFaces = async (uids: readonly string[]) =>
  new Map((await readPeople(uids)).map(({ uid, avatar_url }) => [uid, avatar_url]));

/** The photos of people whom a list's records only name, by user id. */
export const useFaces = (uids: readonly string[]) => useReferred(uids, readFaces);
