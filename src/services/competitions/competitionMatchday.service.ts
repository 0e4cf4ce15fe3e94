/**
 * Connects a league to a club's match day: the fixture's convocation, and the effects of its
 * result.
 */
import { serverTimestamp, type Transaction } from 'firebase/firestore';
import { cards } from '@/core/accounts/accountRecords';
import { childsPublicName } from '@/core/accounts/minors';
import { transact } from '@/core/backend/writes';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { newEventFields } from '../events/eventCreation';
import { teamEvents } from '../events/eventRecords';
import { tell } from '../notices/tell';
import { comingFixture, leagueResult } from '../notices/whoHears';
import { competitionExclusivesService } from './competitionExclusives.service';
import { competitionLists } from './competitionLists';
import {
  fixtures,
  playerTotals,
  playerTotalsId,
  requireFixture,
  seasonTeams,
  updateFixture,
  writePlayerTotals,
} from './competitionRecords';
import { motmVotesService } from './motmVotesService';
import { computeAutoPotm, leaderAmong, type Nominee, nomineesOf } from './playerOfTheMatch';
import { cleanSheetsOf, type PlayerStatsRow, rollupPlayerCompetitionStats } from './playerStats';

const titleOf = ({ home_name, away_name }: CompetitionFixture) => `${home_name} vs ${away_name}`;

/** Returns the fixture's team event, creating it if needed for the given team. Nobody is invited yet. */
export async function materializeFixtureTeamEvent(
  fixture: CompetitionFixture,
  user: User,
  teamId?: string,
): Promise<string> {
  if (fixture.team_event_id) return fixture.team_event_id;
  const eventId = teamEvents.newId();
  const teams = await competitionLists.getTeamsOf(fixture.home_team_id, fixture.away_team_id);
  const own = teams.find(({ club_id }) => club_id === user.profile.club_id);
  const isAway = own?.id === fixture.away_team_id;
  const event = newEventFields({
    title: titleOf(fixture),
    description: `Journée ${fixture.matchday} — compétition`,
    event_type: 'competition',
    organizer_uid: user.uid,
    organizer_name: user.display_name,
    club_id: user.profile.club_id,
    // The event's own side, as its scoreboard names it.
    club_name: own?.display_name,
    team_id: teamId,
    opponent_name: own && (isAway ? fixture.home_name : fixture.away_name),
    match_side: own && (isAway ? 'away' : 'home'),
    competition_fixture_id: fixture.id,
    starts_at: fixture.kickoff_at,
    city: user.city ?? '',
    invitee_uids: [],
    reminder_hours_before: 24,
  });
  // The event and the fixture's link to it are written together, so neither a race nor a refusal
  // leaves an orphan event.
  return transact(async tx => {
    const { team_event_id } = await requireFixture(tx, fixture.id);
    if (team_event_id) return team_event_id;
    tx.set(teamEvents.at(eventId), event);
    updateFixture(tx, fixture.id, { team_event_id: eventId });
    return eventId;
  });
}

/**
 * The season rows of the sheet's players, with this match added. Each is read by id, so the
 * season's size doesn't matter.
 */
async function totalsAfter(
  tx: Transaction,
  fixture: CompetitionFixture,
  event: TeamEvent,
  sheetStats: readonly PlayerMatchStatLine[],
  potmUid?: string,
): Promise<PlayerStatsRow[]> {
  const [home, away, rows] = await Promise.all([
    seasonTeams.getIn(tx, fixture.home_team_id),
    seasonTeams.getIn(tx, fixture.away_team_id),
    Promise.all(sheetStats.map(({ uid }) => playerTotals.getIn(tx, playerTotalsId(fixture.season_id, uid)))),
  ]);
  return rollupPlayerCompetitionStats({
    seasonId: fixture.season_id,
    competitionId: fixture.competition_id,
    sheetStats,
    existing: rows.filter(row => row !== undefined),
    ...cleanSheetsOf(fixture, event, home, away),
    potmUid,
  });
}

/** The sheet is the club's own account of its match: whoever plays elsewhere isn't counted, and names are the players'. */
async function ownSheetOf({ club_id, player_match_stats = {} }: TeamEvent): Promise<PlayerMatchStatLine[]> {
  const lines = await Promise.all(
    Object.values(player_match_stats).map(async line => {
      const card = await cards.get(line.uid);
      if (card && club_id && card.profile.club_id !== club_id) return undefined;
      return { ...line, player_name: card?.display_name ?? line.player_name };
    }),
  );
  return lines.filter(line => line !== undefined);
}

/** Everybody reads a fixture, guests too, so a child has a first name and an initial there. */
async function publicNameOf({ uid, name = '' }: Nominee): Promise<string> {
  const card = await cards.get(uid);
  return card && !card.is_minor ? card.display_name : childsPublicName(card?.display_name ?? name);
}

/** Writes the player of the match and the totals, with the mark that keeps a second run from adding them again. */
async function countMatch(tx: Transaction, fixture: CompetitionFixture): Promise<TeamEvent | undefined> {
  const eventId = fixture.team_event_id;
  if (!eventId || fixture.stats_applied_at) return undefined;
  // Read outside the transaction: once the match is marked as counted, the league may no longer
  // read the event, so a slower run's retry would be refused.
  const [event, standings] = await Promise.all([teamEvents.get(eventId), motmVotesService.standings(eventId)]);
  const sheet = event ? await ownSheetOf(event) : [];
  const best =
    (event && leaderAmong(nomineesOf(event), standings)) ??
    computeAutoPotm(Object.fromEntries(sheet.map(line => [line.uid, line])));
  const rows = event ? await totalsAfter(tx, fixture, event, sheet, best?.uid) : [];
  writePlayerTotals(tx, fixture.season_id, fixture.competition_id, rows);
  updateFixture(tx, fixture.id, {
    ...(best && { auto_potm_uid: best.uid, auto_potm_name: await publicNameOf(best) }),
    stats_applied_at: serverTimestamp(),
  });
  return event;
}

/** Safe to run again after a failure: a result is counted and announced once. */
export async function onFixtureValidatedMatchdayPipeline(fixtureId: string): Promise<void> {
  const run = await transact(async tx => {
    const fixture = await fixtures.getIn(tx, fixtureId);
    return fixture?.status === 'validated' ? { fixture, counted: await countMatch(tx, fixture) } : undefined;
  });
  if (!run) return;
  if (run.counted) void tell(leagueResult(run.fixture, run.counted));
  // The fixture's page offers to write a summary that is missing.
  await competitionExclusivesService.generateAndStoreFixtureSummary(fixtureId).catch(() => undefined);
}

export async function notifyUpcomingCompetitionFixture(fixture: CompetitionFixture, uid: string): Promise<void> {
  await tell(comingFixture(fixture, uid));
}
