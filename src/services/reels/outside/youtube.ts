/*
 * Finds a playable file for a public YouTube short in the player data that its page carries as
 * JSON. `askAsPhone` gets the page, a pattern cuts the JSON out, and `pickMp4Url` chooses among
 * the formats it lists. Title, author and poster are read from the same JSON, so one request
 * serves for all of it. The lookup runs through `resolvedOnce` with the `known` map, under the
 * video id.
 */
import { listOf, numericOnly, optionalText, toMap, toText } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { type ResolvedReelVideo, youtubeShortsUrl } from '../reelSources';
import { askAsPhone, resolvedOnce, USUAL_SIZE } from './publicPage';

/**
 * The match ends at the first `};`, and the `s` flag lets it run across line breaks.
 */
const PLAYER_DATA = /ytInitialPlayerResponse\s*=\s*(\{.*?\});/s;

/** The highest MP4 that has an address. */
function pickMp4Url(formats: readonly unknown[]) {
  // A format without a height sorts as 0, behind those that state one: of 720, none and 1080 the
  // last wins.
  const [highest] = listOf(formats, ({ mimeType, url, width, height }) => ({
    isMp4: toText(mimeType).includes('video/mp4'),
    videoUrl: optionalText(url),
    width: numericOnly(width),
    height: numericOnly(height),
  }))
    .flatMap(({ isMp4, videoUrl, ...size }) => (isMp4 && videoUrl ? [{ videoUrl, ...size }] : []))
    .sort((a, b) => (b.height ?? 0) - (a.height ?? 0));
  return (
    highest && {
      videoUrl: highest.videoUrl,
      width: highest.width ?? USUAL_SIZE.width,
      height: highest.height ?? USUAL_SIZE.height,
    }
  );
}

const known = new Map<string, ResolvedReelVideo | undefined>();

/** The video file of a public short. Undefined when its page names none. */
export const resolveYoutubeShortVideo = (videoId: string): Promise<ResolvedReelVideo | undefined> =>
  resolvedOnce(known, videoId, async () => {
    const answer = await askAsPhone(youtubeShortsUrl(videoId));
    if (!answer.ok) return undefined;
    const player = toMap(parsedJson(PLAYER_DATA.exec(await answer.text())?.[1]));
    const { formats, adaptiveFormats } = toMap(player.streamingData);
    // Either list can be missing; what is no array counts as empty.
    const video = pickMp4Url([formats, adaptiveFormats].flatMap(list => (Array.isArray(list) ? list : [])));
    const details = toMap(player.videoDetails);
    const posters = listOf(toMap(details.thumbnail).thumbnails, ({ url }) => optionalText(url));
    return (
      video && {
        ...video,
        posterUrl: posters.at(-1),
        caption: optionalText(details.title),
        authorName: optionalText(details.author),
        authorHandle: 'youtube',
      }
    );
  });
