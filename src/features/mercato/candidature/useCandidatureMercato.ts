/*
 * Holds the state behind a player's mercato and derives the post list from it. The posts arrive
 * already narrowed; they are scored against the profile, then filtered, then sorted by fit or not,
 * depending on whether the player is searching. The alert and the sent applications are read
 * alongside for the same player. The result is one object that both pages share, so this hook
 * should run once per screen.
 */
import { useMemo, useState } from 'react';
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import type { ProductLine } from '@/core/lines/productLines';
import type { RecruitmentPost } from '@/core/records/recruitment';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { loadedValue } from '@/core/useLatest';
import { useReloadOnClose } from '@/navigation/screens/useReloadOnClose';
import { buildMercatoPostRecommendations, mercatoScoreMap, sortPostsByMercatoFit } from '@/services/brain/mercatoFit';
import { useKorvelBrain } from '@/services/brain/useKorvelBrain';
import { DEFAULT_POST_FILTERS, filterRecruitmentPosts, type PostFilters } from '@/services/recruitment/postFilters';
import { useSentApplications } from '../applications/useSentApplications';
import { useMercatoAlert } from './useMercatoAlert';

interface Input {
  profile: User;
  productLine: ProductLine;
  /** Already narrowed to the player's scope, space and search. */
  posts: readonly RecruitmentPost[];
  /**
   * Doesn't filter here, as posts already reflect it; it decides the order and is stored with an
   * alert.
   */
  search: string;
  onRefresh: () => Promise<void>;
}

export type CandidatureChapter = 'annonces' | 'suivi';
/**
 * Inferred from the hook, so a field added to or removed from its result reaches the pages' props
 * by itself.
 */
export type CandidatureMercatoState = ReturnType<typeof useCandidatureMercato>;

/** What both chapters of a player's mercato show. */
export function useCandidatureMercato({ profile, productLine, posts, search, onRefresh }: Input) {
  const [chapter, setChapter] = useState<CandidatureChapter>('annonces');
  const [postFilters, setPostFilters] = useState(DEFAULT_POST_FILTERS);
  const { run } = useCommand();

  const pulseScore = useKorvelBrain(profile, productLine).ai.dynamicScore;
  // Kept between renders because the whole object is a dependency of the scores below; a new one
  // each time would have them computed again.
  const profileCompletion = useMemo(() => getProfileCompletion(profile), [profile]);
  // Scores all the posts and not just the filtered ones, so changing a filter reuses the scores
  // and only filters and sorts again.
  const fits = useMemo(
    () => buildMercatoPostRecommendations({ profile, posts, pulseScore, profileCompletion: profileCompletion.percent }),
    [profile, posts, pulseScore, profileCompletion],
  );
  const mercatoScores = useMemo(() => mercatoScoreMap(fits), [fits]);

  const { position, level, category, city } = postFilters;
  // The three choices are inactive at 'all', the city when empty. A search for "gardien" with
  // untouched filters gives true, which turns off sorting by fit and makes the empty list offer a
  // reset.
  const filtersActive = Boolean(search.trim() || city) || [position, level, category].some(id => id !== 'all');
  const filteredPosts = useMemo(
    // Whoever searches wants the newest first, and whoever browses the best.
    () => sortPostsByMercatoFit(filterRecruitmentPosts(posts, postFilters), fits, !filtersActive),
    [posts, postFilters, fits, filtersActive],
  );

  const alert = useMercatoAlert(profile.uid, posts);
  const sent = useSentApplications(profile.uid);
  // The player may have applied on the page of a post.
  useReloadOnClose(sent.reload);

  return {
    chapter,
    setChapter,
    postFilters,
    // Builds on the state before it, so two changes in the same tick both survive. The type ties
    // each value to its key.
    updatePostFilter: <Key extends keyof PostFilters>(key: Key, value: PostFilters[Key]) =>
      setPostFilters(before => ({ ...before, [key]: value })),
    resetPostFilters: () => setPostFilters(DEFAULT_POST_FILTERS),
    filtersActive,
    filteredPosts,
    mercatoScores,
    profileCompletion,
    alertCriteria: alert.alert,
    alertMatches: alert.matches,
    // Passes on the search and filters as they are at the press. It goes through run with the
    // message for a failure.
    toggleAlert: () => run('Alerte non enregistrée.', () => alert.toggle(search, postFilters)),
    sent,
    sentCount: loadedValue(sent)?.length ?? 0,
    // Both reads start at once, and the promise rejects as soon as one of them does.
    handleRefresh: () => Promise.all([onRefresh(), sent.reload()]),
  };
}
