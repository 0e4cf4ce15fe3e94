/** Queues push notices in `push_outbox`, from where the server brings them to the recipient's phone. Never fails. */
import { countDone, deliver, distinctIds } from './deliver';
import type { NoticeMessage, NotificationPayload } from './notificationPayload';

interface PushOutboxMessage {
  recipient_uid: string;
  title: string;
  body: string;
  data: Partial<NotificationPayload>;
}

const TITLE_LENGTH = 80;
const BODY_LENGTH = 180;
/** Only the server may broadcast. */
const EVERYBODY = 'broadcast';

/** Never cut an emoji in half: the backend can't store a lone surrogate. */
const cut = (text: string, length: number) => text.slice(0, length).replace(/[\ud800-\udbff]$/, '');

const messageFor = (recipient_uid: string, { title, body, data }: NoticeMessage): PushOutboxMessage => ({
  recipient_uid,
  title: cut(title, TITLE_LENGTH),
  body: cut(body, BODY_LENGTH),
  data: data ?? {},
});

/** Returns how many notices were actually queued. */
export function queuePush(recipientUids: readonly string[], message: NoticeMessage): Promise<number> {
  const people = distinctIds(recipientUids).filter(uid => uid !== EVERYBODY);
  return countDone(people, uid => deliver('push_outbox', messageFor(uid, message)));
}

export const notificationService = {
  async sendPush(recipientUid: string, message: NoticeMessage): Promise<void> {
    await queuePush([recipientUid], message);
  },
  /** Returns how many distinct ids it handled, whether or not their notices were queued. */
  async sendPushToMany(recipientUids: readonly string[], message: NoticeMessage): Promise<number> {
    await queuePush(recipientUids, message);
    return distinctIds(recipientUids).length;
  },
};
