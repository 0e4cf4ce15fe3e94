import type { Input } from './useAnswer';
import { type Latest, loadedValue } from './useLatest';
import { type Listener, useLive } from './useLive';
import type { MorePages } from './usePages';
import { useRetryWhenOnline } from './useRetryWhenOnline';

export interface LivePages<Row> {
  /** Of all pages so far. */
  rows: Row[];
  /** There while another page is. */
  more?: MorePages;
}

/**
 * `useLive` for a list that is followed page by page. `List` takes the result as its `source` and asks for the pages.
 *
 *   const followRides = (listener: Listener<LivePages<Ride>>, uid: string) =>
 *     rides.followPages(newestOf(uid), { first: 40, further: 20 }, listener);
 *   const rides = useLivePages(followRides, uid);
 */
export function useLivePages<Inputs extends Input[], Row>(
  follow: (listener: Listener<LivePages<Row>>, ...inputs: Inputs) => (() => void) | undefined,
  ...inputs: Inputs
): Latest<Row[]> & { more?: MorePages } {
  const source = useLive(follow, ...inputs);
  const more = loadedValue(source)?.more;
  useRetryWhenOnline(more?.error !== undefined, async () => more?.load());
  return source.status === 'ready' ? { ...source, value: source.value.rows, more } : source;
}
