import { MINUTE_MS } from '../time';
import type { TeamEvent } from './teamEvent';

/** How long an event without an end lasts. */
export const MATCH_MINUTES = 120;
export const TRAINING_MINUTES = 90;

/** Below zero before the start. */
export const minutesSinceStart = (event: Pick<TeamEvent, 'starts_at'>, at: Date): number =>
  (at.getTime() - event.starts_at.getTime()) / MINUTE_MS;
