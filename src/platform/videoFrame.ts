import type { VideoPlayer } from 'expo-video';
import { FRAME_MAX_WIDTH, FRAME_QUALITY, FRAME_TIMEOUT_MS, unreadableVideo } from './videoFrame.shared';

/** iOS gives no still before the player is ready, even though `replaceAsync` has resolved. */
async function open(player: VideoPlayer, uri: string): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let listener: { remove(): void } | undefined;
  try {
    await new Promise<void>((resolve, reject) => {
      const fail = () => reject(unreadableVideo());
      timer = setTimeout(fail, FRAME_TIMEOUT_MS);
      listener = player.addListener('statusChange', ({ status }) => {
        if (status === 'readyToPlay') resolve();
        if (status === 'error') fail();
      });
      player.replaceAsync({ uri }).catch(fail);
    });
  } finally {
    clearTimeout(timer);
    listener?.remove();
  }
}

/** The address of a JPEG still. Fails where the video can't be read. */
export async function getVideoFrame(uri: string, atMilliseconds: number): Promise<string> {
  const [{ createVideoPlayer }, { ImageManipulator, SaveFormat }] = await Promise.all([
    import('expo-video'),
    import('expo-image-manipulator'),
  ]);
  // Decoders and bitmaps are native memory, which the garbage collector would free too late.
  const held: { release(): void }[] = [];
  const hold = <Native extends { release(): void }>(object: Native): Native => {
    held.unshift(object);
    return object;
  };
  try {
    const player = hold(createVideoPlayer(null));
    await open(player, uri);
    const [still] = await player.generateThumbnailsAsync([atMilliseconds / 1000], { maxWidth: FRAME_MAX_WIDTH });
    if (!still) throw unreadableVideo();
    const image = hold(await hold(ImageManipulator.manipulate(hold(still))).renderAsync());
    return (await image.saveAsync({ format: SaveFormat.JPEG, compress: FRAME_QUALITY })).uri;
  } finally {
    for (const object of held) object.release();
  }
}
