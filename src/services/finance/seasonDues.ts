/** The dues of the running season: their sum, and who has paid. A club notes thousands of entries over the years. */
import {
  collection,
  count,
  documentId,
  getAggregateFromServer,
  getDocsFromServer,
  limit,
  orderBy,
  query,
  startAfter,
  sum,
  where,
} from 'firebase/firestore';
import { membershipRecords } from '@/core/accounts/membershipRecords';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { readDocuments } from '@/core/backend/queries';
import { type ClubFinanceEntry, mapClubFinanceEntry } from '@/core/records/clubFinance';
import { startOfSeason } from '@/core/time';
import type { RowPage } from '@/core/usePages';
import { CLUB_FINANCE_COLLECTION } from './clubFinanceService';
import type { EntryFigures } from './ledgerFigures';

const MEMBERS_PER_PAGE = 15;
const MOST_NEWEST = 12;

const ofSeason = () => where('entry_date', '>=', startOfSeason());

const duesOf = (clubId: string) => [
  where('club_id', '==', clubId),
  where('status', '==', 'active'),
  where('type', '==', 'cotisation'),
];

/** Added up by the server, without reading them. */
export async function readSeasonDues(clubId: string): Promise<EntryFigures> {
  const db = getDb();
  if (!db || !clubId) return { count: 0, totalEur: 0 };
  const wanted = query(collection(db, CLUB_FINANCE_COLLECTION), ...duesOf(clubId), ofSeason());
  try {
    return (await getAggregateFromServer(wanted, { count: count(), totalEur: sum('amount_eur') })).data();
  } catch (failure) {
    throw readableFailure(failure);
  }
}

/** Not through `readDocuments`: with a listener for each member, the client would drop those of real lists. */
async function readDuesOf(clubId: string, memberUid: string): Promise<ClubFinanceEntry | undefined> {
  const newest = query(
    collection(requireDb(), CLUB_FINANCE_COLLECTION),
    ...duesOf(clubId),
    where('member_uid', '==', memberUid),
    ofSeason(),
    orderBy('entry_date', 'desc'),
    limit(1),
  );
  const found = await getDocsFromServer(newest).catch(failure => Promise.reject(readableFailure(failure)));
  return found.docs.map(document => mapClubFinanceEntry(document.id, document.data()))[0];
}

/** A member, and the newest dues that the ledger has of them. */
export interface MemberDues {
  uid: string;
  display_name: string;
  entry?: ClubFinanceEntry;
}

/** The club's members with their dues. Whether somebody has paid takes a read for each, so they come in pages. */
export async function readMembersDues(clubId: string, after?: string): Promise<RowPage<MemberDues>> {
  const members = await membershipRecords.find(
    where('club_id', '==', clubId),
    where('status', '==', 'active'),
    orderBy(documentId()),
    ...(after ? [startAfter(after)] : []),
    limit(MEMBERS_PER_PAGE),
  );
  const rows = await Promise.all(
    members.map(async ({ player_uid: uid, player_name: display_name }): Promise<MemberDues> => {
      return { uid, display_name, entry: await readDuesOf(clubId, uid) };
    }),
  );
  const last = members.at(-1);
  const isWhole = !last || members.length < MEMBERS_PER_PAGE;
  return { rows, next: isWhole ? undefined : () => readMembersDues(clubId, last.id) };
}

/** This season's newest, of whomever. */
export async function readNewestDues(clubId: string): Promise<ClubFinanceEntry[]> {
  const db = getDb();
  if (!db) return [];
  const newest = query(
    collection(db, CLUB_FINANCE_COLLECTION),
    ...duesOf(clubId),
    ofSeason(),
    orderBy('entry_date', 'desc'),
    orderBy('created_at', 'desc'),
    limit(MOST_NEWEST),
  );
  const found = await readDocuments(newest).catch(failure => Promise.reject(readableFailure(failure)));
  return found.map(document => mapClubFinanceEntry(document.id, document.data()));
}
