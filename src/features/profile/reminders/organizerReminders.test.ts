/*
 * Checks the reading of an organizer's waiting events against the kit's backend at a fixed time,
 * and the sentence told after a reminder.
 */
import { startKit } from '@tests/kit';
import { NOBODY_TO_REMIND } from '@/services/events/pendingConvocations';
import { readOrganizerReminders } from './organizerReminders';
import { describeReminded } from './useOrganizerReminders';

const kit = startKit();
const DAY = 24 * 3_600_000;

it('finds the organizer’s own events of the next fourteen days that wait for an answer', async () => {
  const { uid } = await kit.signIn('organizer');
  // Fixed before the events are read, since the window of fourteen days starts at the current
  // time.
  kit.setTime('2026-03-05T12:00:00Z');
  const start = new Date('2026-03-05T12:00:00Z').getTime();
  // By default zoe has answered and lea has not, so one answer is pending. `over` replaces whole
  // fields.
  const store = (id: string, after: number, over = {}) =>
    kit.backend.records.set(`team_events/${id}`, {
      title: id,
      event_type: 'training',
      organizer_uid: uid,
      invitee_uids: ['lea', 'zoe'],
      rsvps: { zoe: 'yes' },
      starts_at: new Date(start + after),
      ...over,
    });
  // Stored before 'now' but expected after it, which shows that the result follows the start time.
  // Both ends of the window count; one millisecond outside either end does not.
  store('last', 14 * DAY);
  store('now', 0);
  store('too late', 14 * DAY + 1);
  store('begun', -1);
  store('answered', DAY, { rsvps: { lea: 'no', zoe: 'yes' } });
  // Being invited is not enough: the event belongs to another organizer.
  store('another’s', DAY, { organizer_uid: 'another', invitee_uids: [uid, 'lea'] });
  const items = await readOrganizerReminders(uid);
  expect(items.map(({ event, pendingCount }) => [event.id, pendingCount])).toEqual([
    ['now', 1],
    ['last', 1],
  ]);
  expect(await readOrganizerReminders(undefined)).toEqual([]);
});

it.each([
  [0, false, NOBODY_TO_REMIND],
  [1, true, '1 joueuse relancée.'],
  [3, false, '3 joueurs relancés.'],
])('says what %d reminders did', (count, isWoman, text) => expect(describeReminded(count, isWoman)).toBe(text));
