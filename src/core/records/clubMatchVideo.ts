/** A document of `club_match_videos`: a filmed match and the sequences that were cut out of it. */
import { listOf, optionalNumber, type Stored, textList, toDate, toText } from './read';

export interface MatchVideoClip {
  id: string;
  label: string;
  /** In seconds from the start of the video. */
  starts_at_sec?: number;
  ends_at_sec?: number;
  /** Whom the sequence concerns. */
  player_uids: string[];
}

export interface ClubMatchVideo {
  id: string;
  club_id: string;
  title: string;
  clips: MatchVideoClip[];
  /** Whom the whole video concerns. */
  player_uids: string[];
  created_at: Date;
}

const clipOf = (clip: Stored): MatchVideoClip => ({
  id: toText(clip.id),
  label: toText(clip.label),
  starts_at_sec: optionalNumber(clip.starts_at_sec),
  ends_at_sec: optionalNumber(clip.ends_at_sec),
  player_uids: textList(clip.player_uids),
});

export const clubMatchVideoFromFirestore = (id: string, data: Stored): ClubMatchVideo => ({
  id,
  club_id: toText(data.club_id),
  title: toText(data.title) || 'Match vidéo',
  clips: listOf(data.clips, clipOf),
  player_uids: textList(data.player_uids),
  created_at: toDate(data.created_at),
});
