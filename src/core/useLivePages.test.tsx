/*
 * Checks that `useLivePages` unwraps the rows and offers `more` only while the source does. The
 * source answers as soon as it is followed, with one row and a way to load the second.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Listener } from './useLive';
import { type LivePages, useLivePages } from './useLivePages';

function follow({ onChange }: Listener<LivePages<string>>, owner: string) {
  // Reports the rows of both pages, not just the new one, and leaves out `more` to end the list.
  const load = async () => onChange({ rows: [`${owner} 1`, `${owner} 2`] });
  onChange({ rows: [`${owner} 1`], more: { load, isLoading: false } });
  return () => {};
}

test('a list grows by a page and ends, and the next owner starts with the first page', async () => {
  const { result, rerender } = renderHook(({ owner }: { owner: string }) => useLivePages(follow, owner), {
    initialProps: { owner: 'ana' },
  });
  await act(async () => result.current.more?.load());
  expect(result.current).toMatchObject({ value: ['ana 1', 'ana 2'], more: undefined });
  rerender({ owner: 'eva' });
  expect(result.current).toMatchObject({ value: ['eva 1'], more: { isLoading: false } });
});
