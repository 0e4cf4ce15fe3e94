/** The reels that somebody has saved on this device, under their own id. */
import { listOf, type Stored, textList, toText } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { now } from '@/core/time';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';
import { ownKey } from './ownKey';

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

async function readOwn() {
  const [key, olderKey] = [await ownKey(KEY), await ownKey(OLDER_KEY)];
  const text = await readStored(key);
  if (text) return { key, entries: listOf(parsedJson(text), toEntry) };
  // "reel-12" was a place in one list of pages, and names no reel.
  const saved = textList(parsedJson(await readStored(olderKey))).filter(older => !/^reel-\d+$/.test(older));
  return { key, entries: saved.map(older => entryOf(older, { authorName: 'Reel sauvegardé' })) };
}

/** The newest first. Rejects when the device can't be read. */
export const loadReelBookmarkEntries = async (): Promise<ReelBookmarkEntry[]> => (await readOwn()).entries;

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
    const { key, entries } = await readOwn();
    const place = entries.findIndex(entry => entry.bookmarkKey === bookmarkKey);
    const isSaved = place < 0;
    const kept = isSaved ? [entryOf(bookmarkKey, details), ...entries].slice(0, MOST) : entries.toSpliced(place, 1);
    await setStored({ [key]: JSON.stringify(kept) });
    return isSaved;
  });
