/*
 * Checks how a player's theme choice travels between the device's store and the Firestore
 * document. The tests save through the service, then look at both places directly, and read back
 * after a reset, a restart or with prepared contents. They pin down which of the two wins and what
 * becomes of malformed values.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { getFirebaseAuth } from '@/core/backend/accounts';
import type { PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { playerThemePrefsService as service } from './playerThemePrefsService';

const kit = startKit();
const path = (uid: string) => `users/${uid}/v3_prefs/theme`;
const key = (uid: string) => `v3_player_theme_prefs_${uid}`;
const RED: PlayerThemePrefs = { mode: 'custom', custom: { accent: '#E53935' } };
const DEFAULT = { mode: 'default' };

/**
 * Polls, because `set` resolves once the device has the choice and the document may follow later.
 */
const documentHolds = (uid: string, prefs: PlayerThemePrefs) =>
  until(() => expect(kit.backend.records.get(path(uid))).toEqual({ ...prefs, updated_at: expect.anything() }));

test('a choice replaces the last one whole, on every device', async () => {
  const player = await kit.signIn('player');
  const { uid } = player;
  // Colours are normalised one by one: `e53935` becomes `#E53935`, while `gris` is no colour and
  // is dropped without costing the others.
  await service.set(uid, { mode: 'custom', custom: { accent: 'e53935', background: '#100505', surface: 'gris' } });
  await documentHolds(uid, { mode: 'custom', custom: { accent: '#E53935', background: '#100505' } });

  await service.set(uid, RED);
  await documentHolds(uid, RED);
  // With the device's copy gone, the choice can only come from the document.
  kit.store.reset();
  expect(await (await kit.phone(player)).run(() => service.get(uid))).toEqual(RED);

  // The accent passed along with `club` must not be stored, and the one saved before must
  // disappear from the document.
  await service.set(uid, { ...RED, mode: 'club' });
  await documentHolds(uid, { mode: 'club' });
});

test('a choice made offline is kept at once, and outlives the older document and a restart', async () => {
  const { uid } = await kit.signIn('player');
  kit.backend.records.set(path(uid), { mode: 'club' });
  await kit.goOffline();
  await service.set(uid, RED);
  expect(kit.store.texts.get(key(uid))).toBe(JSON.stringify(RED));

  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {}); // the write that the restart cuts off
  await kit.restart();
  await kit.goOnline();
  // The restarted app has to restore its session before it reads as this user.
  await getFirebaseAuth()?.authStateReady();
  warn.mockRestore();
  expect(await service.get(uid)).toEqual(RED);
  await documentHolds(uid, RED);
});

// A document that exists decides even when its contents are unusable: `Custom` or `#06C` gives the
// default, not the red kept on the device. The device counts only when there is no document. A
// number is read as its digits, so 123456 gives `#123456`.
test.each([
  [undefined, undefined, DEFAULT],
  [undefined, '{"mode":', DEFAULT],
  [undefined, JSON.stringify(RED), RED],
  [{ mode: 'club', custom: { accent: '#006CFC' } }, JSON.stringify(RED), { mode: 'club' }],
  [{ mode: 'Custom', custom: { accent: '#006CFC' } }, JSON.stringify(RED), DEFAULT],
  [{ mode: 'custom', custom: { accent: '#06C' } }, JSON.stringify(RED), DEFAULT],
  [
    { mode: 'custom', custom: { accent: 123456, surface: {} } },
    undefined,
    { mode: 'custom', custom: { accent: '#123456' } },
  ],
])('the document %j and %s on the device give %j', async (document, onDevice, prefs) => {
  const { uid } = await kit.signIn('player');
  if (document) kit.backend.records.set(path(uid), document);
  if (onDevice) kit.store.texts.set(key(uid), onDevice);
  expect(await service.get(uid)).toEqual(prefs);
});
