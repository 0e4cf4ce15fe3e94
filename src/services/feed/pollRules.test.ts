/*
 * Checks how lists of voters become counts, percentages and a mark on the reader's own choice.
 */
import { pollResults } from './pollRules';

test('a poll shows the share of each option, and the reader’s choice', () => {
  const poll_options = ['Samedi', 'Dimanche', 'Lundi'];
  const shares = (poll_votes?: Record<string, string[]>) =>
    pollResults({ poll_options, poll_votes }, 'ana').map(({ votes, percent, isOwn }) => [votes, percent, isOwn]);
  // Key 9 matches no option, so 'd' isn't counted: the total is 4, and 3 of 4 is 75%.
  expect(shares({ 0: ['a', 'b', 'c'], 1: ['ana'], 9: ['d'] })).toEqual([
    [3, 75, false],
    [1, 25, true],
    [0, 0, false],
  ]);
  expect(shares({ 0: ['a'], 1: ['b'], 2: ['c'] }).map(([, percent]) => percent)).toEqual([33, 33, 33]);
  expect(shares()).toEqual(Array(3).fill([0, 0, false]));
});
