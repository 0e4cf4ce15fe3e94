/*
 * Covers both halves of the configuration: how stored data is mapped, and how it is saved and
 * heard through the service. The first test calls the mapper alone, while the others run the
 * service against the kit's backend with users whom the kit signs in.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { DEFAULT_PLATFORM_CONFIG, mapPlatformConfig } from './platformConfig';
import { platformConfigService } from './platformConfigService';

const kit = startKit();
const PATH = 'platform_config/main';

test('only a real false closes a feature, only a real true opens a locked one, and nothing opens the health pole', () => {
  // Each value probes one reading rule. The text 'false' leaves mercato open, 'yes' leaves
  // club_video locked, and true doesn't open sante_visio. As maintenance_mode, the same text
  // 'false' counts as on.
  const feature_flags = { shop: false, mercato: 'false', club_video: 'yes', coach_video: true, sante_visio: true };
  expect(mapPlatformConfig({ feature_flags, maintenance_mode: 'false', maintenance_message: '' })).toEqual({
    maintenance_mode: true,
    maintenance_message: '',
    feature_flags: { ...DEFAULT_PLATFORM_CONFIG.feature_flags, shop: false, coach_video: true },
  });
});

test('two operators who save at once keep both changes and the fields of others, and a guest hears of it', async () => {
  // This field is unknown to the mapper, so it survives only if saving merges into the document.
  kit.backend.records.set(PATH, { coaching_commission: 12 });
  const heard = jest.fn();
  const stop = platformConfigService.subscribeConfig(heard);
  const [one, other] = [await kit.phone('admin'), await kit.phone('admin')];
  await Promise.all([
    one.run(() => platformConfigService.saveConfig({ feature_flags: { shop: false } }, one.uid)),
    other.run(() =>
      platformConfigService.saveConfig({ maintenance_mode: true, feature_flags: { stages: false } }, other.uid),
    ),
  ]);
  // Nobody sent a message, yet the default text is expected, because a save writes back the mapped
  // current values.
  const saved = {
    maintenance_mode: true,
    maintenance_message: 'Korvel est momentanément indisponible pour maintenance.',
    feature_flags: { ...DEFAULT_PLATFORM_CONFIG.feature_flags, shop: false, stages: false },
  };
  expect(kit.backend.records.get(PATH)).toMatchObject({ ...saved, coaching_commission: 12 });
  // Snapshots arrive later and may show states in between, so only the last call counts.
  await until(() => expect(heard).toHaveBeenLastCalledWith(expect.objectContaining(saved)));
  stop?.();
});

test('nobody but an operator changes the configuration', async () => {
  const { uid } = await kit.signIn('club');
  await expect(platformConfigService.saveConfig({ maintenance_mode: true }, uid)).rejects.toMatchObject({
    code: 'permission-denied',
  });
  expect(await platformConfigService.getConfig()).toEqual(DEFAULT_PLATFORM_CONFIG);
});
