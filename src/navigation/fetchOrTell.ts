import { showMessage } from '@/platform/dialog';
import { hasNewVersion } from '@/platform/newVersion';
import { FETCH_FAILED } from './FetchFailedScreen';

/** For a `lateComponent` that a press opens: whether it is there. When it isn't, the person is told. */
export async function fetchOrTell(part: { fetch: () => Promise<boolean> }): Promise<boolean> {
  const isThere = await part.fetch();
  // A new version has a notice of its own, and the connection isn't at fault then.
  if (!isThere && !(await hasNewVersion())) void showMessage(FETCH_FAILED.title, FETCH_FAILED.message);
  return isThere;
}
