/**
 * What a guest's home shows. It is in the first script, so the Firestore client is imported lazily.
 */
import { createReadings } from '@/core/readings';
import type { RecruitmentPost, RecruitmentStats } from '@/core/records/recruitment';

const POSTS = 8;

const stats = createReadings<RecruitmentStats>();
const discover = createReadings<{ stats: RecruitmentStats; posts: RecruitmentPost[] }>();

export const statsReading = () =>
  stats([], async () => (await import('../recruitment/statsService')).statsService.getRecruitmentStats());

const listOpenPosts = async () =>
  (await import('../recruitment/recruitmentService')).recruitmentService.listOpenPosts(POSTS);

export const discoverReading = () =>
  discover([], async () => {
    const [stats, posts] = await Promise.all([statsReading().refresh(), listOpenPosts()]);
    return { stats, posts };
  });
