/** A video that stalls reports nothing. */
const PATIENCE_MS = 10_000;
const MAX_WIDTH = 960;

function stillOf(video: HTMLVideoElement): string {
  const canvas = document.createElement('canvas');
  canvas.width = Math.min(MAX_WIDTH, video.videoWidth);
  canvas.height = Math.round((video.videoHeight * canvas.width) / video.videoWidth);
  const surface = canvas.getContext('2d');
  if (!surface || !canvas.width) throw new Error('The video has no picture');
  surface.drawImage(video, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.8);
}

export async function getVideoFrame(uri: string, atMilliseconds: number): Promise<string> {
  const video = document.createElement('video');
  video.crossOrigin = 'anonymous'; // or the page may show the picture, but not read it
  video.muted = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  try {
    await new Promise((resolve, reject) => {
      const fail = () => reject(new Error('The video could not be read'));
      timer = setTimeout(fail, PATIENCE_MS);
      video.onerror = fail;
      video.onseeked = resolve;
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
