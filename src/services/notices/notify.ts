import { type GuardianNotice, notifyGuardiansForMinorInvitees } from './guardianNotices';
import type { NoticeMessage } from './notificationPayload';
import { queuePush } from './notificationService';
import { type InboxNotice, staffNotificationsService } from './staffNotificationsService';

export interface Notices {
  /** In the recipients' inbox inside the application. */
  inbox?: InboxNotice;
  /** On the recipients' phones. */
  push?: NoticeMessage & { recipient_uids: readonly string[] };
  /** In the list of invitations on the home of each guardian of an invited minor. */
  guardians?: GuardianNotice;
}

/** How many notices were really written, by channel. */
export interface Delivered {
  inbox: number;
  push: number;
  guardians: number;
}

/** Commands send all their notices through here. It never rejects: failures are logged. */
export async function notify(notices: Notices): Promise<Delivered> {
  const [inbox, push, guardians] = await Promise.all([
    notices.inbox ? staffNotificationsService.notifyRecipients(notices.inbox) : 0,
    notices.push ? queuePush(notices.push.recipient_uids, notices.push) : 0,
    notices.guardians ? notifyGuardiansForMinorInvitees(notices.guardians) : 0,
  ]);
  return { inbox, push, guardians };
}
