/*
 * Checks that a saved search stays with its account and that a post is announced only once. Saving
 * and loading go through the device's store, with the server's copy looked up in the backend; the
 * announcements are read from the notifications that the kit recorded.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { loadMercatoAlert, loadNotifiedPostIds, notifyNewMercatoMatches, saveMercatoAlert } from './mercatoAlert';
import { DEFAULT_POST_FILTERS } from './postFilters';

const kit = startKit();
const describePost = (id: string) => `FC ${id}`;
const shown = () => kit.notifications.shown.map(({ body, data }) => [body, data?.postId]);

test('an alert belongs to one account of the device, and the server gets a copy', async () => {
  const { uid } = await kit.signIn('player');
  const alert = { ...DEFAULT_POST_FILTERS, search: 'lyon', position: 'gk' as const, enabled: true };
  await saveMercatoAlert(uid, alert);
  expect(await loadMercatoAlert(uid)).toEqual(alert);
  // Nothing is stored for this uid, so the default comes back, which is off.
  expect((await loadMercatoAlert('sister')).enabled).toBe(false);
  // Saving doesn't wait for the server's copy, so the test has to.
  await until(() => expect(kit.backend.records.get(`mercato_alerts/${uid}`)).toMatchObject({ uid, ...alert }));
});

// The first call announces `a` and `b` together, which leaves only `c` for the second. Without
// turns both would find `b` new. The third finds nothing new and shows nothing.
test('a post is announced once, also when two lists arrive together', async () => {
  await Promise.all([
    notifyNewMercatoMatches('lea', ['a', 'b'], describePost),
    notifyNewMercatoMatches('lea', ['b', 'c'], describePost),
  ]);
  await notifyNewMercatoMatches('lea', ['c', 'a'], describePost);
  expect(shown()).toEqual([
    ['2 nouvelles annonces correspondent à votre alerte.', 'a'],
    ['FC c', 'c'],
  ]);
  expect([...(await loadNotifiedPostIds('lea'))]).toEqual(['a', 'b', 'c']);
});
