/** A document of `club_match_videos`: a filmed or planned match and the sequences that were cut out of it. */
import type { CameraVendor } from './clubCamera';
import {
  anyOf,
  listOf,
  looseFlag,
  optionalDate,
  optionalNumber,
  optionalText,
  type Stored,
  strictFlag,
  textList,
  toDate,
  toText,
} from './read';

export interface MatchVideoClip {
  id: string;
  label: string;
  /** In seconds from the start of the video. */
  starts_at_sec?: number;
  ends_at_sec?: number;
  /** Whom the sequence concerns. */
  player_uids: string[];
}

export type MatchVideoSource = 'import' | 'device_capture' | 'camera_api';
export type MatchVideoStatus = 'recording' | 'uploading' | 'processing' | 'ready' | 'failed';

export interface ClubMatchVideo {
  id: string;
  club_id: string;
  camera_id?: string;
  vendor?: CameraVendor;
  source: MatchVideoSource;
  status: MatchVideoStatus;
  team_id?: string;
  team_label?: string;
  event_id?: string;
  event_title?: string;
  title: string;
  opponent?: string;
  competition?: string;
  match_type?: string;
  venue?: string;
  /** When a planned match kicks off. */
  scheduled_at?: Date;
  /** Where the file is, in the words of the camera's provider. */
  storage_url?: string;
  duration_sec?: number;
  highlights_ready: boolean;
  ai_ready: boolean;
  talk_ready: boolean;
  clips: MatchVideoClip[];
  /** Whom the whole video concerns. */
  player_uids: string[];
  /** "coaches" and "players". */
  share_with: string[];
  created_by_uid: string;
  created_at: Date;
  updated_at?: Date;
}

const clipOf = (clip: Stored): MatchVideoClip => ({
  id: toText(clip.id),
  label: toText(clip.label),
  starts_at_sec: optionalNumber(clip.starts_at_sec),
  ends_at_sec: optionalNumber(clip.ends_at_sec),
  player_uids: textList(clip.player_uids),
});

export const videoFromDoc = (id: string, data: Stored): ClubMatchVideo => ({
  id,
  club_id: toText(data.club_id),
  camera_id: optionalText(data.camera_id),
  vendor: anyOf<CameraVendor>(data.vendor),
  source: anyOf<MatchVideoSource>(data.source) ?? 'import',
  status: anyOf<MatchVideoStatus>(data.status) ?? 'ready',
  team_id: optionalText(data.team_id),
  team_label: optionalText(data.team_label),
  event_id: optionalText(data.event_id),
  event_title: optionalText(data.event_title),
  title: toText(data.title) || 'Match vidéo',
  opponent: optionalText(data.opponent),
  competition: optionalText(data.competition),
  match_type: optionalText(data.match_type),
  venue: optionalText(data.venue),
  scheduled_at: optionalDate(data.scheduled_at),
  storage_url: optionalText(data.storage_url),
  duration_sec: optionalNumber(data.duration_sec),
  highlights_ready: strictFlag(data.highlights_ready),
  // Older records don't tell the two apart.
  ai_ready: looseFlag(data.ai_ready ?? data.highlights_ready),
  talk_ready: strictFlag(data.talk_ready),
  clips: listOf(data.clips, clipOf),
  player_uids: textList(data.player_uids),
  share_with: textList(data.share_with),
  created_by_uid: toText(data.created_by_uid),
  created_at: toDate(data.created_at),
  updated_at: optionalDate(data.updated_at),
});
