/** How one entry of a player's journal is told in lines of text. */

import type { MatchResult, PlayerActivity, PlayerActivityType } from '@/core/records/playerActivity';
import type { IconName } from '@/design/iconNames';
import { formatDate, plural } from '@/i18n/format';
import { type MessageKey, type Translate, trUnchecked } from '@/i18n/translate';

/**
 * Typed by the whole of PlayerActivityType, so a new type won't compile until it has a label here.
 */
export const ACTIVITY_TYPE_KEYS: Record<PlayerActivityType, MessageKey> = {
  training: 'activity.type.training',
  match: 'activity.type.match',
  recovery: 'activity.type.recovery',
};

export const RESULT_KEYS: Record<MatchResult, MessageKey> = {
  win: 'activity.log.result.win',
  draw: 'activity.log.result.draw',
  loss: 'activity.log.result.loss',
};

/**
 * The key is put together at run time and so can't be checked as a MessageKey; the bare drill name
 * goes along as the third argument.
 */
export const drillLabel = (t: Translate, drill: string): string => trUnchecked(t, `activity.log.drill.${drill}`, drill);

export const activityDay = ({ date }: Pick<PlayerActivity, 'date'>): string => formatDate(date, 'day');

/**
 * Drops false, undefined and '' before joining, so callers can write a condition, && and a text.
 * With nothing left the result is ''.
 */
const joined = (parts: (string | false | undefined)[]) => parts.filter(Boolean).join(' · ');

/** The figures of a match. A result alone isn't worth a line. */
export function matchLine(activity: PlayerActivity, t: Translate): string {
  const { type, goals, assists, minutes_played: minutes, match_result: result } = activity;
  // Compared with undefined rather than by truth, so a match with 0 goals still gets its line.
  if (type !== 'match' || (goals === undefined && assists === undefined && minutes === undefined)) return '';
  return joined([
    goals !== undefined && `${goals} ${plural(goals, 'but')}`,
    assists !== undefined && `${assists} ${plural(assists, 'passe')}`,
    minutes !== undefined && `${minutes}'`,
    result && t(RESULT_KEYS[result]),
  ]);
}

export function trainingLine({ type, drills = [], intensity }: PlayerActivity, t: Translate): string {
  // Intensity without a drill gives no line either.
  if (type !== 'training' || drills.length === 0) return '';
  return joined([...drills.map(drill => drillLabel(t, drill)), intensity !== undefined && `intensité ${intensity}/5`]);
}

/**
 * Sorts a copy, as sort works in place and the caller's list is readonly. Newest come first, so
 * the cut at max drops the oldest.
 */
export const recentActivitiesForTimeline = (activities: readonly PlayerActivity[], max = 8): PlayerActivity[] =>
  [...activities].sort((a, b) => b.date.getTime() - a.date.getTime()).slice(0, max);

export function activityTypeIcon(type: PlayerActivityType): IconName {
  if (type === 'match') return 'football';
  return type === 'recovery' ? 'heart' : 'time';
}

export function formatActivityScoreSnippet(activity: PlayerActivity): string | undefined {
  const { type, goals, assists, rating_self: rating } = activity;
  if (type !== 'match') return undefined;
  const line = joined([
    goals !== undefined && `${goals} ${plural(goals, 'but')}`,
    assists !== undefined && `${assists} ${plural(assists, 'passe')}`,
    rating !== undefined && `${rating}/10`,
  ]);
  // A match with only a rating of 7 gives "7/10"; one with no figures gives undefined, not ''.
  return line || undefined;
}
