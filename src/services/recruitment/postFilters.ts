/** How players narrow the list of recruitment posts. */
import type { RecruitmentPost } from '@/core/records/recruitment';

export const POSITION_FILTER_IDS = ['all', 'gk', 'def', 'mid', 'fwd'] as const;
export type PositionFilterId = (typeof POSITION_FILTER_IDS)[number];

export interface PostFilters {
  position: PositionFilterId;
  /** "all", or one of `PLAYER_LEVELS`. */
  level: string;
  /** "all", or one of `PLAYER_CATEGORIES`. */
  category: string;
  /** Empty for any city. */
  city: string;
}

/** A saved search, which matches nothing while it is off. */
export interface MercatoAlert extends PostFilters {
  search: string;
  enabled: boolean;
}

export const DEFAULT_POST_FILTERS: PostFilters = { position: 'all', level: 'all', category: 'all', city: '' };

/** A position is free text: it belongs to each family of which it contains a keyword. */
const KEYWORDS: Partial<Record<PositionFilterId, readonly string[]>> = {
  gk: ['gard', 'gb'],
  def: ['déf', 'def', 'latéral', 'central'],
  mid: ['milieu', 'médian', 'relayeur'],
  fwd: ['attaquant', 'ailier', 'buteur', 'pointe'],
};

const contains = (text: string, wanted: string) => text.toLowerCase().includes(wanted);

export function postMatchesPositionFilter(position: string, filter: PositionFilterId): boolean {
  const keywords = KEYWORDS[filter];
  return !keywords || keywords.some(keyword => contains(position, keyword));
}

export function filterRecruitmentPosts(
  posts: readonly RecruitmentPost[],
  { position, level, category, city }: PostFilters,
): RecruitmentPost[] {
  const wantedCity = city.trim().toLowerCase();
  return posts.filter(
    post =>
      postMatchesPositionFilter(post.position, position) &&
      (level === 'all' || post.level === level) &&
      (category === 'all' || post.category === category) &&
      contains(post.city, wantedCity),
  );
}

export function postMatchesTextSearch(post: RecruitmentPost, search: string): boolean {
  const wanted = search.trim().toLowerCase();
  const { club_name, position, title, city, category, level } = post;
  return [club_name, position, title, city, category, level].some(text => contains(text, wanted));
}

/** By the alert's own criteria, whatever the screen filters at the moment. */
export const postsMatchingAlert = (posts: readonly RecruitmentPost[], alert: MercatoAlert): RecruitmentPost[] =>
  alert.enabled
    ? filterRecruitmentPosts(
        posts.filter(post => postMatchesTextSearch(post, alert.search)),
        alert,
      )
    : [];

export const countActivePostFilters = ({ position, level, category, city }: PostFilters): number =>
  [position !== 'all', level !== 'all', category !== 'all', city.trim() !== ''].filter(Boolean).length;
