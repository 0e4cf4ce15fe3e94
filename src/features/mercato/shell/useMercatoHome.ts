/*
 * Loads the posts of one audience together with the home's stats, and narrows the posts by a
 * search text kept here. A change of line, space or scope concerns the read, whereas typing merely
 * filters what was already loaded.
 */
import { useMemo, useState } from 'react';
import type { AppSpace } from '@/core/lines/appSpaces';
import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useHomeStats } from '@/services/dashboard/useHomeStats';
import { readOpenPosts } from '@/services/recruitment/recruitmentService';
import type { MercatoPostScope } from '../posts/postScope';
import { readForAudience } from '../readForAudience';
import { postsOfSpace, searchPosts } from './homePosts';

const SHOWN_POSTS = 40;

/** The newest open posts of one audience. */
const readPosts = (line: ProductLine, space: AppSpace, scope?: MercatoPostScope): Promise<RecruitmentPost[]> =>
  readForAudience(readOpenPosts, posts => postsOfSpace(posts, line, space, scope), SHOWN_POSTS);

/** The posts and the platform's counts. */
export function useMercatoHome(line: ProductLine, space: AppSpace, scope?: MercatoPostScope) {
  const { stats, loading, refresh } = useHomeStats();
  // The tuple follows the parameter order of readPosts, which is declared at module level and so
  // stays the same function on every render.
  const source = useLatest<[ProductLine, AppSpace, MercatoPostScope | undefined], RecruitmentPost[]>(
    readPosts,
    line,
    space,
    scope,
  );
  const [search, setSearch] = useState('');
  const spacePosts = loadedValue(source);
  // The memo depends on the raw value: a fallback `[]` created on each render would be a new
  // dependency each time.
  const posts = useMemo(() => searchPosts(spacePosts ?? [], search), [spacePosts, search]);
  return {
    stats,
    spacePosts: spacePosts ?? [],
    posts,
    search,
    setSearch,
    loadingPosts: source.status === 'loading',
    loading: loading || source.status === 'loading',
    error: loadError(source),
    refreshPosts: source.reload,
    // Settles once both reloads are done, and rejects if either of them does.
    refresh: async () => void (await Promise.all([refresh(), source.reload()])),
  };
}
