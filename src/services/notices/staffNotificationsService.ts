/** The inbox inside the application: one document for each recipient, written once and then only marked read. */
import { limit, orderBy, serverTimestamp, where } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { type StaffNotification, staffNotificationFromFirestore } from '@/core/records/staffNotification';
import { countDone, deliver, distinctIds } from './deliver';
import { succeeds } from './succeeds';

export interface InboxNotice extends Omit<StaffNotification, 'id' | 'recipient_uid' | 'read_at' | 'created_at'> {
  recipient_uids: readonly string[];
}

const INBOX = 'staff_notifications';
const notices = new RecordSet(INBOX, staffNotificationFromFirestore);

/** Never fails: returns how many inboxes got the notice. */
const notifyRecipients = (notice: InboxNotice): Promise<number> =>
  countDone(distinctIds(notice.recipient_uids), recipient_uid =>
    deliver(INBOX, {
      recipient_uid,
      type: notice.type,
      title: notice.title,
      body: notice.body,
      event_id: notice.event_id || null,
      club_id: notice.club_id || null,
      player_uid: notice.player_uid || null,
      ...(notice.friendly_match_id && { friendly_match_id: notice.friendly_match_id }),
      ...(notice.booking_id && { booking_id: notice.booking_id }),
      read_at: null,
    }),
  );

/** Newest first. Rejects if the read fails. */
const readInbox = (uid: string, max = 40): Promise<StaffNotification[]> =>
  notices.find(where('recipient_uid', '==', uid), orderBy('created_at', 'desc'), limit(max));

/** The same, but empty when it can't be read. */
const listForUser = (uid: string, max?: number): Promise<StaffNotification[]> => readInbox(uid, max).catch(() => []);

async function markRead(id: string): Promise<void> {
  if (getDb()) await transact(async tx => tx.update(notices.at(id), { read_at: serverTimestamp() }));
}

/** Returns how many were marked; a deleted notice doesn't block the others. */
const markManyRead = (ids: readonly string[]): Promise<number> =>
  countDone(getDb() ? distinctIds(ids) : [], id => succeeds('[staffNotifications] markRead', () => markRead(id)));

export const staffNotificationsService = { notifyRecipients, readInbox, listForUser, markRead, markManyRead };
