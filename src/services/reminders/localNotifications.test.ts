/*
 * Runs whole syncs against the fake device and reads back which reminders wait and which alerts
 * were shown. The clock stands still at a Wednesday noon, so the expected moments can be written
 * out. Events and matches go through the same record readers as backend data. Together the tests
 * cover which moments are scheduled, what is announced only once, whose reminders are taken back,
 * and what happens when the device refuses or fails.
 */
import { userOf } from '@tests/people';
import { car, seat } from '@tests/rides';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { setClock } from '@/core/time';
import { formatDate } from '@/i18n/format';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { resetDevice } from '@/platform/fakes';
import { fakeNotifications as device } from '@/platform/notifications.fake';
import { scheduleKorvelLocalNotification } from '../notices/deviceNotice';
import { cancelReminders, syncKorvelLocalNotifications as sync } from './localNotifications';

/**
 * Months count from 0, so this is 25 March 2026. The weekday matters to the weekly question, which
 * skips to the Wednesday after.
 */
const WEDNESDAY_NOON = new Date(2026, 2, 25, 12);
const me = userOf('player', { profile: { club_id: 'fc-lyon' } });
type Fields = Record<string, unknown>;

const inHours = (hours: number) => new Date(WEDNESDAY_NOON.getTime() + hours * 3_600_000);
/**
 * The overrides are spread last, so a case can replace the invitees or add answers, cars and an
 * organizer.
 */
const event = (hours: number, over: Fields = {}, id = 'e') =>
  teamEventFromFirestore(id, { title: 'Derby', starts_at: inHours(hours), invitee_uids: [me.uid], ...over });
const friendly = (id: string, over: Fields = {}) =>
  friendlyMatchFromFirestore(id, { requester_club_name: 'OL', city: 'LYON 7e', date: inHours(48), ...over });
/**
 * Reminders with a moment end up in "scheduled", and alerts without one in "shown", which is why
 * there are two readers.
 */
const waiting = () => [...device.scheduled].map(([id, { at }]) => `${id} ${formatDate(at, 'dayTime')}`);
const bodies = () => device.shown.map(({ body }) => body);

// The fake device is shared by the tests, so leftovers of one would otherwise count as already
// announced in the next.
beforeEach(() => {
  resetDevice();
  setClock(() => WEDNESDAY_NOON);
});
afterEach(() => setClock());

const BOTH = ['convoc-j1-e 26 mars, 18:00', 'convoc-h2-e 27 mars, 10:00'];
// For a start in 90 minutes both moments have passed. With 2 hours and 30 seconds the second
// reminder is 30 seconds away, under the minute required. At 3 hours it falls at 13:00, while the
// one for the day before is long past.
test.each([
  ['in 90 minutes', event(1.5), []],
  ['in 2 hours and 30 seconds', event(2 + 1 / 120), []],
  ['in 3 hours', event(3), ['convoc-h2-e 25 mars, 13:00']],
  ['in two days', event(48), BOTH],
  ['of others', event(48, { invitee_uids: [] }), []],
  ['that I organize', event(48, { invitee_uids: [], organizer_uid: me.uid }), BOTH],
  ['that is a detection day of others', event(48, { invitee_uids: [], event_type: 'detection' }), []],
  ['that is a detection day to come to', event(48, { invitee_uids: [], rsvps: { [me.uid]: 'yes' } }), BOTH],
])('reminders of an event %s', async (_, given, expected) => {
  await sync(me, [given], []);
  expect(waiting()).toEqual(expected);
});

// Without an answer the reminder asks for one. A "no" counts as an answer just as a "yes" would.
test.each([
  [undefined, 'Derby. Pensez à répondre', 'apercu'],
  ['no', 'Derby. Match demain', 'composition'],
])('with the answer %s the day before says "%s"', async (answer, body, hubChapter) => {
  await sync(me, [event(48, { rsvps: { [me.uid]: answer } })], []);
  expect(device.scheduled.get('convoc-j1-e')).toMatchObject({ body, sound: true, data: { eventId: 'e', hubChapter } });
});

// Today is a Wednesday, so the weekly question lands on 1 April, seven days on.
test('the next person’s sync takes back all reminders, also when it overlaps the last, and so does a sign-out', async () => {
  const flags = { mercatoIncomplete: true, weeklyQuestionOpen: true };
  await sync(me, [], [], flags);
  expect(waiting()).toEqual(['mercato-profile-player-1 26 mars, 10:00', 'weekly-q-player-1 1 avr., 18:00']);
  // Started together, the syncs still run one after the other. The coach's comes last, reads the
  // device's one list and cancels what the player's has just scheduled. The coach gets no Mercato
  // reminder, as that is for players alone.
  await Promise.all([sync(me, [event(48)], [], flags), sync(userOf('coach'), [], [], flags)]);
  expect(waiting()).toEqual(['weekly-q-coach-1 1 avr., 18:00']);
  await cancelReminders();
  expect(waiting()).toEqual([]);
});

const cars = (...carpool_slots: Fields[]) => ({ carpool_slots });
// 72 hours is the outer edge of the window and still counts. One car of unknown size leaves the
// total unknown, so the free seats in the other car aren't announced either.
test.each([
  ['free seats', event(72, cars(car('a'), car('b', { passengers: [seat('x')] }))), ['3 places dispo pour Derby']],
  ['a start in more than three days', event(73, cars(car('a'))), []],
  ['a start that is past', event(-1, cars(car('a'))), []],
  ['a car of unknown size', event(5, cars(car('a'), car('b', { seats: undefined }))), []],
  ['my seat booked', event(5, cars(car('a', { passengers: [seat(me.uid)] }))), []],
  ['me as organizer only', event(5, { ...cars(car('a')), invitee_uids: [], organizer_uid: me.uid }), []],
])('an event with %s is announced once at most', async (_, given, expected) => {
  // The second sync finds the event's id in the stored list, so a body in the result twice would
  // mean that the list wasn't kept.
  await sync(me, [given], []);
  await sync(me, [given], []);
  expect(bodies()).toEqual(expected);
});

test('coming open matches of other clubs in my city are announced together, once for each person', async () => {
  // Each of these fails one condition: my own, my club's, no longer open, another city, or a day
  // that is over.
  const noNews = [
    friendly('mine', { requester_uid: me.uid }),
    friendly('my club’s', { requester_uid: 'coach-1', requester_club_id: 'fc-lyon' }),
    friendly('taken', { status: 'ACCEPTED' }),
    friendly('far', { city: 'Paris' }),
    friendly('past', { date: inHours(-24) }),
  ];
  await sync(me, [], [...noNews, friendly('a'), friendly('b')]);
  // Matches "a" and "b" are on the player's list by now, so only "c" is news and gets the wording
  // for a single match.
  await sync(me, [], [friendly('a'), friendly('b'), friendly('c')]);
  // The coach has a list of their own and hears of "a" again. The club has a blank city and the
  // supporter's role has no friendlies, so neither is told anything.
  await sync(userOf('coach'), [], [friendly('a')]);
  await sync(userOf('club', { city: ' ' }), [], [friendly('a')]);
  await sync(userOf('supporter'), [], [friendly('a')]);
  expect(device.shown.map(({ body, data, sound }) => [body, data?.matchId, sound])).toEqual([
    ['2 matchs ouverts à Lyon', 'a', false],
    ['OL · LYON 7e', 'c', false],
    ['OL · LYON 7e', 'a', false],
  ]);
});

test('an alert that failed is tried again, and a device that keeps nothing fails nobody', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Throws on the first alert only. A failed alert isn't written to the list of announced matches,
  // so the next sync offers it again.
  jest.spyOn(device.shown, 'push').mockImplementationOnce(() => {
    throw new Error('The facility is busy');
  });
  await sync(me, [], [friendly('a')]);
  expect(bodies()).toEqual([]);
  await sync(me, [], [friendly('a')]);
  expect(bodies()).toEqual(['OL · LYON 7e']);
  // With the store broken, reading the lists fails inside the sync, and the caller still sees it
  // resolve.
  fakeDeviceStore.broken = true;
  await expect(sync(me, [], [])).resolves.toBeUndefined();
});

test('without permission nothing shows', async () => {
  device.permission = 'refused';
  await sync(me, [event(48)], [friendly('a')]);
  // A notice sent directly, outside a sync, has to respect the refusal as well.
  await scheduleKorvelLocalNotification({ title: 'Présent', body: '' });
  expect([waiting(), bodies()]).toEqual([[], []]);
});
