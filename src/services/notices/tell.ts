/** Sends a notice of `whoHears` to the people whom it concerns. Never fails. */
import type { Transaction } from 'firebase/firestore';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { bestEffort } from '@/core/bestEffort';
import type { NoticeMessage } from './notificationPayload';
import { queueClubPush, queueEventPush, queueGoalPush, queuePush, queuePushWithin } from './notificationService';
import { type InboxNotice, staffNotificationsService } from './staffNotificationsService';

export interface Notice extends NoticeMessage {
  /**
   * People, a whole club, all who may still come to an event, or all who have given to a goal. The sender is left out,
   * since they know.
   */
  to: readonly string[] | Promise<readonly string[]> | { clubId: string } | { eventId: string } | { goalId: string };
  /**
   * The guardians of the minors among them hear it too, or in their place. The server finds them, so the sender learns
   * no address.
   */
  guardians?: 'too' | 'only';
  /** Also in the inbox inside the application, with the same words unless it has its own. */
  inbox?: Omit<InboxNotice, 'recipient_uids' | 'title' | 'body'> & Partial<Pick<InboxNotice, 'title'>>;
}

/** Everything that a transaction can send with its own writes. */
export interface TransactedNotice extends Omit<Notice, 'to' | 'inbox'> {
  to: readonly string[];
  /** Where the access rules ask for this very notice. */
  id?: string;
}

/** The sender is left out, since they know. A child's own words to the guardians name the child as the recipient. */
const hearers = (people: readonly string[], guardians: Notice['guardians']): readonly string[] =>
  guardians === 'only' ? people : people.filter(uid => uid !== signedInAccount()?.uid);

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
    if ('goalId' in people) {
      told = await queueGoalPush(people.goalId, message, guardians);
      return;
    }
    const recipient_uids = hearers(people, guardians);
    const { title, body } = message;
    const reached = await Promise.all([
      queuePush(recipient_uids, message, guardians),
      inbox ? staffNotificationsService.notifyRecipients({ title, body, ...inbox, recipient_uids }) : 0,
    ]);
    told = Math.max(...reached);
  });
  return told;
}

/**
 * Sends notices with the transaction that changes their record: nobody is put out of a car, say, without hearing of it.
 * The access rules then see the record that still joined the two people.
 */
export function tellWithin(tx: Transaction, ...notices: TransactedNotice[]): void {
  for (const { to, guardians, id, ...message } of notices)
    queuePushWithin(tx, hearers(to, guardians), message, guardians, id);
}
