/** Comments on reels. They stay on the device, under their author's id: nobody else reads them. */
import { listOf, mapOf, optionalText, type Stored, toText } from '@/core/records/read';
import { randomBase36 } from '@/core/stampedId';
import { parsedJson } from '@/core/text';
import { now } from '@/core/time';
import { turns } from '@/core/turns';
import { readStored, setStored } from '@/platform/deviceStore';
import { ownKey } from './ownKey';

/**
 * Only the stem: `ownKey` adds the account's id or `guest`, so two accounts on one device have
 * separate comments on the same reel.
 */
const KEY = 'korvel:reel-comments-v1';
/** For each reel. */
const MOST = 60;

export interface ReelComment {
  id: string;
  bookmarkKey: string;
  authorName: string;
  authorUid?: string;
  text: string;
  /** ISO, in UTC. */
  at: string;
}

/**
 * Copies known fields alone, so anything else in a stored comment is gone after the next change,
 * which writes all reels back.
 */
const toComment = (stored: Stored): ReelComment => ({
  id: toText(stored.id),
  bookmarkKey: toText(stored.bookmarkKey),
  authorName: toText(stored.authorName),
  authorUid: optionalText(stored.authorUid),
  text: toText(stored.text),
  at: toText(stored.at),
});

/** By bookmark key, the newest first. Rejects when the device can't be read. */
const readAll = async (key: string): Promise<Record<string, ReelComment[]>> =>
  mapOf(parsedJson(await readStored(key)), comments => listOf(comments, toComment));
const loadAll = async () => readAll(await ownKey(KEY));

export const loadReelComments = async (bookmarkKey: string): Promise<ReelComment[]> =>
  (await loadAll())[bookmarkKey] ?? [];

/**
 * Taking away a reel's last comment stores an empty list under its key, not no key.
 */
export const loadReelCommentCounts = async (): Promise<Map<string, number>> =>
  new Map(Object.entries(await loadAll()).map(([bookmarkKey, comments]) => [bookmarkKey, comments.length]));

/**
 * One queue for all reels, because they share one stored text: two changes side by side would both
 * start from the same text, and the later write would undo the earlier.
 */
const inTurn = turns();

const change = (bookmarkKey: string, update: (comments: ReelComment[]) => ReelComment[]): Promise<ReelComment[]> =>
  inTurn(async () => {
    const key = await ownKey(KEY);
    // A failed read rejects here, before anything is written.
    const all = await readAll(key);
    const comments = update(all[bookmarkKey] ?? []);
    await setStored({ [key]: JSON.stringify({ ...all, [bookmarkKey]: comments }) });
    return comments;
  });

/** Returns the reel's comments with the new one. */
export async function addReelComment(
  bookmarkKey: string,
  input: { text: string; authorName: string; authorUid?: string },
): Promise<ReelComment[]> {
  const text = input.text.trim();
  // Blank text writes nothing and gives back the list as it is.
  if (text === '') return loadReelComments(bookmarkKey);
  const at = now();
  const comment: ReelComment = {
    id: `c-${at.getTime()}-${randomBase36(6)}`,
    bookmarkKey,
    authorName: input.authorName || 'Toi',
    authorUid: input.authorUid,
    text,
    at: at.toISOString(),
  };
  // The new one goes in front, so the cut takes the oldest: with 60 stored, the last falls off.
  return change(bookmarkKey, comments => [comment, ...comments].slice(0, MOST));
}

/**
 * An unknown id leaves the list as it was, though it is written again.
 */
export const removeReelComment = (bookmarkKey: string, commentId: string): Promise<ReelComment[]> =>
  change(bookmarkKey, comments => comments.filter(({ id }) => id !== commentId));
