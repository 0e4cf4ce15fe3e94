/*
 * Reads a player's applications and joins the post to each, as the rows that the application lists
 * render.
 */
import type { RecruitmentApplication, RecruitmentPost } from '@/core/records/recruitment';
import { useLatest } from '@/core/useLatest';
import { readApplicationsOf, recruitmentService } from '@/services/recruitment/recruitmentService';

export interface ApplicationWithPost {
  application: RecruitmentApplication;
  /** Undefined when it was deleted. */
  post?: RecruitmentPost;
}

/**
 * The posts are read in parallel, yet Promise.all keeps the order of the applications. If one read
 * rejects, the whole list does.
 */
const readSent = async (playerUid: string): Promise<ApplicationWithPost[]> =>
  Promise.all(
    (await readApplicationsOf(playerUid)).map(async application => ({
      application,
      post: await recruitmentService.getPostById(application.post_id),
    })),
  );

/** What a player has applied for, the newest first. */
export const useSentApplications = (playerUid: string) => useLatest(readSent, playerUid);
