/*
 * Drives `useLatest` against a backend whose requests wait in a queue until the test answers or
 * fails them. Each request keeps the uid it was made with, and `next` takes the oldest one first.
 * That order lets a test hold back an early response and deliver it after a later one, or see for
 * which account a reload asked.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useLatest } from './useLatest';

/** A backend that answers when the test says so. */
function slowBackend() {
  const waiting: { uid: string; answer: (rides: string[]) => void; fail: (error: Error) => void }[] = [];
  const load = (uid: string) =>
    new Promise<string[]>((answer, fail) => {
      waiting.push({ uid, answer, fail });
    });
  // Throws when the queue is empty, so a load that never started fails the test here and not in a
  // later assertion.
  const next = () => {
    const first = waiting.shift();
    if (!first) throw new Error('Nothing was asked');
    return first;
  };
  const show = (uid: string) =>
    renderHook(({ of }: { of: string }) => useLatest(load, of), { initialProps: { of: uid } });
  return { next, show };
}

test('a screen loads, fails, and tries again', async () => {
  const { next, show } = slowBackend();
  const { result } = show('ana');
  expect(result.current.status).toBe('loading');
  await act(async () => next().fail(new Error('Pas de réseau')));
  expect(result.current).toMatchObject({ status: 'failed', error: new Error('Pas de réseau') });
  // The promise is not awaited, because it resolves only with the answer, which the test gives
  // afterwards.
  act(() => void result.current.reload());
  expect(result.current.status).toBe('loading');
  await act(async () => next().answer(['Lyon']));
  expect(result.current).toMatchObject({ status: 'ready', value: ['Lyon'] });
});

test('what is shown stays while it is asked for again, also when that fails', async () => {
  const { next, show } = slowBackend();
  const { result } = show('ana');
  await act(async () => next().answer(['Lyon']));
  act(() => void result.current.reload());
  expect(result.current).toMatchObject({ status: 'ready', value: ['Lyon'] });
  await act(async () => next().fail(new Error('Pas de réseau')));
  // A failed reload adds `error` to the ready answer; only a first load, or one after a failure,
  // ends as `failed`.
  expect(result.current).toMatchObject({ status: 'ready', value: ['Lyon'], error: new Error('Pas de réseau') });
});

test('another account sees nothing of the last one, whose late answer is dropped', async () => {
  const { next, show } = slowBackend();
  const { result, rerender, unmount } = show('ana');
  await act(async () => next().answer(['of ana']));
  act(() => void result.current.reload());
  rerender({ of: 'ben' });
  expect(result.current.status).toBe('loading');
  // The queue holds Ana's reload and then Ben's first load, so this takes Ana's and the next call
  // takes Ben's.
  const late = next();
  await act(async () => next().fail(new Error('Pas de réseau')));
  expect(result.current.status).toBe('failed');
  act(() => void result.current.reload());
  await act(async () => next().answer(['of ben']));
  // Ana's request resolves last, but its `isNewest` is false by now, so Ben's value stays.
  await act(async () => late.answer(['of ana']));
  expect(result.current).toMatchObject({ status: 'ready', value: ['of ben'] });
  unmount();
});

test('a command that began before the change of account reloads what is shown now', async () => {
  const { next, show } = slowBackend();
  const { result, rerender } = show('ana');
  await act(async () => next().answer(['of ana']));
  const { reload } = result.current;
  rerender({ of: 'ben' });
  act(() => void reload());
  // Discards the load that the change to Ben began; the reload queued a second one, which replaced
  // it as the newest.
  next();
  const { uid, answer } = next();
  await act(async () => answer(['of ben']));
  expect([uid, result.current]).toMatchObject(['ben', { status: 'ready', value: ['of ben'] }]);
});
