/**
 * Stores the calendar of a season. A long one takes several writes, so the season names the attempt that is under way
 * (`schedule_attempt`) until the last of them. A newer attempt takes the season over and clears what it finds: two
 * phones never mix their calendars, and one that lost the network halfway blocks nobody.
 */
import { deleteField, limit, serverTimestamp, type Transaction } from 'firebase/firestore';
import { transact } from '@/core/backend/writes';
import { bestEffort } from '@/core/bestEffort';
import type { TimeOfDay } from '@/core/parse';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import {
  fixtures,
  MAX_SEASON_TEAMS,
  ofSeason,
  requireSeason,
  seasons,
  seasonTeams,
  stamps,
} from './competitionRecords';
import { buildCompetitionSchedule, type NewFixture, type ScheduleMode } from './schedule';
import { recomputeAndPersistStandings } from './seasonTable';

interface Attempt {
  id: string;
  seasonId: string;
}

/** The backend takes 500 writes at once. */
const PART_SIZE = 400;
const CALENDAR_EXISTS = 'Un calendrier existe déjà pour cette saison';

const inParts = <Item>(items: Item[]): Item[][] =>
  Array.from({ length: Math.ceil(items.length / PART_SIZE) }, (_, part) =>
    items.slice(part * PART_SIZE, (part + 1) * PART_SIZE),
  );

const isUntouched = ({ source, status, team_event_id }: CompetitionFixture) =>
  source === 'korvel' && status === 'scheduled' && !team_event_id;

const holdsSeason = async (tx: Transaction, attempt: Attempt): Promise<boolean> =>
  (await requireSeason(tx, attempt.seasonId)).schedule_attempt === attempt.id;

/** Claims the season for this attempt, and returns the fixtures to write. */
const begin = ({ id, seasonId }: Attempt, mode: ScheduleMode, kickOff?: TimeOfDay): Promise<NewFixture[]> =>
  transact(async tx => {
    const season = await requireSeason(tx, seasonId);
    const teams = await seasonTeams.find(ofSeason(seasonId), limit(MAX_SEASON_TEAMS));
    if (teams.length < 2) throw new Error('Au moins 2 équipes requises');
    const found = await fixtures.find(ofSeason(seasonId));
    // A partial calendar whose fixtures are already in use must not be cleared as a leftover.
    const isFree = season.schedule_attempt ? found.every(isUntouched) : found.length === 0;
    if (!isFree) throw new Error(CALENDAR_EXISTS);
    tx.update(seasons.at(seasonId), { schedule_attempt: id });
    return buildCompetitionSchedule(seasonId, season.competition_id, teams, mode, season.starts_at, kickOff);
  });

/** Removes nothing once the attempt has ended: the fixtures are then a whole calendar, or somebody else's. */
async function clearFixtures(attempt: Attempt): Promise<void> {
  const leftovers = (await fixtures.find(ofSeason(attempt.seasonId))).filter(isUntouched);
  for (const part of inParts(leftovers))
    await transact(async tx => {
      if (await holdsSeason(tx, attempt)) for (const { id } of part) tx.delete(fixtures.at(id));
    });
}

async function writePart(attempt: Attempt, part: NewFixture[], isLast: boolean): Promise<void> {
  const written = part.map(fixture => ({ id: fixtures.newId(), fixture }));
  await transact(async tx => {
    const [holds, first] = await Promise.all([holdsSeason(tx, attempt), fixtures.getIn(tx, written[0]?.id ?? '')]);
    if (first) return; // a retry after a lost response
    if (!holds) throw new Error(CALENDAR_EXISTS);
    for (const { id, fixture } of written) tx.set(fixtures.at(id), { ...fixture, team_event_id: null, ...stamps() });
    if (isLast)
      tx.update(seasons.at(attempt.seasonId), {
        status: 'active',
        schedule_attempt: deleteField(),
        updated_at: serverTimestamp(),
      });
  });
}

async function undo(attempt: Attempt): Promise<void> {
  await clearFixtures(attempt);
  await transact(async tx => {
    if (await holdsSeason(tx, attempt)) tx.update(seasons.at(attempt.seasonId), { schedule_attempt: deleteField() });
  });
}

/** Returns the number of fixtures. */
export async function generateSchedule(
  seasonId: string,
  mode: ScheduleMode = 'home_away',
  kickOff?: TimeOfDay,
): Promise<number> {
  const attempt = { id: seasons.newId(), seasonId };
  const calendar = await begin(attempt, mode, kickOff);
  try {
    await clearFixtures(attempt);
    const parts = inParts(calendar);
    for (const part of parts) await writePart(attempt, part, part === parts.at(-1));
  } catch (failure) {
    await bestEffort('[competitions] undo calendar', () => undo(attempt));
    throw failure;
  }
  await recomputeAndPersistStandings(seasonId);
  return calendar.length;
}
