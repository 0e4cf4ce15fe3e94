import type { ResolvedReelVideo } from '../reelSources';
import { PHONE_BROWSER } from './platforms';

/** What a platform that doesn't tell is taken to serve. */
export const USUAL_SIZE = { width: 720, height: 1280 };

/** An answer that doesn't begin within `patience` milliseconds is given up; its text may take longer. */
export async function askAsPhone(address: string, init: RequestInit = {}, patience?: number): Promise<Response> {
  const giveUp = new AbortController();
  const timer = patience === undefined ? undefined : setTimeout(() => giveUp.abort(), patience);
  try {
    const headers = { ...init.headers, 'User-Agent': PHONE_BROWSER };
    return await fetch(address, { ...init, headers, signal: giveUp.signal });
  } finally {
    clearTimeout(timer);
  }
}

/** The text from the marker to the next double quote, at its first place where that is long enough. */
export function valueAfter(page: string, marker: string, minLength = 1): string | undefined {
  for (let at = page.indexOf(marker); at >= 0; at = page.indexOf(marker, at + 1)) {
    const start = at + marker.length;
    const end = page.indexOf('"', start);
    if (end >= start + minLength) return page.slice(start, end);
  }
  return undefined;
}

/** What a page names is played only when it is a file of the web. */
export const onlyPlayable = (video: ResolvedReelVideo | undefined): ResolvedReelVideo | undefined =>
  video && /^https?:\/\//i.test(video.videoUrl) ? video : undefined;

/** Runs `resolve` once for each key. A failure is remembered as no video. */
export async function resolvedOnce(
  known: Map<string, ResolvedReelVideo | undefined>,
  key: string,
  resolve: () => Promise<ResolvedReelVideo | undefined>,
): Promise<ResolvedReelVideo | undefined> {
  if (!known.has(key)) known.set(key, onlyPlayable(await resolve().catch(() => undefined)));
  return known.get(key);
}
