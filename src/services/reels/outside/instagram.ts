/*
 * Finds the video file behind the short code of an Instagram reel, by two ways in turn. The reel's
 * page gives the tokens for a query whose answer also names the author, caption and poster. Where
 * a token, a setting or a playable answer is lacking, the embed page is read, which yields just
 * the file. The outcome is kept for each short code, even when no video was found, until a refresh
 * is forced or the cache is cleared.
 */
import { isMap, listOf, numericOnly, optionalText, type Stored, toMap } from '@/core/records/read';
import { parsedJson } from '@/core/text';
import { instagramUrlForShortCode, type ResolvedReelVideo } from '../reelSources';
import { instagramClient, ORIGINS } from './platforms';
import { askAsPhone, onlyPlayable, resolvedOnce, USUAL_SIZE, valueAfter } from './publicPage';

/**
 * How long the query and the embed page may each take to begin answering.
 */
const PATIENCE_MS = 8000;

/**
 * Without lsd no query is sent. The csrf token is optional, and its header is left out when the
 * page has none.
 */
interface PageTokens {
  lsd: string;
  csrf?: string;
}

async function fetchIgSession(shortCode: string): Promise<PageTokens | undefined> {
  const page = await (await askAsPhone(instagramUrlForShortCode(shortCode))).text();
  // The token stands either in a script or in a form field, and the script is tried first.
  const lsd = valueAfter(page, '"LSD",[],{"token":"') ?? valueAfter(page, 'name="lsd" value="');
  return lsd === undefined ? undefined : { lsd, csrf: valueAfter(page, '"csrf_token":"') };
}

/** The largest upright version, or the largest of all. */
function pickVideoUrl(versions: unknown): Pick<ResolvedReelVideo, 'videoUrl' | 'width' | 'height'> | undefined {
  // Sorted by area, largest first; a missing width or height counts as 0 and puts a version last.
  const sized = listOf(versions, ({ url, width, height }) => ({
    videoUrl: optionalText(url),
    width: numericOnly(width),
    height: numericOnly(height),
  })).sort((a, b) => (b.width ?? 0) * (b.height ?? 0) - (a.width ?? 0) * (a.height ?? 0));
  // Because of the sorting, the first upright version is also the largest upright one. Of
  // 1920x1080, 720x1280 and 1080x1920, the first and last have equal areas, and 1080x1920 is taken
  // for being higher than wide. An empty list leaves the address undefined.
  const { videoUrl, width, height } = sized.find(one => (one.height ?? 0) > (one.width ?? 0)) ?? sized[0] ?? {};
  return videoUrl === undefined
    ? undefined
    : { videoUrl, width: width ?? USUAL_SIZE.width, height: height ?? USUAL_SIZE.height };
}

function videoOf(media: Stored) {
  const videoUrl = optionalText(media.video_url);
  // The list of versions is consulted only when the post names no single file.
  if (videoUrl === undefined) return pickVideoUrl(media.video_versions);
  return {
    videoUrl,
    width: numericOnly(media.width) ?? USUAL_SIZE.width,
    height: numericOnly(media.height) ?? USUAL_SIZE.height,
  };
}

function parseMediaPayload(answer: unknown): ResolvedReelVideo | undefined {
  const { xdt_shortcode_media, shortcode_media } = toMap(toMap(answer).data);
  // The post may stand under either name, and the first that holds an object is used.
  const media = [xdt_shortcode_media, shortcode_media].find(isMap);
  const video = media && videoOf(media);
  if (!video) return undefined;
  // The caption and the author are each looked for in two places, as answers differ in shape. The
  // first place that holds a text wins.
  const [firstCaption] = listOf(toMap(media.edge_media_to_caption).edges, ({ node }) => toMap(node).text);
  const [owner, user] = [toMap(media.owner), toMap(media.user)];
  return {
    ...video,
    posterUrl: optionalText(media.thumbnail_src) ?? optionalText(media.display_url),
    caption: optionalText(firstCaption) ?? optionalText(toMap(media.caption).text),
    authorHandle: optionalText(owner.username) ?? optionalText(user.username),
    authorName: optionalText(owner.full_name) ?? optionalText(user.full_name),
  };
}

async function resolveViaGraphql(shortCode: string, { lsd, csrf }: PageTokens): Promise<ResolvedReelVideo | undefined> {
  const { appId, postQueryId } = instagramClient;
  // With either setting empty the query is skipped, and the caller goes on to the embed page.
  if (!appId || !postQueryId) return undefined;
  // The nulls are part of what is sent: JSON keeps them, whereas undefined fields would vanish
  // from the body.
  const variables = {
    shortcode: shortCode,
    fetch_tagged_user_count: null,
    hoisted_comment_id: null,
    hoisted_reply_id: null,
  };
  const asked = {
    method: 'POST',
    headers: {
      'Content-Type': 'application/x-www-form-urlencoded',
      'X-IG-App-ID': appId,
      'X-FB-Friendly-Name': 'PolarisPostActionLoadPostQueryQuery',
      'X-FB-LSD': lsd,
      Referer: instagramUrlForShortCode(shortCode),
      Origin: ORIGINS.instagram,
      ...(csrf && { 'X-CSRFToken': csrf }),
    },
    body: `variables=${encodeURIComponent(JSON.stringify(variables))}&server_timestamps=true&doc_id=${postQueryId}`,
  };
  const answer = await (await askAsPhone(`${ORIGINS.instagram}/graphql/query/`, asked, PATIENCE_MS)).text();
  // An answer that doesn't begin as a JSON object, such as an HTML page, counts as no video
  // instead of being parsed.
  return answer.startsWith('{') ? parseMediaPayload(parsedJson(answer)) : undefined;
}

async function resolveViaEmbedPage(shortCode: string): Promise<ResolvedReelVideo | undefined> {
  // Relies on the reel's address ending in a slash.
  const address = `${instagramUrlForShortCode(shortCode)}embed/captioned/`;
  const page = await (await askAsPhone(address, {}, PATIENCE_MS)).text();
  const found = valueAfter(page, '"video_url":"') ?? valueAfter(page, 'property="og:video" content="');
  if (found === undefined) return undefined;
  return { videoUrl: found.replaceAll('\\u0026', '&').replaceAll('\\/', '/'), ...USUAL_SIZE };
}

/**
 * A key with the value undefined means that the search was made and found nothing, which differs
 * from a key that is absent.
 */
const known = new Map<string, ResolvedReelVideo | undefined>();
export const clearInstagramReelCache = (): void => known.clear();

/** The video file of a public reel. Undefined when its pages name none. */
export function resolveInstagramReelVideo(
  shortCode: string,
  forceRefresh = false,
): Promise<ResolvedReelVideo | undefined> {
  // Must come before the lookup, which would otherwise return the remembered outcome without
  // asking.
  if (forceRefresh) known.delete(shortCode);
  return resolvedOnce(known, shortCode, async () => {
    // A failure in either of the first two steps is turned into undefined, so that it leads to the
    // embed page instead of ending the search.
    const tokens = await fetchIgSession(shortCode).catch(() => undefined);
    const asked = tokens && (await resolveViaGraphql(shortCode, tokens).catch(() => undefined));
    // An address that isn't http or https is dropped here already, which gives the embed page its
    // chance.
    return onlyPlayable(asked) ?? resolveViaEmbedPage(shortCode);
  });
}
