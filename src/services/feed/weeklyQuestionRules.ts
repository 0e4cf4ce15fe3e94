import { WEEKLY_REACTIONS, type WeeklyReaction, type WeeklyReactions } from '@/core/records/weeklyQuestion';
import { addDays, DAY_MS, now, startOfWeek } from '@/core/time';

/** In UTF-16 code units, as a text field counts. */
export const WEEKLY_RESPONSE_MAX_LENGTH = 500;

/** The ISO 8601 week of the local day: 2026-W01. A week belongs to the year of its Thursday. */
export function getIsoWeekKey(date = now()): string {
  const thursday = addDays(startOfWeek(date), 3);
  const year = thursday.getFullYear();
  // Rounded, because a day is an hour shorter or longer when the clocks change.
  const dayOfYear = Math.round((thursday.getTime() - new Date(year, 0, 1).getTime()) / DAY_MS) + 1;
  return `${year}-W${String(Math.ceil(dayOfYear / 7)).padStart(2, '0')}`;
}

/** Why the answer can't be sent, or null. */
export function validateWeeklyResponseBody(body: string): string | null {
  const { length } = body.trim();
  if (length === 0) return 'Réponse requise.';
  return length > WEEKLY_RESPONSE_MAX_LENGTH
    ? `Réponse trop longue (max ${WEEKLY_RESPONSE_MAX_LENGTH} caractères).`
    : null;
}

export function countReactions(reactions: WeeklyReactions): Record<WeeklyReaction, number> {
  const given = Object.values(reactions);
  const count = (kind: WeeklyReaction) => given.filter(reaction => reaction === kind).length;
  const [like, fire, clap] = WEEKLY_REACTIONS;
  return { like: count(like), fire: count(fire), clap: count(clap) };
}
