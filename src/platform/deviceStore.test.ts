/*
 * Checks that reads fall back to undefined for torn JSON or a failing store, while a failed write
 * passes its rejection on.
 */
import { getStored, getStoredJson, setStored } from './deviceStore';
import { fakeDeviceStore } from './deviceStore.fake';

it('what can’t be read counts as missing, a failed write is told', async () => {
  await setStored({ seen: '["a"]', torn: '["a"' });
  expect(await getStoredJson('seen')).toEqual(['a']);
  expect(await getStoredJson('torn')).toBeUndefined();
  fakeDeviceStore.broken = true;
  expect(await getStored('seen')).toBeUndefined();
  await expect(setStored({ seen: '[]' })).rejects.toThrow();
});
