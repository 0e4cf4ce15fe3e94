import { isPlatformAdminEmail } from '@/core/accounts/listedAccounts';
import { useAuth } from '@/core/session/useAuth';

export interface AdminAccessState {
  isAdmin: boolean;
  claimLoading: boolean;
  /** The address is on the operators' list, which grants nothing. */
  emailHint: boolean;
  refreshAdminClaim: () => Promise<boolean>;
}

export function useIsAdmin(): AdminAccessState {
  const { profile, firebaseUser, isAdmin, claimLoading, refreshAdminClaim } = useAuth();
  const emailHint = isPlatformAdminEmail(profile?.email || firebaseUser?.email || undefined);
  return { isAdmin, claimLoading, emailHint, refreshAdminClaim };
}
