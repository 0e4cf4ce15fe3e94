/** What one action of a person is worth, and what it does to the estimate of their load. */
import { getProfileCompletion } from '../accounts/profileCompletion';
import type { User } from '../records/user';
import { computeHealthSnapshot, type HealthInput, type HealthSnapshot } from './health';

/**
 * The keys are the single list of actions: the type and `USER_ACTIONS` both derive from them, so a
 * new entry extends both.
 */
export const USER_ACTION_XP = {
  join_match: 25,
  view_reel: 3,
  send_message: 8,
  open_mercato: 5,
  complete_profile: 15,
  book_health: 12,
  publish_mercato: 18,
  review_application: 10,
};
export type UserActionKind = keyof typeof USER_ACTION_XP;
export const USER_ACTIONS = Object.keys(USER_ACTION_XP) as UserActionKind[];

/**
 * Profile completion is left out because it is computed from the user, and the wearable's values
 * are not part of an action's context.
 */
export type UserActionContext = Pick<
  HealthInput,
  'globalScore' | 'upcomingEventsCount' | 'pendingConvocations' | 'recentMatchCount' | 'streakDays'
>;

export interface UserActionResult {
  health: HealthSnapshot;
  /**
   * Points to add, not a new total; `addXp` turns them into a progression.
   */
  progressionDelta: { xp: number; reason: UserActionKind };
}

/** Changes nothing; `userStateStore.applyAction` keeps the result. */
export function dispatchUserAction(user: User, action: UserActionKind, context: UserActionContext): UserActionResult {
  // A joined match counts as recent and as upcoming, which adds 12 + 8 = 20 to the load.
  const joined = action === 'join_match' ? 1 : 0;
  const health = computeHealthSnapshot({
    globalScore: context.globalScore,
    upcomingEventsCount: context.upcomingEventsCount + joined,
    pendingConvocations: context.pendingConvocations,
    recentMatchCount: context.recentMatchCount + joined,
    streakDays: context.streakDays,
    profileCompletion: getProfileCompletion(user).percent,
  });
  return { health, progressionDelta: { xp: USER_ACTION_XP[action], reason: action } };
}
