/*
 * Reads players of the post's city and ranks them against the post, returning the load state
 * beside the result so that a list can show both.
 */
import { useMemo } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { type Latest, loadedValue, useLatest } from '@/core/useLatest';
import { playersDirectoryService } from '@/services/directory/playersDirectoryService';
import { type RecruiterMatch, rankPlayersForRecruitmentPost } from './recruiterMatching';

/**
 * Ranking sees this one page only; no further page is read.
 */
const PAGE_SIZE = 50;

const readPlayersIn = async (city: string): Promise<PublicUser[]> =>
  (await playersDirectoryService.fetchPage({ city, pageSize: PAGE_SIZE })).users;

export interface Recommendations {
  source: Latest<unknown>;
  matches: RecruiterMatch<PublicUser>[] | undefined;
}

/** Players of the post's city who fit it. `excludedUids` have applied already. */
export function useRecruiterRecommendations(post: RecruitmentPost, excludedUids: readonly string[]): Recommendations {
  const source = useLatest(readPlayersIn, post.city);
  const players = loadedValue(source);
  // Undefined until the players are loaded. `excludedUids` is compared by identity, so the caller
  // should keep the same array while its content is the same.
  const matches = useMemo(
    () => players && rankPlayersForRecruitmentPost(players, post, excludedUids),
    [players, post, excludedUids],
  );
  return { source, matches };
}
