import { act, renderHook } from '@testing-library/react-native';
import type { Listener } from './useLive';
import { useLivePages } from './useLivePages';

/** Rows of one owner, of whom the listener gets the newest `max`. */
function setUp(stored: Record<string, number>) {
  const follows: [max: number, owner: string][] = [];
  let tell = () => {};
  const follow = ({ onChange }: Listener<string[]>, max: number, owner: string) => {
    follows.push([max, owner]);
    tell = () => onChange(Array.from({ length: Math.min(max, stored[owner] ?? 0) }, (_, row) => `${owner} ${row}`));
    return () => {};
  };
  const hook = renderHook(({ owner }: { owner: string }) => useLivePages(follow, 2, owner), {
    initialProps: { owner: 'ana' },
  });
  const shown = () => (hook.result.current.status === 'ready' ? hook.result.current.value.length : undefined);
  return { ...hook, follows, shown, answer: () => act(async () => tell()) };
}

test('a list grows by a page, keeps its rows meanwhile, and ends', async () => {
  const { result, follows, shown, answer } = setUp({ ana: 3 });
  expect(result.current.more).toBeUndefined();
  await answer();
  await act(async () => {
    void result.current.more?.load();
    void result.current.more?.load();
  });
  expect([follows, shown(), result.current.more?.isLoading]).toEqual([
    [
      [2, 'ana'],
      [4, 'ana'],
    ],
    2,
    true,
  ]);
  await answer();
  expect([shown(), result.current.more]).toEqual([3, undefined]);
});

test('the next owner starts with the first page', async () => {
  const { result, rerender, follows, answer } = setUp({ ana: 9, eva: 9 });
  await answer();
  await act(async () => void result.current.more?.load());
  await answer();
  rerender({ owner: 'eva' });
  await answer();
  expect([follows.at(-1), result.current.more?.isLoading]).toEqual([[2, 'eva'], false]);
});
