/*
 * Lets an older search answer after a newer one, and checks that the late answer is dropped.
 */
import { latest } from './latest';

test('only the newest of several loads is shown, whichever answers last', async () => {
  const start = latest();
  const shown: string[] = [];
  const search = async (typed: string, answer: Promise<void>) => {
    const isNewest = start();
    await answer;
    if (isNewest()) shown.push(typed);
  };
  // The executor runs at once, so this already holds the first search's resolver when it is called
  // below.
  let answerFirst = () => {};
  const first = search('ly', new Promise(answer => (answerFirst = answer)));
  await search('lyon', Promise.resolve());
  answerFirst();
  await first;
  expect(shown).toEqual(['lyon']);
});
