/** Who is signed in on this device, with their record and their claim. */
import type { User as Account, Auth } from 'firebase/auth';
import { needsEmailVerification } from '@/core/auth/accountState';
import { authFailure, mapAuthError } from '@/core/auth/authErrors';
import { isFirebaseConfigured } from '@/core/backend/app';
import { bestEffort } from '@/core/bestEffort';
import { getErrorCode } from '@/core/errors';
import { latest } from '@/core/latest';
import type { User } from '@/core/records/user';
import { playAuthGreeting } from '@/core/session/greeting';
import { profileMatchesActiveLine } from '@/core/session/lineGate';
import { getActiveProductLineFromStorage, PRODUCT_LINE_STORAGE_KEY } from '@/core/session/storedLine';
import type { SessionCommands, SessionState } from '@/core/session/useAuth';
import { createStore, patchStore, type Store } from '@/core/store';
import { waitAtMost } from '@/core/timeLimit';
import { resetUserState } from '@/core/userState/heldUserState';
import { afterTap } from '@/platform/afterTap';
import { mayHaveStored, removeStored, setStored } from '@/platform/deviceStore';

/** Sign-out goes ahead after this long, even if the animation never ends or the network is down. */
const GOODBYE_LIMIT_MS = 4000;

/** Stored while somebody is signed in. */
const SIGNED_IN_KEY = 'korvel_signed_in';
const NEXT_TRY_MS = 3000;

/**
 * Whether the device may remember somebody. A guest's first screen doesn't wait for the auth client, which is a script
 * of its own. Whoever signed in before the first key was stored has at least chosen a universe.
 */
const mayBeSignedIn = (): boolean => mayHaveStored(SIGNED_IN_KEY, PRODUCT_LINE_STORAGE_KEY);

const importAuth = () => import('@/core/backend/accounts');
if (mayBeSignedIn()) importAuth().catch(() => undefined); // already while the fonts arrive

const NOBODY: SessionState = {
  firebaseUser: undefined,
  profile: undefined,
  loading: false,
  profileUnavailable: false,
  isAdmin: false,
  claimLoading: false,
  needsEmailVerification: false,
  hasExpired: false,
};

const arrivalOf = (account: Account, loading: boolean): SessionState => ({
  ...NOBODY,
  firebaseUser: account,
  loading,
  claimLoading: true,
  needsEmailVerification: needsEmailVerification(account),
});

const loadServices = () =>
  import('./sessionServices').catch(failure => Promise.reject(authFailure('auth/network-request-failed', failure)));

/** Asks with the old session, which is still good when the person has signed out, here or in another window. */
const isExpired = (account: Account): Promise<boolean> =>
  account.getIdToken(true).then(
    () => false,
    failure => getErrorCode(failure) === 'auth/user-token-expired',
  );

type Hold = (changes: Partial<SessionState>) => void;

/**
 * One account's session on this device. After it has ended, its pending work no longer changes the
 * state.
 */
function beginVisit(auth: Auth, account: Account, holdInSession: Hold, isRestored: boolean, isReturn: boolean) {
  const { uid } = account;
  const startReading = latest();
  const startClaim = latest();
  let hasEnded = false;
  let stopWatching: (() => void) | undefined;
  let stopKeepingReads: (() => void) | undefined;
  /**
   * The gate checks only the record found at sign-in, not one that a sign-up writes, nor later
   * changes.
   */
  let isAdmitted = isReturn;
  let isRegistered = false;

  const hold: Hold = changes => {
    if (!hasEnded) holdInSession(changes);
  };
  const fail = () => {
    if (!isAdmitted) hold({ profileUnavailable: true, loading: false }); // otherwise the last record stays
  };

  /** After a fresh sign-in, the form gives the reason. */
  async function turnAway(isNewest: () => boolean): Promise<void> {
    if (hasEnded) return;
    const { showMessage } = await loadServices();
    await auth.signOut();
    if (isNewest() && (isRestored || isAdmitted)) void showMessage('Connexion', mapAuthError('auth/user-disabled'));
  }

  async function take(found: User | undefined): Promise<void> {
    const isNewest = startReading();
    if (found?.is_active === false) return turnAway(isNewest);
    const { migrate, registerPushTokenIfPossible, keepGuardianPromise } = await loadServices();
    const profile = found && (await migrate(found));
    const isRefused =
      profile && !isAdmitted && !profileMatchesActiveLine(profile, await getActiveProductLineFromStorage());
    if (hasEnded || !isNewest()) return;
    // No message here: after a fresh sign-in, the form shows the reason.
    if (isRefused) return auth.signOut();
    isAdmitted = true;
    hold({ profile, profileUnavailable: false, loading: false });
    if (profile && !isRegistered) {
      isRegistered = true;
      void registerPushTokenIfPossible(uid);
      void bestEffort('[session] keepGuardianPromise', () => keepGuardianPromise(profile));
    }
  }

  /**
   * Also watches an account without a record, so that the record written by its sign-up is picked
   * up.
   */
  async function watch(): Promise<void> {
    const { watchProfile, startKeepingReads } = await loadServices();
    if (hasEnded) return;
    stopKeepingReads ??= startKeepingReads(uid);
    stopWatching?.();
    stopWatching = watchProfile(uid, found => void take(found).catch(fail), fail);
  }

  /** With a new token, the documents' client connects again and receives all that it follows once more. */
  async function readAdminClaim(withNewToken: boolean): Promise<boolean> {
    const isNewest = startClaim();
    const isAdmin = await account.getIdTokenResult(withNewToken).then(
      ({ claims }) => claims.admin === true,
      () => false,
    );
    if (isNewest()) hold({ isAdmin, claimLoading: false });
    return isAdmin;
  }

  async function refreshProfile(): Promise<void> {
    // A listener that the backend has refused stays dead.
    if (!isAdmitted) await watch();
    const found = await (await loadServices()).readProfile(uid);
    await take(found);
    if (found) await readAdminClaim(false);
  }

  async function refreshFirebaseUser(): Promise<boolean> {
    const { authService } = await loadServices();
    const reloaded = await authService.reloadAuthUser();
    if (reloaded?.uid !== uid) return false;
    hold({ firebaseUser: reloaded, needsEmailVerification: needsEmailVerification(reloaded) });
    if (reloaded.emailVerified) {
      await authService.syncEmailVerifiedToProfile(uid, true);
      await refreshProfile();
    }
    return reloaded.emailVerified;
  }

  let leaving: Promise<void> | undefined;
  async function leave(displayName: string): Promise<void> {
    const goodbye = playAuthGreeting('goodbye', displayName);
    // The token can only be cleared while the account is still signed in.
    const clearing = loadServices().then(({ clearPushTokenIfPossible }) => clearPushTokenIfPossible(uid));
    await waitAtMost(GOODBYE_LIMIT_MS, Promise.allSettled([goodbye, clearing]));
    if (!hasEnded) await auth.signOut();
    // Only now: a calendar still on screen would schedule them again.
    void loadServices().then(({ cancelReminders }) => cancelReminders());
  }

  watch().catch(fail);
  void readAdminClaim(isRestored); // whoever has just signed in has a new one

  return {
    refreshAdminClaim: () => readAdminClaim(true),
    refreshProfile,
    refreshFirebaseUser,
    /** Concurrent calls share one sign-out. */
    signOut(displayName: string): Promise<void> {
      leaving ??= leave(displayName).finally(() => {
        leaving = undefined;
      });
      return leaving;
    },
    end(): void {
      hasEnded = true;
      stopWatching?.();
      stopKeepingReads?.();
    },
  };
}

export interface Session {
  state: Store<SessionState>;
  commands: SessionCommands;
  /** Listens to the auth service until the returned function is called. */
  start: () => () => void;
}

export function createSession(): Session {
  const state = createStore<SessionState>({ ...NOBODY, loading: isFirebaseConfigured() && mayBeSignedIn() });
  const hold: Hold = changes => patchStore(state, changes);
  let auth: Auth | undefined;
  let visit: ReturnType<typeof beginVisit> | undefined;
  /** Until the auth service has said whom the device remembers. */
  let isStarting = true;

  function changeTo(account: Account | null): void {
    const { hasExpired, profile, loading } = state.get();
    const isReturn = hasExpired && account !== null && account.uid === profile?.uid;
    if (visit && !isReturn) resetUserState();
    visit?.end();
    visit = auth && account ? beginVisit(auth, account, hold, isStarting, isReturn) : undefined;
    isStarting = false;
    void bestEffort('[session] storing that somebody is signed in', () =>
      account ? setStored({ [SIGNED_IN_KEY]: '1' }) : removeStored(SIGNED_IN_KEY),
    );
    if (isReturn) hold({ firebaseUser: account, hasExpired: false });
    else hold(account ? arrivalOf(account, loading) : NOBODY);
  }

  /** What the auth service reports. */
  const startChange = latest();
  async function follow(account: Account | null): Promise<void> {
    const isNewest = startChange();
    const { profile, firebaseUser, hasExpired } = state.get();
    if (!account && profile && firebaseUser && !hasExpired && (await isExpired(firebaseUser))) {
      if (isNewest() && state.get().firebaseUser === firebaseUser) hold({ hasExpired: true });
    } else if (isNewest()) changeTo(account);
  }

  return {
    state,
    start() {
      let hasEnded = false;
      let stop: (() => void) | undefined;
      let nextTry: ReturnType<typeof setTimeout>;
      async function listen(): Promise<void> {
        try {
          auth = (await importAuth()).getFirebaseAuth();
          if (!hasEnded) stop = auth?.onAuthStateChanged(account => void follow(account));
        } catch {
          if (!hasEnded) nextTry = setTimeout(listen, NEXT_TRY_MS); // its script hasn't arrived
        }
      }
      if (state.get().loading) void listen();
      else afterTap(() => void listen());
      return () => {
        hasEnded = true;
        clearTimeout(nextTry);
        stop?.();
        visit?.end();
      };
    },
    commands: {
      refreshProfile: async () => visit?.refreshProfile(),
      refreshFirebaseUser: async () => visit?.refreshFirebaseUser() ?? false,
      refreshAdminClaim: async () => visit?.refreshAdminClaim() ?? false,
      resendEmailVerification: async () => (await loadServices()).authService.resendEmailVerification(),
      async signOut() {
        const leaving = visit;
        await leaving?.signOut(state.get().profile?.display_name ?? '');
        if (visit === leaving) changeTo(null); // the auth service reports it a moment later
      },
    },
  };
}
