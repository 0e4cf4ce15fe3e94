/** The requests of the official auth client, and the responses in its format. */
import { type JsonObject, optionalText } from '../json.ts';
import { type Account, endSessions, newAccount, nowInSeconds, providersOf } from './account.ts';
import type { MailActions } from './actions.ts';
import type { Attempts } from './attempts.ts';
import type { Action } from './codes.ts';
import { AuthError } from './error.ts';
import { accountFor, linked } from './federated.ts';
import { readCredential } from './identity.ts';
import { hashPassword, isPassword } from './passwords.ts';
import type { AccountStore } from './store.ts';
import type { SignIn, Tokens } from './tokens.ts';

/** A new password, a new address and a deletion ask for a sign-in that is no older than this. */
const RECENT_SECONDS = 300;

/**
 * The client's names for the mails, mapped to the actions that codes are stored under; `as const`
 * keeps the values narrow enough to pass as an Action.
 */
const ACTIONS = {
  VERIFY_EMAIL: 'verifyEmail',
  PASSWORD_RESET: 'resetPassword',
  VERIFY_AND_CHANGE_EMAIL: 'verifyAndChangeEmail',
  RECOVER_EMAIL: 'recoverEmail',
} as const;
/**
 * Reads ACTIONS backwards, from 'resetPassword' to 'PASSWORD_RESET' for instance, so that the two
 * directions can't drift apart.
 */
const requestTypeOf = (action: Action) => Object.entries(ACTIONS).find(([, known]) => known === action)?.[0];

/**
 * A missing and an empty address are refused alike, with an error that depends on the field that
 * was asked for.
 */
export function readEmail(body: JsonObject, field = 'email'): string {
  const email = optionalText(body, field);
  if (!email) throw new AuthError(field === 'email' ? 'MISSING_EMAIL' : 'MISSING_NEW_EMAIL');
  return checkEmail(email);
}

export function checkEmail(email: string): string {
  if (!/^[^@\s]+@[^@\s]+$/.test(email)) throw new AuthError('INVALID_EMAIL');
  return email.toLowerCase();
}

/** The ways to sign in, as the client lists them. */
const providerInfo = ({ email, displayName, photoUrl, passwordHash, identities }: Account) => [
  ...(passwordHash ? [{ providerId: 'password', rawId: email, federatedId: email, email, displayName, photoUrl }] : []),
  ...identities.map(({ provider, id, ...person }) => ({ providerId: provider, rawId: id, federatedId: id, ...person })),
];

/**
 * Fields are picked one by one because the result is spread straight into responses: the password
 * hash and the claims of an account must not slip in with them.
 */
const profileOf = (account: Account) => ({
  localId: account.uid,
  email: account.email,
  emailVerified: account.emailVerified,
  displayName: account.displayName,
  photoUrl: account.photoUrl,
  providerUserInfo: providerInfo(account),
});

export interface RequestSettings {
  passwordCost: number;
  /** Hides from strangers which addresses have an account. */
  emailEnumerationProtection: boolean;
}

export class AccountRequests {
  constructor(
    private readonly store: AccountStore,
    private readonly tokens: Tokens,
    private readonly actions: MailActions,
    private readonly attempts: Attempts,
    private readonly settings: RequestSettings,
  ) {}

  /** `origin` is the address under which the client reached this server. */
  answer(method: string, body: JsonObject, origin: string): unknown {
    switch (method) {
      case 'accounts:signUp':
        return this.signUp(body);
      case 'accounts:signInWithPassword':
        return this.signInWithPassword(body);
      case 'accounts:signInWithIdp':
        return this.signInWithIdentity(body);
      case 'accounts:lookup':
        return this.lookup(body);
      case 'accounts:update':
        return this.update(body, origin);
      case 'accounts:delete':
        return this.remove(body);
      case 'accounts:sendOobCode':
        return this.sendMail(body, origin);
      case 'accounts:resetPassword':
        return this.checkOrReset(body);
      case 'accounts:createAuthUri':
        return this.signInMethods(body);
      default:
        throw new AuthError('OPERATION_NOT_ALLOWED');
    }
  }

  refresh(form: URLSearchParams): unknown {
    const signIn = this.tokens.readRefreshToken(form.get('refresh_token') ?? '');
    // The time of the original sign-in is handed on, so refreshing a token doesn't make an old
    // sign-in count as recent for requireRecent.
    const { idToken, refreshToken, expiresIn } = this.tokens.issue(
      this.accountOf(signIn),
      signIn.provider,
      signIn.authTime,
    );
    return {
      access_token: idToken,
      id_token: idToken,
      refresh_token: refreshToken,
      expires_in: expiresIn,
      token_type: 'Bearer',
      user_id: signIn.uid,
    };
  }

  /**
   * Shared by refreshing and by requests with an ID token. A token that reads well isn't enough:
   * the account may have been deleted or disabled since, or its sessions ended.
   */
  private accountOf({ uid, authTime }: SignIn): Account {
    const account = this.store.get(uid);
    if (!account) throw new AuthError('USER_NOT_FOUND');
    if (account.disabled) throw new AuthError('USER_DISABLED');
    // A sign-in in the very second of sessionsSince still counts; only an earlier one is refused.
    if (authTime < account.sessionsSince) throw new AuthError('TOKEN_EXPIRED');
    return account;
  }

  /** Who asks, and how that person signed in. */
  private caller(body: JsonObject): { account: Account; signIn: SignIn; requireRecent: () => void } {
    const signIn = this.tokens.readIdToken(optionalText(body, 'idToken') ?? '');
    // Handed back as a function, because only some requests need it, and update knows that only
    // after looking at the body. With the clock at 1000, a sign-in at 700 passes and one at 699 is
    // refused.
    const requireRecent = () => {
      if (signIn.authTime < nowInSeconds() - RECENT_SECONDS) throw new AuthError('CREDENTIAL_TOO_OLD_LOGIN_AGAIN');
    };
    return { account: this.accountOf(signIn), signIn, requireRecent };
  }

  /** A new account, or a password for the account of somebody who is signed in. */
  private signUp(body: JsonObject): unknown {
    const password = optionalText(body, 'password');
    // Only a request with neither field ends here; with just one of them, the checks below name
    // the one that is missing.
    if (!password && !optionalText(body, 'email')) throw new AuthError('ADMIN_ONLY_OPERATION'); // anonymous accounts
    const email = readEmail(body);
    if (!password) throw new AuthError('MISSING_PASSWORD');
    // With a token, the caller's account is kept and gains an address and a password under the
    // same uid; without one, a new account is made.
    const own = optionalText(body, 'idToken') ? this.caller(body).account : undefined;
    if (this.store.find(email)) throw new AuthError('EMAIL_EXISTS');
    // The address was only typed in, so it counts as unconfirmed even on an account that was
    // confirmed before.
    const account = this.store.save({
      ...(own ?? newAccount()),
      email,
      emailVerified: false,
      passwordHash: hashPassword(password, this.settings.passwordCost),
    });
    return {
      kind: own ? undefined : 'identitytoolkit#SignupNewUserResponse', // tells the client that the account is new
      ...profileOf(account),
      ...this.tokens.issue(account, 'password'),
    };
  }

  private signInWithPassword(body: JsonObject): unknown {
    const email = readEmail(body);
    const password = optionalText(body, 'password');
    if (!password) throw new AuthError('MISSING_PASSWORD');
    // Comes before the password is looked at, so even the right one is refused during a block.
    // Refused tries aren't recorded and don't prolong the wait.
    if (this.attempts.isBlocked(email)) throw new AuthError('TOO_MANY_ATTEMPTS_TRY_LATER');
    const account = this.store.find(email);
    // An unknown address, an account without a password and a wrong password all end here and all
    // count as a failure for the address.
    if (!account?.passwordHash || !isPassword(password, account.passwordHash)) {
      this.attempts.failed(email);
      // One answer for every case, so that it doesn't tell whether the address has an account.
      if (this.settings.emailEnumerationProtection) throw new AuthError('INVALID_LOGIN_CREDENTIALS');
      throw new AuthError(account ? 'INVALID_PASSWORD' : 'EMAIL_NOT_FOUND');
    }
    // Told only to somebody who has given the right password.
    if (account.disabled) throw new AuthError('USER_DISABLED');
    this.attempts.forget(email);
    return { registered: true, ...this.signedIn(account, 'password') };
  }

  /**
   * Where password and provider sign-ins both end. It saves the whole account it is given, which
   * is how changes from linked and accountFor get stored.
   */
  private signedIn(account: Account, provider: string) {
    const saved = this.store.save({ ...account, lastSignInAt: Date.now() });
    return { ...profileOf(saved), ...this.tokens.issue(saved, provider) };
  }

  private signInWithIdentity(body: JsonObject): unknown {
    const credential = readCredential(optionalText(body, 'postBody') ?? '');
    const { identity, emailVerified, idToken, nonce, claims } = credential;
    const answer = {
      providerId: identity.provider,
      federatedId: identity.id,
      email: identity.email,
      emailVerified,
      oauthIdToken: idToken,
      nonce,
      rawUserInfo: JSON.stringify(claims),
    };
    // A token in the request means that the person is adding this provider to their account, not
    // looking for an account to sign in to.
    if (optionalText(body, 'idToken')) {
      const account = linked(this.store, this.caller(body).account, credential);
      return { ...answer, ...this.signedIn(account, identity.provider) };
    }
    const found = accountFor(this.store, credential);
    // Nobody is signed in and nothing is saved: the client learns which ways to sign in the
    // existing account has.
    if ('occupiedBy' in found)
      return { ...answer, needConfirmation: true, verifiedProvider: providersOf(found.occupiedBy) };
    // accountFor hasn't saved the new account yet, so throwing here leaves no trace of it. Only an
    // explicit false prevents creation; a missing field allows it.
    if (found.isNew && body.autoCreate === false) throw new AuthError('EMAIL_NOT_FOUND');
    if (found.account.disabled) throw new AuthError('USER_DISABLED');
    return { ...answer, ...this.signedIn(found.account, identity.provider), isNewUser: found.isNew };
  }

  private lookup(body: JsonObject): unknown {
    const { account } = this.caller(body);
    // A list, though it holds just the caller. Times go out as texts and claims as JSON text.
    return {
      users: [
        {
          ...profileOf(account),
          createdAt: String(account.createdAt),
          lastLoginAt: String(account.lastSignInAt),
          validSince: String(account.sessionsSince),
          customAttributes: account.claims && JSON.stringify(account.claims),
        },
      ],
    };
  }

  private update(body: JsonObject, origin: string): unknown {
    const code = optionalText(body, 'oobCode');
    // The code stands in for a sign-in: whoever opens a link may have no token on that device, so
    // this comes before caller.
    if (code) return profileOf(this.actions.apply(code, origin).account);

    // From here on, `changed` gathers the edits and is saved once at the end.
    const { account, signIn, requireRecent } = this.caller(body);
    let changed = account;
    // Compared in lower case, so sending the present address again in other capitals is no change
    // and needs no recent sign-in.
    if (optionalText(body, 'email') && readEmail(body) !== account.email) {
      // With protection on, a new address has to go through the VERIFY_AND_CHANGE_EMAIL mail
      // instead.
      if (this.settings.emailEnumerationProtection)
        throw new AuthError('OPERATION_NOT_ALLOWED : Please verify the new email before changing email.');
      requireRecent();
      changed = this.actions.changeAddress(changed, readEmail(body), origin);
    }
    const password = optionalText(body, 'password');
    if (password) {
      requireRecent();
      if (!changed.email) throw new AuthError('MISSING_EMAIL');
      changed = endSessions({ ...changed, passwordHash: hashPassword(password, this.settings.passwordCost) });
    }
    // A missing field leaves the name alone, while an empty one clears it; hence the test with
    // `in` rather than on the value.
    if ('displayName' in body) changed = { ...changed, displayName: optionalText(body, 'displayName') || undefined };
    if ('photoUrl' in body) changed = { ...changed, photoUrl: optionalText(body, 'photoUrl') || undefined };
    // Anything but an array counts as nothing to remove. Removal runs after the password step, so
    // a request that both sets and removes a password ends without one.
    const removed = Array.isArray(body.deleteProvider) ? body.deleteProvider : [];
    if (removed.length)
      changed = {
        ...changed,
        passwordHash: removed.includes('password') ? undefined : changed.passwordHash,
        identities: changed.identities.filter(({ provider }) => !removed.includes(provider)),
      };
    this.store.save(changed);
    return {
      ...profileOf(changed),
      ...(body.returnSecureToken === true && this.tokens.issue(changed, signIn.provider, signIn.authTime)),
    };
  }

  private remove(body: JsonObject): unknown {
    const { account, requireRecent } = this.caller(body);
    requireRecent();
    this.store.remove(account.uid);
    return {};
  }

  private sendMail(body: JsonObject, origin: string): unknown {
    const type = optionalText(body, 'requestType');
    if (type === 'PASSWORD_RESET') {
      const email = readEmail(body);
      const account = this.store.find(email);
      // An unknown address gets the same answer as a known one while protection is on; only the
      // mail is missing.
      if (account) this.actions.send('resetPassword', account, origin);
      else if (!this.settings.emailEnumerationProtection) throw new AuthError('EMAIL_NOT_FOUND');
      return { email };
    }
    // The undo mail can't be asked for here; changeAddress sends it by itself.
    if (type !== 'VERIFY_EMAIL' && type !== 'VERIFY_AND_CHANGE_EMAIL') throw new AuthError('OPERATION_NOT_ALLOWED');
    const { account } = this.caller(body);
    const newEmail = type === 'VERIFY_AND_CHANGE_EMAIL' ? readEmail(body, 'newEmail') : undefined;
    // An early refusal, before any mail goes out. The address can still be taken before the link
    // is opened, so withAddress checks again then.
    if (newEmail && this.store.find(newEmail)) throw new AuthError('EMAIL_EXISTS');
    this.actions.send(ACTIONS[type], account, origin, newEmail);
    return { email: account.email };
  }

  /** Tells what a code is good for; with a new password, uses it. */
  private checkOrReset(body: JsonObject): unknown {
    const text = optionalText(body, 'oobCode');
    if (!text) throw new AuthError('MISSING_OOB_CODE');
    // Checking doesn't use up the code, so a client can first show the address and send the
    // password in a second request. Without a password, codes for any action are accepted.
    const { code } = this.actions.check(text);
    const password = optionalText(body, 'newPassword');
    // Checks the code once more, refuses those made for another action and removes it; the answer
    // below therefore relies on the copy read before.
    if (password) this.actions.resetPassword(text, password);
    return { email: code.email, newEmail: code.newEmail, requestType: requestTypeOf(code.action) };
  }

  private signInMethods(body: JsonObject): unknown {
    const account = this.store.find(checkEmail(optionalText(body, 'identifier') ?? ''));
    // Malformed addresses have been refused by now; for the others the empty answer is the same
    // whether or not an account exists.
    if (this.settings.emailEnumerationProtection) return {};
    return { registered: account !== undefined, signinMethods: account ? providersOf(account) : [] };
  }
}
