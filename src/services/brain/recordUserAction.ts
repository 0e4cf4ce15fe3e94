/** What a person does earns points, which their progression shows. */
import { getProfileCompletion } from '@/core/accounts/profileCompletion';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { bestEffort } from '@/core/bestEffort';
import type { User } from '@/core/records/user';
import { STARTING_PROGRESSION } from '@/core/userState/progression';
import type { UserActionKind } from '@/core/userState/userActions';
import { userStateStore } from '@/core/userState/userStateStore';
import { getStored, setStored } from '@/platform/deviceStore';
import { flushBrainState } from './brainState';

const PROFILE_COMPLETION_XP_THRESHOLD = 80;
const awardKey = (uid: string) => `korvel_v3_profile_complete_xp_v1:${uid}`;

const isSignedIn = ({ uid }: User) => signedInAccount()?.uid === uid;

/** Once the action has succeeded. Ignored for somebody who has signed out meanwhile. */
export function recordV3UserAction(user: User, action: UserActionKind): void {
  if (!isSignedIn(user)) return;
  const context = {
    globalScore: getProfileCompletion(user).percent,
    upcomingEventsCount: 0,
    pendingConvocations: 0,
    recentMatchCount: 0,
    streakDays: 1,
  };
  userStateStore.applyAction(user, action, context, userStateStore.get()?.progression ?? STARTING_PROGRESSION);
  void flushBrainState(user.uid);
}

/** Who has got the points for a complete profile, or is getting them. */
const awarded = new Set<string>();

/** Gives the points for a complete profile once. The profile's screen may call it as often as it likes. */
export async function maybeRecordProfileCompletion(user: User): Promise<void> {
  if (awarded.has(user.uid) || getProfileCompletion(user).percent < PROFILE_COMPLETION_XP_THRESHOLD) return;
  awarded.add(user.uid);
  if (await getStored(awardKey(user.uid))) return;
  if (!isSignedIn(user)) return void awarded.delete(user.uid);
  recordV3UserAction(user, 'complete_profile');
  await bestEffort('[brain] marking the complete profile', () => setStored({ [awardKey(user.uid)]: '1' }));
}

/** Tests start afresh with it, as after a restart. */
export const resetProfileCompletionAwardCache = (): void => awarded.clear();
