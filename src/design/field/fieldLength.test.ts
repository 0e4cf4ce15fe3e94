import { fitInsertion } from './fieldLength';

test.each([
  ['is left alone when it fits', 'ab', 'abc', 'abc'],
  ['is cut at its end', '', 'abcdefgh', 'abcde'],
  ['is cut where it was pasted, not what follows', 'a!', 'abcdefgh!', 'abcd!'],
  ['adds nothing to a full text', 'abcde', 'abXcde', 'abcde'],
  ['loses half an emoji whole', '', 'abcd⚽🏆', 'abcd⚽'],
  ['shortens an older, longer text freely', 'abcdefgh', 'abcdefg', 'abcdefg'],
  ['lets an older, longer text not grow', 'abcdefgh', 'abcdefghi', 'abcdefgh'],
])('what is inserted %s', (_, before, after, expected) => {
  expect(fitInsertion(before, after, 5)).toBe(expected);
});
