/** The database can't look for a part of a name, so a search reads all clubs, and the next letters typed reuse them. */
import { documentId, limit, orderBy, startAfter } from 'firebase/firestore';
import { backendClient } from '../backend/app';
import { RecordSet } from '../backend/recordSet';
import { type Club, clubFromFirestore } from '../records/club';
import { now } from '../time';

export const clubRecords = new RecordSet('clubs', clubFromFirestore);

const PAGE_SIZE = 200;
const REMEMBERED_MS = 5 * 60_000;

/** Cached per connection. Clubs are public, so the cache may survive a change of account. */
const getMemory = backendClient((): { reading?: { since: number; clubs: Promise<Club[]> } } => ({}));

async function readPages(): Promise<Club[]> {
  const clubs: Club[] = [];
  let page: Club[];
  do {
    const last = clubs.at(-1);
    page = await clubRecords.find(orderBy(documentId()), ...(last ? [startAfter(last.id)] : []), limit(PAGE_SIZE));
    clubs.push(...page);
  } while (page.length === PAGE_SIZE);
  return clubs;
}

export async function readAllClubs(): Promise<readonly Club[]> {
  const memory = getMemory();
  if (!memory) return [];
  const time = now().getTime();
  // Absolute, because the phone's clock may be set back.
  if (!memory.reading || Math.abs(time - memory.reading.since) >= REMEMBERED_MS)
    memory.reading = { since: time, clubs: readPages() };
  const { reading } = memory;
  try {
    return await reading.clubs;
  } catch (failure) {
    if (memory.reading === reading) memory.reading = undefined;
    throw failure;
  }
}

/** Call after every write to a club on this device. */
export function forgetClubs(): void {
  const memory = getMemory();
  if (memory) memory.reading = undefined;
}
