/*
 * Checks the hook around a command: a second press during a run is dropped, a failure reaches the
 * press that started it, and the running flag falls again afterwards. It also checks that an old
 * callback runs the newest command.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useOnce } from './useOnce';

test('a button pressed twice books once, and is free again after a failure', async () => {
  const runs: { end: () => void; fail: (error: Error) => void }[] = [];
  // Each run stays pending and hands out its own ends, so the test decides when it succeeds or
  // fails.
  const book = () => new Promise<void>((end, fail) => runs.push({ end, fail }));
  const { result } = renderHook(() => useOnce(book));
  const press = () => result.current[0]();
  const isRunning = () => result.current[1];

  let first = Promise.resolve();
  act(() => {
    first = press();
    void press(); // in the same frame, before the button could render as busy
  });
  expect([runs.length, isRunning()]).toEqual([1, true]);

  await act(async () => {
    runs[0]?.fail(new Error('Plus de place'));
    await expect(first).rejects.toThrow('Plus de place');
  });
  expect(isRunning()).toBe(false);

  await act(async () => {
    const second = press();
    runs[1]?.end();
    await second;
  });
  // Two runs after three presses: the one made during the first run was dropped, not queued.
  expect([runs.length, isRunning()]).toEqual([2, false]);
});

test('a press runs the command of the screen as it is now', async () => {
  const sent: string[] = [];
  const { result, rerender } = renderHook(
    ({ text }: { text: string }) =>
      useOnce(async () => {
        sent.push(text);
      }),
    { initialProps: { text: 'Sal' } },
  );
  // Taken before the rerender on purpose: this older function must still send the new text.
  const [send] = result.current;
  rerender({ text: 'Salut' });
  await act(() => send());
  expect(sent).toEqual(['Salut']);
});
