/** What clubs ask of their members. */
import { serverTimestamp } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { paymentRequestFromFirestore, type TeamPaymentRequest } from './adminRecords';
import { listTop } from './listing';

const NAME = 'team_payment_requests';
const requests = new RecordSet(NAME, paymentRequestFromFirestore);

/** The latest due date first. */
const listAllPaymentRequests = (max = 100): Promise<TeamPaymentRequest[]> =>
  listTop(NAME, max, { read: paymentRequestFromFirestore, by: 'due_at', rankOf: request => request.due_at });

function requirePending(request: TeamPaymentRequest): void {
  if (request.status !== 'pending') throw new Error('Cette demande de paiement n’est plus en attente.');
}

/** Two operators may decide at once: only a pending request is marked paid or deleted. */
async function updatePaymentStatus(requestId: string, status: 'pending' | 'paid'): Promise<void> {
  requireDb();
  await transact(async tx => {
    const request = await requests.getIn(tx, requestId);
    if (!request) throw new Error('Cette demande de paiement n’existe plus.');
    if (status === 'paid') requirePending(request);
    const paid_at = status === 'paid' ? serverTimestamp() : null;
    tx.update(requests.at(requestId), { status, paid_at, updated_at: serverTimestamp() });
  });
}

async function deletePaymentRequest(requestId: string): Promise<void> {
  requireDb();
  await transact(async tx => {
    const request = await requests.getIn(tx, requestId);
    if (!request) return;
    requirePending(request);
    tx.delete(requests.at(requestId));
  });
}

export const adminPayments = { listAllPaymentRequests, updatePaymentStatus, deletePaymentRequest };
