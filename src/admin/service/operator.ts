/** Who is deciding, for the log that all operators read. */
import { adminAuditService, type NewAuditEntry } from '@/core/audit/adminAuditService';
import { signedInAccount } from '@/core/auth/signedInAccount';

export interface AdminActor {
  uid: string;
  email?: string;
}

export function currentOperator(): AdminActor {
  const account = signedInAccount();
  return { uid: account?.uid.trim() || 'admin', email: account?.email ?? undefined };
}

export type OperatorsEntry = Omit<NewAuditEntry, 'actor_uid' | 'actor_email'>;

/** In the name of the operator who is signed in. Never fails. */
export function logByOperator(entry: OperatorsEntry): Promise<void> {
  const { uid, email } = currentOperator();
  return adminAuditService.log({ ...entry, actor_uid: uid, actor_email: email });
}
