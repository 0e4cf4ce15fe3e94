/** Sends a notice of `whoHears` to the people whom it concerns. Never fails. */
import { signedInAccount } from '@/core/auth/signedInAccount';
import { bestEffort } from '@/core/bestEffort';
import type { NoticeMessage } from './notificationPayload';
import { queueClubPush, queueEventPush, queuePush } from './notificationService';
import { type InboxNotice, staffNotificationsService } from './staffNotificationsService';

export interface Notice extends NoticeMessage {
  /** People, a whole club, or all who may still come to an event. The sender is left out, since they know. */
  to: readonly string[] | Promise<readonly string[]> | { clubId: string } | { eventId: string };
  /**
   * The guardians of the minors among them hear it too, or in their place. The server finds them, so the sender learns
   * no address.
   */
  guardians?: 'too' | 'only';
  /** For staff, whose shells have an inbox. */
  inbox?: Omit<InboxNotice, 'recipient_uids' | 'title' | 'body'>;
}

/** Returns how many people a notice is on its way to; a club or an event counts as one. */
export async function tell({ to, guardians, inbox, ...message }: Notice): Promise<number> {
  let told = 0;
  await bestEffort('[notices] tell', async () => {
    const people = await to;
    if ('clubId' in people) {
      told = await queueClubPush(people.clubId, message, guardians);
      return;
    }
    if ('eventId' in people) {
      told = await queueEventPush(people.eventId, message, guardians);
      return;
    }
    const own = signedInAccount()?.uid;
    // A child's own words to the guardians name the child as the recipient.
    const recipient_uids = guardians === 'only' ? people : people.filter(uid => uid !== own);
    const { title, body } = message;
    const [pushed] = await Promise.all([
      queuePush(recipient_uids, message, guardians),
      inbox && staffNotificationsService.notifyRecipients({ ...inbox, recipient_uids, title, body }),
    ]);
    told = pushed;
  });
  return told;
}
