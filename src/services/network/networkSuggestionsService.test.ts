/*
 * Checks the hidden proposals against the stored preference document, and that a refused read of
 * cards reaches the caller. The document is looked at directly, because it may hold more ids than
 * a dismissal returns.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { fetchCandidates, networkSuggestionsService as service } from './networkSuggestionsService';

const kit = startKit();

test('a dismissal adds to those of another device, and a reset empties the list', async () => {
  const { uid } = await kit.signIn('player');
  const stored = () => kit.backend.records.get(`users/${uid}/v3_prefs/network`)?.dismissed_ids;
  kit.backend.records.set(`users/${uid}/v3_prefs/network`, { dismissed_ids: ['elsewhere'] });
  // Nothing is known here, so the result lacks 'elsewhere', while the union keeps it in the
  // document.
  expect(await service.dismiss(uid, 'user-a', new Set())).toEqual(new Set(['user-a']));
  await until(() => expect(stored()).toEqual(['elsewhere', 'user-a']));
  await service.reset(uid);
  await until(() => expect(stored()).toEqual([]));
  expect(await service.loadDismissedIds(uid)).toEqual(new Set());
});

test('people who can’t be read are no empty list', async () => {
  await kit.signIn('player');
  kit.refuseQuery('user_cards', 'PERMISSION_DENIED');
  await expect(fetchCandidates('player')).rejects.toThrow();
});
