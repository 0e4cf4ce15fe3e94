import { startTransition, useEffect, useState } from 'react';
import type { Input } from './useAnswer';
import { type Latest, loadedValue } from './useLatest';
import { type Listener, useLive } from './useLive';
import type { MorePages } from './usePages';

/**
 * `useLive` for a list that grows while people scroll: `follow` also gets how many rows to listen to. `List` takes the
 * result as its `source` and asks for more.
 *
 *   const followRides = (listener: Listener<Ride[]>, max: number, uid: string) => rides.follow(newestOf(uid, max), listener);
 *   const rides = useLivePages(followRides, 40, uid);
 */
export function useLivePages<Inputs extends Input[], Row>(
  follow: (listener: Listener<Row[]>, max: number, ...inputs: Inputs) => (() => void) | undefined,
  pageSize: number,
  ...inputs: Inputs
): Latest<Row[]> & { more?: MorePages } {
  const key = JSON.stringify(inputs);
  const [asked, ask] = useState({ key, max: pageSize });
  const [answered, setAnswered] = useState(asked);
  const maxIn = (size: typeof asked) => (size.key === key ? size.max : pageSize);
  const max = maxIn(asked);

  const list = useLive((listener: Listener<Row[]>, ...given: Inputs) => follow(listener, max, ...given), ...inputs);
  const { reload } = list;
  useEffect(() => {
    // The first page is followed already.
    if (asked.max > pageSize) void reload().then(() => startTransition(() => setAnswered(asked))); // with the rows
  }, [asked, pageSize, reload]);

  const isLoading = maxIn(answered) !== max;
  const isFull = (loadedValue(list)?.length ?? 0) >= maxIn(answered);
  const load = async () => {
    if (!isLoading) ask({ key, max: max + pageSize });
  };
  return { ...list, more: isFull || isLoading ? { load, isLoading } : undefined };
}
