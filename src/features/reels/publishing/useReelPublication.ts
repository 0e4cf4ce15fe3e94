import { useRef, useState } from 'react';
import { childsPublicName, isMinorUser } from '@/core/accounts/minors';
import { loadStorageService } from '@/core/files/loadStorageService';
import { useAuth } from '@/core/session/useAuth';
import { useTranslation } from '@/i18n/LocaleProvider';
import { communityReelsService } from '@/services/reels/communityReelsService';
import type { ReelTheme } from '@/services/reels/reelThemes';
import type { ReelVideoFile } from './pickReelVideo';

/** The picked video and its way to the operators, as the props of `ReelUploadSheet`. */
export function useReelPublication() {
  const { t } = useTranslation();
  const { profile } = useAuth();
  const [video, setVideo] = useState<ReelVideoFile>();
  const [sending, setSending] = useState<readonly ReelVideoFile[]>([]);
  /** Of videos whose record couldn't be written: a second attempt doesn't upload them again. */
  const addresses = useRef(new WeakMap<ReelVideoFile, string>()).current;

  async function send(file: ReelVideoFile, caption: string, theme: ReelTheme): Promise<void> {
    if (!profile) throw new Error(t('reels.upload.videoRequired'));
    const { uid, email } = profile;
    const isChild = isMinorUser(profile);
    const name = isChild ? childsPublicName(profile.display_name) : profile.display_name;
    const video_url = addresses.get(file) ?? (await (await loadStorageService()).uploadCommunityReel(uid, file));
    addresses.set(file, video_url);
    // Guests read this: it doesn't tell where a child trains.
    const reel = { caption, theme, club_id: isChild ? undefined : profile.profile.club_id, video_url };
    await communityReelsService.submit(uid, name || 'Korvel User', reel, email);
  }

  return {
    videoUri: video?.uri ?? null,
    // Somebody who closed the sheet during an upload can publish another video meanwhile.
    uploading: video !== undefined && sending.includes(video),
    onVideoReady: setVideo,
    onClearVideo: () => setVideo(undefined),
    async onSubmit(caption: string, theme: ReelTheme): Promise<void> {
      if (!video) throw new Error(t('reels.upload.videoRequired'));
      setSending(files => [...files, video]);
      try {
        await send(video, caption, theme);
        setVideo(current => (current === video ? undefined : current));
      } finally {
        setSending(files => files.filter(file => file !== video));
      }
    },
  };
}
