/** What the performance chapter tells of each player: load, access to records, and what happened since the season began. */

import { round, sum } from '@/core/numbers';
import type { CoachEvaluation } from '@/core/records/coachEvaluation';
import { formatCoachRating } from '@/core/records/coachRatings';
import type { PrivacyGrant } from '@/core/records/privacyGrant';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { WellnessSignals } from '@/core/records/wellness';
import { DAY_MS } from '@/core/time';
import type { PlayerLoadSignals } from '@/features/health/form/playerForm';
import { isCoachMatchEvent } from '@/services/events/eventRules';
import { canAccessSensitiveResource, mapUserRoleToPrivacyActor } from '@/services/privacy/sensitiveAccess';

interface Player {
  uid: string;
  display_name: string;
}

/**
 * Evaluations and matches share this limit.
 */
const MOST_ITEMS = 8;

/** The season's events and the coming ones share those of yesterday. */
export function mergeEvents(...lists: readonly (readonly TeamEvent[])[]): TeamEvent[] {
  // Keyed by id, a repeated event keeps the place of its first copy and the content of its last.
  // The list passed last therefore wins.
  return [...new Map(lists.flat().map(event => [event.id, event])).values()];
}

/** The load of the last seven days. */
export function loadSignalsOf(
  { uid, display_name }: Player,
  events: readonly TeamEvent[],
  checkin: WellnessSignals | undefined,
  at: Date,
): PlayerLoadSignals {
  // Positive for what has started, negative for what is still to come.
  const age = (event: TeamEvent) => at.getTime() - event.starts_at.getTime();
  // Both ends count, so an event exactly seven days old is in. An invitation or a line in the
  // statistics is enough, which covers a player who played without being invited.
  const recent = events.filter(
    event =>
      age(event) >= 0 &&
      age(event) <= 7 * DAY_MS &&
      (event.invitee_uids.includes(uid) || event.player_match_stats?.[uid] !== undefined),
  );
  const matches = recent.filter(isCoachMatchEvent);
  // A match without minutes for this player adds 0 but still counts as a match. Without matches
  // the days must be null: Math.min of nothing is Infinity. Days are whole ones, so 2.5 days ago
  // gives 2.
  return {
    uid,
    displayName: display_name,
    matchesLast7d: matches.length,
    minutesLast7d: sum(matches.map(match => match.player_match_stats?.[uid]?.minutes_played ?? 0)),
    trainingsLast7d: recent.filter(({ event_type }) => event_type === 'training').length,
    declaredFatigue: checkin?.fatigue ?? null,
    daysSinceLastMatch: matches.length > 0 ? Math.floor(Math.min(...matches.map(age)) / DAY_MS) : null,
  };
}

type Coach = Pick<User, 'uid' | 'role'>;

/**
 * The one way from this file to the privacy rules. Callers pass the grants of a single owner,
 * already filtered.
 */
function mayRead(
  coach: Coach,
  ownerUid: string,
  grants: readonly PrivacyGrant[],
  resource: { type: PrivacyGrant['resource_type']; id: string },
): boolean {
  return canAccessSensitiveResource({
    actor_uid: coach.uid,
    actor_role: mapUserRoleToPrivacyActor(coach.role),
    owner_uid: ownerUid,
    resource_type: resource.type,
    resource_id: resource.id,
    grants,
  });
}

/** A check-in in detail, where the player lets this coach read it. */
export function checkinLabel(
  coach: Coach,
  { uid }: Player,
  grants: readonly PrivacyGrant[],
  checkin: WellnessSignals | undefined,
): string {
  // The coach may hold grants from several players; those of the others must not count here.
  const own = grants.filter(({ owner_uid }) => owner_uid === uid);
  const id = own.find(({ scope }) => scope === 'all_personal')?.resource_id ?? 'form';
  // A missing check-in gives the same word as a refusal, so the label doesn't reveal which of the
  // two it is.
  if (!checkin || !mayRead(coach, uid, own, { type: 'personal_document', id })) return 'Confidentiel';
  const { wellness_score, fatigue = '—' } = checkin;
  // The score sums up the check-in, so fatigue shows only where there is none, with a dash if that
  // is missing too.
  return wellness_score === undefined ? `Fatigue ${fatigue}` : `Score ${round(wellness_score)}`;
}

export function canReadInjuries(coach: Coach, { uid }: Player, grants: readonly PrivacyGrant[]): boolean {
  const own = grants.filter(({ owner_uid }) => owner_uid === uid);
  return mayRead(coach, uid, own, { type: 'medical_document', id: own[0]?.resource_id ?? 'any' });
}

/**
 * The key is the id of the evaluation or event the item comes from.
 */
export interface TimelineItem {
  key: string;
  label: string;
  date: Date;
}

/** The player's evaluations and matches, the newest first. */
export function timelineOf(
  uid: string,
  evaluations: readonly CoachEvaluation[],
  events: readonly TeamEvent[],
): TimelineItem[] {
  // An evaluation with a comment but no overall mark still gets an entry, with a plain label.
  const marks = evaluations
    .filter(({ player_uid }) => player_uid === uid)
    .map(({ id, ratings: { overall }, created_at }) => ({
      key: id,
      label: overall === undefined ? 'Éval coach' : `Éval ${formatCoachRating(overall)}`,
      date: created_at,
    }));
  const matches = events.flatMap(({ id, title, starts_at, player_match_stats }) => {
    const line = player_match_stats?.[uid];
    const label = `${title}: ${line?.goals ?? 0}B · note ${line?.rating ?? '—'}`;
    // Stricter than the load: an invitation alone gives no entry, the player needs a line in the
    // statistics. An empty line is enough and reads 0 goals with a dash for the mark.
    return line ? [{ key: id, label, date: starts_at }] : [];
  });
  // Sorted before the cut, so that ten items lose their two oldest and not simply the last
  // matches. The spread makes a new array, so sorting leaves the inputs alone; items of the same
  // date keep their order, evaluations first.
  return [...marks, ...matches].sort((a, b) => b.date.getTime() - a.date.getTime()).slice(0, MOST_ITEMS);
}
