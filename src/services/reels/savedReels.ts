/** The reels that somebody has saved on this device. */
import { listOf, type Stored, textList, toText } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { now } from '@/core/time';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';

const KEY = 'korvel:reel-bookmarks-v2';
/** Bookmark keys alone, as older versions kept them. It is never written. */
const OLDER_KEY = 'korvel:reel-bookmarks';
const MOST = 80;

export interface ReelBookmarkEntry {
  bookmarkKey: string;
  authorName: string;
  caption: string;
  sourceUrl: string;
  /** ISO, in UTC. */
  savedAt: string;
}

const toEntry = (stored: Stored): ReelBookmarkEntry => ({
  bookmarkKey: toText(stored.bookmarkKey),
  authorName: toText(stored.authorName),
  caption: toText(stored.caption),
  sourceUrl: toText(stored.sourceUrl),
  savedAt: toText(stored.savedAt),
});

const entryOf = (bookmarkKey: string, details: Partial<ReelBookmarkEntry>): ReelBookmarkEntry => ({
  bookmarkKey,
  authorName: details.authorName ?? 'Reel',
  caption: details.caption ?? '',
  sourceUrl: details.sourceUrl ?? '',
  savedAt: now().toISOString(),
});

/** The newest first. Rejects when the device can't be read. */
export async function loadReelBookmarkEntries(): Promise<ReelBookmarkEntry[]> {
  const text = await readStored(KEY);
  if (text) return listOf(parsedJson(text), toEntry);
  // "reel-12" was a place in one list of pages, and names no reel.
  const keys = textList(parsedJson(await readStored(OLDER_KEY))).filter(key => !/^reel-\d+$/.test(key));
  return keys.map(key => entryOf(key, { authorName: 'Reel sauvegardé' }));
}

/** Their bookmark keys. */
export const loadReelBookmarks = async (): Promise<Set<string>> =>
  new Set((await loadReelBookmarkEntries()).map(({ bookmarkKey }) => bookmarkKey));

export const isReelBookmarked = async (bookmarkKey: string): Promise<boolean> =>
  (await loadReelBookmarks()).has(bookmarkKey);

const inTurn = turns();

/** Returns whether the reel is saved now. */
export const toggleReelBookmark = (
  bookmarkKey: string,
  details: Partial<Pick<ReelBookmarkEntry, 'authorName' | 'caption' | 'sourceUrl'>> = {},
): Promise<boolean> =>
  inTurn(async () => {
    const entries = await loadReelBookmarkEntries();
    const place = entries.findIndex(entry => entry.bookmarkKey === bookmarkKey);
    const isSaved = place < 0;
    const kept = isSaved ? [entryOf(bookmarkKey, details), ...entries].slice(0, MOST) : entries.toSpliced(place, 1);
    await setStored({ [KEY]: JSON.stringify(kept) });
    return isSaved;
  });
