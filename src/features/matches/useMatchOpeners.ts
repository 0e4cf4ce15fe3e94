/*
 * Builds the handlers that the match home's buttons and rows call, nearly all of which end in a
 * route change passed to `go`. Some first pass through an account check with its own sign-in
 * message; events and chapters open without one. Carpooling leaves this route alone and goes
 * through the tab commands.
 */
import { useMemo } from 'react';
import { useRequireAuth } from '@/features/account/useRequireAuth';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type MatchsLink, useTabCommands } from '@/navigation/tabNavigation';
import type { SeasonCalendarItem } from '@/services/seasonCalendar';
import type { MatchHubChapterId } from './hub/hubChapters';
import { chapterOfHomeTab, openSeasonCalendarItem } from './matchLinks';
import type { RouteChange } from './matchRoute';

/**
 * Opens the match home's views. Where a view needs an account, a guest is asked to sign in instead.
 */
export function useMatchOpeners(go: (change: RouteChange) => void) {
  const { t } = useTranslation();
  const { requireAuth } = useRequireAuth();
  const { openCarpool } = useTabCommands();

  // The handlers keep their identity as long as these four inputs do, so `go` should be a stable
  // function, as the one from useMatchRoute is.
  return useMemo(() => {
    // When the check fails, the change is dropped; nothing here replays it after sign-in.
    function open(signInMessage: string, change: RouteChange): void {
      if (requireAuth(signInMessage)) go(change);
    }
    const onOpenCompetitionFixture = (fixtureId: string) =>
      open('Connectez-vous pour voir le match', { view: 'competition_fixture', fixtureId });

    // Not through the shell, which keeps no link for a guest and would send a coach to another
    // pane.
    const inPlace = {
      openTeamEvent: (eventId: string) => go({ view: 'event_detail', eventId }),
      openMatchs: (link?: MatchsLink) => go({ chapter: chapterOfHomeTab(link?.homeTab) }),
    };
    function onOpenCalendarItem(item: SeasonCalendarItem): void {
      // An item with both ids is not opened as a fixture here: it goes to openSeasonCalendarItem
      // with the in-place commands. One with a fixture id alone takes the account check.
      if (item.competition_fixture_id && !item.team_event_id) onOpenCompetitionFixture(item.competition_fixture_id);
      else openSeasonCalendarItem(item, inPlace);
    }

    return {
      onPropose: () => open(t('matchs.auth.propose'), { view: 'propose' }),
      onSearch: () => open(t('matchs.auth.search'), { view: 'search' }),
      // The same view with an id opens an existing friendly, so the id is explicitly left
      // undefined here.
      onOrganize: () => open(t('matchs.auth.organize'), { view: 'organize', friendlyId: undefined }),
      onCreateEvent: () => open(t('matchs.auth.createEvent'), { view: 'create_event' }),
      onOpenDetections: () => open('Connectez-vous pour voir les journées détection.', { view: 'detections' }),
      onOpenTournament: (tournamentId: string) =>
        open(t('matchs.auth.tournament'), { view: 'tournament_detail', tournamentId }),
      onCreateTournament: () => open(t('matchs.auth.createTournament'), { view: 'create_tournament' }),
      onOpenCompetitionSeason: (seasonId: string) =>
        open('Connectez-vous pour voir la compétition', { view: 'competition_dashboard', seasonId }),
      onOpenCompetitionFixture,
      onOrganizeCompetition: () => open('Connectez-vous pour organiser', { view: 'competition_organize' }),
      onOpenCalendarItem,
      // Callers may pick the hub's chapter, with "apercu" as the default; the calendar's in-place
      // command above passes none.
      onOpenEvent: (eventId: string, hubChapter: MatchHubChapterId = 'apercu') =>
        go({ view: 'event_detail', eventId, hubChapter }),
      onOpenCarpoolForEvent: (eventId: string) => openCarpool({ chapter: 'reserver', eventId }),
    };
  }, [t, requireAuth, openCarpool, go]);
}
