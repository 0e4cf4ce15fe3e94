/** The clip that a decision of the work queue is about. */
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

/**
 * Its address, and whose it is. The address in a report is the reporter's word, so that of a profile's clip counts
 * only while a profile has it.
 */
export function judgedClip({ id, kind, entityId }: AdminWorkItem, { communityReels, reelReports, users }: Sources) {
  const reelId = kind === 'report' ? parseReelIdFromBookmark(entityId) : parseWorkItemId(id, 'reel');
  const reel = communityReels.find(one => one.id === reelId);
  if (reel) return { address: reel.video_url, authorUid: reel.author_uid };
  const address = reelReports.find(report => `report-${report.id}` === id)?.source_url;
  const author = address && users.find(({ profile }) => profile.highlight_video_urls?.includes(address));
  return author ? { address, authorUid: author.uid } : undefined;
}
