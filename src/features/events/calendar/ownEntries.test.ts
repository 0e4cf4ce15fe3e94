/** From the backend's records to the device's calendar: whose events get there, and when they leave. */
import { inMinutes, storeEvent } from '@tests/events';
import { storedUser } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { fakeCalendar } from '@/platform/calendar.fake';
import { type CalendarEntity, mergeCalendarEntities } from '@/services/brain/calendarEntities';
import { dashboardReading } from '@/services/dashboard/dashboardReading';
import { syncEntitiesToDeviceCalendar } from './syncDeviceCalendar';

const kit = startKit();
/**
 * In minutes, the unit inMinutes takes; passTime takes milliseconds, hence the extra factor of
 * 60,000 there.
 */
const DAY = 24 * 60;
let me: Person;

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

async function signIn(role: Role) {
  me = await kit.signIn(role, { profile: { club_id: 'lyon' } });
}

/**
 * The title doubles as the record's id, so convoking the same title again changes that event
 * instead of adding one. The overrides come last and can replace the invitees.
 */
const convoke = (title: string, days = 1, over = {}) =>
  storeEvent(kit, title, { title, starts_at: inMinutes(days * DAY), invitee_uids: [me.uid], ...over });

/**
 * The city doubles as the record's id and is what places() reads back. Unless told otherwise, the
 * person's own club is the opponent.
 */
const friendly = (city: string, requester_club_id: string, status: string, opponent_club_id = 'lyon') =>
  kit.backend.records.set(`friendly_matches/${city}`, {
    ...{ city, requester_club_id, opponent_club_id, status },
    date: inMinutes(3 * DAY),
  });

/**
 * Leaves out the dashboard's reading, so a test can leave an entry out of the list and see what
 * its own lookup decides.
 */
const syncOnly = (entities: CalendarEntity[]) => syncEntitiesToDeviceCalendar(storedUser(kit, me), entities);

async function sync() {
  const { ownCalendarItems } = await dashboardReading(storedUser(kit, me)).refresh();
  await syncOnly(mergeCalendarEntities({ seasonItems: ownCalendarItems }));
}

const entries = () => [...fakeCalendar.events.values()];
const titles = () => entries().map(({ title }) => title.replace('Korvel · ', ''));
const places = () => entries().map(({ location }) => location);

test.each<[Role, string[]]>([
  ['player', ['Convoqué']],
  ['coach', ['Accepté', 'Convoqué', 'Notre offre']],
])('a %s gets their own events, however many the club has before them', async (role, expected) => {
  await signIn(role);
  // Fifteen is more than the twelve entries that one sync writes, so a limit applied before
  // picking the person's own events would lose theirs.
  for (let number = 0; number < 15; number++) storeEvent(kit, `seniors-${number}`);
  convoke('own', 2, { city: 'Convoqué' });
  friendly('Notre offre', 'lyon', 'OPEN', 'paris');
  friendly('Accepté', 'paris', 'ACCEPTED');
  friendly('Leur offre', 'paris', 'OPEN');
  friendly('Leur invitation', 'paris', 'INVITED');
  await sync();
  expect(places().sort()).toEqual(expected);
});

test('an entry leaves when its event is deleted, called off or no longer the person’s', async () => {
  await signIn('coach');
  for (const title of ['kept', 'deleted', 'called off', 'uninvited', 'unreadable']) convoke(title);
  friendly('Annulé', 'lyon', 'ACCEPTED', 'paris');
  await sync();
  expect(entries()).toHaveLength(6);

  // Each change takes another way out of the calendar. 'unreadable' now belongs to another club
  // and no longer invites the person, so reading it is refused; their own list can still be read
  // and lacks it, which makes the refusal count as "not yours".
  kit.backend.records.delete('team_events/deleted');
  convoke('called off', 1, { cancelled_at: new Date() });
  convoke('uninvited', 1, { invitee_uids: [] });
  convoke('unreadable', 1, { invitee_uids: [], club_id: 'paris' });
  friendly('Annulé', 'lyon', 'CANCELLED', 'paris');
  await sync();
  expect(titles()).toEqual(['kept']);

  convoke('uninvited');
  await sync();
  expect(titles()).toEqual(['kept', 'uninvited']);
});

test('an entry that is postponed beyond the twelve stays, at its new date', async () => {
  await signIn('player');
  convoke('postponed');
  await sync();
  // These twelve, two days ahead, fill the sync's limit, so the event moved to day 60 is in
  // thirteenth place and must be looked up to get its new date: 12 + 1 = 13 entries.
  for (let number = 0; number < 12; number++) convoke(`training-${number}`, 2);
  const starts_at = inMinutes(60 * DAY);
  convoke('postponed', 60, { starts_at });
  await sync();
  expect(entries()).toHaveLength(13);
  // Still first, because a Map keeps a key's place when it is set again: the entry was updated,
  // not removed and added anew.
  expect(entries()[0]).toMatchObject({ title: 'Korvel · postponed', startDate: starts_at });
});

test.each<[string, () => unknown]>([
  ['it is past', () => kit.passTime(2 * DAY * 60_000)],
  ['there is no network', () => kit.goOffline()],
  ['the person has signed out', () => kit.signOut()],
])('an entry stays when %s, even though its event was deleted', async (_when, arrange) => {
  await signIn('player');
  convoke('training');
  await sync();
  kit.backend.records.delete('team_events/training');
  await arrange();
  await syncOnly([]);
  expect(titles()).toEqual(['training']);
});

test('an entry stays when the backend refuses the whole account, and so does a goal', async () => {
  await signIn('player');
  convoke('training', 1, { invitee_uids: [me.uid], club_id: 'paris' });
  await sync();
  // The id 'goal-run' doesn't have the form of an event or a match, so its lookup gives 'unknown',
  // which is no ground for removal.
  await syncOnly([
    {
      ...{ id: 'goal-run', kind: 'goal', title: 'Courir', subtitle: '', city: '', startsAt: inMinutes(60) },
      ...{ tab: 'matchs', sourceId: 'run', autoAdded: true },
    },
  ]);
  convoke('training', 1, { invitee_uids: [], club_id: 'paris' });
  // With the list refused as well, readEvent can't tell "not yours" from a refused account, so it
  // throws and the entry stays.
  kit.refuseQuery('team_events', 'PERMISSION_DENIED');
  await syncOnly([]);
  expect(titles()).toEqual(['training', 'Courir']);
});
