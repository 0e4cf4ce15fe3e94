/*
 * Fixes which stored fact decides how a player is seen on a product line. The table builds partial
 * accounts with `userOf` and passes them to `resolvePlayerSegment`, mostly with facts that
 * contradict each other, so that a row shows which one wins. The last test covers a person who is
 * no player, and the flag derived from the segment.
 */
import { userOf } from '@tests/people';
import type { PlayerSegment } from '../lines/playerSegment';
import type { ProductLine } from '../lines/productLines';
import { isFemalePresentationForUser, resolvePlayerSegment } from './segmentOfPlayer';

// The rows follow the order of precedence: the line viewed, the gender, the stored line, the age
// or parental flag, then the app space. An age of 0 or -3 doesn't make a minor.
test.each<[Record<string, unknown>, ProductLine, PlayerSegment | undefined]>([
  [{ profile: { gender: 'women' } }, 'supporter', undefined],
  [{ profile: { gender: 'women' } }, 'pro', undefined],
  [{ profile: { gender: 'women' } }, 'homme', 'male'],
  [{ profile: { gender: 'men' } }, 'woman', 'female'],
  [{ profile: { gender: 'minor' } }, 'amateur', 'minor'],
  [{ profile: { gender: 'men', age: 12 } }, 'amateur', 'male'],
  [{ profile: { gender: 'women', age: 12 } }, 'pro_player', 'female'],
  [{ profile: { gender: 'men' }, product_line: 'woman' }, 'pro_player', 'male'],
  [{ profile: { age: 12 }, product_line: 'girl' }, 'pro_player', 'female'],
  [{ app_space: 'women', product_line: 'standard' }, 'pro_player', 'male'],
  [{ profile: { age: 16 }, app_space: 'women' }, 'amateur', 'minor'],
  [{ profile: { age: 30 }, parental_settings: { is_minor: true } }, 'amateur', 'minor'],
  [{ parental_settings: { is_minor: false }, app_space: 'girls' }, 'amateur', 'female'],
  [{ app_space: 'boys' }, 'amateur', 'minor'],
  [{ app_space: 'under_u13' }, 'amateur', 'minor'],
  [{ profile: { age: 18 } }, 'amateur', 'male'],
  [{ profile: { age: 0 } }, 'amateur', 'male'],
  [{ profile: { age: -3 } }, 'amateur', 'male'],
  [{}, 'amateur', 'male'],
])('a player with %j is seen on %s as %s', (stored, line, segment) =>
  expect(resolvePlayerSegment(userOf('player', stored), line)).toBe(segment),
);

test("only players have a segment, but the women's line presents everybody as a woman", () => {
  const coach = userOf('coach', { profile: { gender: 'women' } });
  expect([resolvePlayerSegment(coach, 'amateur'), resolvePlayerSegment(coach, 'woman')]).toEqual([
    undefined,
    undefined,
  ]);
  // The stored gender `women` has no effect here, because a coach gets no segment and `amateur`
  // alone doesn't present anybody as a woman.
  expect(isFemalePresentationForUser(coach, 'amateur')).toBe(false);
  expect(isFemalePresentationForUser(coach, 'woman')).toBe(true);
  expect(isFemalePresentationForUser(userOf('player', { app_space: 'women' }), 'amateur')).toBe(true);
});
