/** What the coach's insights are told from. They are worked out on the device and stored nowhere. */
import { round, sum } from '@/core/numbers';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { WellnessByUid, WellnessSignals } from '@/core/records/wellness';
import { byStart, hasBegun, isAhead } from '@/services/events/comingEvents';
import type { CoachPitchLineup } from './coachPitchLineup';

export interface CoachAiInput {
  /** In any order. */
  events: readonly TeamEvent[];
  members: readonly { uid: string; display_name: string }[];
  hasClub: boolean;
  /** Each member's latest check-in. */
  wellnessByUid?: WellnessByUid;
  /** The newest first. */
  evaluations?: readonly CoachEvaluation[];
  /** The eleven that the coach keeps on the device. */
  lineup?: CoachPitchLineup;
}

/** "none" comes with a hint of what is missing. */
export type CoachInsightLevel = 'none' | 'partial' | 'ready';

/** A sheet holds at least one player's line. */
export const hasMatchSheet = ({ player_match_stats }: Pick<TeamEvent, 'player_match_stats'>): boolean =>
  Object.keys(player_match_stats ?? {}).length > 0;

const isAtLeast = (value: number | undefined, limit: number) => value !== undefined && value >= limit;
const isAtMost = (value: number | undefined, limit: number) => value !== undefined && value <= limit;

/** Whether a check-in calls for care before the next session. */
export const wellnessConcern = (checkin?: WellnessSignals): boolean =>
  checkin !== undefined &&
  (Boolean(checkin.injured || checkin.suspended) ||
    isAtLeast(checkin.fatigue, 7) ||
    isAtMost(checkin.recovery, 4) ||
    isAtLeast(checkin.pain, 5) ||
    isAtMost(checkin.wellness_score, 4));

export const formAlerts = <Member extends { uid: string }>(
  members: readonly Member[],
  wellnessByUid: WellnessByUid = {},
): Member[] => members.filter(({ uid }) => wellnessConcern(wellnessByUid[uid]));

/** What can still be prepared: the first event that hasn't begun, of those that `counts` accepts. */
export const nextEvent = (
  events: readonly TeamEvent[],
  at: Date,
  counts: (event: TeamEvent) => boolean = () => true,
): TeamEvent | undefined => events.filter(event => isAhead(event, at) && counts(event)).sort(byStart)[0];

/** Those that have begun, the latest first. */
export const begunEvents = (events: readonly TeamEvent[], at: Date): TeamEvent[] =>
  events.filter(event => hasBegun(event, at)).sort((a, b) => byStart(b, a));

export const plural = (count: number): string => (count > 1 ? 's' : '');

/** 7.0, 7.3 */
export const oneDecimal = (value: number): string => round(value, 1).toFixed(1);

export const mean = (values: readonly number[]): number => sum(values) / values.length;
