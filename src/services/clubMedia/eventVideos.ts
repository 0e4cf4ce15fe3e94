/**
 * Picks a match's or a player's finished videos out of a club's list, and describes them. No screen uses
 * `videosForPlayer`, `listRecentClubVideos` and `countReadyClubVideos` yet.
 */
import type { ClubMatchVideo } from '@/core/records/clubMatchVideo';
import { matchVideoStatus } from './videoVendors';

/**
 * What a screen needs of one video, made by `toVideoLink`: the date and the status are already
 * worked out, so a reader doesn't touch the stored record.
 */
export interface ClubVideoLink {
  id: string;
  title: string;
  date: Date;
  statusLabel: string;
  aiReady: boolean;
  eventId?: string;
}

/**
 * `note` is a full sentence in either case, so it can be shown without first looking at
 * `hasVideos`.
 */
export interface EventVideoStatus {
  hasVideos: boolean;
  videos: ClubVideoLink[];
  note: string;
}

type Videos = readonly ClubMatchVideo[];

/**
 * The status alone isn't enough: a video marked ready with neither an address nor a clip has
 * nothing to play and is left out. `filter` makes a new array, which is why `listRecentClubVideos`
 * may sort the result in place without reordering the caller's list.
 */
const readyVideos = (videos: Videos) =>
  videos.filter(({ status, storage_url, clips }) => status === 'ready' && (storage_url || clips.length > 0));

const playedAt = ({ scheduled_at, created_at }: ClubMatchVideo) => scheduled_at ?? created_at;

const toVideoLink = (video: ClubMatchVideo): ClubVideoLink => ({
  id: video.id,
  title: video.title,
  date: playedAt(video),
  statusLabel: matchVideoStatus(video),
  aiReady: video.ai_ready,
  eventId: video.event_id,
});

export const videosForEvent = (videos: Videos, eventId: string): ClubMatchVideo[] =>
  readyVideos(videos).filter(({ event_id }) => event_id === eventId);

/**
 * One mention is enough, on the whole video or on a single clip. A video is returned once, even if
 * several of its clips name the player.
 */
export const videosForPlayer = (videos: Videos, uid: string): ClubMatchVideo[] =>
  readyVideos(videos).filter(({ player_uids, clips }) =>
    [player_uids, ...clips.map(clip => clip.player_uids)].some(uids => uids.includes(uid)),
  );

export function buildEventVideoStatus(eventId: string, eventTitle: string, videos: Videos): EventVideoStatus {
  const links = videosForEvent(videos, eventId).map(toVideoLink);
  const count = links.length;
  if (count === 0) return { hasVideos: false, videos: [], note: `Aucune vidéo disponible pour « ${eventTitle} ».` };
  const analysed = links.filter(({ aiReady }) => aiReady).length;
  const s = analysed > 1 ? 's' : '';
  const analysis =
    analysed > 0 ? `${analysed} analyse${s} IA prête${s}.` : 'Captation disponible — analyse IA en attente.';
  const titles = links.map(({ title }) => title).join(' · ');
  // With two ready videos A and B, of which one is analysed, the note reads "2 vidéos : A · B. 1
  // analyse IA prête."
  return { hasVideos: true, videos: links, note: `${count} vidéo${count > 1 ? 's' : ''} : ${titles}. ${analysis}` };
}

/** The latest match first. */
export const listRecentClubVideos = (videos: Videos, limit = 5): ClubVideoLink[] =>
  readyVideos(videos)
    .sort((a, b) => playedAt(b).getTime() - playedAt(a).getTime())
    .slice(0, limit)
    .map(toVideoLink);

export const countReadyClubVideos = (videos: Videos): number => readyVideos(videos).length;
