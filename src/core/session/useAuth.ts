import type { User as Account } from 'firebase/auth';
import { createContext, useContext } from 'react';
import type { User } from '../records/user';
import { useRequiredContext } from '../useRequiredContext';

export interface SessionState {
  /** The account as the authentication service knows it. */
  firebaseUser: Account | undefined;
  /** The account's record, kept current. Screens take role and line from `useSessionProfile`. */
  profile: User | undefined;
  /** True until it is known whether this device has a session. */
  loading: boolean;
  /** Somebody is signed in whose record can't be read, as when the application starts without a network. */
  profileUnavailable: boolean;
  /** From the claim in the sign-in token and from nothing else. */
  isAdmin: boolean;
  /** True until this account's claim has been read for the first time. */
  claimLoading: boolean;
  needsEmailVerification: boolean;
  /** The server has ended the session. The screen stays below the sign-in form, with what was typed. */
  hasExpired: boolean;
}

export interface SessionCommands {
  refreshProfile: () => Promise<void>;
  /** Reloads the account; true when its address is verified by now. */
  refreshFirebaseUser: () => Promise<boolean>;
  resendEmailVerification: () => Promise<void>;
  refreshAdminClaim: () => Promise<boolean>;
  signOut: () => Promise<void>;
}

export interface AuthContextValue extends SessionState, SessionCommands {
  configured: boolean;
}

export const AuthContext = createContext<AuthContextValue | undefined>(undefined);

export const useAuth = (): AuthContextValue =>
  useRequiredContext(AuthContext, 'useAuth must be used within AuthProvider');
export const useAuthOptional = (): AuthContextValue | undefined => useContext(AuthContext);
