/** Which reels a report hides on this device. */
interface KnownReel {
  bookmarkKey: string;
  sourceUrl?: string;
}

/**
 * Clips of a profile are numbered, so deleting one gives its key to the next. They are therefore
 * known by their address, which is remembered beside the key.
 */
const isProfileClip = ({ bookmarkKey }: KnownReel) => bookmarkKey.startsWith('korvel-highlight-');

/** What the hidden set remembers of a reported reel. */
export const hiddenMarksOf = (reel: KnownReel): string[] =>
  isProfileClip(reel) && reel.sourceUrl ? [reel.bookmarkKey, reel.sourceUrl] : [reel.bookmarkKey];

export const isHiddenReel = (hidden: ReadonlySet<string>, reel: KnownReel): boolean =>
  hidden.has(isProfileClip(reel) && reel.sourceUrl ? reel.sourceUrl : reel.bookmarkKey);
