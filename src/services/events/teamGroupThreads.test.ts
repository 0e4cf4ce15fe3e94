/*
 * Checks how the group conversation of an event is made and kept up to date, by calling
 * teamChatService and then looking at the thread record in the kit's backend. The tests share one
 * event id and so one thread id; storeEvent puts the event in place before a group is refreshed
 * from it. Between them they cover the member list, a stale event, simultaneous answers, a group
 * without a record yet and a failed write.
 */
import { childOf, storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { KICK_OFF } from '@tests/rides';
import { until } from '@tests/until';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { addDays } from '@/core/time';
import { messagesService } from '../messages/messagesService';
import { teamChatService } from './teamGroupThreads';

const kit = startKit();
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
// Some tests name 'coach' as organizer without signing that account in. It has to count as checked
// staff, because membersOf otherwise adds only the person who is joining and the expected full
// lists would not come about.
beforeEach(() => kit.storeAccount('coach', { role: 'coach', is_verified: true }));
afterEach(() => jest.restoreAllMocks());

const THREAD = 'team__derby';
const storedThread = () => kit.backend.records.get(`message_threads/${THREAD}`);
/**
 * Saves the event and returns a copy parsed from the same fields. A second call replaces the
 * stored event but not the copy already returned, which is how a test gets an outdated one. `over`
 * comes last, so it wins over the defaults.
 */
function storeEvent(organizer_uid: string, invitee_uids: string[], over = {}) {
  const fields = {
    title: 'Derby',
    organizer_uid,
    organizer_name: 'Olivier',
    invitee_uids,
    starts_at: KICK_OFF,
    rsvps: {},
    ...over,
  };
  kit.backend.records.set('team_events/derby', fields);
  return teamEventFromFirestore('derby', fields);
}

test('a group follows its event, and keeps what has been said in it', async () => {
  const coach = await kit.signIn('coach');
  // The coach is organizer and invitee but must appear once. Ana, who was not invited, gets in
  // through her yes, and Eva's no leaves her out.
  const event = storeEvent(coach.uid, ['lea', coach.uid, 'zoe'], { rsvps: { ana: 'yes', eva: 'no', lea: 'yes' } });
  expect(await teamChatService.ensureTeamThread(event)).toBe(THREAD);
  // Names are written for the organizer and the invitees only, so Ana has none. The organizer's
  // own name replaces the 'Joueur' that the coach would get as an invitee.
  const names = { [coach.uid]: 'Olivier', lea: 'Joueur', zoe: 'Joueur' };
  expect(storedThread()).toEqual({
    participant_ids: [coach.uid, 'lea', 'zoe', 'ana'],
    participant_names: names,
    thread_kind: 'team_group',
    thread_title: 'Équipe · Derby',
    event_id: 'derby',
    event_starts_at: KICK_OFF,
    event_called_off: false,
    last_message: 'Groupe créé pour l’événement',
    updated_at: expect.any(Date),
    unread_by: [],
  });

  await messagesService.sendGroupMessage(THREAD, coach.uid, 'Maillots blancs', storedUser(kit, coach));
  const moved = addDays(KICK_OFF, 1);
  const changes = { title: 'Finale', starts_at: moved, cancelled_at: KICK_OFF };
  // The second write replaces the member list, so Zoe and Ana drop out, but merges the names, so
  // Zoe's stays. As the thread exists by now, last_message and unread_by are left as the message
  // set them.
  await teamChatService.ensureTeamThread(storeEvent(coach.uid, ['lea'], changes));
  expect(storedThread()).toMatchObject({
    participant_ids: [coach.uid, 'lea'],
    participant_names: names,
    thread_title: 'Équipe · Finale',
    event_starts_at: moved,
    event_called_off: true,
    last_message: 'Maillots blancs',
    unread_by: ['lea', 'zoe', 'ana'],
  });
});

test('a copy of the event that is out of date drops nobody', async () => {
  const player = await kit.signIn('player');
  const earlier = storeEvent('coach', [player.uid]);
  storeEvent('coach', [player.uid, 'zoe']);
  // The first attempt lacks Zoe and disagrees with the stored event. Once it is refused,
  // ensureTeamThread reads the event again and writes the group from that.
  await teamChatService.ensureTeamThread(earlier);
  expect(storedThread()?.participant_ids).toEqual(['coach', player.uid, 'zoe']);
});

test('players and a guardian who answer at once all get the one group', async () => {
  const parent = await kit.phone('parent');
  const child = await kit.person('player', childOf(parent));
  const players = [await kit.phone('player'), await kit.phone('player'), await kit.phone('player')];
  const invitees = [child, ...players].map(({ uid }) => uid);
  const event = storeEvent('coach', invitees);
  await Promise.all([parent, ...players].map(phone => phone.run(() => teamChatService.ensureTeamThread(event))));
  // The guardian is not a member, so reading the existing thread is refused; that refusal must
  // count as proof that it exists.
  await parent.run(() => teamChatService.ensureTeamThread(event));
  expect(storedThread()?.participant_ids).toEqual(['coach', ...invitees]);
});

test('a group that is opened before the first yes is empty, and then comes to life', async () => {
  const [coach, player] = [await kit.signIn('coach'), await kit.phone('player')];
  storeEvent(coach.uid, [player.uid]);
  let bodies: string[] | undefined;
  // Subscribing comes before the thread has a record, and must yield an empty list. The same
  // subscription has to deliver the first message later.
  const stop = messagesService.subscribeMessages(THREAD, list => {
    bodies = list.map(message => message.body);
  });
  await until(() => expect(bodies).toEqual([]));

  // Any answer but yes returns before the event is even read, so no thread is made and sending
  // still fails.
  await player.run(() => teamChatService.syncOnRsvp('derby', player.uid, 'no'));
  await expect(messagesService.sendGroupMessage(THREAD, coach.uid, 'Allô ?')).rejects.toThrow('introuvable');
  await player.run(() => teamChatService.syncOnRsvp('derby', player.uid, 'yes'));
  await player.run(() => messagesService.sendGroupMessage(THREAD, player.uid, 'Présent'));
  await until(() => expect(bodies).toEqual(['Présent']));
  stop?.();
});

test('a failed write reaches the caller', async () => {
  const coach = await kit.signIn('coach');
  kit.failWrite('message_threads');
  // ensureTeamThread catches a failed write, but either rethrows it or lets a second failure
  // through, so callers must be ready for a rejection.
  await expect(teamChatService.ensureTeamThread(storeEvent(coach.uid, []))).rejects.toThrow('Accès refusé');
});
