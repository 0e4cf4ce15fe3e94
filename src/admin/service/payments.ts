/** What clubs ask of their members. */
import {
  and,
  collection,
  count,
  getAggregateFromServer,
  type QueryConstraint,
  query,
  serverTimestamp,
  sum,
  where,
} from 'firebase/firestore';
import { getDb, requireDb } from '@/core/backend/documents';
import { readableFailure } from '@/core/backend/failures';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import type { RowPage } from '@/core/usePages';
import { paymentRequestFromFirestore, type TeamPaymentRequest } from './adminRecords';
import { readPage } from './pages';

/**
 * The list, the totals and the transactions all take the collection's name from here, so they
 * can't drift apart.
 */
const NAME = 'team_payment_requests';
const requests = new RecordSet(NAME, paymentRequestFromFirestore);
const PAGE_SIZE = 30;

/** The latest due date first, then those without one. */
const readPaymentRequests = (size = PAGE_SIZE, clubId?: string): Promise<RowPage<TeamPaymentRequest>> =>
  readPage(NAME, {
    read: paymentRequestFromFirestore,
    by: 'due_at',
    filter: clubId ? and(where('club_id', '==', clubId)) : undefined,
    size,
  });

/**
 * The rows are cut to `max` here, so a page that brings more than was asked can't lengthen the
 * list.
 */
const listAllPaymentRequests = async (max = 100): Promise<TeamPaymentRequest[]> =>
  (await readPaymentRequests(max)).rows.slice(0, max);

export interface PaymentTotal {
  count: number;
  euros: number;
}

/**
 * The server counts the matching requests and adds up their `amount_eur`, so none of them is
 * downloaded. Without filters the query covers the whole collection.
 */
async function totalOf(...filters: QueryConstraint[]): Promise<PaymentTotal> {
  const db = getDb();
  // Without a database the totals are zeros and not an error.
  if (!db) return { count: 0, euros: 0 };
  const found = query(collection(db, NAME), ...filters);
  const totals = await getAggregateFromServer(found, { count: count(), euros: sum('amount_eur') }).catch(failure =>
    Promise.reject(readableFailure(failure)),
  );
  return totals.data();
}

/** Added up by the server over all requests. One without a status is pending. */
async function readPaymentTotals(): Promise<{ paid: PaymentTotal; pending: PaymentTotal }> {
  // A Firestore `!=` leaves out records that lack the field, so `settled` holds neither the
  // pending requests nor those without a status. Taking it from `all` leaves both: 10 requests of
  // which 6 are settled make 4 pending, and the euros go the same way. Asking for `== 'pending'`
  // would miss those without a status.
  const [all, paid, settled] = await Promise.all([
    totalOf(),
    totalOf(where('status', '==', 'paid')),
    totalOf(where('status', '!=', 'pending')),
  ]);
  return { paid, pending: { count: all.count - settled.count, euros: all.euros - settled.euros } };
}

function requirePending(request: TeamPaymentRequest): void {
  if (request.status !== 'pending') throw new Error('Cette demande de paiement n’est plus en attente.');
}

/** Two operators may decide at once: only a pending request is marked paid or deleted. */
async function updatePaymentStatus(requestId: string, status: 'pending' | 'paid'): Promise<void> {
  requireDb();
  await transact(async tx => {
    // Read inside the transaction, so the status that is checked is the one that the write
    // replaces. With a read outside it, another operator's decision could slip in between.
    const request = await requests.getIn(tx, requestId);
    if (!request) throw new Error('Cette demande de paiement n’existe plus.');
    // Only the step to paid needs a pending request. The step back to pending is accepted from any
    // status and clears `paid_at`.
    if (status === 'paid') requirePending(request);
    const paid_at = status === 'paid' ? serverTimestamp() : null;
    tx.update(requests.at(requestId), { status, paid_at, updated_at: serverTimestamp() });
  });
}

async function deletePaymentRequest(requestId: string): Promise<void> {
  requireDb();
  await transact(async tx => {
    const request = await requests.getIn(tx, requestId);
    // A request that is already gone counts as deleted, so repeating a deletion succeeds, whereas
    // changing its status throws.
    if (!request) return;
    requirePending(request);
    tx.delete(requests.at(requestId));
  });
}

export const adminPayments = {
  readPaymentRequests,
  readPaymentTotals,
  listAllPaymentRequests,
  updatePaymentStatus,
  deletePaymentRequest,
};
