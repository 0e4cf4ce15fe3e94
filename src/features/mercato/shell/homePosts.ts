/** Which of the open posts a viewer's home shows. */
import type { AppSpace } from '@/core/lines/appSpaces';
import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { postMatchesAppSpace } from '@/core/spaces/footballCategories';
import { foldText } from '@/core/text';
import { filterRecruitmentPostsByScope, type MercatoPostScope, resolveMercatoPostScope } from '../posts/postScope';

/** A scope that the caller asks for wins over the active line. */
export function resolveMercatoLine(active: ProductLine, scope?: MercatoPostScope): ProductLine {
  // The order matters: an active 'pro_player' is kept even when the scope is 'amateur', and
  // 'amateur' with the scope 'pro' becomes 'pro_player'.
  if (active === 'pro_player' || scope === 'pro') return 'pro_player';
  return scope === 'amateur' ? 'amateur' : active;
}

/**
 * Without a scope, the line supplies one. A post must pass both the scope and the audience.
 */
export const postsOfSpace = (
  posts: readonly RecruitmentPost[],
  line: ProductLine,
  space: AppSpace,
  scope = resolveMercatoPostScope(line),
): readonly RecruitmentPost[] =>
  filterRecruitmentPostsByScope(posts, scope).filter(post => postMatchesAppSpace(post, space, line));

export function searchPosts(posts: readonly RecruitmentPost[], search: string): readonly RecruitmentPost[] {
  const sought = foldText(search);
  // A blank search hands back the same array, not a copy.
  if (!sought) return posts;
  // One field must contain the whole search; words spread over city and position do not match
  // together.
  return posts.filter(({ club_name, position, title, city, category }) =>
    [club_name, position, title, city, category].some(text => foldText(text).includes(sought)),
  );
}
