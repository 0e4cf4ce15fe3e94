import { MINUTE_MS } from '../time';
import type { TeamEvent, TeamEventType } from './teamEvent';

export const MATCH_MINUTES = 120;
export const TRAINING_MINUTES = 90;
/** A detection day or a tournament. */
const DAY_MINUTES = 360;

/** How long an event without an end lasts. The form of a new event asks for none. */
const USUAL_MINUTES: Readonly<Record<TeamEventType, number>> = {
  friendly: MATCH_MINUTES,
  competition: MATCH_MINUTES,
  tournament: DAY_MINUTES,
  detection: DAY_MINUTES,
  training: TRAINING_MINUTES,
  other: TRAINING_MINUTES,
  meeting: 120,
};

export type Scheduled = Pick<TeamEvent, 'event_type' | 'starts_at' | 'ends_at'>;

/** Its own end, or else what is usual for its type. An end before the start is left from an earlier date. */
export const endOf = ({ event_type, starts_at, ends_at }: Scheduled): Date =>
  ends_at && ends_at > starts_at ? ends_at : new Date(starts_at.getTime() + USUAL_MINUTES[event_type] * MINUTE_MS);

/** Below zero before the start. */
export const minutesSinceStart = (event: Pick<TeamEvent, 'starts_at'>, at: Date): number =>
  (at.getTime() - event.starts_at.getTime()) / MINUTE_MS;
