/*
 * Checks who may read, write to and change conversations, by running direct Firestore calls and
 * the inbox service under different accounts. The tests store threads and messages straight in the
 * kit's backend, sign somebody in, and mostly compare the names of the attempts that went through
 * with an expected list. Threads of two people come first, then minors and their guardians,
 * message requests, and the groups of events. A message has to arrive together with an update of
 * its thread, so the sending helper writes both in one batch.
 */
import { childOf, contact, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { KICK_OFF } from '@tests/rides';
import { at, list } from '@tests/rules';
import {
  addDoc,
  arrayUnion,
  collection,
  deleteDoc,
  doc,
  getDoc,
  getDocs,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { readThreads } from '@/services/messages/inbox';
import { threadIdFor } from '@/services/messages/threadIds';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
const threadAt = (id: string) => at(`message_threads/${id}`);
const messagesOf = (id: string) => list('messages', where('thread_id', '==', id));
const stamp = { updated_at: serverTimestamp() };
const parent = { email: 'parent@korvel.test' };

/**
 * The prefix `team__` decides the kind of thread. Each thread also gets a message, under `in-`
 * plus the thread's id, with a reaction from each participant, so there is something to read, edit
 * and remove.
 */
function storeThread(id: string, people: string[], over = {}): string {
  kit.backend.records.set(`message_threads/${id}`, {
    participant_ids: people,
    thread_kind: id.startsWith('team__') ? 'team_group' : 'standard',
    last_message: '',
    unread_by: people,
    updated_at: new Date(),
    ...over,
  });
  kit.backend.records.set(`messages/in-${id}`, { thread_id: id, body: 'Secret', reactions: { '⚽': people } });
  return id;
}
const storePair = (a: Person, b: Person, over = {}) => storeThread(threadIdFor(a.uid, b.uid), [a.uid, b.uid], over);

const messageOf = (thread_id: string, sender_id: string, receiver_id: string) => ({
  thread_id,
  sender_id,
  receiver_id,
  body: 'Salut',
  created_at: serverTimestamp(),
});
/** Sends as a raw client would, without the service's checks. */
const send = (id: string, from: string, to: string, threadFields = {}) =>
  writeBatch(requireDb())
    .set(doc(collection(requireDb(), 'messages')), messageOf(id, from, to))
    .update(threadAt(id), { last_message: 'Salut', ...stamp, ...threadFields })
    .commit();

it.each([
  ['one of the two', ['thread', 'inbox', 'messages', 'send']],
  ['a stranger', []],
  ['an operator', ['thread', 'inbox', 'messages', 'everything', 'removeMessage', 'remove']],
])('what %s may do with a conversation', async (who, expected) => {
  const [a, b] = [await kit.person('coach'), await kit.person('player')];
  const id = storePair(a, b);
  const me = await kit.signIn(who === 'one of the two' ? a : who === 'a stranger' ? 'coach' : 'admin');
  const attempts = {
    thread: () => getDoc(threadAt(id)),
    inbox: () => readThreads(a.uid),
    messages: () => messagesOf(id),
    // Without a filter on the thread the query covers other people's messages too, so just the
    // operator gets an answer.
    everything: () => getDocs(collection(requireDb(), 'messages')),
    send: () => send(id, me.uid, b.uid),
    sendAsOther: () => send(id, b.uid, a.uid),
    // The message alone, without the update of the thread that `send` puts in the same batch.
    sendUnseen: () => addDoc(collection(requireDb(), 'messages'), messageOf(id, me.uid, b.uid)),
    join: () => updateDoc(threadAt(id), { participant_ids: arrayUnion(me.uid, 'friend'), ...stamp }),
    readForOther: () => updateDoc(threadAt(id), { unread_by: [] }),
    edit: () => updateDoc(at(`messages/in-${id}`), { body: 'Autre chose' }),
    // Both people have reacted in the stored message. Writing just the own uid would remove the
    // reaction of the other.
    reactForOther: () => updateDoc(at(`messages/in-${id}`), { 'reactions.⚽': [me.uid] }),
    reactInWords: () => updateDoc(at(`messages/in-${id}`), { 'reactions.appelle_moi': [me.uid] }),
    removeMessage: () => deleteDoc(at(`messages/in-${id}`)),
    remove: () => deleteDoc(threadAt(id)),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it('keeps the conversation of two people for them, also before it exists', async () => {
  const { uid } = await kit.signIn('coach', { display_name: 'Nom' });
  // Prepares the creation of a thread in which people are called 'Nom'. `own` replaces the name of
  // the signed-in person, and has to be the display name of their account, so 'Maman' fails.
  const start =
    (id: string, people: string[], own = 'Nom') =>
    () =>
      setDoc(threadAt(id), {
        participant_ids: people,
        participant_names: { ...Object.fromEntries(people.map(person => [person, 'Nom'])), [uid]: own },
        thread_kind: 'standard',
        last_message: '',
        unread_by: [],
        ...stamp,
      });
  const attempts = {
    peek: () => getDoc(threadAt('lea__zoe')),
    squat: start('lea__zoe', [uid, 'zoe']),
    squatGroup: start('team__derby', [uid, 'zoe']),
    bringThird: start(threadIdFor(uid, 'zoe'), [uid, 'zoe', 'lea']),
    asMother: start(threadIdFor(uid, 'zoe'), [uid, 'zoe'], 'Maman'),
    own: start(threadIdFor(uid, 'zoe'), [uid, 'zoe']),
  };
  // The two attempts before `own` aim at the same id. Had one of them gone through, `own` would
  // have been an update instead of a creation.
  expect(await allowed(attempts)).toEqual(['own']);
});

describe('writing to a minor', () => {
  const ALL = ['send', 'preview', 'reopen'];
  // A row gives the guardian's settings and changes to the adult's account. The settings are a
  // function of the adult, because approvals and blocks name their uid. A block outweighs an
  // approval, and an approval doesn't help an unverified coach.
  it.each<[string, (adult: Person) => PlainRecord, PlainRecord, string[]]>([
    ['with approval', adult => ({ approved_contacts: [contact(adult)] }), {}, ALL],
    ['through an open filter', () => ({ contacts_filter_enabled: false }), {}, ALL],
    ['without approval', () => ({}), {}, []],
    ['with the approval of another', () => ({ approved_contacts: [contact({ uid: 'another' })] }), {}, []],
    ['with an approval that was withdrawn', adult => ({ approved_contacts: [contact(adult, false)] }), {}, []],
    [
      'against the guardian’s block',
      adult => ({ approved_contacts: [contact(adult)], guardian_limits: { blocked_uids: [adult.uid] } }),
      {},
      [],
    ],
    ['as an unverified coach', adult => ({ approved_contacts: [contact(adult)] }), { is_verified: false }, []],
  ])('%s', async (_how, settingsFor, over, expected) => {
    const adult = await kit.signIn('coach', { display_name: 'Olivier', ...over });
    const child = await kit.person('player', childOf(parent, settingsFor(adult)));
    // Position 0 is given in each row, also where no contact is approved, so the position by
    // itself must not open the conversation.
    const id = storePair(adult, child, { approval_positions: { [child.uid]: 0 } });
    const reopenAs = (name: string) => () =>
      updateDoc(threadAt(id), { participant_names: { [adult.uid]: name, [child.uid]: 'Léa' }, ...stamp });
    const attempts = {
      send: () => send(id, adult.uid, child.uid),
      preview: () => updateDoc(threadAt(id), { last_message: 'Appelle-moi', ...stamp }),
      reopen: reopenAs('Olivier'),
      reopenAsMother: reopenAs('Maman'),
    };
    expect(await allowed(attempts)).toEqual(expected);
  });

  it('needs the minor’s approval when the minor writes, and the server when a sponsor does', async () => {
    const [child, sponsor] = [await kit.phone('player', { profile: { age: 14 } }), await kit.phone('sponsor')];
    const coach = await kit.person('coach');
    // Each phone runs calls under its own account, so both people can try within one test. The
    // backend stores the thread, and just the sending goes through the phone.
    const sendFrom = (from: typeof child) => () => from.run(() => send(storePair(from, coach), from.uid, coach.uid));
    expect(await allowed({ child: sendFrom(child), sponsor: sendFrom(sponsor) })).toEqual([]);
  });
});

describe('a guardian', () => {
  it.each([
    ['who may read', {}, true],
    ['who has switched reading off', { privacy: { parent_can_read_messages: false } }, false],
    ['of another child', { guardian_email: 'other@korvel.test' }, false],
  ])('%s', async (_who, settings, reads) => {
    const me = await kit.signIn('parent');
    const child = await kit.person('player', childOf(me, settings));
    const pair = storePair(await kit.person('coach'), child);
    const group = storeThread('team__derby', ['coach', child.uid]);
    const foreign = storeThread('team__finale', ['coach', 'zoe']);
    const attempts = {
      // The child is in two of the three stored threads, the pair and the group; the foreign one
      // doesn't name them.
      inbox: async () => expect(await readThreads(child.uid)).toHaveLength(2),
      async pair() {
        // Looks up three unrelated people first and ignores the refusals. The child's messages
        // still have to open for the guardian afterwards.
        for (const uid of ['ana', 'eva', 'zoe']) await readThreads(uid).catch(() => []); // three more are named
        return messagesOf(pair);
      },
      group: () => messagesOf(group),
      foreign: () => messagesOf(foreign),
      write: () => send(group, me.uid, 'group'),
    };
    expect(await allowed(attempts)).toEqual(reads ? ['inbox', 'pair', 'group'] : []);
  });

  it('of five children reads along with each, in any order', async () => {
    const me = await kit.signIn('parent');
    const children: Person[] = [];
    // `parent` is the first guardian of these children, and the signed-in one is entered as the
    // second, so reading has to work through the secondary address as well.
    while (children.length < 5)
      children.push(await kit.person('player', childOf(parent, { guardian_email_secondary: me.email })));
    for (const { uid } of children) storeThread(`team__${uid}`, ['coach', uid]);
    // Five children forwards and then backwards make ten reads in one session, so access to one
    // child can't depend on whose threads were read before.
    for (const { uid } of [...children, ...children.toReversed()])
      expect(await readThreads(uid)).toMatchObject([{ id: `team__${uid}` }]);
  });

  it('whom an operator has linked reads too', async () => {
    const me = await kit.signIn('parent');
    const child = await kit.person('player', childOf(parent));
    // The guardian's address in the child's settings is that of `parent`, so access rests on
    // `parent_uid` alone.
    storeSettings(kit, child, { parent_uid: me.uid });
    storeThread('team__derby', ['coach', child.uid]);
    expect(await readThreads(child.uid)).toHaveLength(1);
  });
});

it.each([
  ['the requester', []],
  ['another parent', []],
  ['the guardian of the recipient', ['request', 'thread']],
])('a request is accepted by %s', async (who, expected) => {
  const [agent, guardian] = [await kit.person('coach', { role: 'agent' }), await kit.person('parent')];
  // The guardian has approved the agent as a contact, and still the agent can't send while the
  // request is pending.
  const child = await kit.person('player', childOf(guardian, { approved_contacts: [contact(agent)] }));
  const id = storePair(agent, child, {
    thread_kind: 'message_request',
    request_status: 'pending',
    request_requester_uid: agent.uid,
    request_recipient_uid: child.uid,
    approval_positions: { [child.uid]: 0 },
  });
  const request = `message_requests/req_${id}`;
  kit.backend.records.set(request, {
    thread_id: id,
    requester_uid: agent.uid,
    recipient_uid: child.uid,
    status: 'pending',
  });
  const me = await kit.signIn(who === 'the requester' ? agent : who === 'another parent' ? 'parent' : guardian);
  const attempts = {
    sendAnyway: () => send(id, me.uid, child.uid),
    request: () => updateDoc(at(request), { status: 'accepted', resolved_at: serverTimestamp(), ...stamp }),
    thread: () => updateDoc(threadAt(id), { request_status: 'accepted', thread_kind: 'standard', ...stamp }),
    // Comes after `thread`, so the guardian tries to refuse what they have just accepted. A
    // settled request has to stay settled.
    again: () => updateDoc(threadAt(id), { request_status: 'refused', thread_kind: 'message_request', ...stamp }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

describe('the group of an event', () => {
  const storeEvent = (organizer_uid: string, over = {}) =>
    kit.backend.records.set('team_events/derby', { title: 'Derby', organizer_uid, invitee_uids: ['lea'], ...over });
  // The title is derived from the event, so 'Derby' gives 'Équipe · Derby'. `over` adds a field or
  // replaces one with a false value.
  const refresh =
    (participant_ids: string[], over = {}) =>
    () =>
      updateDoc(threadAt('team__derby'), { participant_ids, thread_title: 'Équipe · Derby', ...stamp, ...over });

  it('takes in nobody but its people, and shows nothing but what the event says', async () => {
    const { uid } = await kit.signIn('player');
    // The signed-in player isn't invited and has just answered no, and such an answer doesn't make
    // them one of the event's people.
    storeEvent('coach', { rsvps: { [uid]: 'no' } });
    // The organizer stands first among the participants, which is why `passForOrganizer`, with the
    // same two people in reverse order, is refused.
    const id = storeThread('team__derby', ['coach', 'lea'], { participant_names: { lea: 'Joueur' } });
    const attempts = {
      join: refresh(['coach', 'lea', uid]),
      bringFriend: refresh(['coach', 'lea', 'friend']),
      throwOut: refresh(['coach']),
      repeat: refresh(['coach', 'lea', 'lea']),
      passForOrganizer: refresh(['lea', 'coach']),
      retitle: refresh(['coach', 'lea'], { thread_title: 'Appelez-moi' }),
      rename: refresh(['coach', 'lea'], { 'participant_names.lea': 'Appelez-moi' }),
      redate: refresh(['coach', 'lea'], { event_starts_at: new Date() }),
      hide: refresh(['coach', 'lea'], { event_called_off: true }),
      read: () => messagesOf(id),
      send: () => send(id, uid, 'group'),
      // The event now belongs to the signed-in player and the new list of people matches it, but
      // the stored thread still starts with the coach. Taking over the event's id must not bring
      // the group and its messages along.
      inherit() {
        storeEvent(uid);
        return refresh([uid, 'lea'])();
      },
      inheritAsMember() {
        storeEvent('lea', { invitee_uids: [uid] });
        return refresh(['lea', uid])();
      },
      // Stores the coach's event again, because the two attempts before have replaced it. Start
      // and cancellation in the thread now agree with the event, while `redate` and `hide` claimed
      // them without it.
      asItIs() {
        storeEvent('coach', { starts_at: KICK_OFF, cancelled_at: KICK_OFF });
        return refresh(['coach', 'lea'], { event_starts_at: KICK_OFF, event_called_off: true })();
      },
    };
    expect(await allowed(attempts)).toEqual(['asItIs']);
  });

  it.each([true, false])('hears staff only once they are verified (%s)', async is_verified => {
    const { uid } = await kit.signIn('coach', { is_verified });
    const id = storeThread('team__derby', [(await kit.person('coach')).uid, uid, 'lea']);
    expect(await allowed({ send: () => send(id, uid, 'group') })).toEqual(is_verified ? ['send'] : []);
  });

  // Verified staff as organizer open the group to an invited supporter. Unverified staff don't,
  // and neither does an organizer who is a supporter, verified or not.
  it.each([
    ['coach', true, ['send']],
    ['coach', false, []],
    ['supporter', true, []],
  ] as const)('under a %s (verified: %s) lets an invited stranger %j', async (role, is_verified, expected) => {
    const [organizer, { uid }] = [await kit.person(role, { is_verified }), await kit.signIn('supporter')];
    const id = storeThread('team__derby', [organizer.uid, uid, 'lea']);
    // Even where sending is allowed, an update of the thread can't carry 1000 characters in place
    // of the approval positions, nor name the same person several times in `unread_by`.
    const preview = (fields: object) => () => updateDoc(threadAt(id), { ...fields, ...stamp });
    const attempts = {
      ballast: preview({ approval_positions: 'x'.repeat(1000) }),
      repeat: preview({ unread_by: [organizer.uid, 'lea', 'lea', 'lea'] }),
      send: () => send(id, uid, 'group'),
    };
    expect(await allowed(attempts)).toEqual(expected);
  });
});
