/*
 * Turns the route into the one screen that goes with it. `renderMatchView` looks the view up in a
 * table of functions, which take what they need from the route, the profile and the caller's
 * callbacks, and give nothing when an id, the profile or a right is lacking. Screens answer
 * through `go`, `finish` or `onBack`. No state is held here, so what is shown depends on the
 * arguments alone.
 */
import { Fragment, type ReactElement } from 'react';
import type { User } from '@/core/records/user';
import { canManageConvocations, canManageTournaments } from '@/core/roles';
import { CreateTeamEventScreen } from '@/features/events/eventScreens';
import { mayPropose } from '@/services/friendlies/friendlyRules';
import {
  CompetitionDashboardScreen,
  CompetitionFixtureDetailScreen,
  CompetitionOrganizeScreen,
  CompetitionStandingsScreen,
  CompetitionStatsScreen,
  CreateTournamentScreen,
  DetectionEventsScreen,
  MatchEventHubScreen,
  MatchOrganizeScreen,
  ProposeMatchScreen,
  SearchMatchScreen,
  TournamentDetailScreen,
} from './lateViews';
import type { MatchRoute, MatchsView, RouteChange } from './matchRoute';

interface Surroundings extends MatchRoute {
  profile: User | undefined;
  /**
   * For a plain step to another view, after which the home's lists needn't reload.
   */
  go: (change: RouteChange) => void;
  /** The same after a command, so that the home's lists reload. */
  finish: (change: RouteChange) => void;
  onBack: () => void;
  openCarpool: (eventId: string) => void;
}

/** Returns no screen when its condition isn't met. */
type Draw = (around: Surroundings) => ReactElement | false | '' | undefined;

/**
 * The Record type demands an entry for each view, so a new one in `MatchsView` doesn't compile
 * until it is drawn here.
 */
const VIEWS: Record<MatchsView, Draw> = {
  home: () => undefined,

  propose: ({ finish, onBack }) => (
    <ProposeMatchScreen onBack={onBack} onCreated={() => finish({ view: 'home', chapter: 'amicaux' })} />
  ),
  // The change names no view, unlike that of `propose`: accepting a friendly asks for another
  // chapter of the home, not for the search to close.
  search: ({ finish, onBack }) => (
    <SearchMatchScreen onBack={onBack} onAccepted={() => finish({ chapter: 'amicaux' })} />
  ),
  // A guest gets `onPropose` too. Only a known person whom `mayPropose` refuses goes without it.
  organize: ({ profile, friendlyId, go, onBack }) => (
    <MatchOrganizeScreen
      key={friendlyId}
      friendlyId={friendlyId}
      onBack={onBack}
      onPropose={!profile || mayPropose(profile) ? () => go({ view: 'propose' }) : undefined}
    />
  ),

  create_event: ({ profile, finish, onBack }) =>
    canManageConvocations(profile) && (
      <CreateTeamEventScreen onBack={onBack} onCreated={eventId => finish({ view: 'event_detail', eventId })} />
    ),
  event_detail: ({ eventId, hubChapter, openCarpool, onBack }) =>
    eventId && (
      <MatchEventHubScreen
        key={eventId}
        eventId={eventId}
        initialChapter={hubChapter}
        onBack={onBack}
        onOpenCarpool={() => openCarpool(eventId)}
      />
    ),
  detections: ({ onBack }) => <DetectionEventsScreen onBack={onBack} />,

  // The role is read from the profile, so the profile must be tested first.
  // `canManageConvocations` above takes the profile itself, even an undefined one.
  create_tournament: ({ profile, finish, onBack }) =>
    profile &&
    canManageTournaments(profile.role) && (
      <CreateTournamentScreen
        profile={profile}
        onBack={onBack}
        onCreated={tournamentId => finish({ view: 'tournament_detail', chapter: 'tournois', tournamentId })}
      />
    ),
  tournament_detail: ({ profile, tournamentId, onBack }) =>
    profile && tournamentId && <TournamentDetailScreen key={tournamentId} {...{ tournamentId, profile, onBack }} />,

  competition_organize: ({ profile, finish, onBack }) =>
    profile && (
      <CompetitionOrganizeScreen
        profile={profile}
        onBack={onBack}
        onCreated={seasonId => finish({ view: 'competition_dashboard', chapter: 'competitions', seasonId })}
      />
    ),
  // Standings and stats are opened without a season id, because they read the one that the route
  // still holds.
  competition_dashboard: ({ seasonId, go, onBack }) =>
    seasonId && (
      <CompetitionDashboardScreen
        key={seasonId}
        seasonId={seasonId}
        onBack={onBack}
        onOpenStandings={() => go({ view: 'competition_standings' })}
        onOpenStats={() => go({ view: 'competition_stats' })}
        onOpenFixture={fixtureId => go({ view: 'competition_fixture', fixtureId })}
      />
    ),
  competition_standings: ({ seasonId, onBack }) =>
    seasonId && <CompetitionStandingsScreen seasonId={seasonId} onBack={onBack} />,
  competition_stats: ({ seasonId, onBack }) =>
    seasonId && <CompetitionStatsScreen seasonId={seasonId} onBack={onBack} />,
  // Needs no season, as a fixture can be open without one. `wayBack` then leads home instead of to
  // the dashboard.
  competition_fixture: ({ profile, fixtureId, go, onBack }) =>
    profile &&
    fixtureId && (
      <CompetitionFixtureDetailScreen
        key={fixtureId}
        {...{ fixtureId, profile, onBack }}
        onOpenTeamEvent={eventId => go({ view: 'event_detail', eventId })}
      />
    ),
};

/** The screen shown over the match home or beside it, if any. */
export function renderMatchView(around: Surroundings): ReactElement | undefined {
  const { view, eventId, hubChapter, friendlyId, tournamentId, seasonId, fixtureId } = around;
  const screen = VIEWS[view](around);
  // As the key, this mounts a fresh screen when the view or an id changes, so nothing typed or
  // loaded for one record is left on the next. It also covers screens without a key of their own,
  // such as the standings. The chapter and `chapterCalls` are left out on purpose of that rule: a
  // change of chapter alone keeps the open screen and its state.
  const record = [view, eventId, hubChapter, friendlyId, tournamentId, seasonId, fixtureId].join(' ');
  // False, '' and undefined all become undefined, so the caller has one case to test.
  return screen ? <Fragment key={record}>{screen}</Fragment> : undefined;
}
