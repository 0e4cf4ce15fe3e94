/** What the address of an activity's video or picture tells. */

export const isVideoUrl = (url: string): boolean => /^data:video\/|\.(mp4|mov|webm|m4v)(\?|$)/i.test(url);
export const isImageUrl = (url: string): boolean => /^data:image\/|\.(jpe?g|png|webp|gif)(\?|$)/i.test(url);

/** A profile pairs its gallery with its highlights by position. */
export function posterUrlForHighlightVideo(
  videoUrl: string,
  highlightVideoUrls: readonly string[] = [],
  galleryUrls: readonly string[] = [],
): string | undefined {
  const poster = galleryUrls.filter(Boolean)[highlightVideoUrls.filter(Boolean).indexOf(videoUrl)];
  return poster && isImageUrl(poster) ? poster : undefined;
}

export const activityThumbnailStoragePath = (uid: string, activityId: string): string =>
  `player_activity_thumbnails/${uid}/${activityId}.jpg`;
