/** The documents of `privacy_access_grants` and `privacy_audit_log`. */
import { now } from '../time';
import { anyOf, optionalDate, optionalText, optionalTextList, type Stored, toDate, toText } from './read';

export type SensitiveResourceType = 'medical_document' | 'medical_appointment' | 'personal_document';
/** One record, every medical one of the owner's, or every personal one. */
export type PrivacyGrantScope = 'resource' | 'all_medical' | 'all_personal';

export interface PrivacyGrant {
  id: string;
  owner_uid: string;
  grantee_uid: string;
  resource_type: SensitiveResourceType;
  resource_id?: string;
  scope: PrivacyGrantScope;
  /** "read" is the only one that the application asks for. */
  permissions: string[];
  purpose?: string;
  expires_at?: Date;
  revoked_at?: Date;
  created_at: Date;
  updated_at: Date;
}

const UNREADABLE = new Date(Number.NaN);

/** A date that closes a grant. One that can't be read must close it too, so it doesn't count as missing. */
const closingDate = (value: unknown): Date | undefined =>
  value === undefined || value === null || value === '' ? undefined : (optionalDate(value) ?? UNREADABLE);

export const privacyGrantFromFirestore = (id: string, data: Stored): PrivacyGrant => ({
  id,
  owner_uid: toText(data.owner_uid),
  grantee_uid: toText(data.grantee_uid),
  resource_type: anyOf<SensitiveResourceType>(data.resource_type) || 'medical_document',
  resource_id: optionalText(data.resource_id),
  scope: anyOf<PrivacyGrantScope>(data.scope) || 'resource',
  permissions: optionalTextList(data.permissions) ?? ['read'],
  purpose: optionalText(data.purpose),
  expires_at: closingDate(data.expires_at),
  revoked_at: closingDate(data.revoked_at),
  created_at: toDate(data.created_at),
  updated_at: toDate(data.updated_at),
});

export interface PrivacyAuditEntry {
  id: string;
  actor_uid: string;
  action: 'grant' | 'revoke';
  resource_type: 'privacy_grant';
  resource_id: string;
  /** Whose records are concerned. */
  owner_uid?: string;
  context?: string;
  created_at: Date;
}

export const privacyAuditEntryFromFirestore = (id: string, data: Stored): PrivacyAuditEntry => ({
  id,
  actor_uid: toText(data.actor_uid),
  action: anyOf<PrivacyAuditEntry['action']>(data.action) ?? 'grant',
  resource_type: 'privacy_grant',
  resource_id: toText(data.resource_id),
  owner_uid: optionalText(data.owner_uid),
  context: optionalText(data.context),
  created_at: optionalDate(data.created_at) ?? now(),
});
