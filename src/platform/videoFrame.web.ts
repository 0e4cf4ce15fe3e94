/*
 * Turns a moment of a video into a JPEG data URL with the browser's own elements. A video element
 * that is never added to the page loads the address, seeks once its size and length are known, and
 * is then drawn on a canvas.
 */
import { FRAME_MAX_WIDTH, FRAME_QUALITY, FRAME_TIMEOUT_MS, unreadableVideo } from './videoFrame.shared';

function stillOf(video: HTMLVideoElement): string {
  const canvas = document.createElement('canvas');
  canvas.width = Math.min(FRAME_MAX_WIDTH, video.videoWidth);
  canvas.height = Math.round((video.videoHeight * canvas.width) / video.videoWidth);
  const surface = canvas.getContext('2d');
  // A file with sound alone has a width of 0 and fails here, where the canvas would otherwise
  // export an empty picture.
  if (!surface || !canvas.width) throw new Error('The video has no picture');
  surface.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', FRAME_QUALITY);
}

export async function getVideoFrame(uri: string, atMilliseconds: number): Promise<string> {
  const video = document.createElement('video');
  video.crossOrigin = 'anonymous'; // without it the canvas refuses to export a video of another origin
  video.muted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise((resolve, reject) => {
      const fail = () => reject(unreadableVideo());
      timer = setTimeout(fail, FRAME_TIMEOUT_MS);
      video.onerror = fail;
      video.onseeked = resolve;
      // The seek waits for the metadata; `onseeked` then settles the promise.
      video.onloadedmetadata = () => {
        video.currentTime = atMilliseconds / 1000;
      };
      video.src = uri;
    });
    return stillOf(video);
  } finally {
    clearTimeout(timer);
    video.removeAttribute('src');
    video.load(); // ends the download
  }
}
