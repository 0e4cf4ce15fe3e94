/** How a member of staff's own recruitment stands. No screen uses this yet. */
import type { RecruitmentApplication, RecruitmentPost } from '@/core/records/recruitment';

export const countAuthorPosts = (posts: readonly RecruitmentPost[], uid: string): number =>
  posts.filter(({ author_uid }) => author_uid === uid).length;

export const countPendingApplications = (applications: readonly RecruitmentApplication[]): number =>
  applications.filter(({ status }) => status === 'PENDING').length;

interface Board {
  posts: readonly RecruitmentPost[];
  authorUid: string;
  pendingApplications: number;
}

/**
 * marketplacePosts counts the whole list, the author's own posts included: with 5 posts, 2 of them
 * by authorUid, the counts are 5 and 2. pendingApplications is passed on as given, so it has to be
 * counted beforehand.
 */
export const summarizeStaffMercato = ({ posts, authorUid, pendingApplications }: Board) => ({
  myPostsCount: countAuthorPosts(posts, authorUid),
  marketplacePosts: posts.length,
  pendingApplications,
});
