import { type ResolvedReelVideo, tiktokUrlForVideo } from '../reelSources';
import { askAsPhone, resolvedOnce, USUAL_SIZE, valueAfter } from './publicPage';

/** The pages hold their values as the inside of JSON texts. */
const decodeEscapedUrl = (value: string): string => JSON.parse(`"${value}"`);

function extractMeta(page: string): Omit<ResolvedReelVideo, 'videoUrl'> {
  const read = (field: string, minLength?: number) => {
    const value = valueAfter(page, `"${field}":"`, minLength);
    return value ? decodeEscapedUrl(value) : undefined;
  };
  return {
    caption: read('desc', 0), // an empty one counts: the next belongs to another video
    authorHandle: read('uniqueId'),
    authorName: read('nickname'),
    posterUrl: read('cover'),
  };
}

const known = new Map<string, ResolvedReelVideo | undefined>();

/** The video file of a public video. Undefined when its page names none. */
export const resolveTikTokReelVideo = (handle: string, videoId: string): Promise<ResolvedReelVideo | undefined> =>
  resolvedOnce(known, `${handle}:${videoId}`, async () => {
    const answer = await askAsPhone(tiktokUrlForVideo(handle, videoId));
    if (!answer.ok) return undefined;
    const page = await answer.text();
    const playUrl = valueAfter(page, '"playAddr":"') ?? valueAfter(page, '"downloadAddr":"');
    if (playUrl === undefined) return undefined;
    return { videoUrl: decodeEscapedUrl(playUrl), ...USUAL_SIZE, ...extractMeta(page) };
  });
