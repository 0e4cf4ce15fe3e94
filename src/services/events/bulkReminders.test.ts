/*
 * Checks who counts as not having answered, and that a request by the staff sends each such person
 * one combined reminder a day. Apart from the first test, which only sorts events in memory, the
 * tests start from `twoEvents`, run the command as the signed-in coach and compare the returned
 * counts with what is stored. The kit's clock matters throughout: the command recognises its own
 * mark on an event by the exact time of the call, so two calls at the same instant would pass for
 * one.
 */
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { clubChildOf, storeDerby } from '@tests/rides';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { executeBulkRsvpReminders } from './bulkReminders';
import { getPendingConvocationsSummary } from './pendingConvocations';

const kit = startKit();
const reached = (box: string) => kit.backend.records.list(box).map(({ data }) => data.recipient_uid);
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

test('whoever has not answered is pending until the event is over', () => {
  const time = new Date(2026, 2, 5, 12);
  // Only `pending` and a missing entry, as for a, leave somebody unanswered. Even `late_unknown`,
  // for e, is taken as an answer.
  const rsvps = { b: 'pending', c: 'maybe', d: 'no', e: 'late_unknown' };
  const event = (minutesAgo: number, invitee_uids: string[]) =>
    teamEventFromFirestore('e', { starts_at: time.getTime() - minutesAgo * 60_000, invitee_uids, rsvps });
  const calledOff = { ...event(0, ['a']), cancelled_at: time };
  // These events have no end time: the one that began 89 minutes ago still counts, the one of 91
  // minutes ago is over. In the third, c has said maybe, so nobody is pending and the event is
  // left out. The total is 2 + 1 = 3, and b precedes a because the order of the invitees is kept.
  const events = [event(89, [...'edcba']), event(91, ['a']), event(0, ['c']), event(-9999, ['a']), calledOff];
  expect(getPendingConvocationsSummary(events, time)).toEqual({
    totalPendingCount: 3,
    eventsWithPending: [
      { event: events[0], pendingUids: ['b', 'a'], pendingCount: 2 },
      { event: events[3], pendingUids: ['a'], pendingCount: 1 },
    ],
  });
});

const KICK_OFF = new Date(2026, 2, 7, 15);
const training = new Date(2026, 2, 5, 18, 30);

/** Saturday's derby of the club, and Thursday's training to which only the adult is invited. */
async function twoEvents() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  kit.setTime('2026-03-03T12:00');
  const [adult, child] = [await kit.person('player'), await kit.person('player', clubChildOf('maman@korvel.test'))];
  // Of these four, only the adult and the child can be reminded: `answered` has said no, and no
  // person was made for `account-deleted`, which stays pending but can't be reached.
  storeDerby(kit, [adult.uid, child.uid, 'answered', 'account-deleted'], {
    rsvps: { answered: 'no' },
    starts_at: KICK_OFF,
  });
  const derby = kit.backend.records.get('team_events/derby') ?? {};
  const session = { ...derby, title: 'Séance', club_id: null, organizer_uid: coach.uid, invitee_uids: [adult.uid] };
  kit.backend.records.set('team_events/training', { ...session, starts_at: training });
  const events = ['derby', 'training'].map(id =>
    teamEventFromFirestore(id, kit.backend.records.get(`team_events/${id}`) ?? {}),
  );
  return { adult: adult.uid, child: child.uid, events };
}

test('a season that is planned ahead is one reminder too', async () => {
  const { child } = await twoEvents();
  const derby = { ...kit.backend.records.get('team_events/derby'), invitee_uids: [child] };
  // `Date` rolls days past the end of a month over, so 7 + 7 * week gives sixty Saturdays in a
  // row. The notice names six of them and sums up the other 54.
  const season = Array.from({ length: 60 }, (_, week) => {
    const event = { ...derby, starts_at: new Date(2026, 2, 7 + 7 * week) };
    kit.backend.records.set(`team_events/week-${week}`, event);
    return teamEventFromFirestore(`week-${week}`, event);
  });
  expect(await executeBulkRsvpReminders(season)).toMatchObject({ remindedCount: 1 });
  expect(reached('push_outbox')).toEqual([child]);
  expect(kit.storedIn('push_outbox')[0]?.body).toMatch(/ et 54 autres dates$/);
});

test('each person gets one reminder with all their dates, on their phone, in their inbox and at their guardians’', async () => {
  const { adult, child, events } = await twoEvents();
  const result = await executeBulkRsvpReminders(events);
  expect(result).toEqual({ eventCount: 2, remindedCount: 2, recipientUids: [adult, child] });
  expect(reached('staff_notifications').sort()).toEqual([adult, child].sort());
  // Keyed by person, since the notices are sent in parallel. The derby comes first in `events`,
  // yet the adult's dates and link start with the training, which is earlier.
  const pushed = Object.fromEntries(kit.storedIn('push_outbox').map(push => [String(push.recipient_uid), push]));
  expect(pushed).toMatchObject({
    [adult]: {
      title: 'Rappel : 2 convocations',
      body: 'Votre coach attend votre confirmation : jeu. 5 mars, sam. 7 mars',
      guardians: 'too',
      data: { type: 'convocation_j1', eventId: 'training', playerUid: adult },
    },
    [child]: {
      title: 'Rappel convocation : Derby',
      body: 'Votre coach attend votre confirmation pour « Derby » (sam. 7 mars, 15:00).',
      guardians: 'too',
    },
  });
  expect(kit.notifications.shown).toEqual([]);
});

test('nobody is reminded twice a day, whoever of the staff asks, even at the same moment', async () => {
  const { adult, child, events } = await twoEvents();
  const colleague = await kit.phone('coach', inClub('lyon'));
  const [derby] = events;
  const remind = () => executeBulkRsvpReminders(derby ? [derby] : []);
  const first = remind();
  // The first call has already read the clock, so the colleague's call gets a later time. With
  // equal times it would take the first call's mark for its own and remind everybody again.
  kit.passTime(1);
  const both = await Promise.all([first, colleague.run(remind)]);
  expect(both.flatMap(({ recipientUids }) => recipientUids).sort()).toEqual([adult, child].sort());
  kit.passTime(1);
  // The adult's training hasn't been named yet, and waits until tomorrow as well.
  expect(await executeBulkRsvpReminders(events)).toMatchObject({ remindedCount: 0 });

  // Only 20 hours after the first reminders, but a new calendar day. `events` still shows the
  // child as pending; the answer counts because the command reads the stored events again.
  kit.setTime('2026-03-04T08:00');
  kit.backend.records.update('team_events/derby', { [`rsvps.${child}`]: 'yes' });
  expect(await executeBulkRsvpReminders(events)).toMatchObject({ eventCount: 2, recipientUids: [adult] });
});

test.each([
  [['push_outbox'], 2],
  [['staff_notifications'], 2],
  [['push_outbox', 'staff_notifications'], 0],
])(
  'with %j closed, %i reminders are counted, and only none may be tried again the same day',
  async (closed, remindedCount) => {
    const { events } = await twoEvents();
    for (const box of closed) kit.failWrite(box);
    expect(await executeBulkRsvpReminders(events)).toMatchObject({ remindedCount });
    kit.repair();
    // Without this step the second call would have the same time as the mark left by the first,
    // treat it as its own, and remind people twice in the rows where one box was open.
    kit.passTime(1);
    expect(await executeBulkRsvpReminders(events)).toMatchObject({ remindedCount: 2 - remindedCount });
  },
);
