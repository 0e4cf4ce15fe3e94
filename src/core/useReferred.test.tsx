/*
 * Renders `useReferred` with a mocked read and checks which ids each render asks for, while names
 * already found stay readable.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { useReferred } from './useReferred';

const NAMES = new Map([
  ['ana', 'Ana'],
  ['bob', 'Bob'],
  ['cleo', 'Cléo'],
]);

test('a list asks once for all of its rows, then only for new ones, and known values stay meanwhile', async () => {
  const read = jest.fn(async (ids: readonly string[]) => new Map([...NAMES].filter(([id]) => ids.includes(id))));
  const { result, rerender } = renderHook((ids: string[]) => useReferred(ids, read), {
    initialProps: ['bob', 'ana', 'bob', '', 'gone'],
  });
  await waitFor(() => expect(result.current.get('ana')).toBe('Ana'));
  // Duplicates and the empty id are dropped and the rest sorted, so five ids become three.
  expect(read.mock.calls).toEqual([[['ana', 'bob', 'gone']]]);

  rerender(['cleo', 'bob', 'gone']);
  expect(result.current.get('bob')).toBe('Bob');
  await waitFor(() => expect(result.current.get('cleo')).toBe('Cléo'));
  // 'gone' was kept as known without a value, so only 'cleo' is still missing.
  expect(read.mock.calls.slice(1)).toEqual([[['cleo']]]);
  expect(result.current.get('gone')).toBeUndefined();
});
