/*
 * Drives the screen time hook with a fake clock and a fake foreground, while the real screen time
 * service keeps the count. `player` builds a new record at each call, `watch` mounts the hook, and
 * `pass` moves the clock and lets the pending promises settle. The tests then compare what the
 * hook answers with the minutes that the service has stored.
 */
import { act, renderHook } from '@testing-library/react-native';
import { userOf } from '@tests/people';
import type { User } from '@/core/records/user';
import { resetDevice } from '@/platform/fakes';
import { fakeForeground } from '@/platform/foreground.fake';
import { getScreenTimeMinutesUsed } from '@/services/screenTime';
import { useParentalScreenTime } from './useParentalScreenTime';

const mockRefreshProfile = jest.fn(async () => {});
jest.mock('@/core/session/useAuth', () => ({ useAuth: () => ({ refreshProfile: mockRefreshProfile }) }));
jest.mock('@/core/backend/mirror', () => ({ writeMirror: async () => {} }));

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-03-05T17:00') })); // a Thursday
afterEach(() => {
  jest.useRealTimers();
  resetDevice();
});

/**
 * `settings` is spread last, so a test can also switch screen time off with an explicit
 * `undefined`.
 */
const player = (uid: string, age: number, settings = {}): User => ({
  ...userOf('player', {
    profile: { age },
    parental_settings: { screen_time_enabled: true, daily_limit_minutes: 15, ...settings },
  }),
  uid,
});
const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));

/**
 * Notes `blocked` at every render, since a block that shows for a single render would be gone from
 * `result.current`.
 */
async function watch(profile: User) {
  const blocks: boolean[] = [];
  const hook = renderHook(
    (user: User | undefined) => {
      const guard = useParentalScreenTime(user);
      blocks.push(guard.blocked);
      return guard;
    },
    { initialProps: profile },
  );
  // Lets the first evaluation finish before a test looks at the answer.
  await pass(0);
  return { ...hook, blocks };
}

test('a minor is blocked at the limit, until the guardian grants more', async () => {
  const { result, rerender } = await watch(player('lucas', 14));
  await pass(14);
  expect(result.current).toMatchObject({ blocked: false, minutesUsed: 14 });
  await pass(1);
  expect(result.current).toMatchObject({ blocked: true, reason: 'limit_reached' });

  // Taken before the new settings arrive: this older function must still evaluate the newest
  // record. The bonus of 15 makes the limit 15 + 15 = 30.
  const { refresh } = result.current;
  rerender(player('lucas', 14, { screen_time_bonus_minutes: 15, screen_time_bonus_day: '2026-03-05' }));
  await act(refresh);
  expect(result.current).toMatchObject({ blocked: false, limitMinutes: 30 });
});

test('the block screen costs no minutes, and other devices’ minutes count', async () => {
  // 14 minutes from elsewhere and 1 here reach the limit of 15.
  const runtime = { date: '2026-03-05', minutes_used: 14 };
  const { result, rerender } = await watch({ ...player('lucas', 14), parental_runtime: runtime });
  expect(result.current).toMatchObject({ blocked: false, minutesUsed: 14 });
  await pass(1);
  expect(result.current).toMatchObject({ blocked: true, minutesUsed: 15 });
  await pass(10);

  // This record carries no `parental_runtime`, yet the count stays at 15: the former 14 are kept,
  // and the ten minutes on the block screen were not added.
  rerender(player('lucas', 14, { screen_time_bonus_minutes: 15, screen_time_bonus_day: '2026-03-05' }));
  await pass(0);
  expect(result.current).toMatchObject({ blocked: false, minutesUsed: 15, limitMinutes: 30 });
});

test('minutes count in the foreground only, however often the profile changes', async () => {
  const { result, rerender } = await watch(player('lucas', 14));
  // Four halves make 2 minutes. A timer that restarted with each record would never reach a whole
  // one.
  for (let half = 0; half < 4; half++) {
    rerender(player('lucas', 14));
    await pass(0.5);
  }
  fakeForeground.set(false);
  // Two days on it is Saturday, so the count is asked for by Thursday's date.
  await pass(2 * 24 * 60);
  expect(await getScreenTimeMinutesUsed('lucas', new Date('2026-03-05T12:00'))).toBe(2);

  await act(async () => fakeForeground.set(true));
  expect(result.current.reason).toBe('off_day');
  expect(mockRefreshProfile).toHaveBeenCalledTimes(1);
});

test.each([
  ['another minor', player('lea', 12), 1],
  ['an adult', player('karim', 24), 0],
  ['a minor without screen time', player('lea', 12, { screen_time_enabled: undefined }), 0],
])('a block never passes to %s', async (_who, next, minutes) => {
  const { result, rerender, blocks } = await watch(player('lucas', 14));
  await pass(15);
  expect(result.current.blocked).toBe(true);

  // Forgets the renders of the blocked minor, so that the check covers the very first render for
  // the next person, when the state still holds the former answer.
  blocks.length = 0;
  rerender(next);
  await pass(1);
  expect(blocks).not.toContain(true);
  // The 15 minutes stay with the first minor, and the next person gets one only if supervised.
  expect([await getScreenTimeMinutesUsed('lucas'), await getScreenTimeMinutesUsed(next.uid)]).toEqual([15, minutes]);
});
