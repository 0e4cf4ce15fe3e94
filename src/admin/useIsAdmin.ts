import { isPlatformAdminEmail } from '@/core/accounts/listedAccounts';
import { useAuth } from '@/core/session/useAuth';

export interface AdminAccessState {
  /** The claim in the token is exactly `true`. */
  isAdmin: boolean;
  hasAdminClaim: boolean;
  claimLoading: boolean;
  /** The address is on the operators' list, which grants nothing. */
  emailHint: boolean;
  /** A listed address whose token lacks the claim. */
  needsSetup: boolean;
  refreshAdminClaim: () => Promise<boolean>;
}

export function useIsAdmin(): AdminAccessState {
  const { profile, firebaseUser, isAdmin, claimLoading, refreshAdminClaim } = useAuth();
  const emailHint = isPlatformAdminEmail(profile?.email || firebaseUser?.email || undefined);
  const needsSetup = emailHint && !isAdmin && !claimLoading;
  return { isAdmin, hasAdminClaim: isAdmin, claimLoading, emailHint, needsSetup, refreshAdminClaim };
}
