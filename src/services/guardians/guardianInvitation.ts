/**
 * A minor's sign-up promises the guardian an account. The device remembers the promise, and the session keeps it as soon
 * as it has the minor's record: at once, or at the next start if the invitation failed.
 */
import type { User } from '@/core/records/user';
import { getStored, removeStored, setStored } from '@/platform/deviceStore';
import { provisionParentAccount } from './provisionParentAccount';

const KEY = 'korvel_guardian_awaits_invitation';

export const promiseGuardianInvitation = (): Promise<void> => setStored({ [KEY]: 'true' });

/** The server invites once for each child and address, however often it is asked. */
export async function keepGuardianPromise({ uid, parental_settings }: User): Promise<void> {
  if (!parental_settings?.is_minor || !(await getStored(KEY))) return;
  await provisionParentAccount(uid);
  await removeStored(KEY);
}
