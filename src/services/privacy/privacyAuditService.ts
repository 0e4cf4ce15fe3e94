/** What was done to the access to somebody's records, for that person to read. Entries are only ever added. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { orEmpty, RecordSet } from '@/core/backend/recordSet';
import { bestEffort } from '@/core/bestEffort';
import { type PrivacyAuditEntry, privacyAuditEntryFromFirestore } from '@/core/records/privacyGrant';

const entries = new RecordSet('privacy_audit_log', privacyAuditEntryFromFirestore);

export const privacyAuditService = {
  /** Never rejects: what it reports has already happened. */
  async log({ owner_uid = '', context = '', ...entry }: Omit<PrivacyAuditEntry, 'id' | 'created_at'>): Promise<void> {
    if (!getDb()) return;
    const fields = { ...entry, owner_uid: owner_uid || null, context: context || null, created_at: serverTimestamp() };
    await bestEffort('[privacyAudit]', () => entries.add(fields, entries.newId()));
  },

  /** Newest first. */
  listForOwner: (ownerUid: string, max = 40): Promise<PrivacyAuditEntry[]> =>
    orEmpty(
      entries.find(where('owner_uid', '==', ownerUid), orderBy('created_at', 'desc'), limit(max)),
      '[privacyAudit] list',
    ),
};
