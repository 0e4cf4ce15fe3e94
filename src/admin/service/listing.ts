/** How the console reads a collection: filtered, ordered and cut by the backend. */
import { collection, limit, orderBy, type QueryConstraint, query } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { readList } from '@/core/backend/queries';
import type { Stored } from '@/core/records/read';

interface Listing<Row> {
  read: (id: string, data: Stored) => Row;
  /** The field by which the backend sorts, the largest first, and the same value of a mapped record. */
  by: string;
  rankOf: (row: Row) => Date | number | undefined;
  filter?: QueryConstraint;
  keep?: (row: Row) => boolean;
}

/** While an index is missing, the whole collection is read and sorted on the device. Empty without a backend. */
export async function listTop<Row>(name: string, max: number, listing: Listing<Row>): Promise<Row[]> {
  const db = getDb();
  if (!db) return [];
  const { read, by, rankOf, filter, keep } = listing;
  const filters = filter ? [filter] : [];
  const rank = (row: Row) => Number(rankOf(row) ?? 0);
  return readList({
    indexed: query(collection(db, name), ...filters, orderBy(by, 'desc'), limit(max)),
    simpler: query(collection(db, name), ...filters),
    read,
    keep,
    order: (a, b) => rank(b) - rank(a),
    max,
  });
}

/** By date of creation. */
export const listNewest = <Row extends { created_at?: Date }>(
  name: string,
  max: number,
  read: (id: string, data: Stored) => Row,
): Promise<Row[]> => listTop(name, max, { read, by: 'created_at', rankOf: row => row.created_at });
