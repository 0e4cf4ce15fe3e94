/*
 * Answers at once from what is remembered about the account, and looks the rest up in the
 * background. A positive result is stored through `rememberGuardian`; a failed lookup is left to
 * `bestEffort`.
 */
import { useEffect } from 'react';
import { isKnownMinor } from '@/core/accounts/minors';
import { bestEffort } from '@/core/bestEffort';
import { rememberGuardian, useIsKnownGuardian } from '@/core/session/guardianship';
import { useAuth } from '@/core/session/useAuth';
import { useGuardianEmail } from '@/core/session/useGuardianEmail';

async function findOut(uid: string, email: string): Promise<void> {
  // Imported on demand, so the service is loaded only for accounts that need the lookup.
  const { parentalGuardianService } = await import('@/services/guardians/parentalGuardianService');
  // An empty list isn't remembered, so a later mount asks again.
  if ((await parentalGuardianService.listLinkedMinors(email)).length > 0) rememberGuardian(uid);
}

/** For an adult player's tabs: whether a minor names their address. */
export function useIsGuardian(): boolean {
  const { profile } = useAuth();
  const email = useGuardianEmail();
  const uid = profile?.uid;
  const isKnown = useIsKnownGuardian(uid);
  const mayBe = uid !== undefined && email !== '' && !isKnown && !isKnownMinor(profile);
  useEffect(() => {
    if (mayBe) void bestEffort('[useIsGuardian]', () => findOut(uid, email));
  }, [mayBe, uid, email]);
  return isKnown;
}
