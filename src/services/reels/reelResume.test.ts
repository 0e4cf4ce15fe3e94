/*
 * Saves and loads places to resume through the device store, as a guest. The second test puts a
 * damaged text straight into the store under the guest's key.
 */
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { loadReelResume, saveReelResume } from './reelResume';

const at = (bookmarkKey: string) => ({ bookmarkKey, activeIndex: 3, at: '2026-03-01T10:00:00.000Z' });

test('each pole and theme has its own place to resume', async () => {
  // Both saves rewrite the same stored text, so without a queue one would be lost.
  await Promise.all([
    saveReelResume('amateur', 'foot', 'all', at('korvel-a-ana')),
    saveReelResume('amateur', 'foot', 'skills', at('korvel-b-ana')),
  ]);
  expect(await loadReelResume('amateur', 'foot', 'all')).toEqual(at('korvel-a-ana'));
  expect(await loadReelResume('amateur', 'foot', 'skills')).toEqual(at('korvel-b-ana'));
  expect(await loadReelResume('pro_player', 'foot', 'all')).toBeUndefined();
});

test('a text that is no record counts as none, and is replaced', async () => {
  // The missing brace makes `JSON.parse` throw; reading then gives an empty record, and the next
  // save starts from that.
  fakeDeviceStore.texts.set('korvel:reel-resume:guest', '{"amateur:foot:all": 3');
  expect(await loadReelResume('amateur', 'foot', 'all')).toBeUndefined();
  await saveReelResume('amateur', 'foot', 'all', at('korvel-a-ana'));
  expect(await loadReelResume('amateur', 'foot', 'all')).toEqual(at('korvel-a-ana'));
});
