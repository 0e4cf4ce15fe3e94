/** How well recruitment posts suit a player. */
import { distanceBetween, knownPosition } from '@/core/geo';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { suitsCategory } from '@/core/spaces/footballCategories';
import { fitOf, rankScore } from './ranking';

export type FitLabel = 'Excellent' | 'Bon' | 'À explorer';

export interface MercatoPostRecommendation {
  postId: string;
  /** From 0 to 100. */
  iaScore: number;
  fitLabel: FitLabel;
}

interface MercatoInput {
  profile: User;
  posts: readonly RecruitmentPost[];
  /** Both from 0 to 100. */
  pulseScore: number;
  profileCompletion: number;
}

/**
 * `other` also marks a post as meant for another position further down, so its value must differ
 * from the three beside it.
 */
const POSITION_FIT = { unknown: 0.35, equal: 1, within: 0.75, other: 0.25 };
const LEVEL_FIT = { unknown: 0.4, equal: 1, within: 0.7, other: 0.35 };
/**
 * The rank of a post without a recommendation. It sorts last as long as there are no more than 999
 * recommendations.
 */
const UNRANKED = 999;
/** Below every post of the player's own position and category, however near another one is. */
const MOST_FOR_OTHERS = 45;

/**
 * Makes texts comparable: " Lyon" becomes "lyon", and a missing text becomes an empty one.
 */
const fold = (text?: string) => text?.trim().toLowerCase() ?? '';

/**
 * The distance decides when both places are known: 20 km gives 0.75, and from 64 km on the value
 * stays at 0.2. Otherwise the name of the city has to do.
 */
function nearnessOf(user: User, post: RecruitmentPost): number {
  const distance = distanceBetween(knownPosition(user.location), knownPosition(post.location));
  if (distance !== null) return Math.max(0.2, 1 - distance / 80);
  const city = fold(user.city);
  // A blank city is ruled out first, because `includes` would find it in every text. "lyon" is
  // found in "Grand Lyon".
  return city && post.city.toLowerCase().includes(city) ? 0.85 : 0.45;
}

function labelOf(score: number): FitLabel {
  if (score >= 75) return 'Excellent';
  return score >= 55 ? 'Bon' : 'À explorer';
}

/** The best first. */
export function buildMercatoPostRecommendations(input: MercatoInput): MercatoPostRecommendation[] {
  const { profile, posts, pulseScore, profileCompletion } = input;
  const { position, level } = profile.profile;
  // A pulse score of 45 adds 0.05, which is 5 points.
  const pulseBonus = Math.min(0.12, pulseScore / 900);
  return posts
    .map(post => {
      // The parts can add up to more than 1 for an ideal post and a full profile, and `rankScore`
      // then holds the result at 100.
      const iaScore = rankScore(
        0.38 * fitOf(position, post.position, POSITION_FIT) +
          0.28 * fitOf(level, post.level, LEVEL_FIT) +
          0.2 * nearnessOf(profile, post) +
          pulseBonus +
          0.0012 * profileCompletion,
      );
      // An unknown position does not count as another one, so a post that names none escapes this
      // half of the test.
      const isForOthers =
        fitOf(position, post.position, POSITION_FIT) === POSITION_FIT.other ||
        !suitsCategory(profile.profile, post.category);
      // The cap lies under the 55 points of "Bon", so a capped post is labelled "À explorer"
      // however well its other parts score.
      const score = isForOthers ? Math.min(iaScore, MOST_FOR_OTHERS) : iaScore;
      return { postId: post.id, iaScore: score, fitLabel: labelOf(score) };
    })
    .sort((a, b) => b.iaScore - a.iaScore);
}

/**
 * If a post is listed twice, the later recommendation wins.
 */
export const mercatoScoreMap = (
  recommendations: readonly MercatoPostRecommendation[],
): Map<string, MercatoPostRecommendation> =>
  new Map(recommendations.map(recommendation => [recommendation.postId, recommendation]));

/** In the order of the recommendations. */
export function sortPostsByMercatoFit<Post extends Pick<RecruitmentPost, 'id'>>(
  posts: readonly Post[],
  recommendations: readonly MercatoPostRecommendation[],
  enabled: boolean,
): Post[] {
  // A copy here too, so that the caller gets a list of its own in either case.
  if (!enabled || recommendations.length === 0) return [...posts];
  const ranks = new Map(recommendations.map(({ postId }, index) => [postId, index]));
  const rankOf = ({ id }: Post) => ranks.get(id) ?? UNRANKED;
  // The sort is stable: posts without a rank keep their order among themselves behind the ranked
  // ones.
  return [...posts].sort((a, b) => rankOf(a) - rankOf(b));
}
