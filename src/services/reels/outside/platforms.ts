/** The outside platforms whose videos a reel can name. Like all settings, these come from `.env`. */
export type OutsidePlatform = 'instagram' | 'tiktok' | 'youtube';

const origin = (set: string | undefined, usual: string) => (set?.trim() || usual).replace(/\/$/, '');

/** Public sites, without a slash at the end. */
export const ORIGINS: Record<OutsidePlatform, string> = {
  instagram: origin(process.env.EXPO_PUBLIC_INSTAGRAM_URL, 'https://www.instagram.com'),
  tiktok: origin(process.env.EXPO_PUBLIC_TIKTOK_URL, 'https://www.tiktok.com'),
  youtube: origin(process.env.EXPO_PUBLIC_YOUTUBE_URL, 'https://www.youtube.com'),
};

/** How Instagram's own web client identifies itself and its query for one post. Without both, that query isn't sent. */
export const instagramClient = {
  appId: process.env.EXPO_PUBLIC_INSTAGRAM_APP_ID ?? '',
  postQueryId: process.env.EXPO_PUBLIC_INSTAGRAM_POST_QUERY_ID ?? '',
};

/** Their pages name a video file only to phones. */
export const PHONE_BROWSER =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_2 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.2 Mobile/15E148 Safari/604.1';
