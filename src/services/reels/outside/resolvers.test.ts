/** On short texts of our own: the platforms themselves are never asked. */
import type { ReelPlayback } from '../reelPlayback';
import type { ReelSource } from '../reelSeeds';
import { resolveReelPlayback } from '../resolveReelPlayback';
import { clearInstagramReelCache } from './instagram';
import { instagramClient } from './platforms';

/**
 * A reel that is still loading and has no video address, as the resolver receives it. Tests
 * override just the fields they are about.
 */
const reelFrom = (source: ReelSource, shortCode: string, over: Partial<ReelPlayback> = {}): ReelPlayback => ({
  id: 'reel-0',
  bookmarkKey: 'k',
  shortCode,
  universe: 'amateur',
  source,
  videoUrl: '',
  sourceUrl: '',
  authorHandle: 'leo',
  authorName: 'Léo',
  caption: '',
  tags: [],
  loading: true,
  ...over,
});

/** What each path answers; any other answers 404. */
let pages: Record<string, string>;
/**
 * Kept in the order of the requests, so tests can check which pages were tried and in what order.
 */
let asked: { path: string; init: RequestInit | undefined }[];
beforeEach(() => {
  pages = {};
  asked = [];
  // The cache belongs to the module and outlives a test. Several tests use the short code abc and
  // would otherwise get each other's videos. The TikTok tests use a different code each.
  clearInstagramReelCache();
  // Changes the shared object in place, which works because the resolver reads both settings at
  // each call.
  Object.assign(instagramClient, { appId: '123456789012345', postQueryId: '1234567890123456' });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, init) => {
    const { pathname } = new URL(String(address));
    asked.push({ path: pathname, init });
    // A page that isn't set up answers with the word missing, in which no marker is found, so it
    // acts like a page without a video.
    const page = pages[pathname];
    return new Response(page ?? 'missing', { status: page === undefined ? 404 : 200 });
  });
});
afterEach(() => jest.restoreAllMocks());

const paths = () => asked.map(({ path }) => path);

const size = (width: number, height: number) => ({ url: `https://files/${width}x${height}.mp4`, width, height });

// In the first case two versions have the same area and the upright one must win. In the second
// none is upright, so the largest of all plays.
test.each([
  [[size(1920, 1080), size(720, 1280), size(1080, 1920)], 'https://files/1080x1920.mp4'],
  [[size(1280, 720), size(1920, 1080)], 'https://files/1920x1080.mp4'],
])('of an Instagram post’s versions the largest upright one plays', async (video_versions, videoUrl) => {
  // Holds both tokens in the form in which the resolver looks for them in a script.
  pages['/reel/abc/'] = '"LSD",[],{"token":"t0k"} "csrf_token":"c"';
  const edges = [{ node: { text: 'Lucarne' } }];
  const media = { video_versions, edge_media_to_caption: { edges }, owner: { username: 'leo10' } };
  pages['/graphql/query/'] = JSON.stringify({ data: { xdt_shortcode_media: media } });
  expect(await resolveReelPlayback(reelFrom('instagram', 'abc'))).toMatchObject({
    videoUrl,
    caption: 'Lucarne',
    authorHandle: 'leo10',
  });
  // The request at index 1 is the query, after the reel's page at index 0. The body is compared as
  // a whole, so the order of the variables and their nulls count too.
  expect(asked[1]?.init).toMatchObject({
    method: 'POST',
    headers: { 'X-FB-LSD': 't0k', 'X-CSRFToken': 'c', 'X-IG-App-ID': '123456789012345' },
    body: `variables=${encodeURIComponent('{"shortcode":"abc","fetch_tagged_user_count":null,"hoisted_comment_id":null,"hoisted_reply_id":null}')}&server_timestamps=true&doc_id=1234567890123456`,
  });
});

test('without a token or a readable answer, Instagram’s embed page is read', async () => {
  const embed = '/reel/abc/embed/captioned/';
  pages['/reel/abc/'] = 'no token';
  // A raw string keeps the backslashes, as the page's own script would contain them.
  pages[embed] = String.raw`"video_url":"https:\/\/files\/a.mp4?x=1\u0026y=2"`;
  const reel = reelFrom('instagram', 'abc');
  expect(await resolveReelPlayback(reel)).toEqual({
    videoUrl: 'https://files/a.mp4?x=1&y=2',
    width: 720,
    height: 1280,
  });
  // With no token on the page the query is left out, and the embed page comes second.
  expect(paths()).toEqual(['/reel/abc/', embed]);

  // The second call is answered from the cache, so the number of requests stays at 2.
  await resolveReelPlayback(reel);
  expect(asked).toHaveLength(2);
  // This time the token stands in the form field, and the query is sent but answered with HTML.
  // The forced refresh therefore makes three requests, ending with the same embed page.
  pages['/reel/abc/'] = 'name="lsd" value="t"';
  pages['/graphql/query/'] = '<html>';
  await resolveReelPlayback(reel, true);
  expect(paths().slice(2)).toEqual(['/reel/abc/', '/graphql/query/', embed]);
});

test('a TikTok page names the file, the author and the caption', async () => {
  // The two empty values expect different things. An empty playAddr is passed over for the next
  // one, but an empty desc means that this video has no caption, and the later text belongs to
  // another. The escapes stand for slashes and for é.
  pages['/@leo/video/1'] =
    String.raw`"desc":"" "desc":"Another" "playAddr":"" "playAddr":"https:\u002F\u002Ffiles\u002Ft.mp4" "nickname":"L\u00e9o"`;
  expect(await resolveReelPlayback(reelFrom('tiktok', '1'))).toMatchObject({
    videoUrl: 'https://files/t.mp4',
    caption: undefined,
    authorName: 'Léo',
  });
});

test('a TikTok video that couldn’t be found isn’t asked for again', async () => {
  const reel = reelFrom('tiktok', 'gone');
  expect([await resolveReelPlayback(reel), await resolveReelPlayback(reel)]).toEqual([undefined, undefined]);
  // The failure itself is remembered, so the second call makes no request.
  expect(asked).toHaveLength(1);
});

test('of a YouTube short the highest MP4 plays', async () => {
  const format = (height: number, mimeType = 'video/mp4; codecs="avc1"') => ({
    url: `https://files/${height}`,
    height,
    mimeType,
  });
  // The entry of height 4000 has no address and the one of 1920 isn't MP4, which leaves 1280 as
  // the highest, ahead of 360 from the other list.
  const player = {
    streamingData: {
      formats: [format(360)],
      adaptiveFormats: [format(1920, 'video/webm'), format(1280), { height: 4000, mimeType: 'video/mp4' }],
    },
    videoDetails: {
      title: 'But',
      author: 'Léo',
      thumbnail: { thumbnails: [{ url: 'https://files/s' }, { url: 'https://files/l' }] },
    },
  };
  // The object is spread over several lines and followed by another statement, so the reader has
  // to find where it ends.
  pages['/shorts/y1'] = `var ytInitialPlayerResponse = ${JSON.stringify(player, null, 1)};var other = {};`;
  // The chosen format gives no width, and 720 is expected for it. The poster is the last of the
  // thumbnails.
  expect(await resolveReelPlayback(reelFrom('youtube', 'y1'))).toEqual({
    videoUrl: 'https://files/1280',
    width: 720,
    height: 1280,
    posterUrl: 'https://files/l',
    caption: 'But',
    authorName: 'Léo',
    authorHandle: 'youtube',
  });
});

test('a page can’t make the application open anything but a file of the web', async () => {
  // The marker is found and has a value, so it is the kind of address that makes the result
  // undefined.
  pages['/@leo/video/2'] = '"playAddr":"file:///data/secrets"';
  expect(await resolveReelPlayback(reelFrom('tiktok', '2'))).toBeUndefined();
});

test('our own reels need no request', async () => {
  const reel = reelFrom('korvel', 'r1', { videoUrl: 'https://files/r1.mp4', caption: 'Lucarne' });
  expect(await resolveReelPlayback(reel)).toEqual({ videoUrl: 'https://files/r1.mp4', caption: 'Lucarne' });
  // Without an address of its own such a reel has no playback, and still no page is asked.
  expect(await resolveReelPlayback({ ...reel, videoUrl: '' })).toBeUndefined();
  expect(asked).toEqual([]);
});
