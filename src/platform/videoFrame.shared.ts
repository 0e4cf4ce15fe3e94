/** A stalled video reports no error, so the wait for it is limited. */
export const FRAME_TIMEOUT_MS = 10_000;
export const FRAME_MAX_WIDTH = 960;
export const FRAME_QUALITY = 0.8;

export const unreadableVideo = () => new Error('The video could not be read');
