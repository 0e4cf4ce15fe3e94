/** From a form to a league with its first season, its teams and its calendar. */
import { INVALID_DATE, INVALID_TIME, parseFrenchDate, parseTime } from '@/core/parse';
import type { User } from '@/core/records/user';
import { addDays, now, startOfDay, startOfSeason } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatFrenchDate } from '@/features/events/eventDates';
import { MAX_SEASON_TEAMS } from '@/services/competitions/competitionRecords';
import { competitionsService } from '@/services/competitions/competitionsService';
import type { ScheduleMode } from '@/services/competitions/schedule';
import { PAST_DATE } from '@/services/events/comingEvents';

export interface LeagueTeam {
  name: string;
  /** Missing for a club that isn't here. */
  clubId?: string;
}

export interface LeagueForm {
  name: string;
  category: string;
  seasonLabel: string;
  /** As it is typed. The others follow, one each week. */
  firstMatchday: string;
  /** As it is typed, for all matches. */
  kickOff: string;
  teams: readonly LeagueTeam[];
  mode: ScheduleMode;
}

const DAYS_UNTIL_FIRST_MATCHDAY = 7;

export function emptyLeagueForm(): LeagueForm {
  const year = startOfSeason().getFullYear();
  return {
    name: '',
    category: 'Senior',
    seasonLabel: `${year}-${year + 1}`,
    firstMatchday: formatFrenchDate(addDays(now(), DAYS_UNTIL_FIRST_MATCHDAY)),
    kickOff: '15:00',
    teams: [],
    mode: 'home_away',
  };
}

function problemOfDay(text: string): string | undefined {
  const day = parseFrenchDate(text);
  if (!day) return INVALID_DATE;
  return day < startOfDay() ? PAST_DATE : undefined;
}

export function leagueProblems({
  name,
  firstMatchday,
  kickOff,
  teams,
}: LeagueForm): FieldProblems<'name' | 'day' | 'time' | 'teams'> {
  const count = teams.length;
  return {
    name: name.trim() ? undefined : 'Indiquez le nom de la compétition.',
    day: problemOfDay(firstMatchday),
    time: parseTime(kickOff) ? undefined : INVALID_TIME,
    teams:
      (count < 2 && 'Ajoutez au moins 2 équipes.') ||
      (count > MAX_SEASON_TEAMS && `Une saison compte au plus ${MAX_SEASON_TEAMS} équipes : il y en a ${count}.`) ||
      undefined,
  };
}

/**
 * Returns the season's id. Several writes found a league: pass the same `founded` to the next attempt, and the same form
 * goes on where the network was lost instead of founding a second league.
 */
export async function createLeague(
  form: LeagueForm,
  { uid }: User,
  founded = new Map<string, string>(),
): Promise<string> {
  async function once(part: string, found: () => Promise<string>): Promise<string> {
    const key = JSON.stringify([form, part]);
    const id = founded.get(key) ?? (await found());
    founded.set(key, id);
    return id;
  }
  const label = form.seasonLabel.trim() || 'Saison';
  const competition_id = await once('competition', () =>
    competitionsService.createCompetition({
      name: form.name.trim(),
      category: form.category.trim() || undefined,
      season_label: label,
      organizer_uids: [uid],
      club_ids: [...new Set(form.teams.flatMap(({ clubId }) => clubId ?? []))],
      created_by: uid,
    }),
  );
  const season_id = await once('season', () =>
    competitionsService.createSeason({
      competition_id,
      label,
      starts_at: parseFrenchDate(form.firstMatchday) ?? addDays(now(), DAYS_UNTIL_FIRST_MATCHDAY),
      organizer_uids: [uid],
    }),
  );
  for (const [place, { name, clubId }] of form.teams.entries())
    await once(`team ${place}`, () =>
      competitionsService.addTeam({
        season_id,
        display_name: name,
        club_id: clubId ?? `${uid}_team_${place}`,
      }),
    );
  await competitionsService.generateSchedule(season_id, form.mode, parseTime(form.kickOff));
  return season_id;
}
