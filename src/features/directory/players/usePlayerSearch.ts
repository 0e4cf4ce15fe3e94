/*
 * Turns what the viewer types and picks into the list of players shown. The typed text goes
 * through a debounce before it reaches the paged directory, along with the city and, where they
 * apply, the badge and the position. The rows that come back are narrowed again here by the
 * choice, then either get the viewer's own row in front or, for staff, are scored, filtered and
 * sorted. The result stays undefined until the directory has rows to give, which differs from an
 * empty list.
 */
import { useMemo, useState } from 'react';
import { type PublicUser, sanitizePublicUser } from '@/core/accounts/publicUser';
import { isSyntheticUser } from '@/core/accounts/syntheticUsers';
import type { User } from '@/core/records/user';
import type { PlayerAvailability } from '@/core/records/userProfile';
import { playerMatchesAdvancedFilters } from '@/core/scoring/advancedPlayerFilters';
import { computeOpportunityScore, type OpportunityScore } from '@/core/scoring/opportunityScore';
import { useDebounced } from '@/core/useDebounced';
import { isSubScreenShellEnabled } from '@/design/subScreenShell';
import { useFilledList } from '../useFilledList';
import { countActiveFilters, DEFAULT_PLAYER_FILTERS, filterPlayers } from './playerFilters';
import { usePlayersDirectory } from './usePlayersDirectory';

export const RADIUS_KM = 50;
export const GOOD_OPPORTUNITY = 55;

/**
 * Also the state that a reset returns to, and the source of the type of a choice. The cast on the
 * availability widens it, as it would otherwise be inferred as a plain string.
 */
const NO_PLAYER_CHOICE = {
  ...DEFAULT_PLAYER_FILTERS,
  isNearby: false,
  availability: 'all' as PlayerAvailability | 'all',
  verifiedOnly: false,
  goodOpportunityOnly: false,
};
export type PlayerChoice = typeof NO_PLAYER_CHOICE;

export interface FoundPlayer {
  user: PublicUser;
  /** For staff. */
  opportunity?: OpportunityScore;
}

/**
 * Puts the viewer's own row first if they are a player who isn't synthetic and isn't among the
 * rows already. The check by uid keeps them from appearing twice, since the directory may have
 * returned them itself.
 */
function withViewer(players: PublicUser[], viewer: User | undefined): PublicUser[] {
  if (viewer?.role !== 'player' || isSyntheticUser(viewer) || players.some(({ uid }) => uid === viewer.uid))
    return players;
  return [sanitizePublicUser(viewer), ...players];
}

/** The directory as this viewer sees it. Staff get the best opportunities of each page first. */
export function usePlayerSearch(viewer: User | undefined, initialQuery: string) {
  const [query, setQuery] = useState(initialQuery);
  const [choice, setChoice] = useState(NO_PLAYER_CHOICE);
  const isStaff = isSubScreenShellEnabled(viewer, 'staff');
  // Without a known location this is undefined even when nearby is chosen, and then the radius is
  // left out too: the two are sent together or not at all.
  const place = choice.isNearby ? viewer?.location : undefined;
  const search = useDebounced(query);
  const { source, users, pageOf } = usePlayersDirectory({
    search,
    city: choice.city,
    playerBadge: isStaff ? choice.playerBadge : undefined,
    radiusKm: place && RADIUS_KM,
    viewerLocation: place,
  });

  const isFiltered =
    countActiveFilters(choice) > 0 ||
    choice.isNearby ||
    choice.availability !== 'all' ||
    choice.verifiedOnly ||
    choice.goodOpportunityOnly;
  // Somebody who searches doesn't look for themselves.
  const isSearched = isFiltered || search.trim() !== '';

  // Undefined while there are no rows to work on. The viewer is added after the filters, so they
  // are never filtered out of an unsearched list.
  const found = useMemo((): FoundPlayer[] | undefined => {
    if (!users) return undefined;
    const matching = filterPlayers(users, choice);
    const players = isSearched ? matching : withViewer(matching, viewer);
    // Everybody else gets the rows in directory order, without a score.
    if (!isStaff || !viewer) return players.map(user => ({ user }));
    const { availability, verifiedOnly, goodOpportunityOnly } = choice;
    // Pages are compared before scores: a player scoring 40 on page 0 stays above one scoring 90
    // on page 1, so a newly loaded page lands below the rows already on screen. A score of exactly
    // 55 still counts as a good opportunity.
    return players
      .filter(player =>
        playerMatchesAdvancedFilters(player, {
          availability: availability === 'all' ? undefined : [availability],
          verified_only: verifiedOnly,
        }),
      )
      .map(user => ({ user, opportunity: computeOpportunityScore({ player: user, viewer }) }))
      .filter(({ opportunity }) => !goodOpportunityOnly || opportunity.score >= GOOD_OPPORTUNITY)
      .sort((a, b) => pageOf(a.user.uid) - pageOf(b.user.uid) || b.opportunity.score - a.opportunity.score);
  }, [users, choice, viewer, isStaff, pageOf, isSearched]);

  // The key is a string built from the contents, so it stays equal across renders until the
  // debounced search or the choice changes.
  useFilledList(source, found?.length ?? 0, JSON.stringify([search, choice]));

  return {
    query,
    setQuery,
    choice,
    // Merges into the latest state, so two changes made before the next render both hold.
    change: (changed: Partial<PlayerChoice>) => setChoice(before => ({ ...before, ...changed })),
    // The typed query is kept.
    reset: () => setChoice(NO_PLAYER_CHOICE),
    isFiltered,
    isStaff,
    source,
    found,
  };
}
