import { showMessage } from '@/platform/dialog';
import { hasNewVersion } from '@/platform/newVersion';
import { FETCH_FAILED } from './FetchFailedScreen';

/**
 * Loads a `lateComponent` that a press opens. Resolves to false, and tells the user, if it can't be
 * loaded.
 */
export async function fetchOrTell(part: { fetch: () => Promise<boolean> }): Promise<boolean> {
  const isThere = await part.fetch();
  // A new version has a notice of its own, and the connection isn't at fault then.
  if (!isThere && !(await hasNewVersion())) void showMessage(FETCH_FAILED.title, FETCH_FAILED.message);
  return isThere;
}
