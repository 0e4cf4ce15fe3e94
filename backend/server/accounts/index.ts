/** Accounts: the official client's requests come in through `answer`, the server's own code uses the other methods. */
import { type Call, RequestError } from '../http.ts';
import type { Journal } from '../journal.ts';
import { parseObject } from '../json.ts';
import type { Outbox } from '../outbox.ts';
import type { Authenticate, Session } from '../session.ts';
import { type Account, endSessions, newAccount } from './account.ts';
import { MailActions } from './actions.ts';
import { Attempts } from './attempts.ts';
import { AuthError } from './error.ts';
import { hashPassword } from './passwords.ts';
import { AccountRequests, checkEmail } from './requests.ts';
import { AccountStore } from './store.ts';
import { Tokens } from './tokens.ts';

export type { Account } from './account.ts';
export { AuthError } from './error.ts';

const DEFAULT_PASSWORD_COST = 16384;

export interface AccountsOptions {
  project: string;
  journal: Journal;
  outbox: Outbox;
  /** How slow a password is to check; tests need it fast. */
  passwordCost?: number;
  emailEnumerationProtection?: boolean;
}
/** What the server's own code can set. */
export interface Particulars {
  email?: string;
  password?: string;
  displayName?: string;
  photoUrl?: string;
  emailVerified?: boolean;
  disabled?: boolean;
}

export class Accounts {
  /** What the links in mails do. */
  readonly actions: MailActions;
  private readonly store: AccountStore;
  private readonly tokens: Tokens;
  private readonly attempts = new Attempts();
  private readonly requests: AccountRequests;
  private readonly passwordCost: number;

  constructor({ project, journal, outbox, passwordCost, emailEnumerationProtection = true }: AccountsOptions) {
    this.passwordCost = passwordCost ?? DEFAULT_PASSWORD_COST;
    this.store = new AccountStore(journal);
    this.tokens = new Tokens(project, journal);
    this.actions = new MailActions(this.store, this.attempts, outbox, journal, this.passwordCost);
    this.requests = new AccountRequests(this.store, this.tokens, this.actions, this.attempts, {
      passwordCost: this.passwordCost,
      emailEnumerationProtection,
    });
  }

  create({ uid, ...particulars }: Particulars & { email: string; uid?: string }): string {
    const account = newAccount(uid);
    if (this.store.get(account.uid)) throw new AuthError('DUPLICATE_LOCAL_ID');
    return this.store.save(this.changed(account, particulars)).uid;
  }

  find(email: string): Account | undefined {
    return this.store.find(email);
  }

  get(uid: string): Account | undefined {
    return this.store.get(uid);
  }

  /** A new address, a new password and a disabled account end the person's sessions. */
  update(uid: string, particulars: Particulars): void {
    const account = this.existing(uid);
    const changed = this.changed(account, particulars);
    const endsSessions =
      changed.email !== account.email || changed.passwordHash !== account.passwordHash || changed.disabled;
    this.store.save(endsSessions ? endSessions(changed) : changed);
  }

  /** Rights such as { admin: true }; they reach the person's token when it is next refreshed. */
  setClaims(uid: string, claims: Record<string, unknown>): void {
    this.store.save({ ...this.existing(uid), claims });
  }

  delete(uid: string): void {
    this.store.remove(uid);
  }

  /** What a mail to this person leads to. `origin` is the address under which the reader reaches this server. */
  actionLink(action: 'verifyEmail' | 'resetPassword', email: string, origin: string): string {
    const account = this.store.find(email);
    if (!account) throw new AuthError('EMAIL_NOT_FOUND');
    return this.actions.link(action, account, origin);
  }

  private existing(uid: string): Account {
    const account = this.store.get(uid);
    if (!account) throw new AuthError('USER_NOT_FOUND');
    return account;
  }

  private changed(account: Account, { email, password, ...others }: Particulars): Account {
    const holder = email === undefined ? undefined : this.store.find(email);
    if (holder && holder.uid !== account.uid) throw new AuthError('EMAIL_EXISTS');
    return {
      ...account,
      ...others,
      email: email === undefined ? account.email : checkEmail(email),
      emailVerified: others.emailVerified ?? account.emailVerified,
      passwordHash: password === undefined ? account.passwordHash : hashPassword(password, this.passwordCost),
    };
  }

  /** Who sends this Authorization header; null without one. */
  session(header: string | undefined): Session | null {
    if (!header) return null;
    const { uid, token } = this.tokens.readIdToken(header.replace(/^(Bearer|Firebase) /i, ''));
    return { uid, token };
  }

  /** The same for parts of the server that know no account errors. */
  readonly authenticate: Authenticate = header => {
    try {
      return this.session(header);
    } catch (error) {
      if (!(error instanceof AuthError)) throw error;
      throw new RequestError('UNAUTHENTICATED', 'The token is invalid');
    }
  };

  /** Answers the official client; the last segment of the URL names the method. */
  answer({ url, body }: Call): unknown {
    const method = url.pathname.slice(url.pathname.lastIndexOf('/') + 1);
    const text = body.toString();
    if (method === 'token') return this.requests.refresh(new URLSearchParams(text));
    return this.requests.answer(method, parseObject(text), url.origin);
  }

  clear(): void {
    this.store.clear();
    this.actions.clear();
    this.attempts.clear();
  }
}
