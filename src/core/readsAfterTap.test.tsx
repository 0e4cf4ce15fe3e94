/*
 * Runs the same three tests against two hooks that load a value, to check that a screen's first
 * read waits until a tap has been answered. The mocked afterTap only queues its callbacks, and
 * answerTap runs them later, so a test can act in between. Each load notes its club in asked,
 * which shows how often and for what it was called.
 */
import { act, renderHook } from '@testing-library/react-native';
import { StrictMode } from 'react';
import { createReadings } from './readings';
import { setClock } from './time';
import { loadedValue, useLatest } from './useLatest';
import { useReading } from './useReading';

let mockWaiting: (() => void)[];
jest.mock('@/platform/afterTap', () => ({ afterTap: (run: () => void) => mockWaiting.push(run) }));

let asked: string[];
const load = async (club: string) => {
  asked.push(club);
  return `rides of ${club}`;
};
const rides = createReadings<string>();
/**
 * splice(0) empties the queue before the callbacks run, so one that they queue meanwhile waits for
 * the next call.
 */
const answerTap = () => act(async () => mockWaiting.splice(0).forEach(run => void run()));

beforeEach(() => {
  mockWaiting = [];
  asked = [];
  setClock(() => new Date(0));
});
afterEach(() => setClock());

const hooks: Record<string, (club: string) => { value?: string; refresh: () => Promise<void> }> = {
  useLatest(club) {
    const latest = useLatest(load, club);
    return { value: loadedValue(latest), refresh: latest.reload };
  },
  useReading: club => useReading(rides([club], () => load(club))),
};

describe.each(Object.entries(hooks))('%s, on a screen that a tap has opened', (_, useRides) => {
  const open = () => renderHook(useRides, { initialProps: 'derby', wrapper: StrictMode });

  test('reads once, and only what is shown by then', async () => {
    const { result, rerender } = open();
    rerender('final');
    expect(asked).toEqual([]);
    await answerTap();
    expect(asked).toEqual(['final']);
    expect(result.current).toMatchObject({ value: 'rides of final' });
  });

  test('doesn’t read again after a reload that came first', async () => {
    const { result } = open();
    await act(() => result.current.refresh());
    await answerTap();
    expect(asked).toEqual(['derby']);
    expect(result.current).toMatchObject({ value: 'rides of derby' });
  });

  test('reads nothing once it has gone', async () => {
    // Unmounting leaves the callbacks in the mocked queue, so running them must still read
    // nothing.
    open().unmount();
    await answerTap();
    expect(asked).toEqual([]);
  });
});
