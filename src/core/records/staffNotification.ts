/** A document of `staff_notifications`: one notice in one person's inbox. */
import { now } from '../time';
import { anyOf, optionalText, type Stored, timestampOnly, toText } from './read';

export type StaffNotificationKind = 'generic' | 'player_late' | 'parent_pickup_late' | 'friendly_invite';

export interface StaffNotification {
  id: string;
  recipient_uid: string;
  type: StaffNotificationKind;
  title: string;
  body: string;
  event_id?: string;
  club_id?: string;
  player_uid?: string;
  /** The friendly that a `friendly_invite` is about, which may also be an answer. */
  friendly_match_id?: string;
  /** The coaching session that it is about. */
  booking_id?: string;
  read_at: Date | null;
  created_at: Date;
}

export const staffNotificationFromFirestore = (id: string, data: Stored): StaffNotification => ({
  id,
  recipient_uid: toText(data.recipient_uid),
  type: anyOf<StaffNotificationKind>(data.type) ?? 'generic',
  title: toText(data.title),
  body: toText(data.body),
  event_id: optionalText(data.event_id),
  club_id: optionalText(data.club_id),
  player_uid: optionalText(data.player_uid),
  friendly_match_id: optionalText(data.friendly_match_id),
  booking_id: optionalText(data.booking_id),
  read_at: data.read_at ? (timestampOnly(data.read_at) ?? now()) : null,
  created_at: timestampOnly(data.created_at) ?? now(),
});
