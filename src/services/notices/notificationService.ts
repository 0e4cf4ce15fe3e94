/** Queues push notices in `push_outbox`, from where the server brings them to the recipient's phone. Never fails. */
import { countDone, deliver, distinctIds } from './deliver';
import type { NoticeMessage, NotificationPayload } from './notificationPayload';

/** Whether a minor's guardians get the notice as well, or in the minor's place. */
type Guardians = 'too' | 'only';

interface PushOutboxMessage {
  recipient_uid: string;
  guardians?: Guardians;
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

const wordsOf = ({ title, body, data }: NoticeMessage): Omit<PushOutboxMessage, 'recipient_uid'> => ({
  title: cut(title, TITLE_LENGTH),
  body: cut(body, BODY_LENGTH),
  data: data ?? {},
});

/** Returns how many notices were actually queued. */
export function queuePush(
  recipientUids: readonly string[],
  message: NoticeMessage,
  guardians?: Guardians,
): Promise<number> {
  const people = distinctIds(recipientUids).filter(uid => uid !== EVERYBODY);
  const words = { ...wordsOf(message), ...(guardians && { guardians }) };
  return countDone(people, recipient_uid =>
    deliver('push_outbox', { recipient_uid, ...words } satisfies PushOutboxMessage),
  );
}

type QueueForAll = (id: string, message: NoticeMessage, guardians?: Guardians) => Promise<number>;

const toAllOf =
  (recipients: 'recipient_club_id' | 'recipient_event_id'): QueueForAll =>
  (id, message, guardians) =>
    countDone([id], () =>
      deliver('push_outbox', { [recipients]: id, ...wordsOf(message), ...(guardians && { guardians }) }),
    );

/** One notice for a whole club: the server finds its members, who may be hundreds. Returns how many were queued. */
export const queueClubPush = toAllOf('recipient_club_id');

/** The same for everybody whom an event has invited, without those who declined: another club's can't be read. */
export const queueEventPush = toAllOf('recipient_event_id');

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
