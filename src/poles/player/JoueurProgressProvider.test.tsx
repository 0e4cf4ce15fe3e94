/*
 * Tests the progress provider together with its real holder, on a store and a clock that the tests
 * control. Records are put into the store as JSON before the provider mounts, and the results are
 * read through the same hook that screens use. Loading is asynchronous, so a test waits for
 * `ready` before it relies on the points.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import type { User } from '@/core/records/user';
import { useJoueurProgressRequired } from '@/kits/player/progress/joueurProgress';
import { fakeForeground } from '@/platform/foreground.fake';
import { JoueurProgressProvider } from './JoueurProgressProvider';

// The announcer needs navigation, which these tests don't mount.
jest.mock('./LevelUpAnnouncer', () => ({ LevelUpAnnouncer: () => null }));

const kit = startKit();
beforeEach(() => kit.setTime('2026-05-03T10:00:00Z'));

const keyOf = (uid: string) => `korvel_joueur_universe_progress_v1:${uid}`;
const store = (uid: string, record: object) => kit.store.texts.set(keyOf(uid), JSON.stringify(record));
const player = (uid: string): User => ({ ...userOf('player'), uid });

/**
 * The wrapper reads `profile` at each render, so `become` changes the variable first and then
 * rerenders.
 */
function mount(first: User) {
  let profile = first;
  const { result, rerender } = renderHook(useJoueurProgressRequired, {
    wrapper: ({ children }) => <JoueurProgressProvider profile={profile}>{children}</JoueurProgressProvider>,
  });
  return {
    result,
    become(next: User) {
      profile = next;
      rerender(undefined);
    },
    loaded: () => waitFor(() => expect(result.current.ready).toBe(true)),
  };
}

test('a quest counts once, and the level that it reaches waits to be acknowledged', async () => {
  // Last played the day before the kit's date, so loading alone takes the streak from 2 to 3.
  store('lucas', { xp: 80, lastPlayDate: '2026-05-02', streakDays: 2 });
  const { result, loaded } = mount(player('lucas'));
  await loaded();
  expect(result.current).toMatchObject({ progress: { streakDays: 3 }, level: { level: 1 } });

  // 80 + 25 = 105 points: level 2, with 5 points into it.
  await act(async () => expect(await result.current.claimDaily('daily-match', 25, 1)).toBe(true));
  expect(result.current).toMatchObject({ levelUp: { from: 1, to: 2 }, level: { level: 2, xpIntoLevel: 5 }, ovr: 63 });
  expect(kit.haptics.played).toEqual(['success']);
  // The same quest on the same day answers `false` and adds nothing.
  await act(async () => expect(await result.current.claimDaily('daily-match', 25, 1)).toBe(false));
  act(() => result.current.clearLevelUp());
  expect(result.current.levelUp).toBeUndefined();
});

test('coming back to the application on the next day counts for the streak, and opens the quests again', async () => {
  const { result, loaded } = mount(player('lucas'));
  await loaded();
  await act(async () => expect(await result.current.claimDaily('daily-match', 25, 1)).toBe(true));
  act(() => fakeForeground.set(false));
  // The new date has no effect by itself. The return to the foreground makes the provider refresh,
  // which empties the day's quests but keeps the 25 points.
  kit.setTime('2026-05-04T10:00:00Z');
  act(() => fakeForeground.set(true));
  await waitFor(() => expect(result.current.progress).toMatchObject({ streakDays: 2, dailyCompletedIds: [], xp: 25 }));
});

test('the next player starts from their own record, and a coach from none', async () => {
  store('lucas', { xp: 900 });
  const { result, become, loaded } = mount(player('lucas'));
  await loaded();
  become(player('noah'));
  // Checked without waiting: the 900 points must be gone in the very first render for the next
  // player.
  expect(result.current).toMatchObject({ ready: false, progress: { xp: 0 } });
  await loaded();
  become(userOf('coach'));
  // Without a record to read, a coach is ready at once.
  expect(result.current).toMatchObject({ ready: true, progress: { xp: 0 }, ovr: 60 });
  // Noah's record was written by loading it, and no key exists for the coach.
  expect([...kit.store.texts.keys()].filter(key => key.includes('universe_progress'))).toEqual(
    ['lucas', 'noah'].map(keyOf),
  );
});

test('a record that can’t be read is neither shown as empty nor written over', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  store('lucas', { xp: 900 });
  kit.store.broken = true;
  const { result } = mount(player('lucas'));
  // `refresh` resolves although the reading failed; only `ready` tells that there is no record
  // yet.
  await act(result.current.refresh);
  expect(result.current.ready).toBe(false);
  // Granting from an unread record would save 10 points over the 900, so the command rejects.
  await expect(result.current.grantXp(10)).rejects.toThrow();
  kit.store.broken = false;
  await act(result.current.refresh);
  expect(result.current.progress.xp).toBe(900);
});
