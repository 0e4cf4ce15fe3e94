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
  const pending = await Promise.all(posts.map(({ id }) => recruitmentService.listPendingApplications(id)));
  return { myPostsCount: posts.length, pendingApplications: pending.flat().length };
}

/** The user's open posts, and the applications that wait for their answer. Both are undefined until they are known. */
export function useStaffMercatoPipeline(profile: User | undefined): StaffMercatoPipeline {
  const pipeline = useLatest(readPipeline, canPublishRecruitmentPost(profile?.role) ? profile?.uid : undefined);
  return { ...loadedValue(pipeline), loading: pipeline.status === 'loading', reload: pipeline.reload };
}
