/*
 * Each of the two kills waits for at least 50 acknowledged writes, hence the 100 that must be told
 * before an empty list of losses means anything.
 */
import { killUnderLoad } from './kills.ts';

test('a killed server has lost nothing that a client was told of', async () => {
  const { told, lost } = await killUnderLoad(2);
  expect(told).toBeGreaterThanOrEqual(100);
  expect(lost).toEqual([]);
});
