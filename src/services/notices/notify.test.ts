/*
 * Checks what the inbox, push and guardian channels write, and what they count when input, storage
 * or connection is bad. `squad` signs in a coach, stores the derby and returns one notice for each
 * channel; the tests pass these to `notify` and compare its counts with the kit's records. The
 * last two tests call the services beneath `notify` directly. One kit serves them all, so the
 * exact counts need empty collections at the start of a test.
 */
import { inClub } from '@tests/clubs';
import { storeSettings } from '@tests/families';
import { startKit } from '@tests/kit';
import { clubChildOf, KICK_OFF, storeDerby } from '@tests/rides';
import { notificationService } from './notificationService';
import { type Notices, notify } from './notify';
import { staffNotificationsService } from './staffNotificationsService';

const kit = startKit();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

async function squad() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const [adult, child] = [await kit.person('player'), await kit.person('player', clubChildOf(' Maman@Korvel.test'))];
  // Four entries, with a blank and a repeat, stand for two people.
  const uids = [adult.uid, '', child.uid, adult.uid];
  storeDerby(kit, uids);
  const text = { title: 'Rappel', body: 'À demain' };
  const notices: Notices = {
    inbox: { recipient_uids: [...uids, 'not-invited'], type: 'generic', ...text, event_id: 'derby' },
    push: { recipient_uids: uids, ...text },
    guardians: { child_uids: uids, event: { id: 'derby', title: ' Derby ', city: 'Lyon', starts_at: KICK_OFF } },
  };
  return { coach, child, notices };
}

test('each road reaches each person once, and counts what was written', async () => {
  const { coach, child, notices } = await squad();
  expect(await notify(notices)).toEqual({ inbox: 2, push: 2, guardians: 1 });
  const signed = { sender_uid: coach.uid, created_at: expect.any(Date) };
  // Ids that the notice lacks must be stored as null. Sender and time aren't among the fields that
  // `notifyRecipients` passes to `deliver`, yet the record must have them.
  expect(kit.storedIn('staff_notifications')).toContainEqual({
    recipient_uid: child.uid,
    type: 'generic',
    title: 'Rappel',
    body: 'À demain',
    event_id: 'derby',
    club_id: null,
    player_uid: null,
    read_at: null,
    ...signed,
  });
  // The adult adds no record here. The address loses its space and capitals, the event title its
  // outer spaces.
  expect(kit.storedIn('guardian_notifications')).toMatchObject([
    { guardian_email: 'maman@korvel.test', child_uid: child.uid, event_title: 'Derby', event_starts_at: KICK_OFF },
  ]);
  expect(kit.notifications.shown).toEqual([]);
});

test('both guardians of a child find the invitation on their home', async () => {
  const { child, notices } = await squad();
  storeSettings(kit, child, { guardian_email_secondary: 'papa@korvel.test' });
  expect(await notify({ guardians: notices.guardians })).toMatchObject({ guardians: 2 });
  const addresses = kit.storedIn('guardian_notifications').map(({ guardian_email }) => guardian_email);
  expect(addresses.sort()).toEqual(['maman@korvel.test', 'papa@korvel.test']);
});

test('a road that is closed holds back no other', async () => {
  const { notices } = await squad();
  kit.failWrite('push_outbox');
  kit.failWrite('guardian_notifications');
  // The two failed channels count 0, and `notify` still resolves with the inbox's 2.
  expect(await notify(notices)).toEqual({ inbox: 2, push: 0, guardians: 0 });
});

test('offline nothing is counted, and nothing is sent hours later', async () => {
  const { notices } = await squad();
  await kit.goOffline();
  expect(await notify(notices)).toEqual({ inbox: 0, push: 0, guardians: 0 });
  await kit.goOnline();
  expect(await notify({ push: notices.push })).toMatchObject({ push: 2 });
  // Two pushes, not four, and an empty inbox: the offline attempt left nothing behind to be sent
  // on reconnection.
  expect([kit.storedIn('staff_notifications').length, kit.storedIn('push_outbox').length]).toEqual([0, 2]);
}, 40_000);

test('a push is cut to its length between characters, and "broadcast" is nobody', async () => {
  const { uid } = await kit.signIn('player');
  // In UTF-16 units the title has 79 + 1 + 2 = 82 and the body 179 + 2 = 181. Cutting the body at
  // 180 would split the car's surrogate pair, so the whole character goes.
  const message = { title: `${'t'.repeat(79)}⚽🚗`, body: `${'b'.repeat(179)}🚗` };
  expect(await notificationService.sendPushToMany([` ${uid} `, uid, '', ' broadcast '], message)).toBe(2);
  expect(kit.storedIn('push_outbox')).toMatchObject([
    { recipient_uid: uid, title: `${'t'.repeat(79)}⚽`, body: 'b'.repeat(179), data: {} },
  ]);
});

test('the inbox gives its owner’s newest notices, and marks those that still exist', async () => {
  const { uid } = await kit.signIn('coach');
  for (const [id, recipient_uid, day] of [
    ['old', uid, 1],
    ['new', uid, 3],
    ['middle', uid, 2],
    ['foreign', 'another', 4],
  ] as const)
    kit.backend.records.set(`staff_notifications/${id}`, { recipient_uid, created_at: new Date(2026, 0, day) });

  // Without the blank and the repeat three ids remain. 'gone' has no record and 'foreign' is
  // another person's, which leaves 'new'.
  expect(await staffNotificationsService.markManyRead(['new', 'gone', 'new', '', 'foreign'])).toBe(1);
  expect(await staffNotificationsService.listForUser(uid, 2)).toMatchObject([
    { id: 'new', type: 'generic', event_id: undefined, read_at: expect.any(Date) },
    { id: 'middle', read_at: null },
  ]);
  await expect(staffNotificationsService.markRead('gone')).rejects.toThrow();
  // 'foreign' is stored for this uid, so the empty list stands for a failed read that
  // `listForUser` catches.
  expect(await staffNotificationsService.listForUser('another')).toEqual([]);
});
