/*
 * Checks that team events, friendlies and competition fixtures merge into one sorted calendar, and
 * that the calendar survives being stored on the device. One calendar built at the top serves as
 * the expected value for grouping and for the cache, so a change to its items reaches those tests
 * too. The cache tests use a fake device store and a clock that can be moved.
 */
import { eventOf, inMinutes } from '@tests/events';
import { fixtureOf } from '@tests/leagues';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { DAY_MS, setClock } from '@/core/time';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { formatCalendarDate, groupByMonth, mergeSeasonCalendar } from './seasonCalendar';
import { loadSeasonCalendarCache, saveSeasonCalendarCache } from './seasonCalendarCache';

const MARCH = new Date(2026, 2, 30, 8, 5);
/** Still March in Greenwich. */
const APRIL = new Date(2026, 3, 1, 0, 30);
/**
 * Ends with the person's id, so another person's calendar is looked up under a different key.
 */
const KEY = 'korvel:season-calendar:lea';

const friendly = friendlyMatchFromFirestore('amical', { requester_club_name: 'FC Lyon', city: 'Bron', date: APRIL });
/**
 * The March fixture is passed last but has to come out first, so the order can't simply be that of
 * the arguments.
 */
const calendar = mergeSeasonCalendar(
  [eventOf({ starts_at: APRIL, competition_fixture_id: 'final' })],
  [friendly],
  [fixtureOf({ kickoff_at: MARCH })],
);

// The clock, the stored texts and the spies are shared by all tests here; left alone, one case's
// fixed time or entries would reach the next.
afterEach(() => {
  setClock();
  fakeDeviceStore.reset();
  jest.restoreAllMocks();
});

it('puts the three kinds on one time line, a team event before a friendly of the same minute', () => {
  expect(calendar).toEqual([
    {
      id: 'comp-derby',
      kind: 'competition_fixture',
      title: 'Lyon vs Paris',
      subtitle: 'Compétition · J3',
      starts_at: MARCH,
      city: '',
      competition_fixture_id: 'derby',
    },
    {
      id: 'event-event',
      kind: 'team_event',
      title: 'Séance U13',
      subtitle: 'Entraînement · Karim',
      starts_at: APRIL,
      ends_at: inMinutes(90, APRIL),
      city: 'Lyon',
      event_type: 'training',
      team_event_id: 'event',
      competition_fixture_id: 'final',
    },
    {
      id: 'match-amical',
      kind: 'friendly_match',
      title: 'FC Lyon vs Adversaire à définir',
      subtitle: 'Match amical · loisir',
      starts_at: APRIL,
      city: 'Bron',
      friendly_match_id: 'amical',
    },
  ]);
});

it('has a friendly at its kick-off, and none that was called off', () => {
  // Midnight, which is also the fallback when a time can't be read. "en soirée" therefore stays at
  // midnight and sorts before "18h30", although it is listed second; the cancelled and declined
  // matches vanish.
  const date = new Date(2026, 3, 4);
  const matches = [
    { time_label: '18h30', status: 'ACCEPTED' },
    { time_label: 'en soirée', status: 'OPEN' },
    { time_label: '10:00', status: 'CANCELLED' },
    { time_label: '11:00', status: 'DECLINED' },
  ].map(fields => friendlyMatchFromFirestore('amical', { date, ...fields }));
  expect(mergeSeasonCalendar([], matches).map(item => item.starts_at)).toEqual([date, new Date(2026, 3, 4, 18, 30)]);
});

// The event at 00:30 on 1 April belongs to April even where Greenwich still has March. The slices
// work because the calendar is already sorted.
it('groups by the local month, and writes dates in French', () => {
  expect(groupByMonth(calendar)).toEqual([
    { key: '2026-03', label: 'Mars 2026', items: calendar.slice(0, 1) },
    { key: '2026-04', label: 'Avril 2026', items: calendar.slice(1) },
  ]);
  expect(formatCalendarDate(MARCH)).toBe('lun. 30 mars, 08:05');
});

describe('the copy on the device', () => {
  // The border is included: at exactly seven days the copy still counts, one millisecond later it
  // is gone.
  it.each([
    [7 * DAY_MS, calendar],
    [7 * DAY_MS + 1, undefined],
  ])('lasts a week, for its own person only: after %i ms', async (age, expected) => {
    setClock(() => MARCH);
    await saveSeasonCalendarCache('lea', calendar);
    setClock(() => new Date(MARCH.getTime() + age));
    // JSON turns dates into text, so equality with the calendar also proves that they come back as
    // Date objects.
    expect(await loadSeasonCalendarCache('lea')).toEqual(expected);
    expect(await loadSeasonCalendarCache('noah')).toBeUndefined();
    expect(JSON.parse(fakeDeviceStore.texts.get(KEY) ?? '')).toMatchObject({ cachedAt: MARCH.toISOString() });
  });

  // Builds the stored text by hand, to include things that saving wouldn't produce. The default
  // time makes the entry fresh, so age is never the reason for a refusal.
  const entry = (items: unknown, cachedAt: unknown = new Date()) => JSON.stringify({ cachedAt, items });
  // A missing list or an unusable time discards the whole entry, while a broken item is dropped
  // alone: null and the one starting "demain" go, the three good ones stay.
  it.each([
    ['no JSON', '{', undefined],
    ['no list', entry({}), undefined],
    ['no time', entry(calendar, null), undefined],
    ['an unreadable time', entry(calendar, 'hier'), undefined],
    ['broken items', entry([null, { ...calendar[0], starts_at: 'demain' }, ...calendar]), calendar],
  ])('bears an entry with %s', async (_what, text, expected) => {
    fakeDeviceStore.texts.set(KEY, text);
    expect(await loadSeasonCalendarCache('lea')).toEqual(expected);
  });

  it('never fails with the device’s store', async () => {
    // Keeps a warning about the broken store out of the test output.
    jest.spyOn(console, 'warn').mockImplementation();
    fakeDeviceStore.broken = true;
    // A rejection here would fail the test, so saving has to swallow the store's error. Loading
    // then answers as if there were no copy.
    await saveSeasonCalendarCache('lea', calendar);
    expect(await loadSeasonCalendarCache('lea')).toBeUndefined();
  });
});
