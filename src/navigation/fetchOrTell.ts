import { showMessage } from '@/platform/dialog';
import { FETCH_FAILED } from './FetchFailedScreen';

/** For a `lateComponent` that a press opens: whether it is there. When it isn't, the person is told. */
export async function fetchOrTell(part: { fetch: () => Promise<boolean> }): Promise<boolean> {
  const isThere = await part.fetch();
  if (!isThere) void showMessage(FETCH_FAILED.title, FETCH_FAILED.message);
  return isThere;
}
