/**
 * Leagues: their seasons, teams, calendars, results and tables. Permissions are in the access
 * rules.
 */
import { serverTimestamp } from 'firebase/firestore';
import { isDocumentId } from '@/core/backend/documentId';
import { requireDb } from '@/core/backend/documents';
import { stripUndefinedDeep } from '@/core/backend/stripUndefinedDeep';
import { transact } from '@/core/backend/writes';
import {
  type CompetitionFormat,
  type CompetitionRules,
  type CompetitionSeasonStatus,
  DEFAULT_COMPETITION_RULES,
} from '@/core/records/competition';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { competitionLists } from './competitionLists';
import {
  competitions,
  fixtures,
  requireFixture,
  requireSeason,
  seasons,
  seasonTeams,
  stamps,
  updateFixture,
  writePlayerTotals,
} from './competitionRecords';
import { generateSchedule } from './generateSchedule';
import type { PlayerStatsRow } from './playerStats';
import { resultCommands } from './resultCommands';
import type { NewFixture } from './schedule';
import { getStandings, recomputeAndPersistStandings } from './seasonTable';

/**
 * Optional fields get their fallbacks in `createCompetition`: the format becomes 'league', the
 * clubs an empty list, and a missing category null.
 */
export interface NewCompetition {
  name: string;
  format?: CompetitionFormat;
  category?: string;
  season_label: string;
  organizer_uids: string[];
  club_ids?: string[];
  /**
   * Given rules replace the defaults one by one. Undefined ones are stripped first, because in the
   * spread they would overwrite their default.
   */
  rules?: Partial<CompetitionRules>;
  created_by: string;
}

export interface NewSeason {
  competition_id: string;
  label: string;
  starts_at: Date;
  ends_at?: Date;
  /** When empty, the competition's organizers are used. */
  organizer_uids: string[];
}

export interface NewSeasonTeam {
  season_id: string;
  club_id: string;
  team_id?: string;
  display_name: string;
}

/**
 * Names the only fields that `updateFixtureExtras` accepts, so scores and status can't be passed
 * by way of it.
 */
export type FixtureExtras = Partial<
  Pick<CompetitionFixture, 'auto_potm_uid' | 'auto_potm_name' | 'ai_summary' | 'highlight_urls'>
>;
/**
 * The `Partial` brings `source` back as an optional field, which is why `upsertExternalFixture`
 * sets it after the spread.
 */
export type ExternalFixture = Omit<NewFixture, 'source'> & Partial<CompetitionFixture>;

/**
 * A category of blanks ends as null, since `||` also replaces the empty string that `trim` leaves.
 */
async function createCompetition(input: NewCompetition): Promise<string> {
  const competition = await competitions.add({
    name: input.name.trim(),
    format: input.format ?? 'league',
    category: input.category?.trim() || null,
    season_label: input.season_label.trim(),
    organizer_uids: input.organizer_uids,
    club_ids: input.club_ids ?? [],
    rules: { ...DEFAULT_COMPETITION_RULES, ...stripUndefinedDeep(input.rules) },
    created_by: input.created_by,
    ...stamps(),
  });
  return competition.id;
}

/**
 * The season keeps its own copy of the competition's name and organizers. It starts as 'draft',
 * and the last write of `generateSchedule` makes it 'active'.
 */
async function createSeason(input: NewSeason): Promise<string> {
  requireDb(); // without a backend, the competition would seem to be missing
  const competition = await competitions.get(input.competition_id);
  if (!competition) throw new Error('Compétition introuvable');
  const season = await seasons.add({
    competition_id: competition.id,
    competition_name: competition.name,
    label: input.label.trim(),
    starts_at: input.starts_at,
    ends_at: input.ends_at ?? null,
    status: 'draft',
    organizer_uids: input.organizer_uids.length > 0 ? input.organizer_uids : competition.organizer_uids,
    external_provider: null,
    external_season_id: null,
    ...stamps(),
  });
  return season.id;
}

const setSeasonStatus = (seasonId: string, status: CompetitionSeasonStatus): Promise<void> =>
  transact(async tx => {
    // Read inside the transaction, so that a missing season is rejected before anything is
    // written.
    await requireSeason(tx, seasonId);
    tx.update(seasons.at(seasonId), { status, updated_at: serverTimestamp() });
  });

/**
 * The id is chosen outside the transaction, so a rerun with the same id finds the team already
 * stored and adds no second one.
 */
const addTeam = (input: NewSeasonTeam): Promise<string> =>
  seasonTeams.addWith(input, async id => {
    await transact(async tx => {
      // Both reads precede the `set`, because a Firestore transaction refuses reads after writes.
      const [season, added] = await Promise.all([requireSeason(tx, input.season_id), seasonTeams.getIn(tx, id)]);
      if (added) return; // a retry after a lost response
      // Tested after `added`, so a retry still succeeds when the season was closed after the team
      // had been stored.
      if (season.status === 'closed') throw new Error('Saison clôturée');
      tx.set(seasonTeams.at(id), {
        season_id: season.id,
        competition_id: season.competition_id,
        club_id: input.club_id,
        team_id: input.team_id ?? null,
        display_name: input.display_name.trim(),
        created_at: serverTimestamp(),
      });
    });
    return id;
  });

/**
 * The fixture is required first, so a wrong id fails there and no fields are written.
 */
const changeFixture = (fixtureId: string, fields: Partial<CompetitionFixture>): Promise<void> =>
  transact(async tx => {
    await requireFixture(tx, fixtureId);
    updateFixture(tx, fixtureId, fields);
  });

/**
 * A linked fixture no longer counts as untouched in `generateSchedule`, so clearing a partial
 * calendar leaves it in place.
 */
const linkTeamEvent = (fixtureId: string, teamEventId: string): Promise<void> =>
  changeFixture(fixtureId, { team_event_id: teamEventId });

const updateFixtureExtras = (fixtureId: string, fields: FixtureExtras): Promise<void> =>
  changeFixture(fixtureId, fields);

/**
 * The rows must already be season totals, as `rollupPlayerCompetitionStats` returns them: nothing
 * is added up here.
 */
const upsertPlayerStats = (seasonId: string, competitionId: string, rows: readonly PlayerStatsRow[]): Promise<void> =>
  transact(async tx => writePlayerTotals(tx, seasonId, competitionId, rows));

/**
 * A slash would change the path. The escape character is escaped too, so that two external ids
 * never collide.
 */
const importedId = (outsideId: string) => `ext_${outsideId.replace(/[%/]/g, encodeURIComponent)}`;

/**
 * The fixture's own id comes before the external one. With neither, each call gets a new id and so
 * stores another fixture.
 */
function idOfImport({ id, external_fixture_id }: ExternalFixture): string {
  // For example, 'a/b' becomes 'ext_a%2Fb', while 'a%2Fb' becomes 'ext_a%252Fb', so the two stay
  // apart.
  if (id) return isDocumentId(id) ? id : importedId(id);
  return external_fixture_id ? importedId(external_fixture_id) : fixtures.newId();
}

async function upsertExternalFixture(fixture: ExternalFixture): Promise<string> {
  // Settled before the transaction, so that a rerun of its callback writes to the same document.
  const id = idOfImport(fixture);
  // The merge keeps stored fields that the import doesn't name.
  await transact(async tx => tx.set(fixtures.at(id), { ...fixture, source: 'external', ...stamps() }, { merge: true }));
  return id;
}

/**
 * The spreads come first, so a function listed after them wins over one of the same name inside
 * them.
 */
export const competitionsService = {
  ...competitionLists,
  ...resultCommands,
  getStandings,
  recomputeStandings: recomputeAndPersistStandings,
  createCompetition,
  createSeason,
  setSeasonStatus,
  addTeam,
  generateSchedule,
  linkTeamEvent,
  updateFixtureExtras,
  upsertPlayerStats,
  upsertExternalFixture,
};
