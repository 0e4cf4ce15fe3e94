/*
 * Checks that `tell` reaches inbox and phones without the sender, and that guardians' invitations
 * go their own way through `notifyGuardiansForMinorInvitees`. `squad` prepares the signed-in
 * coach, the derby, a reminder and an `invite` function; the tests send both and compare the
 * returned counts with `stored`. The last two tests call the push and inbox services directly. The
 * sign-in has to come first, since `tell` leaves out whoever is signed in.
 */
import { inClub } from '@tests/clubs';
import { storeSettings } from '@tests/families';
import { startKit } from '@tests/kit';
import { clubChildOf, KICK_OFF, storeDerby } from '@tests/rides';
import { notifyGuardiansForMinorInvitees } from './guardianNotices';
import { notificationService } from './notificationService';
import { staffNotificationsService } from './staffNotificationsService';
import { type Notice, tell } from './tell';

const kit = startKit();
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

async function squad() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const [adult, child] = [await kit.person('player'), await kit.person('player', clubChildOf(' Maman@Korvel.test'))];
  const uids = [adult.uid, '', child.uid, adult.uid];
  storeDerby(kit, uids);
  const reminder: Notice = {
    to: [...uids, coach.uid, 'not-invited'],
    title: 'Rappel',
    body: 'À demain',
    inbox: { type: 'generic', event_id: 'derby' },
  };
  const event = { id: 'derby', title: ' Derby ', city: 'Lyon', starts_at: KICK_OFF };
  // `invite` is a function so that a test can still change settings, block writes or go offline
  // before anything is sent.
  return { coach, child, reminder, invite: () => notifyGuardiansForMinorInvitees({ child_uids: uids, event }) };
}
/**
 * Gives the sizes as [inbox, push], the order in which the expectations below read them.
 */
const stored = () => ['staff_notifications', 'push_outbox'].map(box => kit.storedIn(box).length);

test('each road reaches each person once, without the sender', async () => {
  const { coach, child, reminder, invite } = await squad();
  // The elements are awaited from left to right, so `stored` counts after both sends. Six entries
  // in `to` come down to the adult and the child: the blank, the repeat, the coach and
  // 'not-invited' get nothing.
  expect([await tell(reminder), await invite(), stored()]).toEqual([2, 1, [2, 2]]);
  const signed = { sender_uid: coach.uid, created_at: expect.any(Date) };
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
  expect(kit.storedIn('guardian_notifications')).toMatchObject([
    { guardian_email: 'maman@korvel.test', child_uid: child.uid, event_title: 'Derby', event_starts_at: KICK_OFF },
  ]);
  expect(kit.notifications.shown).toEqual([]);
});

test('both guardians of a child find the invitation on their home', async () => {
  const { child, invite } = await squad();
  storeSettings(kit, child, { guardian_email_secondary: 'papa@korvel.test' });
  expect(await invite()).toBe(2);
  const addresses = kit.storedIn('guardian_notifications').map(({ guardian_email }) => guardian_email);
  expect(addresses.sort()).toEqual(['maman@korvel.test', 'papa@korvel.test']);
});

test('a road that is closed holds back no other', async () => {
  const { reminder, invite } = await squad();
  kit.failWrite('push_outbox');
  kit.failWrite('guardian_notifications');
  // `tell` returns the larger of its two counts, so the inbox's 2 stands although no push was
  // stored.
  expect([await tell(reminder), await invite(), stored()]).toEqual([2, 0, [2, 0]]);
});

test('offline nothing is counted, and nothing is sent hours later', async () => {
  const { reminder, invite } = await squad();
  await kit.goOffline();
  expect([await tell(reminder), await invite()]).toEqual([0, 0]);
  await kit.goOnline();
  // Only the second reminder is stored. Had the offline one been kept, the sizes would be [4, 4].
  expect([await tell(reminder), stored()]).toEqual([2, [2, 2]]);
}, 40_000);

test('a push is cut to its length between characters, and "broadcast" is nobody', async () => {
  const { uid } = await kit.signIn('player');
  const message = { title: `${'t'.repeat(79)}⚽🚗`, body: `${'b'.repeat(179)}🚗` };
  expect(await notificationService.sendPushToMany([` ${uid} `, uid, '', ' broadcast '], message)).toBe(2);
  // The padded and the plain uid are one recipient, and neither the blank nor 'broadcast' leaves a
  // record. The ball, a single UTF-16 unit, still fits as the title's 80th; the cars take two and
  // are dropped whole.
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

  expect(await staffNotificationsService.markManyRead(['new', 'gone', 'new', '', 'foreign'])).toBe(1);
  // The limit of 2 cuts off 'old'. 'new' has its read time from the call above, and its type comes
  // from the reading side, as none was stored.
  expect(await staffNotificationsService.listForUser(uid, 2)).toMatchObject([
    { id: 'new', type: 'generic', event_id: undefined, read_at: expect.any(Date) },
    { id: 'middle', read_at: null },
  ]);
  // Called alone, `markRead` passes the failure on, while `markManyRead` wraps it in `succeeds`
  // and merely doesn't count it.
  await expect(staffNotificationsService.markRead('gone')).rejects.toThrow();
  expect(await staffNotificationsService.listForUser('another')).toEqual([]);
});
