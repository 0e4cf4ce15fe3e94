/*
 * Lets a signed-in sponsor send a text to one other participant of an existing conversation. The
 * checks go from the sender's role to the thread and then to the receiver, and nothing is written
 * until all have passed. Then the message is added and the thread's summary follows it.
 */
import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { acceptsContact } from './shared/people.ts';
import { missing, refusal, signedIn } from './shared/rights.ts';
import { list } from './shared/stored.ts';

/** Sponsors write through here and not into the documents themselves, so every condition of a message is checked again. */
export const sendSponsorClubMessage: ServerFunction = (data, context) => {
  const { uid } = signedIn(context);
  const { records, now } = context.backend;
  const input = new Input(data);
  const threadId = input.id('threadId');
  const receiverUid = input.id('receiverUid');
  const body = input.text('body', 2000);
  if (records.get(`users/${uid}`)?.role !== 'sponsor') throw refusal('Cet envoi est réservé aux sponsors.');
  const thread = records.get(`message_threads/${threadId}`);
  const participants = list(thread?.participant_ids);
  // A thread that doesn't exist and one the caller isn't part of get the same answer, so the two
  // can't be told apart.
  if (!thread || receiverUid === uid || !participants.includes(uid) || !participants.includes(receiverUid))
    throw missing('Conversation introuvable.');
  // Everybody in a group reads the message, children included, whoever is named as its receiver.
  if (threadId.startsWith('team__')) throw refusal('Cet envoi ne s’adresse qu’à une seule personne.');
  // Threads without a request_status count as accepted.
  if ((thread.request_status ?? 'accepted') !== 'accepted') throw refusal('Cette conversation n’est pas active.');
  const receiver = records.get(`users/${receiverUid}`);
  if (!receiver) throw missing('Ce compte n’existe plus.');
  if (!acceptsContact(receiver, uid))
    throw refusal('Ce compte mineur n’accepte les messages que des contacts approuvés par le tuteur.');

  const created_at = now();
  records.add('messages', { thread_id: threadId, sender_id: uid, receiver_id: receiverUid, body, created_at });
  // The set keeps a receiver with several unread messages in the list just once.
  const unread = new Set([...list(thread.unread_by), receiverUid]);
  records.update(`message_threads/${threadId}`, { last_message: body, updated_at: created_at, unread_by: [...unread] });
  return {};
};
