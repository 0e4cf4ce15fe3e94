/** A document of `admin_audit_log`. */
import { now } from '../time';
import { anyOf, optionalText, type Stored, timestampOnly, toText } from './read';

/**
 * 'other' is also what the reader falls back to, so finding it doesn't prove that it was stored.
 */
export type AdminAuditAction =
  | 'reel_submitted'
  | 'reel_approved'
  | 'reel_rejected'
  | 'reel_deleted'
  | 'user_updated'
  | 'user_deleted'
  | 'guardian_removed'
  | 'content_deleted'
  | 'club_deleted'
  | 'club_verified'
  | 'message_deleted'
  | 'thread_deleted'
  | 'weekly_response_deleted'
  | 'platform_config_updated'
  | 'payment_marked_paid'
  | 'other';

export interface AdminAuditEntry {
  id: string;
  action: AdminAuditAction;
  /** "admin" when the console doesn't know its operator. */
  actor_uid: string;
  actor_email?: string;
  /** Such as "user", "club_bulk" or "community_reel". */
  target_type: string;
  target_id: string;
  /** A short French sentence. */
  summary: string;
  created_at: Date;
}

/**
 * Required texts go through toText, so only actor_email may be undefined. Where timestampOnly gets
 * nothing from created_at, the entry takes the time of this reading, which then differs from one
 * read to the next.
 */
export const adminAuditEntryFromFirestore = (id: string, data: Stored): AdminAuditEntry => ({
  id,
  action: anyOf<AdminAuditAction>(data.action) ?? 'other',
  actor_uid: toText(data.actor_uid),
  actor_email: optionalText(data.actor_email),
  target_type: toText(data.target_type),
  target_id: toText(data.target_id),
  summary: toText(data.summary),
  created_at: timestampOnly(data.created_at) ?? now(),
});
