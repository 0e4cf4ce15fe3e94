/*
 * Checks that a hidden clip of a profile is recognised by its address, and any other reel by its
 * key.
 */
import { hiddenMarksOf, isHiddenReel } from './hiddenReels';

test('hiding a clip of a profile hides no other when its owner deletes one', () => {
  const first = { bookmarkKey: 'korvel-highlight-leo-0-leo', sourceUrl: 'https://files/a.mp4' };
  const second = { bookmarkKey: 'korvel-highlight-leo-1-leo', sourceUrl: 'https://files/b.mp4' };
  // Both the key and the address of the first clip are remembered, but for a clip with an address
  // just the address is compared.
  const hidden = new Set(hiddenMarksOf(first));
  expect([first, second].map(reel => isHiddenReel(hidden, reel))).toEqual([true, false]);
  // The first is deleted, and the second takes its number.
  expect(isHiddenReel(hidden, { ...second, bookmarkKey: first.bookmarkKey })).toBe(false);
  // This key isn't one of a profile's clip, so it suffices without an address.
  expect(isHiddenReel(new Set(hiddenMarksOf({ bookmarkKey: 'korvel-r1-ana' })), { bookmarkKey: 'korvel-r1-ana' })).toBe(
    true,
  );
});
