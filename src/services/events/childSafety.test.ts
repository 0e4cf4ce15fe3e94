/** How the services treat minors. What the access rules refuse to other clients is in `backend/rules`. */
import { inClub } from '@tests/clubs';
import { actorOf, inMinutes, storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { car, clubChildOf, LEA, storeDerby } from '@tests/rides';
import { until } from '@tests/until';
import type { TeamEvent } from '@/core/records/teamEvent';
import { messagesService } from '../messages/messagesService';
import type { TeamEventDraft } from './eventCreation';
import { teamEventsService as events } from './teamEventsService';

const kit = startKit();
// The warnings are muted for each test, and the hook below puts the real console back.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/**
 * Belongs to the club but isn't verified. The tests need both halves: membership opens the way to
 * the club's own people, the missing verification closes it for minors.
 */
const UNCHECKED = { ...inClub('lyon'), is_verified: false };
/**
 * Reads the backend's record directly, past the filtering that the services do for the signed-in
 * person.
 */
const stored = (id: string) => kit.backend.records.get(`team_events/${id}`);
const idsOf = (list: TeamEvent[]) => list.map(({ id }) => id);

let parent: Person;
let child: Person;
let adult: Person;
// The parent comes first because the child's account is tied to the parent's email. The child and
// the adult are both of Lyon, so in the tests below they differ by age and not by club.
beforeEach(async () => {
  parent = await kit.person('parent');
  child = await kit.person('player', { ...LEA, ...clubChildOf(parent.email) });
  adult = await kit.person('player', inClub('lyon'));
});

describe('unchecked staff', () => {
  let coach: Person;
  beforeEach(async () => {
    coach = await kit.signIn('coach', UNCHECKED);
  });
  // A function, since the coach, child and adult don't exist until the hooks have run.
  const draft = (): TeamEventDraft => ({
    title: 'Séance',
    event_type: 'training',
    organizer_uid: coach.uid,
    organizer_name: 'Karim',
    club_id: 'lyon',
    starts_at: inMinutes(60),
    city: 'Lyon',
    invitee_uids: [child.uid, adult.uid],
  });
  const friendly = (inviteeUids: string[]) =>
    events.createFriendlyConvocation({
      matchId: 'derby',
      clubId: 'lyon',
      clubName: 'Lyon',
      organizerUid: coach.uid,
      organizerName: 'Karim',
      opponentName: 'Nice',
      startsAt: inMinutes(60),
      city: 'Lyon',
      inviteeUids,
    });
  function addToEmptyEvent() {
    storeEvent(kit, 'e', { organizer_uid: coach.uid });
    return events.addInvitees('e', [child.uid, adult.uid], actorOf(kit, coach));
  }

  // The number is how many events should end up stored: two for a series of two weeks, and none
  // for a friendly whose sole invitee is left out.
  test.each<[string, () => Promise<unknown>, number]>([
    ['an event', () => events.create(draft()), 1],
    ['a series', () => events.createWeeklyRecurrence(draft(), 2), 2],
    ['a friendly', () => friendly([child.uid, adult.uid]), 1],
    ['a friendly of minors only', () => friendly([child.uid]), 0],
    ['more invitees', addToEmptyEvent, 1],
  ])('convoke the adults of %s, and are told once why the minor is missing', async (_, convoke, count) => {
    await convoke();
    // The invitees and the answers are both compared, so a minor who was dropped from one but left
    // in the other would show up.
    expect(kit.storedIn('team_events').map(({ invitee_uids, rsvps }) => ({ invitee_uids, rsvps }))).toEqual(
      Array(count).fill({ invitee_uids: [adult.uid], rsvps: { [adult.uid]: 'pending' } }),
    );
    // An array must match in length too, so this proves a single dialog even where the series
    // creates two events.
    expect(kit.dialogs.shown).toMatchObject([
      { title: 'Mineurs non convoqués', message: expect.stringMatching(/^1 mineur n’a pas été convoqué : .*vérifié/) },
    ]);
  });

  test('neither answer a minor into an event nor open a detection day', async () => {
    storeEvent(kit, 'e', { organizer_uid: coach.uid });
    await expect(events.updateRsvpAsStaff('e', child.uid, 'yes', actorOf(kit, coach))).rejects.toThrow('1 mineur');
    await expect(events.create({ ...draft(), event_type: 'detection' })).rejects.toThrow('journée de détection');
    // One stored event, still without invitees, shows that the refused answer added nobody and
    // that the detection day wasn't created.
    expect(kit.storedIn('team_events')).toMatchObject([{ invitee_uids: [] }]);
  });

  test('bring the adults of their club into a checked colleague’s event, and nobody else', async () => {
    // Stored without an organizer_uid of its own, so that the coach isn't the organizer here,
    // unlike in the tests around this one.
    storeEvent(kit, 'e');
    const mates = await Promise.all(Array.from({ length: 11 }, () => kit.person('player', inClub('lyon'))));
    const uids = mates.map(({ uid }) => uid);
    await events.addInvitees('e', uids, actorOf(kit, coach));
    expect(stored('e')?.invitee_uids).toEqual(uids);
    const stranger = await kit.person('supporter');
    const outsiders = 'Seul un membre vérifié du staff';
    await expect(events.addInvitees('e', [stranger.uid], actorOf(kit, coach))).rejects.toThrow(outsiders);
    await expect(events.updateRsvpAsStaff('e', stranger.uid, 'yes', actorOf(kit, coach))).rejects.toThrow(outsiders);
    // Neither refused call, the invitation or the answer given for the stranger, may have changed
    // the list.
    expect(stored('e')?.invitee_uids).toEqual(uids);
  });

  test('reach their own club’s child with reminders and the group, and no other club’s', async () => {
    // Has the same parent as the club's child but not the club, so what separates the two is the
    // club and not the family.
    const stranger = await kit.person('player', childOf(parent));
    const everybody = [stranger.uid, child.uid, adult.uid];
    storeEvent(kit, 'e', { organizer_uid: coach.uid, invitee_uids: everybody });
    expect((await events.sendRsvpReminders('e')).recipientUids).toEqual([child.uid, adult.uid]);
    // Resets the time of the last reminder between the two kinds, so that the second count doesn't
    // depend on the first send.
    kit.backend.records.update('team_events/e', { last_reminder_at: null });
    // Two are the child and the adult; the stranger is on the invitation list yet isn't counted.
    expect(await events.sendReminders('e')).toBe(2);
    const notices = [...kit.storedIn('staff_notifications'), ...kit.storedIn('push_outbox')];
    expect(notices.map(({ recipient_uid }) => recipient_uid)).not.toContain(stranger.uid);

    // All three answer yes, the stranger included, yet the group below has just the coach and the
    // two others.
    for (const uid of everybody) await events.updateRsvpAsStaff('e', uid, 'yes', actorOf(kit, coach));
    expect(kit.storedIn('message_threads')).toMatchObject([{ participant_ids: [coach.uid, child.uid, adult.uid] }]);
  });
});

test('a supporter who organizes a league’s event is told that only staff convoke', async () => {
  const fan = await kit.signIn('supporter');
  // Organizing the event isn't enough to invite people: the role counts as well.
  storeEvent(kit, 'e', { organizer_uid: fan.uid, event_type: 'competition' });
  await expect(events.addInvitees('e', [adult.uid], actorOf(kit, fan))).rejects.toThrow('Seul le staff');
});

describe('the lists of a minor', () => {
  beforeEach(async () => {
    const unchecked = (await kit.person('coach', { is_verified: false })).uid;
    const checked = (await kit.person('coach')).uid;
    const invitee_uids = [child.uid, adult.uid];
    const store = (id: string, organizer_uid: string, club_id: string | null, minutes: number) =>
      storeEvent(kit, id, { organizer_uid, club_id, invitee_uids, starts_at: inMinutes(minutes) });
    // More than a list holds, and all sooner than the real ones.
    for (let index = 0; index < 61; index++) store(`lure${index}`, unchecked, index % 2 ? 'paris' : null, 10);
    store('own', unchecked, 'lyon', 100);
    store('checked', checked, 'paris', 200);
  });

  test.each(['child', 'guardian'])('show the %s only the own club’s and checked staff’s events', async who => {
    await kit.signIn(who === 'child' ? child : parent);
    // The guardian asks with the child's uid too, so the filter has to follow the person listed
    // and not the one signed in.
    expect(idsOf(await events.listForUser(child.uid))).toEqual(['own', 'checked']);
    // The history runs the other way: the event 200 minutes ahead comes before the one at 100.
    expect(idsOf(await events.listParticipationHistory(child.uid))).toEqual(['checked', 'own']);
    const onChange = jest.fn();
    // The same mock takes failures, so a failing subscription ends the wait at once and is caught
    // by the comparison below.
    const stop = events.followForUser(child.uid, undefined, { onChange, onFailure: onChange });
    await until(() => expect(onChange).toHaveBeenCalled());
    stop();
    expect(idsOf(onChange.mock.calls[0][0])).toEqual(['own', 'checked']);
  });

  test('are not bypassed by an id, such as a deleted event’s in an old notice', async () => {
    await kit.signIn(child);
    const found = await Promise.all(['lure0', 'own', 'checked'].map(events.getById));
    expect(found.map(event => event?.id)).toEqual([undefined, 'own', 'checked']);
    const onChange = jest.fn();
    const stop = events.follow('lure0', onChange, onChange);
    await until(() => expect(onChange).toHaveBeenCalled());
    stop();
    // A hidden event looks like a missing one: the listener gets undefined. An error would have
    // landed in the same mock and failed here.
    expect(onChange.mock.calls[0]).toEqual([undefined]);
  });

  test('lose the events of checked staff who are deactivated, where an adult can still say yes', async () => {
    // The child keeps the event of their own club, whose organizer was never checked, and loses
    // the other, which reached them solely through its organizer's standing.
    kit.changeAccount(String(stored('checked')?.organizer_uid), { is_active: false });
    await kit.signIn(child);
    expect(idsOf(await events.listForUser(child.uid))).toEqual(['own']);
    await kit.signIn(adult);
    await events.updateRsvp('checked', adult.uid, 'yes');
    expect(kit.storedIn('message_threads')).toMatchObject([{ participant_ids: [expect.any(String), adult.uid] }]);
  });

  test('hide nothing from an adult', async () => {
    await kit.signIn(adult);
    // The 61 lures and the two real events.
    expect(await events.listParticipationHistory(adult.uid)).toHaveLength(63);
  });
});

describe('a detection day', () => {
  const PICKUP = { pickup_place: '12 rue des Lilas', pickup_location: { latitude: 45.7, longitude: 4.8 } };
  let visitor: Awaited<ReturnType<typeof kit.phone>>;
  beforeEach(async () => {
    visitor = await kit.phone('player', { display_name: 'Paul' });
    // One car of the organizing club and one of a visitor; the tests below depend on this order.
    const carpool_slots = [car(adult.uid), car(visitor.uid)];
    storeDerby(kit, [adult.uid, visitor.uid], { event_type: 'detection', organizer_name: 'Karim', carpool_slots });
    await kit.signIn(child);
    // The child isn't among those the event was stored with, and signs up alone: a detection day
    // is open to that.
    await events.updateRsvpWithReason('derby', child.uid, 'yes', 'Asthme');
    await events.requestCarpoolSeat('derby', adult.uid, child.uid, 'Léa', PICKUP);
  });

  test('shows a child’s notes and pickup to the child, the guardian and the club, and stores them apart', async () => {
    const [guardian, coach] = [await kit.phone(parent), await kit.phone('coach', inClub('lyon'))];
    let followed: TeamEvent | undefined;
    const show = (event?: TeamEvent) => {
      followed = event;
    };
    // Opened before the two changes below, so it must pick up notes that are written beside the
    // event and not in it.
    const stop = coach.run(() => events.follow('derby', show, () => {}));
    await guardian.run(() => events.reportLate('derby', child.uid, 'over_10', { lateKind: 'pickup' }));
    await events.updatePassengerPickup('derby', adult.uid, child.uid, { ...PICKUP, pickup_place: '14 rue des Lilas' });

    // The whole picture as those entitled to it see it: both notes, the lateness one under its own
    // key, and the changed pickup back in its seat.
    const expectWhole = (event?: TeamEvent) => {
      expect(event?.rsvp_notes).toEqual({ [child.uid]: 'Asthme', [`${child.uid}__pickup`]: expect.any(String) });
      expect(event?.carpool_slots?.[0]?.passengers).toMatchObject([{ ...PICKUP, pickup_place: '14 rue des Lilas' }]);
    };
    await until(() => expectWhole(followed));
    stop();
    expectWhole(await events.getById('derby'));
    expectWhole((await guardian.run(() => events.listForUser(child.uid)))[0]);
    // Searches the raw record for the reason, the street, the latitude and the lateness text, so a
    // leak into whichever field would be found.
    expect(JSON.stringify(stored('derby'))).not.toMatch(/Asthme|Lilas|45\.7,|Récupération/);
    expect(await visitor.run(() => events.getById('derby'))).toMatchObject({ title: 'Derby' });

    await events.cancelCarpoolSeat('derby', adult.uid, child.uid);
    // Giving up the seat clears the pickup but keeps the reason, which belongs to the child's
    // answer.
    expect(kit.storedIn('detection_notes')).toMatchObject([{ note: 'Asthme', pickup_place: null }]);
    await coach.run(() => events.deleteEvent('derby', actorOf(kit, coach)));
    // Records kept apart don't vanish with the event by themselves; deleting it has to take them
    // along.
    expect(kit.storedIn('detection_notes')).toEqual([]);
  });

  test('keeps a visitor and a child apart and says why, while adults still ride together', async () => {
    const asVisitor = (command: () => Promise<unknown>) => expect(visitor.run(command)).rejects;
    await visitor.run(() => events.updateRsvp('derby', visitor.uid, 'yes'));
    // The adult's car holds the child by now, so it is closed to a visitor although its driver is
    // of the club.
    await asVisitor(() => events.requestCarpoolSeat('derby', adult.uid, visitor.uid, 'Paul')).toThrow('un mineur');
    await asVisitor(() => events.addCarpoolMessage('derby', visitor.uid, 'Paul', 'Salut')).toThrow('club organisateur');
    await asVisitor(() => messagesService.sendGroupMessage('team__derby', visitor.uid, 'Salut')).toThrow(
      'staff vérifié',
    );

    // Read as the child, to whom the visitor's car isn't shown at all; the record still has both.
    expect((await events.getById('derby'))?.carpool_slots).toMatchObject([{ driver_uid: adult.uid }]);
    await events.cancelCarpoolSeat('derby', adult.uid, child.uid);
    // This car is empty, so the driver alone decides: a visitor at the wheel is enough to refuse a
    // minor.
    await expect(events.requestCarpoolSeat('derby', visitor.uid, child.uid, 'Léa')).rejects.toThrow('un mineur');
    // The same request failed above. With the child gone the car is empty, its old marks no longer
    // count, and two adults may share it.
    await visitor.run(() => events.requestCarpoolSeat('derby', adult.uid, visitor.uid, 'Paul', PICKUP));
    // An adult's pickup stays in the seat itself, unlike the child's. The empty object stands for
    // the second car, whatever it holds.
    expect(stored('derby')?.carpool_slots).toMatchObject([{ passengers: [{ uid: visitor.uid, ...PICKUP }] }, {}]);
  });
});
