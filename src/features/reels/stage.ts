import { clamp } from '@/core/numbers';

/** Reels are filmed upright. */
const RATIO = 9 / 16;
const MARGIN = 24;
const WIDEST = 480;
/** From here on a page as wide as the stage would show a strip of the video. */
const FRAMED_FROM = 528;

export interface Size {
  width: number;
  height: number;
}

/** The size of a page, and whether it stands framed in the middle of a wide window or fills a narrow one. */
export function pageIn({ width, height }: Size): Size & { isFramed: boolean } {
  const room = Math.max(0, height - 36);
  const framedWidth = clamp(Math.floor(room * RATIO), 0, Math.min(WIDEST, width - 2 * MARGIN));
  if (width < FRAMED_FROM || framedWidth <= 0) return { width, height, isFramed: false };
  return { width: framedWidth, height: Math.round(framedWidth / RATIO), isFramed: true };
}
