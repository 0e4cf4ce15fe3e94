/*
 * Runs the journal hook through one long session on a fake clock and compares everything that it
 * logged, in order. The profile, section, block and foreground change in turn, so a single list
 * shows both what is counted and what is left out.
 */
import { act, renderHook } from '@testing-library/react-native';
import { userOf } from '@tests/people';
import type { User } from '@/core/records/user';
import type { MainTabKey } from '@/navigation/mainTabs';
import { resetDevice } from '@/platform/fakes';
import { fakeForeground } from '@/platform/foreground.fake';
import { useParentalActivityJournal } from './useParentalActivityJournal';

/**
 * The hook imports the service only when it logs, so the mock's factory runs after `mockLog` has
 * its value.
 */
const mockLog = jest.fn(async () => []);
jest.mock('@/services/guardians/activityJournal', () => ({
  parentalActivityJournalService: { log: mockLog, sectionLabel: (section: string) => section },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  resetDevice();
  mockLog.mockClear();
});

const player = (uid: string, age: number): User => ({ ...userOf('player', { profile: { age } }), uid });
const pass = (minutes: number) => act(() => jest.advanceTimersByTimeAsync(minutes * 60_000));
const logged = () => mockLog.mock.calls.map((call: unknown[]) => [call[0], call[1], Object(call[3]).minutes]);

test('whole minutes in the foreground are a section’s, whatever changes in the profile meanwhile', async () => {
  const { rerender } = renderHook(
    ({ user, section, isBlocked = false }: { user: User; section: MainTabKey; isBlocked?: boolean }) =>
      useParentalActivityJournal(user, section, isBlocked),
    { initialProps: { user: player('lucas', 14), section: 'matchs' } },
  );
  // Six halves make 3 minutes. Each rerender brings a new record with the same uid, which must not
  // restart the timer.
  for (let half = 0; half < 6; half++) {
    await pass(0.5);
    rerender({ user: player('lucas', 14), section: 'matchs' });
  }
  // These ten minutes add nothing to the 3.
  fakeForeground.set(false);
  await pass(10);
  fakeForeground.set(true);
  rerender({ user: player('lucas', 14), section: 'home' });
  // Under a whole minute, so `home` gets no entry.
  await pass(0.9);
  rerender({ user: player('lucas', 14), section: 'messages', isBlocked: true });
  await pass(5);
  rerender({ user: player('lea', 12), section: 'home' });
  await pass(1);
  // An adult has no uid for the journal: Léa's minute is logged on the way out, and nothing after
  // it.
  rerender({ user: player('karim', 30), section: 'home' });
  await pass(5);
  rerender({ user: player('karim', 30), section: 'matchs' });
  await pass(0);
  expect(logged()).toEqual([
    ['lucas', 'login', undefined],
    ['lucas', 'section_time', 3],
    ['lea', 'login', undefined],
    ['lea', 'section_time', 1],
  ]);
});
