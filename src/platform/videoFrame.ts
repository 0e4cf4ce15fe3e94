const load = () => import('expo-video-thumbnails');

/** The address of a JPEG still. Fails where the video can't be read. */
export async function getVideoFrame(uri: string, atMilliseconds: number): Promise<string> {
  const { getThumbnailAsync } = await load();
  return (await getThumbnailAsync(uri, { time: atMilliseconds })).uri;
}
