import { useEffect } from 'react';
import { isGuardianForMinorSettings } from '@/core/accounts/guardianEmails';
import { useAuth } from '@/core/session/useAuth';
import { emergencyNumbers } from '@/services/guardians/emergencyNumbers';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';

/** Keeps a guardian's name and number beside each of their children, for the day on which a coach must call. */
export function useSharedNumber(minors: readonly LinkedMinor[], email: string): void {
  const { display_name: name = '', phone = '' } = useAuth().profile ?? {};
  const own = minors.filter(({ settings }) => isGuardianForMinorSettings(settings, email));
  const uids = own.map(({ uid }) => uid).join(' ');
  useEffect(() => {
    if (uids && name) void emergencyNumbers.shareOwn({ email, name, phone: phone.trim() }, ...uids.split(' '));
  }, [uids, email, name, phone]);
}
