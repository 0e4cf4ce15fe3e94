import { getBundledFile } from '@/platform/bundledFile';
import { copyFile, getCacheFolder, getFileSize } from '@/platform/fileSystem';
import type { ReelVideoFile } from './pickReelVideo';

const CLIP = require('../../../../assets/intro/korvel-dribble.mp4');
const COPY = 'korvel-demo-reel.mp4';

/** An upload needs a file of its own: Android keeps the bundled one inside the application. */
async function copyOf(clip: string): Promise<string> {
  const folder = await getCacheFolder();
  if (!folder || clip.startsWith(folder)) return clip;
  const copy = `${folder}${COPY}`;
  try {
    if (!(await getFileSize(copy))) await copyFile(clip, copy);
    return copy;
  } catch {
    return clip;
  }
}

/** The clip that comes with the application, for trying out a publication. */
export async function pickDemoReelVideo(): Promise<ReelVideoFile | undefined> {
  const clip = await getBundledFile(CLIP);
  return clip === undefined ? undefined : { uri: await copyOf(clip), mimeType: 'video/mp4' };
}
