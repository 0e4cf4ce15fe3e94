/*
 * Stands in for the video player by drawing nothing and listing the properties of each mounted
 * video, so that a test can call handlers such as `onEnd` itself.
 */
import { ShownViews, useShown } from './shownViews';
import type { VideoProps } from './video.shared';

export const fakeVideos = new ShownViews<VideoProps>();

export function DeviceVideo(props: VideoProps) {
  // A render with a new properties object replaces the old entry and puts the new one last, so a
  // test should read the list again after an update.
  useShown(fakeVideos, props);
  return null;
}
