/** The form that publishes an open tournament. */
import { INVALID_DATE, INVALID_TIME, parseAmount, parseCount, parseFrenchDate, parseTime } from '@/core/parse';
import type { User } from '@/core/records/user';
import { addDays, atTime, now } from '@/core/time';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatFrenchDate } from '@/features/events/eventDates';
import { PAST_DATE } from '@/services/events/comingEvents';
import type { NewTournament } from '@/services/tournaments/tournamentsService';

/**
 * Each field holds the text as typed. problemsOf judges it and draftOf converts it.
 */
export interface TournamentTexts {
  title: string;
  city: string;
  date: string;
  time: string;
  description: string;
  maxTeams: string;
  fee: string;
  categories: string;
}

const FEWEST_TEAMS = 4;
const USUAL_TEAMS = 8;
const DAYS_AHEAD = 14;

export const firstTexts = (city = ''): TournamentTexts => ({
  ...{ title: '', city, description: '' },
  ...{ date: formatFrenchDate(addDays(now(), DAYS_AHEAD)), time: '09:00' },
  ...{ maxTeams: '8', fee: '0', categories: 'U15' },
});

/**
 * Undefined when the date or the time can't be read. Each caller decides what that means: no
 * past-date problem in problemOfDate, a start in fourteen days in draftOf.
 */
function startOf({ date, time }: TournamentTexts): Date | undefined {
  const day = parseFrenchDate(date);
  const clock = parseTime(time);
  return day && clock && atTime(day, clock.hours, clock.minutes);
}

function problemOfDate(texts: TournamentTexts): string | undefined {
  if (!parseFrenchDate(texts.date)) return INVALID_DATE;
  // A readable date with a bad time leaves this undefined, so the error shows on the time alone.
  const start = startOf(texts);
  return start && start < now() ? PAST_DATE : undefined;
}

/** A fee that can't be read would otherwise make the tournament free. */
export const problemsOf = (texts: TournamentTexts): FieldProblems<keyof TournamentTexts> => {
  // A blank team count or fee passes, because draftOf turns them into 8 teams and 0 cents.
  const { maxTeams, fee } = texts;
  return {
    date: problemOfDate(texts),
    time: parseTime(texts.time) ? undefined : INVALID_TIME,
    maxTeams: maxTeams.trim() && parseCount(maxTeams) === undefined ? 'Indiquez un nombre entier.' : undefined,
    fee: fee.trim() && parseAmount(fee) === undefined ? 'Montant invalide. Exemple : 12,50.' : undefined,
  };
};

/**
 * Gives a complete draft even for texts that problemsOf refuses. A team count of 2 becomes 4, and
 * an empty or zero one becomes 8. The fee is rounded because 19.99 * 100 falls just below 1999 in
 * floating point. Blank categories are dropped, so 'U17, ,Loisir' gives two.
 */
export const draftOf = (
  texts: TournamentTexts,
  { uid, display_name }: Pick<User, 'uid' | 'display_name'>,
): NewTournament => ({
  title: texts.title.trim(),
  city: texts.city.trim(),
  description: texts.description.trim() || undefined,
  starts_at: startOf(texts) ?? addDays(now(), DAYS_AHEAD),
  max_teams: Math.max(FEWEST_TEAMS, parseCount(texts.maxTeams) || USUAL_TEAMS),
  entry_fee_cents: Math.round((parseAmount(texts.fee) ?? 0) * 100),
  categories: texts.categories
    .split(',')
    .map(category => category.trim())
    .filter(Boolean),
  organizer_uid: uid,
  organizer_name: display_name,
});
