import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { clubChildOf, storeDerby } from '@tests/rides';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { executeBulkRsvpReminders } from './bulkReminders';
import { getPendingConvocationsSummary } from './pendingConvocations';

const kit = startKit();
const reached = (box: string) => kit.backend.records.list(box).map(({ data }) => data.recipient_uid);
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

test('whoever has not answered is pending until two hours after the start', () => {
  const time = new Date(2026, 2, 5, 12);
  const rsvps = { b: 'pending', c: 'maybe', d: 'no', e: 'late_unknown' };
  const event = (minutesAgo: number, invitee_uids: string[]) =>
    teamEventFromFirestore('e', { starts_at: time.getTime() - minutesAgo * 60_000, invitee_uids, rsvps });
  const events = [event(119, [...'edcba']), event(121, ['a']), event(0, ['c']), event(-9999, ['a'])];
  expect(getPendingConvocationsSummary(events, time)).toEqual({
    totalPendingCount: 3,
    eventsWithPending: [
      { event: events[0], pendingUids: ['b', 'a'], pendingCount: 2 },
      { event: events[3], pendingUids: ['a'], pendingCount: 1 },
    ],
  });
});

/** A derby of the club, and a training without a club to which only the adult is invited. */
async function twoEvents() {
  const coach = await kit.signIn('coach', inClub('lyon'));
  const [adult, child] = [await kit.person('player'), await kit.person('player', clubChildOf('maman@korvel.test'))];
  storeDerby(kit, [adult.uid, child.uid, 'answered', 'account-deleted'], { rsvps: { answered: 'no' } });
  const derby = kit.backend.records.get('team_events/derby') ?? {};
  const training = { ...derby, club_id: null, organizer_uid: coach.uid, invitee_uids: [adult.uid] };
  kit.backend.records.set('team_events/training', training);
  const events = [teamEventFromFirestore('derby', derby), teamEventFromFirestore('training', training)];
  return { adult: adult.uid, child: child.uid, events };
}

test('a reminder reaches the player’s inbox and phone, with or without a club', async () => {
  const { adult, child, events } = await twoEvents();
  const result = await executeBulkRsvpReminders(events);
  expect(result).toEqual({ eventCount: 2, remindedCount: 3, recipientUids: [adult, child] });
  for (const box of ['staff_notifications', 'push_outbox'])
    expect(reached(box).sort()).toEqual([adult, adult, child].sort());
  expect(kit.notifications.shown.map(({ id }) => id)).toEqual([
    `convocation-reminder-derby-${adult}`,
    `convocation-reminder-derby-${child}`,
    `guardian-reminder-derby-${child}`,
    `convocation-reminder-training-${adult}`,
  ]);
});

test.each([
  [['push_outbox'], 3],
  [['staff_notifications'], 3],
  [['push_outbox', 'staff_notifications'], 0],
])('with %j closed, %i reminders are counted', async (closed, remindedCount) => {
  const { events } = await twoEvents();
  for (const box of closed) kit.failWrite(box);
  expect(await executeBulkRsvpReminders(events)).toMatchObject({ eventCount: 2, remindedCount });
});
