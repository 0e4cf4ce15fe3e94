/** What people do by a link in a mail: confirm an address, choose a new password, change an address or undo that. */
import type { Journal } from '../journal.ts';
import type { Outbox } from '../outbox.ts';
import { type Account, endSessions } from './account.ts';
import type { Attempts } from './attempts.ts';
import { type Action, type ActionCode, ActionCodes } from './codes.ts';
import { AuthError } from './error.ts';
import { mailFor } from './mails.ts';
import { hashPassword } from './passwords.ts';
import type { AccountStore } from './store.ts';

export class MailActions {
  private readonly codes: ActionCodes;

  constructor(
    private readonly store: AccountStore,
    private readonly attempts: Attempts,
    private readonly outbox: Outbox,
    journal: Journal,
    private readonly passwordCost: number,
  ) {
    this.codes = new ActionCodes(journal);
  }

  /** `origin` is the address under which people reach this server. */
  link(action: Action, { uid, email }: Pick<Account, 'uid' | 'email'>, origin: string, newEmail?: string): string {
    if (!email) throw new AuthError('MISSING_EMAIL');
    const { code } = this.codes.issue(action, uid, email, newEmail);
    return `${origin}/auth/action?${new URLSearchParams({ mode: action, oobCode: code, apiKey: 'local' })}`;
  }

  send(action: Action, account: Pick<Account, 'uid' | 'email'>, origin: string, newEmail?: string): void {
    const url = this.link(action, account, origin, newEmail);
    const to = action === 'verifyAndChangeEmail' ? newEmail : account.email;
    this.outbox.send(mailFor(action, to ?? '', url, newEmail));
  }

  /** The code with its account; a code is void once the account's address is another. */
  check(code: string): { code: ActionCode; account: Account } {
    const found = this.codes.find(code);
    const account = this.store.get(found.uid);
    const expected = found.action === 'recoverEmail' ? found.newEmail : found.email;
    if (!account || account.email !== expected) throw new AuthError('INVALID_OOB_CODE');
    if (account.disabled) throw new AuthError('USER_DISABLED');
    return { code: found, account };
  }

  /** Does what the mail was about, except for a new password, which the person has to type first. */
  apply(text: string, origin: string): { action: Action; account: Account } {
    const { code, account } = this.check(text);
    const changed = this.changedBy(code, account, origin);
    this.codes.remove(code);
    return { action: code.action, account: this.store.save({ ...changed, emailVerified: true }) };
  }

  private changedBy({ action, email, newEmail }: ActionCode, account: Account, origin: string): Account {
    if (action === 'verifyEmail') return account;
    if (action === 'verifyAndChangeEmail' && newEmail) return this.changeAddress(account, newEmail, origin);
    if (action === 'recoverEmail') return this.withAddress(account, email); // an undo can't itself be undone by mail
    throw new AuthError('INVALID_OOB_CODE');
  }

  resetPassword(text: string, password: string): Account {
    const { code, account } = this.check(text);
    if (code.action !== 'resetPassword') throw new AuthError('INVALID_OOB_CODE');
    const passwordHash = hashPassword(password, this.passwordCost);
    this.codes.remove(code);
    this.attempts.forget(code.email);
    return this.store.save(endSessions({ ...account, passwordHash, emailVerified: true }));
  }

  /** The account with its new address, still to be saved. The old address is told and can undo it. */
  changeAddress(account: Account, email: string, origin: string): Account {
    const changed = this.withAddress(account, email);
    if (account.email) this.send('recoverEmail', account, origin, email);
    return changed;
  }

  private withAddress(account: Account, email: string): Account {
    const holder = this.store.find(email);
    if (holder && holder.uid !== account.uid) throw new AuthError('EMAIL_EXISTS');
    return endSessions({ ...account, email, emailVerified: false });
  }

  clear(): void {
    this.codes.clear();
  }
}
