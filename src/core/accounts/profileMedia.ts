/** The photos and videos of a profile. */
import type { PickedFile } from '@/platform/pickers.shared';
import { loadStorageService } from '../files/loadStorageService';
import type { User } from '../records/user';
import { changeAccount } from './accountDocument';

export const MAX_GALLERY_PHOTOS = 6;
export const MAX_HIGHLIGHT_VIDEOS = 3;

interface Shelf {
  entry: 'gallery_urls' | 'highlight_video_urls';
  /**
   * Counts only entries that aren't empty.
   */
  max: number;
  whenFull: string;
  /**
   * Resolves to the address that is then put on the list.
   */
  upload: (uid: string, file: PickedFile) => Promise<string>;
}

/**
 * Builds the two operations on one list of the profile. Both go through `changeAccount` and
 * resolve to the list as it stands afterwards.
 */
function shelf({ entry, max, whenFull, upload }: Shelf) {
  const listOf = (user: User) => user.profile[entry] ?? [];
  function assertRoom(urls: string[]): void {
    // With a maximum of 3, a list of two addresses and an empty string still has room.
    if (urls.filter(Boolean).length >= max) throw new Error(whenFull);
  }
  const change = (uid: string, next: (urls: string[]) => string[]) =>
    changeAccount(uid, ({ user, write }) => {
      // Starts from the list in the account that `changeAccount` hands over, not from a copy that
      // a screen holds, and replaces the whole list.
      const urls = next(listOf(user));
      write([[['profile', entry], urls]]);
      return urls;
    });

  return {
    /**
     * Checks for room twice: first to avoid a useless upload, then because another upload may have
     * finished meanwhile.
     */
    async add(uid: string, file: PickedFile): Promise<string[]> {
      await changeAccount(uid, ({ user }) => assertRoom(listOf(user)));
      const url = await upload(uid, file);
      return change(uid, urls => {
        // This must come before the check for room: on a list that the first attempt filled, a
        // retry would otherwise be told that there is no space.
        if (urls.includes(url)) return urls; // a retry after a lost response
        assertRoom(urls);
        // Empty entries, which took no room in the check, are dropped here.
        return [...urls.filter(Boolean), url];
      });
    },
    /** The file stays in storage. */
    remove: (uid: string, url: string): Promise<string[]> => change(uid, urls => urls.filter(other => other !== url)),
  };
}

export const gallery = shelf({
  entry: 'gallery_urls',
  max: MAX_GALLERY_PHOTOS,
  whenFull: `Maximum ${MAX_GALLERY_PHOTOS} photos dans la galerie.`,
  upload: async (uid, file) => (await loadStorageService()).uploadProfileImage(uid, file, 'gallery'),
});

export const highlights = shelf({
  entry: 'highlight_video_urls',
  max: MAX_HIGHLIGHT_VIDEOS,
  whenFull: `Maximum ${MAX_HIGHLIGHT_VIDEOS} vidéos highlight.`,
  upload: async (uid, file) => (await loadStorageService()).uploadProfileHighlightVideo(uid, file),
});
