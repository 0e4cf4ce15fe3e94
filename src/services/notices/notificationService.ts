/** Queues push notices in `push_outbox`, from where the server brings them to the recipient's phone. Never fails. */
import { collection, doc, type Transaction } from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { countDone, deliver, distinctIds, signed } from './deliver';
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

const OUTBOX = 'push_outbox';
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

function pushesTo(recipientUids: readonly string[], message: NoticeMessage, guardians?: Guardians) {
  const words = wordsOf(message);
  const people = distinctIds(recipientUids).filter(uid => uid !== EVERYBODY);
  // A guardian's tap opens the page of the child whom the notice is about.
  const forGuardians = (playerUid: string) => guardians && { guardians, data: { playerUid, ...words.data } };
  return people.map(
    (recipient_uid): PushOutboxMessage => ({ recipient_uid, ...words, ...forGuardians(recipient_uid) }),
  );
}

/** Returns how many notices were actually queued. */
export const queuePush = (
  recipientUids: readonly string[],
  message: NoticeMessage,
  guardians?: Guardians,
): Promise<number> => countDone(pushesTo(recipientUids, message, guardians), push => deliver(OUTBOX, push));

export const newPushId = (): string => doc(collection(requireDb(), OUTBOX)).id;

/** They are queued if the transaction succeeds, and only then. An id is for a notice to a single person. */
export function queuePushWithin(
  tx: Transaction,
  recipientUids: readonly string[],
  message: NoticeMessage,
  guardians?: Guardians,
  id?: string,
): void {
  for (const push of pushesTo(recipientUids, message, guardians))
    tx.set(doc(requireDb(), OUTBOX, id ?? newPushId()), signed(push));
}

type QueueForAll = (id: string, message: NoticeMessage, guardians?: Guardians) => Promise<number>;

const toAllOf =
  (recipients: 'recipient_club_id' | 'recipient_event_id' | 'recipient_goal_id'): QueueForAll =>
  (id, message, guardians) =>
    countDone([id], () => deliver(OUTBOX, { [recipients]: id, ...wordsOf(message), ...(guardians && { guardians }) }));

/** One notice for a whole club: the server finds its members, who may be hundreds. Returns how many were queued. */
export const queueClubPush = toAllOf('recipient_club_id');

/** The same for everybody whom an event has invited, without those who declined: another club's can't be read. */
export const queueEventPush = toAllOf('recipient_event_id');

/** The same for everybody who has given to a goal, whom its club doesn't know. */
export const queueGoalPush = toAllOf('recipient_goal_id');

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
