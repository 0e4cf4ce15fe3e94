/*
 * Checks that `usePages` ties a pending page to the list it continues. The first list's next page
 * never arrives, so its request is still open when the reload brings a second list, whose own next
 * page must load normally.
 */
import { act, renderHook } from '@testing-library/react-native';
import { type RowPage, usePages } from './usePages';

test('a page that is still awaited when the list is reloaded leaves the new list its pages', async () => {
  let lists = 0;
  const readFirst = async (): Promise<RowPage<string>> => {
    lists += 1;
    if (lists === 1) return { rows: ['old'], next: () => new Promise(() => {}) };
    return { rows: ['new'], next: async () => ({ rows: ['newer'] }) };
  };
  const { result } = renderHook(() => usePages(readFirst));
  const more = () => (result.current.status === 'ready' ? result.current.more : undefined);
  await act(async () => {});
  await act(async () => void more()?.load());
  await act(() => result.current.reload());
  await act(async () => more()?.load());
  // Longer than `NOTICED_MS`, 150; the old timer finds another page in `requested` and stores
  // nothing.
  await act(() => new Promise(resolve => setTimeout(resolve, 200))); // by then, the first wait would show
  expect(result.current).toMatchObject({ status: 'ready', value: ['new', 'newer'] });
});
