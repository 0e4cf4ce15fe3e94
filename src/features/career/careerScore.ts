/** A player's career score from 0 to 100, and how far this week's sessions have come. */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { clamp, round } from '@/core/numbers';
import type { PlayerActivity } from '@/core/records/playerActivity';
import type { User } from '@/core/records/user';
import type { SeasonStats } from '@/core/records/userProfile';
import { addDays, now, startOfWeek } from '@/core/time';
import { DEFAULT_WEEKLY_SESSIONS_TARGET } from '@/services/career/careerPreferencesService';

export interface CareerFacet {
  id: 'performance' | 'activity' | 'visibility' | 'profile';
  label: string;
  score: number;
}

export interface CareerProgression {
  total: number;
  facets: CareerFacet[];
  weeklyGoalPercent: number;
  weeklySessionCount: number;
}

/**
 * Only the date is read, so a caller can pass anything dated, as the tests do.
 */
type Dated = readonly Pick<PlayerActivity, 'date'>[];

export interface CareerInput {
  seasonStats?: SeasonStats;
  activities: Dated;
  profileCompletionPercent: number;
  mercatoApplicationsCount?: number;
  streakDays?: number;
  weeklySessionTarget?: number;
}

const WINDOW_DAYS = 30;
/**
 * Sessions within the window that earn all 70 volume points; the streak earns the other 30.
 */
const FULL_WINDOW = 12;
const FULL_STREAK = 14;

/**
 * The bound itself counts. There is no upper bound, so a later date than today counts too.
 */
const countSince = (activities: Dated, since: Date) => activities.filter(({ date }) => date >= since).length;

function performanceScore({ matches, goals, assists }: SeasonStats = { matches: 0, goals: 0, assists: 0 }): number {
  // Written as a negation so that NaN ends here as well. Without a match, goals and assists earn
  // nothing.
  if (!(matches > 0)) return 0;
  // Matches fill their 55 points at 11, goals and assists share the other 45. With 4 matches, 2
  // goals and 1 assist: 20 + 16 + 5 = 41.
  return round(Math.min(100, Math.min(55, 5 * matches) + Math.min(45, 8 * goals + 5 * assists)));
}

function activityScore(activities: Dated, streakDays: number): number {
  const sessions = countSince(activities, addDays(now(), -WINDOW_DAYS));
  // Six sessions give 35 and a streak of 7 days gives 15, so the activity score is 50. Each part
  // has its own cap, so many sessions can't make up for a missing streak.
  const volume = Math.min(70, round((sessions / FULL_WINDOW) * 70));
  const streak = Math.min(30, round((Math.min(streakDays, FULL_STREAK) / FULL_STREAK) * 30));
  return Math.min(100, volume + streak);
}

export function computeWeeklyGoalPercent(
  activities: Dated,
  at = now(),
  target = DEFAULT_WEEKLY_SESSIONS_TARGET,
): { percent: number; sessionCount: number } {
  const sessionCount = countSince(activities, startOfWeek(at));
  // The target is raised to at least 1, which keeps a target of 0 from dividing by zero: one
  // session against 0 gives 100 %.
  return { percent: Math.min(100, round((sessionCount / Math.max(1, target)) * 100)), sessionCount };
}

export function computeCareerProgressionScore(input: CareerInput): CareerProgression {
  const { activities, mercatoApplicationsCount: applications = 0, streakDays = 0 } = input;
  const performance = performanceScore(input.seasonStats);
  const activity = activityScore(activities, streakDays);
  // Four applications fill this facet; none given counts as 0.
  const visibility = clamp(25 * applications, 0, 100);
  const profile = round(clamp(input.profileCompletionPercent, 0, 100));
  // An undefined target falls back to the default parameter. The week is reported beside the total
  // and doesn't enter it.
  const week = computeWeeklyGoalPercent(activities, now(), input.weeklySessionTarget);
  // The weights add up to 1 and apply to the facets already rounded. Scores of 41, 50, 25 and 60
  // give 12.3 + 15 + 3.75 + 15 = 46.05, hence 46.
  return {
    total: clamp(round(0.3 * performance + 0.3 * activity + 0.15 * visibility + 0.25 * profile), 0, 100),
    facets: [
      { id: 'performance', label: 'Performance', score: performance },
      { id: 'activity', label: 'Activité', score: activity },
      { id: 'visibility', label: 'Visibilité Mercato', score: visibility },
      { id: 'profile', label: 'Profil', score: profile },
    ],
    weeklyGoalPercent: week.percent,
    weeklySessionCount: week.sessionCount,
  };
}

/** For staff, who see neither a player's applications nor their streak. */
export const computePlayerCareerForStaff = (
  user: Pick<User, 'display_name' | 'city' | 'avatar_url' | 'role' | 'profile'>,
  activities: Dated,
  weeklySessionTarget = DEFAULT_WEEKLY_SESSIONS_TARGET,
): CareerProgression =>
  computeCareerProgressionScore({
    seasonStats: user.profile.season_stats,
    activities,
    profileCompletionPercent: getProfileCompletion(user).percent,
    weeklySessionTarget,
  });
