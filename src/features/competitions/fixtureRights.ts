/** What somebody may do with a fixture. The access rules and the service decide; this hides what they would refuse. */
import type { CompetitionSeason, CompetitionTeam } from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import type { User } from '@/core/records/user';
import { canManageClubEntity } from '@/core/roles';
import { isContestWindowOpen, mayHaveBegun } from '@/services/competitions/resultRules';

/**
 * A null season and an empty teams list are valid input and grant nothing by themselves: without
 * them only an admin keeps any right here.
 */
export interface Sides {
  season: CompetitionSeason | null;
  /** The clubs that play. */
  teams: readonly CompetitionTeam[];
}

export interface FixtureRights {
  maySubmit: boolean;
  /** Also settles a contest. */
  mayValidate: boolean;
  mayContest: boolean;
  mayConvoke: boolean;
  maySummarize: boolean;
}

export function fixtureRights(
  fixture: CompetitionFixture,
  { season, teams }: Sides,
  { uid, role, profile }: Pick<User, 'uid' | 'role' | 'profile'>,
  isAdmin = false,
): FixtureRights {
  // While the season is null the optional chain gives undefined, which is not true, so only
  // isAdmin can make somebody an organizer.
  const organizes = isAdmin || season?.organizer_uids.includes(uid) === true;
  const speaksForClub = canManageClubEntity(role) && teams.some(({ club_id }) => club_id === profile.club_id);
  const hasSay = organizes || speaksForClub;
  const isOurs = fixture.source === 'korvel';
  // 'contested' is left out on purpose of the list: a contested fixture takes no new submission,
  // and only the organizer's branch of mayValidate lets it through.
  const isOpen =
    isOurs && mayHaveBegun(fixture) && ['scheduled', 'live', 'awaiting_validation'].includes(fixture.status);
  // Convoking hangs on the club alone, so an organizer or admin who speaks for neither team can't
  // do it, and it ends once the fixture has a team event.
  return {
    maySubmit: hasSay && isOpen,
    mayValidate: organizes && (isOpen || (isOurs && fixture.status === 'contested')),
    mayContest: hasSay && isContestWindowOpen(fixture),
    mayConvoke: speaksForClub && !fixture.team_event_id,
    maySummarize: hasSay && fixture.status === 'validated' && !fixture.ai_summary,
  };
}
