/**
 * The community is written without the application's types: what a mapper drops or changes is a
 * mistake in one of them.
 */
import { startKit } from '@tests/kit';
import { clubTournamentFromFirestore } from '@/core/records/clubTournament';
import { coachHourlyProfileFromFirestore, coachSessionBookingFromFirestore } from '@/core/records/coachingSession';
import {
  competitionFromFirestore,
  competitionSeasonFromFirestore,
  competitionTeamFromFirestore,
} from '@/core/records/competition';
import {
  competitionFixtureFromFirestore,
  competitionStandingsFromFirestore,
  playerCompetitionStatsFromFirestore,
} from '@/core/records/competitionResults';
import { followFromFirestore } from '@/core/records/follow';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { chatMessageFromFirestore, messageThreadFromFirestore } from '@/core/records/messaging';
import { playerActivityFromFirestore } from '@/core/records/playerActivity';
import { playerPulseFromFirestore } from '@/core/records/playerPulse';
import { isMap, type Stored, toMap } from '@/core/records/read';
import { applicationFromFirestore, recruitmentPostFromFirestore } from '@/core/records/recruitment';
import { moveFromDoc, needFromDoc } from '@/core/records/rosterBoard';
import { fundingGoalFromFirestore, sponsorOfferFromFirestore } from '@/core/records/sponsoring';
import { stageOfferFromFirestore } from '@/core/records/stage';
import { tacticalPlanFromFirestore } from '@/core/records/storedTactics';
import { tacticalShareFromFirestore } from '@/core/records/tacticalShare';
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { tournamentFromFirestore } from '@/core/records/tournament';
import { wellnessCheckinFromFirestore } from '@/core/records/wellness';
import { communityReelFromFirestore } from '@/services/reels/communityReel';
import { fillCommunity } from './community.ts';

const kit = startKit();

/** The paths of the stored values that the record doesn't hold. A null or an empty text says nothing. */
function lost(stored: unknown, read: unknown, path: string): string[] {
  if (stored === null || stored === '') return [];
  // Entries are compared by position, and the path gets no index, so the lost entries of a list of
  // plain values report the same path. If the record has no list there, each entry is compared
  // with undefined.
  if (Array.isArray(stored))
    return stored.flatMap((entry, index) => lost(entry, Array.isArray(read) ? read[index] : undefined, path));
  // A Date has no entries of its own, so taken for a map it would yield no paths and a changed
  // date would go unnoticed. The record is searched under the stored field's name; what it holds
  // beyond the stored fields isn't examined.
  if (isMap(stored) && !(stored instanceof Date))
    return Object.entries(stored).flatMap(([field, value]) => lost(value, toMap(read)[field], `${path}.${field}`));
  // A date stored as text must be written just as toISOString does: 11:00:00.000Z matches, while
  // 11:00:00Z is reported although it is the same moment.
  if (typeof stored === 'string' && read instanceof Date) return stored === read.toISOString() ? [] : [path];
  // valueOf turns two Date objects into milliseconds, which can be equal where the objects aren't.
  // A value missing from the record gives undefined and is reported.
  return stored?.valueOf() === read?.valueOf() ? [] : [path];
}

/**
 * The key is both the collection to list and the first part of a reported path, which NOT_CARRIED
 * matches. A collection without an entry here isn't checked.
 */
const MAPPERS: Record<string, (id: string, data: Stored) => object> = {
  community_reels: communityReelFromFirestore,
  team_events: teamEventFromFirestore,
  friendly_matches: friendlyMatchFromFirestore,
  tournaments: tournamentFromFirestore,
  club_tournaments: clubTournamentFromFirestore,
  competitions: competitionFromFirestore,
  competition_seasons: competitionSeasonFromFirestore,
  competition_teams: competitionTeamFromFirestore,
  competition_fixtures: competitionFixtureFromFirestore,
  competition_standings: competitionStandingsFromFirestore,
  player_competition_stats: playerCompetitionStatsFromFirestore,
  recruitment_posts: recruitmentPostFromFirestore,
  recruitment_applications: applicationFromFirestore,
  follows: followFromFirestore,
  stage_offers: stageOfferFromFirestore,
  club_roster_needs: needFromDoc,
  club_internal_moves: moveFromDoc,
  // This mapper takes a third argument, so it is wrapped to fit the two that the test passes.
  message_threads: (id, data) => messageThreadFromFirestore(id, data, ''),
  messages: chatMessageFromFirestore,
  sponsor_offers: sponsorOfferFromFirestore,
  club_funding_goals: fundingGoalFromFirestore,
  wellness_checkins: wellnessCheckinFromFirestore,
  coach_hourly_profiles: coachHourlyProfileFromFirestore,
  coach_session_bookings: coachSessionBookingFromFirestore,
  smart_tactics_plans: tacticalPlanFromFirestore,
  tactical_shares: tacticalShareFromFirestore,
  player_activities: playerActivityFromFirestore,
  player_pulse: playerPulseFromFirestore,
};

/** Stored for queries and for the backend, or told from one person's side. */
const NOT_CARRIED =
  /^message_threads\.(participant_(ids|names)|unread_by|event_(id|starts_at|called_off))|\.geo_target_city$|_goals\.created_at$|^coach_hourly_profiles\.updated_at$|\.registered_club_ids$/;

// The fixed moment makes the dates that are counted from now the same at each run.
it('reaches the application with every value', () => {
  fillCommunity(kit.backend, new Date('2026-03-04T11:00:00Z'));
  const paths = Object.entries(MAPPERS).flatMap(([collection, read]) => {
    const documents = kit.backend.records.list(collection);
    // Without documents there would be nothing to lose, and the mapper would pass untried.
    expect(documents).not.toEqual([]);
    return documents.flatMap(({ id, data }) => lost(data, read(id, data), collection));
  });
  // Many documents can report the same path, so the Set leaves one of each and a failure lists the
  // bare paths. NOT_CARRIED has no end mark after its message_threads names, so what lies below
  // unread_by is let through too.
  expect([...new Set(paths)].filter(path => !NOT_CARRIED.test(path))).toEqual([]);
});
