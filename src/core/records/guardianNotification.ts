/** A document of `guardian_notifications`: a child is invited to an event, or asks for a seat in somebody's car. */
import { type Stored, textOnly, timestampOnly, toText } from './read';

export type GuardianNotificationKind = 'minor_invite' | 'carpool_request';

export interface GuardianNotification {
  id: string;
  guardian_email: string;
  child_uid: string;
  event_id: string;
  event_title: string;
  event_city: string | null;
  event_starts_at: Date | null;
  type: GuardianNotificationKind;
  source: 'team_events' | 'carpool_offers';
  read_at: Date | null;
  created_at: Date;
}

/**
 * A Date passes through as the same object, and other values go to `timestampOnly`. What it can't
 * read becomes null, so an unreadable `read_at` looks the same as a missing one.
 */
const dateOrNull = (value: unknown): Date | null => (value instanceof Date ? value : (timestampOnly(value) ?? null));

/**
 * `type` and `source` are each compared with one literal, and any other value takes the second: a
 * new kind would read as "minor_invite" until it is added here. A missing `created_at` becomes
 * 1970, which sorts as the oldest.
 */
export const guardianNotificationFromFirestore = (id: string, data: Stored): GuardianNotification => ({
  id,
  guardian_email: toText(data.guardian_email),
  child_uid: toText(data.child_uid),
  event_id: toText(data.event_id),
  event_title: toText(data.event_title, 'Invitation équipe'),
  event_city: textOnly(data.event_city) ?? null,
  event_starts_at: dateOrNull(data.event_starts_at),
  type: data.type === 'carpool_request' ? 'carpool_request' : 'minor_invite',
  source: data.source === 'carpool_offers' ? 'carpool_offers' : 'team_events',
  read_at: dateOrNull(data.read_at),
  created_at: dateOrNull(data.created_at) ?? new Date(0),
});
