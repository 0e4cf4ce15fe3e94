/*
 * Covers the second reading: the first two rows are both "men", so the women's rows must come from
 * further on.
 */
import { readForAudience } from './readForAudience';

test('records for others don’t hide an audience’s own', async () => {
  const stored = ['men', 'men', 'women', 'men', 'women', 'women'];
  const read = async (max: number) => stored.slice(0, max);
  const ofWomen = (rows: readonly string[]) => rows.filter(row => row === 'women');
  expect(await readForAudience(read, ofWomen, 2)).toEqual(['women', 'women']);
});
