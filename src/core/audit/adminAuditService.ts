/** Who changed what and when, for the operators. Entries are only ever added. */
import { collection, doc, getDocsFromServer, limit, orderBy, query, serverTimestamp } from 'firebase/firestore';
import { documentAt } from '../backend/documentAt';
import { getDb } from '../backend/documents';
import { readableFailure } from '../backend/failures';
import { transact } from '../backend/writes';
import { type AdminAuditEntry, adminAuditEntryFromFirestore } from '../records/adminAuditEntry';

const LOG = 'admin_audit_log';

export type NewAuditEntry = Omit<AdminAuditEntry, 'id' | 'created_at' | 'actor_email'> & {
  actor_email?: string | null;
};

export const adminAuditService = {
  /**
   * Never rejects: the action has already happened, and stays valid without its log entry. With an `id`, what is logged
   * again stays one entry.
   */
  async log(
    { action, actor_uid, actor_email, target_type, target_id, summary }: NewAuditEntry,
    id?: string,
  ): Promise<void> {
    try {
      const db = getDb();
      if (!db) return;
      const entry = id ? documentAt(db, LOG, id) : doc(collection(db, LOG));
      const fields = { action, actor_uid, actor_email: actor_email || undefined, target_type, target_id, summary };
      await transact(async tx => void tx.set(entry, { ...fields, created_at: serverTimestamp() }));
    } catch (failure) {
      console.warn('[adminAudit] entry not written:', failure);
    }
  },

  /** Newest first. Rejects when the log can't be read. */
  async readRecent(max = 80): Promise<AdminAuditEntry[]> {
    const db = getDb();
    if (!db) return [];
    const found = await getDocsFromServer(query(collection(db, LOG), orderBy('created_at', 'desc'), limit(max))).catch(
      failure => Promise.reject(readableFailure(failure)),
    );
    return found.docs.map(entry => adminAuditEntryFromFirestore(entry.id, entry.data()));
  },

  /** The same for what can do without; empty when the log can't be read. */
  listRecent: (max?: number): Promise<AdminAuditEntry[]> =>
    adminAuditService.readRecent(max).catch(failure => {
      console.warn('[adminAudit] log not read:', failure);
      return [];
    }),
};
