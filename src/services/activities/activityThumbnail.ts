import { loadStorageService } from '@/core/files/loadStorageService';
import { getVideoFrame } from '@/platform/videoFrame';
import { isVideoUrl, posterUrlForHighlightVideo } from './activityMedia';

/** The first frame of a video is often black. */
const FRAME_AT_MS = 1000;

export interface ProfileGalleries {
  galleryUrls?: readonly string[];
  highlightVideoUrls?: readonly string[];
}

export interface ThumbnailRequest extends ProfileGalleries {
  uid: string;
  activityId: string;
  videoUrl: string;
}

/** The video's poster in the profile, or else a still that is taken and uploaded. Never fails. */
export async function resolveActivityThumbnail(request: ThumbnailRequest): Promise<string | undefined> {
  const { uid, activityId, videoUrl } = request;
  const poster = posterUrlForHighlightVideo(videoUrl, request.highlightVideoUrls, request.galleryUrls);
  if (poster || !isVideoUrl(videoUrl)) return poster;
  let frame: string;
  try {
    frame = await getVideoFrame(videoUrl, FRAME_AT_MS);
  } catch (failure) {
    console.warn('[activityVideoThumbnail] native module unavailable or extraction failed:', failure);
    return undefined;
  }
  try {
    return await (await loadStorageService()).uploadActivityThumbnail(uid, activityId, frame);
  } catch (failure) {
    console.warn('[activityVideoThumbnail] thumbnail upload failed:', failure);
    return undefined;
  }
}
