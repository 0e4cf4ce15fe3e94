/*
 * Loads a post together with whether the given user has applied to it, as one value that a page
 * can follow.
 */
import type { RecruitmentPost } from '@/core/records/recruitment';
import { useLatest } from '@/core/useLatest';
import { recruitmentService } from '@/services/recruitment/recruitmentService';

interface PostPage {
  /** Undefined when it was deleted. */
  post?: RecruitmentPost;
  hasApplied: boolean;
}

async function readPostPage(postId: string, uid?: string): Promise<PostPage> {
  // Both reads start at once, and if either rejects the page fails as a whole.
  const [post, hasApplied] = await Promise.all([
    recruitmentService.getPostById(postId),
    recruitmentService.hasPlayerApplied(postId, uid),
  ]);
  return { post, hasApplied };
}

export const usePostPage = (postId: string, uid?: string) => useLatest(readPostPage, postId, uid);
