/** What the estimate of a person's load is made from. */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { getPulseBreakdown } from '@/core/accounts/pulse';
import { clamp } from '@/core/numbers';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { addDays, now } from '@/core/time';
import type { HealthInput } from '@/core/userState/health';
import type { Dashboard } from '@/services/dashboard/dashboardRules';
import { isCoachMatchEvent, isComingRsvp, userRsvp } from '@/services/events/eventRules';
import { isOver } from '../events/comingEvents';

/** Load is short-term: a whole term's trainings weigh no more than one week's. */
const LOAD_DAYS = 7;

export const NEUTRAL_HEALTH_INPUT: HealthInput = {
  globalScore: 0,
  upcomingEventsCount: 0,
  pendingConvocations: 0,
  recentMatchCount: 0,
  streakDays: 0,
  profileCompletion: 0,
};

/**
 * No days are counted: the streak is estimated from how many parts of the user's pulse are active.
 */
function estimateStreak(user: User, { pulse, pendingConvocations, myApplications, appointments }: Dashboard): number {
  const rows = getPulseBreakdown(user, {
    pendingConvocations: pendingConvocations.length,
    applicationsCount: myApplications.length,
    upcomingEvents: appointments.length,
  });
  return clamp(rows.filter(({ points }) => points > 0).length + Math.floor(pulse.score / 25), 1, 14);
}

/**
 * Only what the person has answered counts. The calendar would not do: it also holds other clubs' offers, other teams'
 * trainings and what the person merely organizes.
 */
export function healthInputOf(user: User, dashboard: Dashboard, time = now()): HealthInput {
  const isSoon = ({ starts_at }: TeamEvent) => starts_at < addDays(time, LOAD_DAYS);
  const planned = dashboard.myUpcomingEvents.filter(
    event => isSoon(event) && !['pending', 'no'].includes(userRsvp(event, user.uid)),
  );
  const played = dashboard.teamEvents.filter(
    event => isOver(event, time) && isCoachMatchEvent(event) && isComingRsvp(userRsvp(event, user.uid)),
  );
  // Pending invitations add no load for somebody who has accepted nothing.
  const isIdle = planned.length === 0 && played.length === 0;
  return {
    globalScore: dashboard.pulse.score,
    upcomingEventsCount: planned.length,
    pendingConvocations: isIdle ? 0 : dashboard.pendingConvocations.filter(isSoon).length,
    recentMatchCount: played.length,
    streakDays: estimateStreak(user, dashboard),
    profileCompletion: getProfileCompletion(user).percent,
  };
}
