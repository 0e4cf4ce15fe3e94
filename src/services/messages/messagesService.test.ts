/*
 * Drives the messaging service through the kit's backend and compares what it returns with the
 * records it leaves behind. Tests sign people in, open a conversation with `open`, write with
 * `say`, and wrap calls made for the second person in that person's `run`. Both helpers reach the
 * same thread through `threadIdFor`, so `say` is refused until someone has opened the pair's
 * conversation. The contact button is tested here too, because it ends in the same thread
 * creation.
 */
import { childOf, contact, storedUser, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { loseNextAnswer } from '@tests/requests';
import { until } from '@tests/until';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import type { ChatMessage } from '@/core/records/messaging';
import { messagesService } from './messagesService';
import { openContactConversation } from './openContactConversation';
import { threadIdFor } from './threadIds';

const kit = startKit();
const { getOrCreateThread, sendMessage, listMessages, listThreads, resolveThreadRequest } = messagesService;
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
// Also puts `fetch` back when a test fails before its own `mockRestore`.
afterEach(() => jest.restoreAllMocks());

const storedThread = (id: string) => kit.backend.records.get(`message_threads/${id}`);
const storedBodies = () => kit.backend.records.list('messages').map(({ data }) => data.body);
const nameOf = (person: Person) => storedUser(kit, person).display_name;
/**
 * The opener calls the other "Toi", whoever that is, so the stored names tell who opened the
 * conversation last.
 */
const open = (from: Person, to: Person, roles = {}) => getOrCreateThread(from.uid, nameOf(from), to.uid, 'Toi', roles);
/**
 * The sender is read from the store at each call, so settings changed between two messages count
 * for the second. Passing it is also what turns on the screen time, document and sponsor branches
 * of `sendMessage`.
 */
const say = (from: Person, to: Person, text = 'Salut') =>
  sendMessage(threadIdFor(from.uid, to.uid), from.uid, to.uid, text, storedUser(kit, from));

async function twoAdults() {
  const [me, other] = [await kit.signIn('coach'), await kit.phone('player')];
  return { me, other, id: await open(me, other) };
}

test('a message reaches the inbox of the other, unread until they open it', async () => {
  const { me, other, id } = await twoAdults();
  // The spaces are there to be trimmed: the preview and the stored body are both "Match à 15 h".
  await say(me, other, '  Match à 15 h ');
  const inbox = () => other.run(() => listThreads(other.uid));
  expect(await inbox()).toMatchObject([
    { id, participant_name: nameOf(me), last_message: 'Match à 15 h', unread: true },
  ]);
  // Only the receiver is added to `unread_by`, so the sender's own inbox shows the conversation as
  // read.
  expect(await listThreads(me.uid)).toMatchObject([{ participant_name: 'Toi', unread: false }]);

  await other.run(() => messagesService.markThreadRead(id, other.uid));
  expect(await inbox()).toMatchObject([{ unread: false }]);
  expect(await other.run(() => open(other, me))).toBe(id);
  // Opening an existing thread merges both names again, so "Toi" now stands for the first opener.
  // The order of `participant_ids` and the last message stay as they were, because that branch
  // does not write them.
  expect(storedThread(id)).toMatchObject({
    participant_ids: [me.uid, other.uid],
    participant_names: { [me.uid]: 'Toi', [other.uid]: nameOf(other) },
    last_message: 'Match à 15 h',
  });
});

test('two people who open their conversation and write at the same moment lose nothing', async () => {
  const [me, other] = [await kit.signIn('coach'), await kit.phone('player')];
  const greet = (from: Person, to: Person) => open(from, to).then(() => say(from, to, from.email));
  // Both may find no thread at first. The id is the same from either side, so the transaction that
  // loses the race runs again, finds the thread and merges into it instead of replacing it.
  await Promise.all([greet(me, other), other.run(() => greet(other, me))]);
  expect(kit.backend.records.list('message_threads')).toHaveLength(1);
  // Either message may be stored first, hence the sort.
  expect(storedBodies().sort()).toEqual([me.email, other.email]);
});

test('a long conversation shows its newest 80 messages, oldest first, also live', async () => {
  const { me, other, id } = await twoAdults();
  // The bodies 1 to 100 are dated 1 to 100 ms after the epoch, so number order is time order and a
  // message sent later through the service is the newest.
  for (let number = 1; number <= 100; number++)
    kit.backend.records.add('messages', { thread_id: id, body: `${number}`, created_at: new Date(number) });
  const ends = (list: ChatMessage[]) => [list.length, list[0]?.body, list.at(-1)?.body];
  // Of 100 messages the newest 80 are 21 to 100.
  expect(ends(await listMessages(id))).toEqual([80, '21', '100']);

  let live: ChatMessage[] = [];
  const stop = messagesService.subscribeMessages(id, list => {
    live = list;
  });
  await other.run(() => say(other, me));
  // The new message makes 101, so the window moves on by one: 21 drops out and 22 becomes the
  // oldest. Updates reach the listener some time after the write, so the check is repeated until
  // it holds.
  await until(() => expect(ends(live)).toEqual([80, '22', 'Salut']));
  stop?.();
});

test('nothing of a message is stored without its thread, a network or a fitting body', async () => {
  const { me, other, id } = await twoAdults();
  await expect(say(me, other, '  ')).rejects.toThrow('Message vide.');
  await expect(say(me, other, 'a'.repeat(2001))).rejects.toThrow('Message trop long (max 2000 caractères).');
  // Nobody has opened a conversation with this new person, so there is no thread to write in.
  await expect(say(me, await kit.person('player'))).rejects.toThrow('Conversation introuvable.');
  // Only the thread's write is made to fail. The message shares its transaction, so it must not be
  // stored either.
  kit.failWrite(`message_threads/${id}`);
  await expect(say(me, other)).rejects.toThrow('Accès refusé');
  kit.repair();
  await kit.goOffline();
  await expect(say(me, other)).rejects.toThrow('Pas de réseau');
  await kit.goOnline();
  // 2002 characters as typed, but exactly 2000 after trimming: the limit applies to the trimmed
  // body and is inclusive. As the only body stored, it also proves that the failed attempts above
  // left nothing.
  await say(me, other, ` ${'é'.repeat(2000)} `);
  expect(storedBodies()).toEqual(['é'.repeat(2000)]);
}, 30_000);

test('reactions of two phones at once both stay, and a second tap takes one back', async () => {
  const { me, other, id } = await twoAdults();
  await say(me, other);
  const messageId = (await listMessages(id))[0]?.id ?? '';
  const toggle = (who: Person) => messagesService.toggleReaction(messageId, '🔥', who.uid);
  // Each toggle must change only its own uid. If either wrote back a whole list read earlier, the
  // other's reaction would be lost.
  await Promise.all([toggle(me), other.run(() => toggle(other))]);
  await toggle(me);
  expect(kit.backend.records.get(`messages/${messageId}`)?.reactions).toEqual({ '🔥': [other.uid] });
  // Reacting to a message that is gone does nothing and raises no error.
  await expect(messagesService.toggleReaction('gone', '🔥', me.uid)).resolves.toBeUndefined();
});

test('a reaction whose answer gets lost stays', async () => {
  const { me, other, id } = await twoAdults();
  await say(me, other);
  const messageId = (await listMessages(id))[0]?.id ?? '';
  const answer = loseNextAnswer();
  await messagesService.toggleReaction(messageId, '🔥', me.uid);
  // Makes sure that an answer really was lost; otherwise an ordinary tap would pass this test. A
  // toggle repeated blindly after the loss would take the reaction back.
  expect(answer.isLost).toBe(true);
  expect(kit.backend.records.get(`messages/${messageId}`)?.reactions).toEqual({ '🔥': [me.uid] });
});

test('a sponsor writes through the server', async () => {
  const [sponsor, club] = [await kit.signIn('sponsor'), await kit.person('club')];
  const id = await open(sponsor, club);
  await say(sponsor, club);
  // For this role `sendMessage` calls a server function and writes nothing itself, so the unread
  // mark of the club has to come from that function as well.
  expect([storedBodies(), storedThread(id)?.unread_by]).toEqual([['Salut'], [club.uid]]);
});

describe('a player and an agent', () => {
  const roles = { currentRole: 'agent', otherRole: 'player' };
  async function asked() {
    const [agent, player] = [await kit.signIn('coach', { role: 'agent' }), await kit.phone('player')];
    return { agent, player, id: await open(agent, player, roles) };
  }

  test('talk once the recipient has accepted', async () => {
    const { agent, player, id } = await asked();
    // The request itself counts as unread for the recipient, before any message exists.
    expect(storedThread(id)).toMatchObject({ last_message: 'Demande de message', unread_by: [player.uid] });
    await expect(say(agent, player)).rejects.toThrow('Demande en attente');
    // A requester may only cancel and a recipient may only accept or refuse. Someone on neither
    // side is turned away before the action is looked at.
    await expect(resolveThreadRequest(id, agent.uid, 'accept')).rejects.toThrow('Action impossible sur cette demande.');
    await expect(resolveThreadRequest(id, 'nobody', 'accept')).rejects.toThrow('Vous ne pouvez pas traiter');

    expect(await player.run(() => resolveThreadRequest(id, player.uid, 'accept'))).toBe('accepted');
    expect(storedThread(id)).toMatchObject({ thread_kind: 'standard', last_message: 'Demande acceptée' });
    expect(kit.backend.records.get(`message_requests/req_${id}`)).toMatchObject({
      status: 'accepted',
      resolved_at: expect.any(Date),
    });
    await say(agent, player);
    // Once accepted, the request is no longer pending, so even the requester's own action is
    // refused.
    await expect(resolveThreadRequest(id, agent.uid, 'cancel')).rejects.toThrow('Action impossible');
  });

  // Cancelling has no preview of its own, so the thread keeps "Demande de message", while a
  // refusal replaces it.
  test.each([
    ['refuse', 'refused', 'Demande refusée'],
    ['cancel', 'cancelled', 'Demande de message'],
  ] as const)('never talk after "%s", even when they open it again', async (action, request_status, last_message) => {
    const { agent, player, id } = await asked();
    if (action === 'cancel') await resolveThreadRequest(id, agent.uid, action);
    else await player.run(() => resolveThreadRequest(id, player.uid, action));
    // Reopening finds the thread and merges only names, proof and date, so the settled status
    // survives.
    await open(agent, player, roles);
    expect(storedThread(id)).toMatchObject({ request_status, last_message, thread_kind: 'message_request' });
    await expect(say(agent, player)).rejects.toThrow('Cette conversation n’est pas active.');
  });

  test('start over when an operator has removed their conversation', async () => {
    const { agent, player, id } = await asked();
    await resolveThreadRequest(id, agent.uid, 'cancel');
    // Only the thread goes; the cancelled request stays behind. With no thread found, opening
    // takes the creation path, which overwrites that request with a pending one.
    kit.backend.records.delete(`message_threads/${id}`);
    await open(agent, player, roles);
    expect(kit.backend.records.get(`message_requests/req_${id}`)?.status).toBe('pending');
  });
});

describe('minors', () => {
  const parent = { email: 'parent@korvel.test' };
  const THURSDAY = '2026-03-05T17:00';

  test('two who have approved each other talk, until the list of one says otherwise', async () => {
    const [lea, zoe] = [await kit.signIn('player', childOf(parent)), await kit.person('player', childOf(parent))];
    kit.setTime(THURSDAY);
    storeSettings(kit, lea, { approved_contacts: [contact({ uid: 'coach' }), contact(zoe)] });
    storeSettings(kit, zoe, { approved_contacts: [contact(lea)] });
    await open(lea, zoe);
    // The second call takes the branch for an existing thread, which has to pass the same
    // approval.
    await open(lea, zoe);
    // Lea moves from first to second place in Zoe's list. `sendMessage` proves the contact anew
    // for each message, so a change since the opening must not stop her.
    storeSettings(kit, zoe, { approved_contacts: [contact({ uid: 'coach' }), contact(lea)] }); // another order
    await say(lea, zoe);
    // Lea is still listed but no longer approved, and being listed is not enough.
    storeSettings(kit, zoe, { approved_contacts: [contact(lea, false)] });
    await expect(say(lea, zoe)).rejects.toThrow('contacts approuvés par le tuteur');
    expect(storedBodies()).toEqual(['Salut']);
  });

  // The first row falls on a Saturday. The second keeps the permitted Thursday, so that the screen
  // time check, which runs first, passes and the missing documents are what refuses.
  test.each([
    ['on a day off', '2026-03-07T17:00', {}, 'Limite de temps parentale atteinte.'],
    ['before their documents are in', THURSDAY, { onboarding_documents_submitted: false }, 'Envoyez vos documents'],
  ])('send nothing %s', async (_when, time, over, refusal) => {
    const coach = await kit.person('coach');
    const child = await kit.signIn('player', { ...childOf(parent, { approved_contacts: [contact(coach)] }), ...over });
    kit.setTime(time);
    // Opening succeeds in both rows: these two checks belong to sending, not to creating a thread.
    await open(child, coach);
    await expect(say(child, coach)).rejects.toThrow(refusal);
  });

  test.each([
    ['an approved coach', true, true, undefined],
    ['a coach who is not approved', true, false, 'Contrôle parental'],
    ['an unverified coach', false, true, 'Vérification requise'],
  ])('the contact button of %s, who holds only the public view', async (_who, is_verified, approved, title) => {
    const coach = await kit.signIn('coach', { is_verified });
    // The empty profile leaves no age to judge by, so the answer has to come from the lookup by
    // uid and not from the card the button holds.
    const ageless = { ...childOf(parent, { approved_contacts: [contact(coach, approved)] }), profile: {} };
    const child = sanitizePublicUser(storedUser(kit, await kit.person('player', ageless)));
    const onOpen = jest.fn();
    await openContactConversation(storedUser(kit, coach), child, '', onOpen);
    expect(kit.dialogs.shown.map(dialog => dialog.title)).toEqual(title ? [title] : []);
    expect(onOpen.mock.calls).toEqual(title ? [] : [[threadIdFor(coach.uid, child.uid)]]);
  });
});

test('the contact button shows a failure and does not throw it', async () => {
  const [me, other] = [await kit.signIn('parent'), await kit.person('club')];
  // The rejection comes from the callback, after the thread was made. The conversation therefore
  // stays in the inbox, under the name the button passed rather than the stored one.
  await openContactConversation(storedUser(kit, me), storedUser(kit, other), 'FC Lyon', () => Promise.reject('?'));
  expect(kit.dialogs.shown).toMatchObject([{ title: 'Erreur', message: 'Impossible d’ouvrir la conversation.' }]);
  expect(await listThreads(me.uid)).toMatchObject([{ participant_name: 'FC Lyon' }]);
});

// A pair's id is exactly two uids joined by two underscores, and the other may stand on either
// side. One part or three give undefined, and the team prefix gives the group.
test.each([
  ['team__derby', 'group'],
  ['lea__zoe', 'zoe'],
  ['ana__lea', 'ana'],
  ['lea', undefined],
  ['ana__lea__zoe', undefined],
])('in %s, lea writes to %s', (threadId, other) => {
  expect(messagesService.getOtherParticipantId(threadId, 'lea')).toBe(other);
});

test('a sponsor’s message whose answer got lost isn’t sent again, and one that never arrived is', async () => {
  const [me, other] = [await kit.signIn('sponsor', { sponsor_approved: true }), await kit.phone('club')];
  await open(me, other);
  // An earlier message with the same words, which must not be taken for the lost one later.
  await say(me, other, 'Bonjour');
  const send = globalThis.fetch;
  /** The line dies before the message has arrived, or after it. */
  const fail = async (arrives: boolean) => {
    const network = jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
      // Only the sending function is disturbed; reads and other calls go through as usual.
      if (!String(address).endsWith('/sendSponsorClubMessage')) return send(address, request);
      if (arrives) await send(address, request);
      throw new TypeError('Network request failed');
    });
    await expect(say(me, other, 'Bonjour')).rejects.toThrow();
    network.mockRestore();
  };
  await fail(false);
  // The second try looks for the same body dated after the moment noted before the first try. The
  // first "Bonjour" is not newer than that, so the message is sent and two are stored.
  await say(me, other, 'Bonjour');
  expect(storedBodies()).toEqual(['Bonjour', 'Bonjour']);
  await fail(true);
  // This time the failed try did arrive and made three. The second try finds it and sends nothing,
  // so the count stays at three.
  await say(me, other, 'Bonjour');
  expect(storedBodies()).toHaveLength(3);
  // The retry above settled that message, so the same words now count as a new one and make four.
  await say(me, other, 'Bonjour');
  expect(storedBodies()).toHaveLength(4);
});
