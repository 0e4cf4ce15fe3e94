import type { User } from '@/core/records/user';
import { STARTING_PROGRESSION } from '@/core/userState/progression';
import type { UserActionContext } from '@/core/userState/userActions';
import { userStateStore } from '@/core/userState/userStateStore';
import { flushBrainState } from '@/services/brain/brainState';

/** The numbers of calendar items, of pending convocations and of the person's own coming events. */
export type MatchJoinCounts = Pick<
  UserActionContext,
  'upcomingEventsCount' | 'pendingConvocations' | 'recentMatchCount'
>;

/** Once a "yes" or the acceptance of a friendly has been written. */
export function recordMatchJoin(profile: User | undefined, counts: MatchJoinCounts): void {
  if (!profile) return;
  const progression = userStateStore.get()?.progression ?? STARTING_PROGRESSION;
  userStateStore.applyAction(profile, 'join_match', { ...counts, streakDays: 1, globalScore: 50 }, progression);
  void flushBrainState(profile.uid);
}
