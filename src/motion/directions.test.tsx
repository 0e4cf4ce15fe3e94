/*
 * Checks which way a pane should come in, as `useShellNavDirection` and the holder's `recordNav`
 * work it out.
 */
import { act, renderHook } from '@testing-library/react-native';
import { KorvelMotionProvider, useKorvelMotion } from './KorvelMotionProvider';
import { useShellNavDirection } from './useShellNavDirection';

const ORDER = ['c', 'b', 'a'];

// With the order c, b, a, the first key is compared with itself (1), a to c goes back (-1) and c
// to b goes forward (1). Moves to or from z, which the order lacks, count as forward.
it.each([
  ['an order', ORDER, KorvelMotionProvider, [1, -1, 1, 1, 1]],
  ['an empty order', [], KorvelMotionProvider, [1, 1, 1, 1, 1]],
  ['no holder', ORDER, undefined, [1, 1, 1, 1, 1]],
])('a shell with %s notes the direction of each move', (_, order, wrapper, directions) => {
  const { result } = renderHook(() => useShellNavDirection(order), { wrapper });
  const noted = ['a', 'c', 'b', 'z', 'c'].map(key => {
    act(() => void result.current.noteNav(key));
    return result.current.direction;
  });
  expect(noted).toEqual(directions);
});

test('without an order the holder compares the keys as texts', () => {
  const { result } = renderHook(useKorvelMotion, { wrapper: KorvelMotionProvider });
  act(() => void result.current.recordNav('b', 'a'));
  expect(result.current.navDirection).toBe(-1);
  act(() => void result.current.recordNav('b', 'c', []));
  expect(result.current.navDirection).toBe(1);
});
