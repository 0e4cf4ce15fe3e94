/*
 * Wraps each change of a profile's photos and videos in a command with its own busy row and its
 * own failure text. Adding runs pick, store, reload and then an optional notice; removing runs
 * confirm, take and reload. Giving up in the picker or the question ends the command before
 * anything is stored or reloaded.
 */
import { profileService } from '@/core/accounts/profileService';
import { bestEffort } from '@/core/bestEffort';
import { showDone } from '@/core/passingNotice';
import { useCommand } from '@/core/useCommand';
import { pickReelVideo } from '@/features/reels/publishing/pickReelVideo';
import { confirm } from '@/platform/dialog';
import type { PickedFile } from '@/platform/pickers';
import { pickGalleryImage, pickProfileImage } from './profilePickers';

export type ProfileMedia = ReturnType<typeof useProfileMedia>;

/** The commands on a person's own photos and videos. `onSaved` reloads the profile after each. */
export function useProfileMedia(uid: string, onSaved: () => unknown) {
  const { run, isRowBusy } = useCommand();
  // The async wrapper lets `onSaved` return a plain value or a promise, and turns a synchronous
  // throw into a rejection.
  const reload = () => bestEffort('[profile] reloading after a change of media', async () => onSaved());

  // `row` is the key that `isRowBusy` reads below, so the names here and there must match.
  const add = (
    row: 'avatar' | 'photo' | 'video',
    fallback: string,
    pick: () => Promise<PickedFile | undefined>,
    store: (uid: string, file: PickedFile) => Promise<unknown>,
    done?: () => void,
  ) =>
    run({ row, fallback }, async () => {
      const file = await pick();
      if (!file) return;
      // Stored before the reload, which would otherwise read the profile without the new file. A
      // rejection here skips both the reload and `done`.
      await store(uid, file);
      await reload();
      done?.();
    });

  // The url serves as the row, so removing one picture does not mark the upload rows as busy.
  const remove = (
    url: string,
    question: { title: string; message: string },
    take: (uid: string, url: string) => Promise<unknown>,
  ) =>
    run({ row: url, fallback: 'Suppression impossible.' }, async () => {
      if (!(await confirm({ ...question, confirm: 'Supprimer', destructive: true }))) return;
      await take(uid, url);
      await reload();
    });

  return {
    isUploadingAvatar: isRowBusy('avatar'),
    isUploadingPhoto: isRowBusy('photo'),
    isUploadingVideo: isRowBusy('video'),
    handleAvatarPick: () =>
      add('avatar', 'Envoi impossible.', pickProfileImage, profileService.uploadAvatar, () => {
        showDone('Photo mise à jour', 'Votre photo de profil est en ligne.');
      }),
    handleGalleryAdd: () => add('photo', 'Ajout impossible.', pickGalleryImage, profileService.addGalleryPhoto),
    handleGalleryRemove: (url: string) =>
      remove(
        url,
        { title: 'Supprimer la photo', message: 'Retirer cette image de votre galerie ?' },
        profileService.removeGalleryPhoto,
      ),
    handleVideoAdd: () => add('video', 'Ajout impossible.', pickReelVideo, profileService.addHighlightVideo),
    handleVideoRemove: (url: string) =>
      remove(
        url,
        { title: 'Supprimer la vidéo', message: 'Retirer cette vidéo de votre profil ?' },
        profileService.removeHighlightVideo,
      ),
  };
}
