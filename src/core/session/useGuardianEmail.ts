import { normalizeGuardianEmail } from '../accounts/guardianEmails';
import { useAuth } from './useAuth';

/**
 * The address that makes this account a guardian: the session's own, once it is confirmed. The profile's may be
 * anything that its owner has typed. Empty without one.
 */
export function useGuardianEmail(): string {
  const { firebaseUser, needsEmailVerification } = useAuth();
  return needsEmailVerification ? '' : normalizeGuardianEmail(firebaseUser?.email);
}
