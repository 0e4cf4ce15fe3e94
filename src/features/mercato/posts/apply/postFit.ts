/*
 * Scores a single post by giving the recommendation builder a list of one and taking its first
 * result, which is undefined when the builder returns an empty list.
 */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { buildMercatoPostRecommendations, type MercatoPostRecommendation } from '@/services/brain/mercatoFit';

interface Input {
  profile: User;
  post: RecruitmentPost;
  pulseScore: number;
}

/** How well one post suits a player. */
export const getPostMercatoFit = ({ profile, post, pulseScore }: Input): MercatoPostRecommendation | undefined =>
  buildMercatoPostRecommendations({
    profile,
    posts: [post],
    pulseScore,
    profileCompletion: getProfileCompletion(profile).percent,
  })[0];
