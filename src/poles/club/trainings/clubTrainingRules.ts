/** What the club's trainings pane shows of its trainings. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { isSameCalendarDay, now } from '@/core/time';
import type { ClubTeamRow } from '@/kits/club/workspace/clubAggregations';
import { byStart } from '@/services/events/comingEvents';
import { type EventSessionStatus, isCoachTrainingEvent, resolveEventSessionStatus } from '@/services/events/eventRules';
import {
  formatMatchClock,
  formatMatchDay,
  type MatchPresenceSummary,
  placeLabelOf,
  resolveHero,
  summarizeMatchPresence,
  teamLabelOf,
} from '../schedule/eventCardRules';

/**
 * The Record type asks for a label for each status, so a new status without one does not compile.
 */
const CLUB_TRAINING_STATUS_LABELS: Record<EventSessionStatus, string> = {
  scheduled: 'À venir',
  in_progress: 'En cours',
  finished: 'Terminée',
};

/**
 * Plain values, ready to be drawn. status, statusLabel and isInProgress all come from one reading
 * of the status, so a model is built whole and not patched.
 */
export interface ClubTrainingCardModel {
  id: string;
  title: string;
  clockLabel: string;
  dayLabel: string;
  teamLabel?: string;
  locationLabel?: string;
  focusLabel?: string;
  status: EventSessionStatus;
  statusLabel: string;
  presence: MatchPresenceSummary;
  isToday: boolean;
  isInProgress: boolean;
}

/**
 * filter returns a new array, so sort reorders that one and leaves the caller's events alone.
 */
export const sortClubTrainings = (events: readonly TeamEvent[]): TeamEvent[] =>
  events.filter(isCoachTrainingEvent).sort(byStart);

/** The trainings are in order already. */
export const resolveClubTrainingHero = resolveHero;

/**
 * The longest text that is kept whole. One of 73 characters is cut to its first 69 and gets an
 * ellipsis, which makes 70.
 */
const MOST_FOCUS = 72;

function focusOf({ session_plan, description }: TeamEvent): string | undefined {
  // Takes the first text that is not blank: the focus, then the notes, then the description.
  // Trimming comes before the search, so a focus made of spaces gives way to the notes.
  const text = [session_plan?.focus, session_plan?.notes, description].map(each => each?.trim()).find(Boolean);
  return text && text.length > MOST_FOCUS ? `${text.slice(0, MOST_FOCUS - 3)}…` : text;
}

/**
 * Both the status and isToday are judged at the same instant, so they can't disagree around
 * midnight. The default is read anew at each call, and passing a time fixes the result.
 */
export function buildClubTrainingCardModel(
  event: TeamEvent,
  teamRows: readonly ClubTeamRow[],
  at = now(),
): ClubTrainingCardModel {
  const status = resolveEventSessionStatus(event, at);
  return {
    id: event.id,
    title: event.title.trim() || 'Entraînement',
    clockLabel: formatMatchClock(event.starts_at),
    dayLabel: formatMatchDay(event.starts_at),
    teamLabel: teamLabelOf(event, teamRows),
    locationLabel: placeLabelOf(event),
    focusLabel: focusOf(event),
    status,
    statusLabel: CLUB_TRAINING_STATUS_LABELS[status],
    presence: summarizeMatchPresence(event),
    isToday: isSameCalendarDay(event.starts_at, at),
    isInProgress: status === 'in_progress',
  };
}
