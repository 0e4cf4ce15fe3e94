import { useMemo, useState } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { AppSpace } from '@/core/spaces/appSpaces';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { useHomeStats } from '@/services/dashboard/useHomeStats';
import { readOpenPosts } from '@/services/recruitment/recruitmentService';
import type { MercatoPostScope } from '../posts/postScope';
import { postsOfSpace, searchPosts } from './homePosts';

const SHOWN_POSTS = 40;
const MOST_POSTS = 200;

/** The newest open posts of one audience. Looks further back when the newest ones are for others. */
async function readPosts(line: ProductLine, space: AppSpace, scope?: MercatoPostScope): Promise<RecruitmentPost[]> {
  const newest = await readOpenPosts(SHOWN_POSTS);
  const own = postsOfSpace(newest, line, space, scope);
  if (own.length === newest.length || newest.length < SHOWN_POSTS) return [...own];
  return postsOfSpace(await readOpenPosts(MOST_POSTS), line, space, scope).slice(0, SHOWN_POSTS);
}

/** The posts and the platform's counts. */
export function useMercatoHome(line: ProductLine, space: AppSpace, scope?: MercatoPostScope) {
  const { stats, loading, refresh } = useHomeStats();
  const source = useLatest<[ProductLine, AppSpace, MercatoPostScope | undefined], RecruitmentPost[]>(
    readPosts,
    line,
    space,
    scope,
  );
  const [search, setSearch] = useState('');
  const spacePosts = loadedValue(source);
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
    refresh: async () => void (await Promise.all([refresh(), source.reload()])),
  };
}
