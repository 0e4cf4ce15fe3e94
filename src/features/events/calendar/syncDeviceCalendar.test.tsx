/*
 * Runs the device sync on made-up entities against in-memory fakes of the calendar and the device
 * store. The first tests call requestAndSyncDeviceCalendar directly and compare its result with
 * what was written; the last group renders the hook and moves fake timers through its wait. Two
 * mocks replace the backend: the brain returns mockCalendar, and a lookup answers 'unknown' unless
 * a test overrides it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { inMinutes } from '@tests/events';
import { type Role, userOf } from '@tests/people';
import { fakeCalendar } from '@/platform/calendar.fake';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { resetDevice } from '@/platform/fakes';
import type { CalendarEntity } from '@/services/brain/calendarEntities';
import { getLastCalendarSyncAt, setCalendarSyncEnabled } from './calendarSyncSettings';
import { useDeviceCalendarSync } from './DeviceCalendarSync';
import { lookUpEntity } from './lookUpEntity';
import { requestAndSyncDeviceCalendar } from './syncDeviceCalendar';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock". The value is read at each render, so a test assigns a new array and
 * then rerenders.
 */
let mockCalendar: CalendarEntity[] = [];
jest.mock('@/services/brain/useKorvelBrain', () => ({ useKorvelBrain: () => ({ ownCalendar: mockCalendar }) }));
jest.mock('./lookUpEntity', () => ({ lookUpEntity: jest.fn(async () => 'unknown') }));

beforeEach(() => {
  resetDevice();
  // A fixed clock lets dates from inMinutes and the stored sync time be compared exactly.
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 10) });
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const entity = (id: string, minutes = 60, kind: CalendarEntity['kind'] = 'event'): CalendarEntity => ({
  ...{ id, kind, title: id, subtitle: 'Entraînement', city: 'Lyon', startsAt: inMinutes(minutes) },
  ...{ tab: 'matchs', sourceId: id, autoAdded: false },
});
const sync = (...entities: CalendarEntity[]) =>
  requestAndSyncDeviceCalendar({ ...userOf('player'), uid: 'ana' }, entities);
const written = () => [...fakeCalendar.events.values()];

test('the first twelve that aren’t over are written', async () => {
  const later = Array.from({ length: 14 }, (_, number) => entity(`later ${number}`));
  // Of sixteen entities, 'over' drops out and fifteen remain, so the last three exceed the limit.
  // The match began 50 minutes ago but still counts: it lasts 90 minutes and ends 40 minutes from
  // now.
  expect(await sync(entity('over', -61), entity('match', -50, 'match'), ...later)).toBe('synced');
  expect(written()).toHaveLength(12);
  expect(written()[0]).toEqual({
    title: 'Korvel · match',
    notes: 'Entraînement',
    location: 'Lyon',
    startDate: inMinutes(-50),
    endDate: inMinutes(40),
  });
  expect(await getLastCalendarSyncAt('ana')).toBe(Date.now());
});

test('a moved event is moved, also when syncs overlap or a write fails; a deleted one comes back', async () => {
  // Two overlapping syncs of the same entity must end in one entry, not two.
  await Promise.all([sync(entity('a')), sync(entity('a'))]);
  jest.spyOn(fakeCalendar.events, 'set').mockImplementationOnce(() => {
    throw new Error('busy');
  });
  expect(await sync(entity('a', 300))).toBe('error');
  // The same change again: a move whose write failed must not be remembered as done, or this sync
  // would skip it.
  expect(await sync(entity('a', 300))).toBe('synced');
  expect(written()).toMatchObject([{ startDate: inMinutes(300) }]);

  // The entry disappears from the calendar while the device still remembers its id. The next sync
  // writes it anew, and the one after must recognise it.
  fakeCalendar.events.clear();
  await sync(entity('a'));
  await sync(entity('a'));
  expect(written()).toHaveLength(1);
});

it.each([
  ['a refusal', () => Object.assign(fakeCalendar, { permission: 'refused' }), 60, 'denied'],
  ['nothing but the past', () => Object.assign(fakeCalendar, { permission: 'refused' }), -90, 'empty'],
  ['no default calendar', () => Object.assign(fakeCalendar, { defaultCalendar: undefined }), 60, 'error'],
  ['a calendar that takes nothing', () => Object.assign(fakeCalendar, { broken: true }), 60, 'error'],
  ['a device that remembers nothing', () => Object.assign(fakeDeviceStore, { broken: true }), 60, 'error'],
])('%s writes nothing and counts as no sync', async (_what, arrange, minutes, result) => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  arrange();
  expect(await sync(entity('a', minutes))).toBe(result);
  expect(written()).toEqual([]);
  // Must spell the key just as lastSyncKey does; with any other key this would hold even after a
  // sync time was stored.
  expect(fakeDeviceStore.texts.has('korvel_v3_calendar_last_sync_v1:ana')).toBe(false);
});

describe('in the background', () => {
  // The async variant also lets the promises between timers settle, so a sync started by the timer
  // can finish.
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  function watch(role: Role) {
    mockCalendar = [entity('a')];
    return renderHook(() => useDeviceCalendarSync(userOf(role), 'amateur'));
  }

  it('waits until the calendar has rested for eight seconds', async () => {
    const { rerender } = watch('player');
    await pass(5000);
    // Restarts the wait at five seconds. The 7 + 1 seconds that follow make up the full eight,
    // thirteen after the start.
    mockCalendar = [...mockCalendar, entity('b')];
    rerender({});
    await pass(7000);
    // A new array with the same content has the same signature. If it restarted the wait, the last
    // second wouldn't be enough.
    mockCalendar = [...mockCalendar]; // no change
    rerender({});
    expect(written()).toEqual([]);
    await pass(1000);
    expect(written()).toHaveLength(2);
    expect(await getLastCalendarSyncAt('player-1')).toBe(Date.now());
  });

  it('asks for no permission while the calendar is empty', async () => {
    mockCalendar = [];
    renderHook(() => useDeviceCalendarSync(userOf('player'), 'amateur'));
    await pass(9000);
    expect(fakeCalendar.asked).toBe(0);
  });

  it('removes the last entry once its event is deleted', async () => {
    const { rerender } = watch('player');
    await pass(9000);
    expect(written()).toHaveLength(1);
    // The empty list changes the signature, so a sync still runs, and its single lookup reports
    // the event as gone.
    mockCalendar = [];
    jest.mocked(lookUpEntity).mockResolvedValueOnce('gone');
    rerender({});
    await pass(9000);
    expect(written()).toEqual([]);
  });

  it.each<[string, () => unknown]>([
    ['for a sponsor', () => watch('sponsor')],
    ['with the switch off', () => watch('player') && setCalendarSyncEnabled('player-1', false)],
    ['after a sign-out', () => watch('player').unmount()],
  ])('writes nothing %s', async (_when, arrange) => {
    await arrange();
    await pass(9000);
    expect(written()).toEqual([]);
  });
});
