/** Friendlies, tournaments and competitions: three pages, which game mode folds into the first. */
import { MatchCompetitionsChapter } from '@/features/competitions/MatchCompetitionsChapter';
import { MatchTournamentsChapter } from '@/features/tournaments/MatchTournamentsChapter';
import { MatchAmicauxChapter } from '../friendlies/MatchAmicauxChapter';
import { MatchJoueurMatchsChapter } from '../friendlies/MatchJoueurMatchsChapter';
import type { MatchPageProps } from './matchHomeProps';

/**
 * Drops both callbacks for those who may not manage tournaments, so the chapters get undefined
 * instead of an action.
 */
const organizing = ({ canManageTournaments, onCreateTournament, onOrganizeCompetition }: MatchPageProps) => ({
  onCreateTournament: canManageTournaments ? onCreateTournament : undefined,
  onOrganizeCompetition: canManageTournaments ? onOrganizeCompetition : undefined,
});

export function FriendliesPage(page: MatchPageProps) {
  const { gameMode, initialChapter, chapterCalls, matchesError } = page;
  // Outside game mode the tournaments and competitions have pages of their own, so this one shows
  // friendlies alone.
  if (!gameMode) return <MatchAmicauxChapter {...page} loadError={matchesError} />;
  // A request for 'tournois' opens that segment; one for 'stats', or none, falls back to
  // 'amicaux'.
  const segment = initialChapter === 'tournois' || initialChapter === 'competitions' ? initialChapter : 'amicaux';
  return (
    <MatchJoueurMatchsChapter
      // Keyed, so that each request opens on its own segment, whatever the player has chosen since.
      key={`${segment}-${chapterCalls}`}
      {...page}
      {...organizing(page)}
      loadError={matchesError}
      initialSegment={segment}
    />
  );
}

/**
 * The callback is passed after the spread, so the filtered one replaces the router's own.
 */
export const TournamentsPage = (page: MatchPageProps) => (
  <MatchTournamentsChapter
    {...page}
    loading={page.loadingTournaments}
    error={page.tournamentsError}
    onCreateTournament={organizing(page).onCreateTournament}
  />
);

/**
 * Maps the router's names to those that the chapter expects; `onOrganize` is undefined without the
 * right to manage tournaments.
 */
export const CompetitionsPage = (page: MatchPageProps) => (
  <MatchCompetitionsChapter
    {...page}
    onOpenSeason={page.onOpenCompetitionSeason}
    onOpenFixture={page.onOpenCompetitionFixture}
    onOrganize={organizing(page).onOrganizeCompetition}
  />
);
