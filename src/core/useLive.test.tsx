/*
 * Follows a value through `useLive` with a hand-driven source. `started` keeps the listeners in
 * the order they began, also after they were stopped, so a test can call a stale one; `open` holds
 * just those not yet stopped.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type Listener, useLive } from './useLive';

function followed() {
  const open = new Set<Listener<string>>();
  const started: Listener<string>[] = [];
  function follow(listener: Listener<string>, _id: string) {
    started.push(listener);
    open.add(listener);
    return () => void open.delete(listener);
  }
  return { open, started, ...renderHook((id: string) => useLive(follow, id), { initialProps: 'first' }) };
}

test('a lost network keeps the value, and a lost right takes it away', () => {
  const { started, result } = followed();
  act(() => started[0]?.onChange('1-0'));
  act(() => started[0]?.onFailure({ code: 'unavailable' }));
  expect(result.current).toMatchObject({ status: 'ready', value: '1-0', error: { code: 'unavailable' } });
  act(() => started[0]?.onChange('2-0'));
  // A new value builds the ready answer afresh, so the error of the lost network is gone.
  expect(result.current).toEqual({ status: 'ready', value: '2-0', reload: expect.any(Function) });
  act(() => started[0]?.onFailure({ code: 'permission-denied' }));
  expect(result.current).not.toHaveProperty('value');
});

test('one listener runs at a time, none after unmounting, and a stopped one changes nothing', async () => {
  const { open, started, result, rerender, unmount } = followed();
  act(() => started[0]?.onChange('of the first'));
  rerender('second');
  act(() => started[0]?.onChange('of the first, late'));
  expect(result.current.status).toBe('loading');

  let reloaded: Promise<void> | undefined;
  act(() => {
    reloaded = result.current.reload();
  });
  // Listener 0 followed the first id, 1 the second, and 2 came with the reload, which stopped 1.
  expect([...open]).toEqual([started[2]]);
  unmount();
  // Listener 2 never answered; this await ends because stopping it on unmount settles the promise.
  await reloaded;
  await result.current.reload();
  expect(open.size).toBe(0);
});
