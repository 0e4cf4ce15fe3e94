/*
 * Mounts several screens on one set of readings and checks what they share: the value, the error
 * and the reads, but not `loading`. Reads are answered by their index in `reads`, which is the
 * order in which they were asked, so a test can answer them late or in reverse. Account and clock
 * are set by hand, since both decide whether a held answer may be used.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import { createReadings } from './readings';
import { setClock } from './time';
import { useReading } from './useReading';

let mockUid = 'lea';
// Jest lifts this call above the imports and lets its factory use outer variables whose names
// begin with `mock`. The uid is read at each `connection()` call, so a test can switch accounts
// midway.
jest.mock('./backend/app', () => ({ connection: () => ({ auth: { currentUser: { uid: mockUid } } }) }));

/** The reads so far, each waiting for the test to end it. */
let reads: { answer: (value: string) => void; fail: (error: Error) => void }[];
let useRides: (eventId?: string) => ReturnType<typeof useReading<string>>;
const answer = (index: number, value: string) => act(async () => reads[index]?.answer(value));
const passTime = (milliseconds: number) => setClock(() => new Date(milliseconds));

beforeEach(() => {
  mockUid = 'lea';
  passTime(0);
  reads = [];
  // New readings for each test, so no value is carried over from the one before.
  const rides = createReadings<string>();
  const load = () => new Promise<string>((answer, fail) => reads.push({ answer, fail }));
  useRides = (eventId = 'derby') => useReading(rides([eventId], load));
});
afterEach(() => setClock());

test('cards share one read and each other’s refreshes; a later screen asks again', async () => {
  const cards = renderHook(() => [useRides(), useRides()]);
  await answer(0, 'first');
  const lateCard = renderHook(() => useRides());
  await act(async () => {});
  expect(lateCard.result.current).toMatchObject({ value: 'first', loading: false });
  expect(reads).toHaveLength(1);

  // Both cards refresh in one go, yet the count of reads below grows only from 1 to 2.
  await act(async () => void cards.result.current.map(card => card.refresh()));
  expect(cards.result.current[0]).toMatchObject({ value: 'first', loading: true });
  await answer(1, 'second');
  expect(lateCard.result.current.value).toBe('second');
  expect(reads).toHaveLength(2);

  passTime(5000);
  // At 5000 the held answer is too old, so mounting starts a third read while the old value stays
  // visible.
  expect(renderHook(() => useRides()).result.current).toMatchObject({ value: 'second', loading: true });
  expect(reads).toHaveLength(3);
});

const Card = () => useRides() && null;
const Screen = () => (useRides().loading ? null : <Card />);

test('a card that its screen shows only once loaded doesn’t send the screen back to loading', async () => {
  const drawn = render(<Screen />);
  // A clock that runs fast, so that the card finds the answer too old.
  let time = 0;
  // Each look at the clock moves it on by five seconds.
  setClock(() => new Date(++time * 5000));
  await answer(0, 'first');
  expect(drawn.UNSAFE_queryByType(Card)).not.toBeNull();
  // This ends the read that the card began on mounting. With a shared `loading`, that read would
  // have unmounted the card, and its next mount would have asked a third time.
  await answer(1, 'second');
  expect(reads).toHaveLength(2);
});

test('a refresh overtakes the read under way, whose late answer is dropped', async () => {
  const { result } = renderHook(() => useRides());
  await act(async () => {});
  await act(async () => void result.current.refresh());
  await answer(1, 'after the command');
  await answer(0, 'before the command');
  expect(result.current).toMatchObject({ value: 'after the command', loading: false });
});

test('a failure ends the loading and leaves what was there, until the next try', async () => {
  const { result } = renderHook(() => useRides());
  await answer(0, 'first');
  const error = new Error('Pas de réseau');
  await act(async () => {
    // The promise is kept before the read fails, and awaiting it shows that `refresh` resolves on
    // a failure too.
    const refreshed = result.current.refresh();
    reads[1]?.fail(error);
    await refreshed;
  });
  expect(result.current).toMatchObject({ value: 'first', loading: false, error });
  // A second screen opens the same reading and asks again; its success clears the error that the
  // first screen shows.
  renderHook(() => useRides());
  await answer(2, 'second');
  expect(result.current).toMatchObject({ value: 'second', error: undefined });
});

test('another question starts afresh, and an older command’s refresh asks that one', async () => {
  const { result, rerender } = renderHook(useRides, { initialProps: 'derby' });
  const { refresh } = result.current;
  rerender('final');
  await answer(0, 'of the derby');
  expect(result.current).toMatchObject({ value: undefined, loading: true });
  // Read 0 was for the derby and read 1 for the final; this `refresh`, taken while the derby was
  // shown, makes read 2 for the final.
  await act(async () => void refresh());
  await answer(2, 'of the final');
  expect(result.current).toMatchObject({ value: 'of the final', loading: false });
});

test('nothing shows to another account, and nothing outlives its last screen', async () => {
  const first = renderHook(() => useRides());
  await answer(0, 'of Léa');
  mockUid = 'noah';
  expect(renderHook(() => useRides()).result.current.value).toBeUndefined();
  first.unmount();
  // Unmounting cleared `shown`, so this asks nothing: the two reads are Léa's and Noah's first
  // ones.
  await first.result.current.refresh();
  expect(reads).toHaveLength(2);
  mockUid = 'lea';
  // Léa's only screen is gone, so her answer was let go and coming back to her account starts
  // without a value.
  expect(renderHook(() => useRides()).result.current.value).toBeUndefined();
});
