/** The video that an entry of the work queue is about. */
import type { User } from '@/core/records/user';
import type { CommunityReel } from '@/services/reels/communityReel';
import { parseReelIdFromBookmark } from '@/services/reels/reelSeeds';
import type { ReelReport } from '../service/adminRecords';
import { parseWorkItemId } from './workDecisions';
import type { AdminWorkItem } from './workQueue';

interface Sources {
  communityReels: readonly CommunityReel[];
  reelReports: readonly ReelReport[];
  users: readonly User[];
}

export interface JudgedClip {
  address: string;
  authorUid: string;
  authorName: string;
}

/**
 * Undefined once it is off line. The address in a report is the reporter's word, so that of a profile's clip counts only
 * while a profile has it.
 */
export function judgedClip({ id, kind }: AdminWorkItem, sources: Sources): JudgedClip | undefined {
  const report = kind === 'report' ? sources.reelReports.find(one => `report-${one.id}` === id) : undefined;
  const reelId = report ? parseReelIdFromBookmark(report.bookmark_key) : parseWorkItemId(id, 'reel');
  const reel = sources.communityReels.find(one => one.id === reelId);
  if (reel)
    return reel.status === 'rejected'
      ? undefined
      : { address: reel.video_url, authorUid: reel.author_uid, authorName: reel.author_name };
  const address = report?.source_url;
  const author = address && sources.users.find(({ profile }) => profile.highlight_video_urls?.includes(address));
  return author ? { address, authorUid: author.uid, authorName: author.display_name } : undefined;
}
