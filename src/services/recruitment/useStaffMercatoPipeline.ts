import { unlessRefused } from '@/core/backend/failures';
import type { User } from '@/core/records/user';
import { canPublishRecruitmentPost } from '@/core/roles';
import { loadedValue, useLatest } from '@/core/useLatest';
import { recruitmentService } from './recruitmentService';

interface Counts {
  myPostsCount: number;
  pendingApplications: number;
}

export interface StaffMercatoPipeline extends Partial<Counts> {
  loading: boolean;
  reload: () => Promise<void>;
}

const NO_POSTS: Counts = { myPostsCount: 0, pendingApplications: 0 };

async function readPipeline(uid: string | undefined): Promise<Counts> {
  if (!uid) return NO_POSTS;
  const posts = await recruitmentService.listOpenPostsOf(uid);
  // A post of a club that its author has left is for that club's staff.
  const pending = await Promise.all(
    posts.map(({ id }) => unlessRefused(recruitmentService.listPendingApplications(id))),
  );
  return { myPostsCount: posts.length, pendingApplications: pending.flatMap(found => found ?? []).length };
}

/** The user's open posts, and the applications that wait for their answer. Both are undefined until they are known. */
export function useStaffMercatoPipeline(profile: User | undefined): StaffMercatoPipeline {
  const pipeline = useLatest(readPipeline, canPublishRecruitmentPost(profile?.role) ? profile?.uid : undefined);
  return { ...loadedValue(pipeline), loading: pipeline.status === 'loading', reload: pipeline.reload };
}
