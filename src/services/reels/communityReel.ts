/** A short video that a member has published. An operator approves it before anybody else sees it. */
import { anyOf, dateOrOldest, type Stored, textOnly, toText } from '@/core/records/read';
import type { ReelTheme } from './reelThemes';

/**
 * The service hands out approved reels alone. A pending or rejected one stays stored but isn't
 * returned by either of its reading methods.
 */
export type CommunityReelStatus = 'pending' | 'approved' | 'rejected';

export interface CommunityReel {
  id: string;
  author_uid: string;
  author_name: string;
  video_url: string;
  caption: string;
  club_id?: string;
  poster_url?: string;
  theme: ReelTheme;
  status: CommunityReelStatus;
  created_at: Date;
  updated_at: Date;
}

/**
 * Gaps in a record are filled rather than failing the whole list. A record with no usable status
 * becomes pending, the side on which it isn't shown, and one with no usable theme becomes skills.
 */
export const communityReelFromFirestore = (id: string, data: Stored): CommunityReel => ({
  id,
  author_uid: toText(data.author_uid),
  author_name: toText(data.author_name),
  video_url: toText(data.video_url),
  caption: toText(data.caption),
  club_id: textOnly(data.club_id),
  poster_url: textOnly(data.poster_url),
  theme: anyOf<ReelTheme>(data.theme) ?? 'skills',
  status: anyOf<CommunityReelStatus>(data.status) ?? 'pending',
  created_at: dateOrOldest(data.created_at),
  updated_at: dateOrOldest(data.updated_at),
});
