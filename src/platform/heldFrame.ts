/** How a web view confines a third-party page, on phones and in browsers alike. */

export const FRAME_FEATURES = 'autoplay *; encrypted-media *; fullscreen *';

/** Undefined for anything but https with a plain host name. */
export function httpsOriginOf(url: string): string | undefined {
  try {
    const { origin, protocol } = new URL(url);
    return protocol === 'https:' && /^https:\/\/[a-z\d.-]+(:\d+)?$/.test(origin) ? origin : undefined;
  } catch {
    return undefined;
  }
}

const attribute = (text: string) => `"${text.replaceAll('&', '&amp;').replaceAll('"', '&quot;')}"`;

/**
 * The HTML of a page of ours that is filled by one frame. Its `frame-src` policy keeps the frame on its origin, and the
 * sandbox refuses pop-ups and redirections of the page. A frame also has no camera and no microphone, which Android's
 * web view would grant to a top-level page without asking.
 */
export const pageAroundFrame = (url: string, origin: string, label: string): string => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<meta http-equiv="Content-Security-Policy" content=${attribute(`frame-src ${origin}`)}>
<iframe src=${attribute(url)} title=${attribute(label)} sandbox="allow-scripts allow-same-origin"
  allow="${FRAME_FEATURES}" style="position: fixed; top: 0; left: 0; width: 100%; height: 100%; border: 0"></iframe>`;
